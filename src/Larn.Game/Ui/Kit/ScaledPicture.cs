using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A picture that fills its rectangle, brought to that size once: for large ones that move and for small ones that are many.</summary>
public sealed record ScaledPicture(Picture Picture, float Radius = 0) : Painting
{
    public override float Bleed => 0;
    public override bool IsOpaque => Radius == 0;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        using var shape = new SKRoundRect(area, Radius);
        if (Radius > 0) canvas.ClipRoundRect(shape, antialias: true);
        var (part, scale) = (Picture.Part, Math.Max(area.Width / Picture.Part.Width, area.Height / Picture.Part.Height));
        var seen = SKRect.Create(part.MidX - area.Width / scale / 2, part.MidY - area.Height / scale / 2, area.Width / scale, area.Height / scale);
        var sampling = scale < 1 ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear) : new SKSamplingOptions(SKCubicResampler.Mitchell);
        canvas.DrawImage(Picture.Image, seen, area, sampling);
    }
}
