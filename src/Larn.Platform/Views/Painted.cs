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
        var isWhole = painter.Snap() && painter.Alpha >= 1 && Tint == SKColors.White;
        if (FillAmount < 1) DrawPart(painter, pixels, size.X);
        else if (isWhole && pixels.Core is { } core) DrawWithCore(painter, pixels, core);
        else Copy(painter, pixels, 0, 0, pixels.Image.Width, pixels.Image.Height);
    }

    private void DrawWithCore(Painter painter, Paintings.Pixels from, SKImage core)
    {
        var (width, height) = (from.Image.Width, from.Image.Height);
        var edge = (width - core.Width) / 2;
        var scale = painter.PixelScale;
        painter.Image(core, SKRect.Create(core.Width, core.Height), SKRect.Create(edge / scale - from.Bleed, edge / scale - from.Bleed, core.Width / scale, core.Height / scale), Tint);
        if (edge == 0) return;
        Copy(painter, from, 0, 0, width, edge);
        Copy(painter, from, 0, height - edge, width, height);
        Copy(painter, from, 0, edge, edge, height - edge);
        Copy(painter, from, width - edge, edge, width, height - edge);
    }

    /// <summary>A part of the pixels, in its own place.</summary>
    private void Copy(Painter painter, Paintings.Pixels from, float left, float top, float right, float bottom)
    {
        var (scale, bleed) = (painter.PixelScale, from.Bleed);
        painter.Image(from.Image, new(left, top, right, bottom), new(left / scale - bleed, top / scale - bleed, right / scale - bleed, bottom / scale - bleed), Tint);
    }

    private void DrawPart(Painter painter, Paintings.Pixels from, float whole)
    {
        var (scale, bleed) = (painter.PixelScale, from.Bleed);
        var width = MathF.Round(whole * FillAmount * scale) / scale;
        if (KeptEnds <= 0)
        {
            Copy(painter, from, 0, 0, (bleed + width) * scale, from.Image.Height);
            return;
        }
        var end = MathF.Round(MathF.Min(KeptEnds, width / 2) * scale) / scale;
        Stretch(-bleed, end, -bleed, end);
        if (width > 2 * end) Stretch(KeptEnds, whole - KeptEnds, end, width - end);
        Stretch(whole - end, whole + bleed, width - end, width + bleed);

        void Stretch(float fromLeft, float fromRight, float left, float right) => painter.Image(from.Image,
            new((fromLeft + bleed) * scale, 0, (fromRight + bleed) * scale, from.Image.Height), new(left, -bleed, right, from.Image.Height / scale - bleed), Tint);
    }
}
