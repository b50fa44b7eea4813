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

    protected override void Draw(Painter painter)
    {
        if (Look == null || FillAmount <= 0) return;
        var size = Size;
        if (pixels is not { IsDropped: false } || !ReferenceEquals(shown, Look) || shownSize != size)
            (pixels, shown, shownSize) = (Stage.Paintings.Get(Look, size, painter.PixelScale), Look, size);
        pixels.LastFrame = Stage.Frame;
        var (image, bleed, scale) = (pixels.Image, pixels.Bleed, painter.PixelScale);
        var width = FillAmount >= 1 ? image.Width : (bleed + size.X * FillAmount) * scale;
        painter.Image(image, SKRect.Create(width, image.Height), SKRect.Create(-bleed, -bleed, width / scale, image.Height / scale), Tint);
    }
}
