/*
 * Draws a Painting from pixels that the stage's Paintings supply for the node's size. Prepare and
 * Draw both go through Refresh, which keeps the last pixels until look or size changes or they are
 * dropped. Draw then copies them from the left through Copy, or, with KeptEnds set and a part to
 * show, lays out up to three pieces in DrawPart. The image reaches past the node by a bleed, so a
 * place in it is the node's place plus bleed, times the pixel scale.
 */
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

    /// <summary>When above 0, a smaller amount draws the picture shorter in place of cutting it off, with this much of both ends in shape.</summary>
    public float KeptEnds { get; init; }

    private protected override void Prepare()
    {
        if (Look != null) Refresh(Look, Size);
    }

    private Paintings.Pixels Refresh(Painting look, Vector2 size)
    {
        // Looks are compared by reference, so an equal but separate Painting is asked for anew.
        if (pixels is { IsDropped: false } && ReferenceEquals(shown, look) && shownSize == size) return pixels;
        (shown, shownSize) = (look, size);
        return pixels = Stage.Paintings.Get(look, size);
    }

    internal override void KeepPixels(long frame)
    {
        if (pixels != null) pixels.LastFrame = frame;
        base.KeepPixels(frame);
    }

    protected override void Draw(Painter painter)
    {
        if (Look == null || FillAmount <= 0) return;
        var size = Size;
        var pixels = Refresh(Look, size);
        painter.Snap();
        if (FillAmount < 1) DrawPart(painter, pixels, size.X);
        else Copy(painter, pixels, pixels.Image.Width);
    }

    /// <summary>The pixels from the left up to here, in their own place.</summary>
    private void Copy(Painter painter, Paintings.Pixels from, float right)
    {
        var (scale, bleed, height) = (painter.PixelScale, from.Bleed, from.Image.Height);
        // At scale 2 and bleed 4, image pixel 108 lands at unit 50.
        painter.Image(from.Image, new(0, 0, right, height), new(-bleed, -bleed, right / scale - bleed, height / scale - bleed), Tint);
    }

    private void DrawPart(Painter painter, Paintings.Pixels from, float whole)
    {
        var (scale, bleed) = (painter.PixelScale, from.Bleed);
        // Rounded to whole pixels: 0.333 of 100 units at scale 2 is 66.6 pixels, so 67, or 33.5
        // units.
        var width = MathF.Round(whole * FillAmount * scale) / scale;
        if (KeptEnds <= 0)
        {
            Copy(painter, from, (bleed + width) * scale);
            return;
        }
        // Each end gets at most about half the width, so the two don't run into each other when
        // little is left.
        var end = MathF.Round(MathF.Min(KeptEnds, width / 2) * scale) / scale;
        Stretch(-bleed, end, -bleed, end);
        // Only the middle is squeezed: with 200 units whole, ends of 20 and a width of 100, units
        // 20 to 180 go into 20 to 80.
        if (width > 2 * end) Stretch(KeptEnds, whole - KeptEnds, end, width - end);
        Stretch(whole - end, whole + bleed, width - end, width + bleed);

        void Stretch(float fromLeft, float fromRight, float left, float right) => painter.Image(
            from.Image,
            new((fromLeft + bleed) * scale, 0, (fromRight + bleed) * scale, from.Image.Height),
            new(left, -bleed, right, from.Image.Height / scale - bleed),
            Tint);
    }
}
