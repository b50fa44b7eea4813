using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A bar that fills from the left.</summary>
public sealed class Progress : Node
{
    private readonly Node window;
    private readonly Painted fill;
    private readonly float inset;
    private float amount;

    /// <param name="isDark">For bars on glass.</param>
    public Progress(SKColor? from = null, SKColor? to = null, float height = 16, bool isDark = false)
    {
        Touchable = false;
        Height = height;
        inset = isDark ? 2 : 0;
        Add(new Painted(new Plain(isDark ? Skin.Rgb(0x0E0A22).Fade(0.85f) : Skin.Track, height / 2))).Fill();
        // The colours belong to the whole bar; the window shows the part of them that is reached.
        window = Add(new Node { Clip = true, ClipRadius = height / 2 - inset });
        fill = window.Add(new Painted(new Filling(from ?? Skin.Peach, to ?? Skin.Rose)));
        Amount = 0;
    }

    /// <summary>LP, HP and everything else that is good to have much of.</summary>
    public static Progress Green(float height = 10, bool isDark = false) => new(Skin.GoodLight, Skin.Good, height, isDark);

    /// <summary>From 0 to 1; what lies beyond shows as full.</summary>
    public float Amount
    {
        get => amount;
        set
        {
            amount = Math.Clamp(value, 0, 1);
            window.Active = amount > 0;
        }
    }

    protected override void LateUpdate()
    {
        var (width, height) = (Width - 2 * inset, Height - 2 * inset);
        window.At(inset, inset, Math.Max(height, width * amount), height);
        fill.At(0, 0, width, height);
    }

    private sealed record Filling(SKColor From, SKColor To) : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Pill(area, Brush.Across(area, From, To));
            var end = area.Height / 2;
            canvas.Pill(SKRect.Create(area.Left + end, area.Top + area.Height * 0.18f, area.Width - 2 * end, area.Height * 0.2f),
                Brush.Fill(Skin.White.Fade(0.45f)));
        }
    }
}
