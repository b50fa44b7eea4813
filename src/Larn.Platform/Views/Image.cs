/*
 * Draws the picture's part over the node's size, cut from one side by FillAmount, and in nine
 * pieces when Border is above 0. The plain way cuts source and target alike, so that a partly
 * filled picture isn't squeezed. The sliced way lays out the whole area and clips the canvas
 * instead, so that the pieces stay where they are at any fill.
 */
using System.Numerics;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Views;

public enum FillFrom { Left, Right, Top, Bottom }

/// <summary>A picture stretched over the node's rectangle; without one it draws nothing.</summary>
public class Image : Node
{
    private Picture? picture;

    public Image()
    {
        Touchable = false;
    }

    /// <summary>Gives the node its size when it has none yet.</summary>
    public Picture? Picture
    {
        get => picture;
        set
        {
            picture = value;
            // A size given before stays, and so does the one taken from the first picture: a later
            // picture is stretched to it.
            if (Size == Vector2.Zero) SetNativeSize();
        }
    }

    /// <summary>Multiplies the picture's colours.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>How much of the picture shows, from one side.</summary>
    public float FillAmount { get; set; } = 1;
    public FillFrom FillFrom { get; init; } = FillFrom.Left;

    /// <summary>When above 0, this much of every edge keeps its size and only the middle stretches.</summary>
    public float Border { get; init; }

    public void SetNativeSize()
    {
        if (picture != null) Size = new(picture.Part.Width, picture.Part.Height);
    }

    protected override void Draw(Painter painter)
    {
        if (picture is not { } shown || FillAmount <= 0) return;
        var (part, area) = (shown.Part, SKRect.Create(Size.X, Size.Y));
        if (Border > 0)
        {
            var canvas = painter.Canvas;
            canvas.Save();
            if (FillAmount < 1) canvas.ClipRect(Cut(area));
            DrawSliced(painter, shown, area);
            canvas.Restore();
        }
        else painter.Image(shown.Image, Cut(part), Cut(area), Tint);
    }

    /// <summary>
    /// The share is measured from the FillFrom side: an area from 0 to 200 with 0.25 from the right
    /// keeps 150 to 200.
    /// </summary>
    private SKRect Cut(SKRect area)
    {
        if (FillAmount >= 1) return area;
        var (width, height) = (area.Width * FillAmount, area.Height * FillAmount);
        return FillFrom switch
        {
            FillFrom.Left => area with { Right = area.Left + width },
            FillFrom.Right => area with { Left = area.Right - width },
            FillFrom.Top => area with { Bottom = area.Top + height },
            _ => area with { Top = area.Bottom - height },
        };
    }

    private void DrawSliced(Painter painter, Picture shown, SKRect area)
    {
        // Four cuts on each axis bound three strips. With a part from 0 to 100, a border of 20 and
        // an area 300 wide, the cuts 0, 20, 80, 100 go to 0, 20, 280, 300: only the middle grows,
        // from 60 to 260.
        Span<float> fromX = [shown.Part.Left, shown.Part.Left + Border, shown.Part.Right - Border, shown.Part.Right];
        Span<float> fromY = [shown.Part.Top, shown.Part.Top + Border, shown.Part.Bottom - Border, shown.Part.Bottom];
        Span<float> toX = [0, Border, area.Right - Border, area.Right];
        Span<float> toY = [0, Border, area.Bottom - Border, area.Bottom];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]);
                painter.Image(shown.Image, from, new(toX[column], toY[row], toX[column + 1], toY[row + 1]), Tint);
            }
    }
}
