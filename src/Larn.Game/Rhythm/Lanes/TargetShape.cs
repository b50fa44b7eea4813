/*
 * Stacks discs of shrinking radius, each leaving a rim of the one below, and lays the portrait on
 * top if there is one; changing the order would hide the inner ones.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Lanes;

/// <summary>The round picture of a member, where the notes of her lane are hit.</summary>
public sealed record TargetShape(Picture? Portrait, SKColor Ring) : Painting
{
    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
        canvas.Disc(x, y + 6, radius, Brush.Soft(Skin.Night.Fade(0.7f), 16));
        canvas.Disc(x, y, radius, Brush.Fill(Ring.Mix(Skin.White, 0.1f)));
        canvas.Disc(x, y, radius - 4, Brush.Fill(Skin.White));
        canvas.Disc(x, y, radius - 8, Brush.Down(area, Ring.Mix(Skin.White, 0.75f), Ring.Mix(Skin.White, 0.35f)));
        if (Portrait == null) return;
        // Save and Restore confine the circular clip to the portrait.
        canvas.Save();
        using var outline = new SKPathBuilder();
        outline.AddCircle(x, y, radius - 8);
        using var circle = outline.Detach();
        canvas.ClipPath(circle, antialias: true);
        // The inset matches the clip's radius: a width of 136 gives a circle of radius 60 and a
        // picture 120 wide.
        canvas.DrawImage(Portrait.Image, Portrait.Part, area.Inset(8), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }
}
