using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live;

/// <summary>Lays one of several tints over a movie; none at first.</summary>
public sealed class MovieFilter : Painted
{
    private const int Filters = 6;

    private int index = -1;

    public MovieFilter()
    {
        Active = false;
        Touchable = false;
    }

    public string Title => index < 0 ? Texts["NoFilter"] : Texts.Filled("Filter", ("Number", index + 1));

    /// <summary>After the last comes the plain movie, then the first again; likewise backwards.</summary>
    public void ShowFilter(int steps)
    {
        index = (index + 1 + steps + Filters + 1) % (Filters + 1) - 1;
        Active = index >= 0;
        Look = new FilterShape(index * 360f / Filters);
    }

    private sealed record FilterShape(float Hue) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            SKColor[] colors = [SKColor.FromHsl(Hue, 90, 62, 80), SKColor.FromHsl(Hue + 50, 80, 40, 130)];
            canvas.Box(area, Brush.Diagonal(area, colors));
        }
    }
}
