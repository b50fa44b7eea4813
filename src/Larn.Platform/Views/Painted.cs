using System.Numerics;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>Shows a <see cref="Painting"/> in its rectangle.</summary>
public class Painted : Node
{
    private Paintings.Pixels? pixels;
    private Painting? shown;
    private Vector2 shownSize;

    public Painted(Painting? look = null)
    {
        Look = look;
    }

    public Painting? Look { get; set; }
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>How much shows, from the left.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>When above 0, a smaller amount does not cut the picture off but draws it shorter, with this much of both ends kept in shape.</summary>
    public float KeptEnds { get; init; }

    protected override void Draw(Painter painter)
    {
        if (Look == null || FillAmount <= 0) return;
        var size = Size;
        if (pixels is not { IsDropped: false } || !ReferenceEquals(shown, Look) || shownSize != size)
            (pixels, shown, shownSize) = (Stage.Paintings.Get(Look, size, painter.PixelScale), Look, size);
        pixels.LastFrame = Stage.Frame;
        var (image, bleed, scale) = (pixels.Image, pixels.Bleed, painter.PixelScale);
        var height = image.Height / scale - bleed;
        if (FillAmount >= 1) Part(-bleed, image.Width / scale - bleed, -bleed, image.Width / scale - bleed);
        else if (KeptEnds <= 0) Part(-bleed, size.X * FillAmount, -bleed, size.X * FillAmount);
        else
        {
            var width = size.X * FillAmount;
            var end = MathF.Min(KeptEnds, width / 2);
            Part(-bleed, end, -bleed, end);
            if (width > 2 * end) Part(KeptEnds, size.X - KeptEnds, end, width - end);
            Part(size.X - end, size.X + bleed, width - end, width + bleed);
        }

        void Part(float from, float to, float left, float right) => painter.Image(image,
            new((from + bleed) * scale, 0, (to + bleed) * scale, image.Height), new(left, -bleed, right, height), Tint);
    }
}
