using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Composes the finished pictures: standing figure and portrait.</summary>
public static class Studio
{
    /// <param name="alpha">Opaque for pictures that are filled all over: they are encoded sooner.</param>
    public static SKImage Render(int width, int height, Action<SKCanvas> draw, SKAlphaType alpha = SKAlphaType.Premul)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, alpha));
        surface.Canvas.Clear();
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    public static SKImage Standing(Member member, Expression? expression = null) => Render(600, 900, canvas =>
    {
        // Who is taller stands higher in the picture, as all of them are cut off at the same height above the floor.
        canvas.Translate(300, (168 - member.Height) * 4);
        canvas.Scale(1 + (member.Height - 165) * 0.003f);
        new Figure(canvas, member, expression).Draw();
    });

    /// <summary>Head and shoulders on the colour of her group, 320 x 450.</summary>
    public static SKImage Portrait(Member member) => Render(320, 450, canvas =>
    {
        var (pen, color) = (new Pen(canvas), Palette.Of(member.Group));
        pen.Fill(Pen.Rounded(new(0, 0, 320, 450), 0), Pen.Down(0, 450, color.Mix(Palette.White, 0.7f), color.Mix(Palette.White, 0.15f)));
        pen.Fill(Ornament.Sign(member.Group, 160, 170, 150), Palette.White.Fade(0.4f));
        canvas.Translate(160, 24);
        canvas.Scale(0.95f);
        new Figure(canvas, member, Expression.Smile).Draw();
    });

    /// <summary>The part of a picture that lies in the rectangle, scaled to the given width.</summary>
    public static SKImage Part(SKImage picture, SKRect part, int width) => Render(width, (int)MathF.Round(width * part.Height / part.Width), canvas =>
        canvas.DrawImage(picture, part, canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));

    /// <summary>The attribute's sign on a round badge: sun with rays, star with five points, crescent.</summary>
    public static void Badge(Pen pen, Attribute attribute, float x, float y, float radius)
    {
        var color = Palette.Of(attribute);
        var badge = Pen.Oval(x, y, radius, radius);
        pen.Outline(badge, Palette.White, 3);
        pen.Fill(badge, Pen.Down(y - radius, y + radius, color.Mix(Palette.White, 0.25f), color));
        pen.Fill(Sign(attribute, x, y, radius * 0.68f), Palette.White);
    }

    public static SKPath Sign(Attribute attribute, float x, float y, float radius) => attribute switch
    {
        Attribute.Sun => Pen.Star(x, y, radius * 1.1f, 8, 0.62f).Op(Pen.Oval(x, y, radius * 0.7f, radius * 0.7f), SKPathOp.Difference)
            .Op(Pen.Oval(x, y, radius * 0.55f, radius * 0.55f), SKPathOp.Union),
        Attribute.Star => Pen.Star(x, y, radius * 1.05f, 5, 0.5f),
        _ => Pen.Oval(x, y, radius, radius).Op(Pen.Oval(x + radius * 0.45f, y - radius * 0.25f, radius * 0.82f, radius * 0.82f), SKPathOp.Difference),
    };
}
