/*
 * Paints an attribute's sign in white on a round face in its colour. Sun and Star have signs of
 * their own, and any other value gets the moon. Sizes are parts of the radius, so the sign scales
 * with the square that Mark measures.
 */
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

internal sealed record AttributeMark(LarnDefines.EAttribute Attribute) : Mark
{
    public override void Paint(SKCanvas canvas, float x, float y, float radius)
    {
        Face(canvas, x, y, radius, Skin.ColorOf(Attribute));
        if (Attribute == LarnDefines.EAttribute.Sun) Sun(canvas, x, y, radius);
        else if (Attribute == LarnDefines.EAttribute.Star) canvas.Star(x, y + radius * 0.04f, radius * 0.58f, Brush.Fill(Skin.White));
        else Moon(canvas, x, y, radius);
    }

    private static void Sun(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Disc(x, y, radius * 0.33f, Brush.Fill(Skin.White));
        // One turn is an eighth of a circle, so 0 to 7 give eight rays; 8 would paint the first
        // again. The rays start at 0.44 of the radius, clear of the disc that ends at 0.33.
        for (var turn = 0f; turn < 7.9f; turn++)
            canvas.Area(Brush.Fill(Skin.White), At(turn - 0.38f, 0.44f), At(turn, 0.74f), At(turn + 0.38f, 0.44f));

        SKPoint At(float turn, float reach) =>
            new(x + radius * reach * MathF.Cos(turn * MathF.PI / 4), y + radius * reach * MathF.Sin(turn * MathF.PI / 4));
    }

    private static void Moon(SKCanvas canvas, float x, float y, float radius)
    {
        using var disc = Circle(x - radius * 0.06f, y, radius * 0.58f);
        using var shade = Circle(x + radius * 0.24f, y - radius * 0.16f, radius * 0.48f);
        // Cutting a smaller circle, moved right and up, out of the disc leaves a crescent open to
        // the upper right.
        using var moon = disc.Op(shade, SKPathOp.Difference);
        // DrawPath leaves the paint to its caller, unlike the helpers in Shapes, so it is disposed
        // of here.
        using var paint = Brush.Fill(Skin.White);
        canvas.DrawPath(moon, paint);
    }

    private static SKPath Circle(float x, float y, float radius)
    {
        using var outline = new SKPathBuilder();
        outline.AddCircle(x, y, radius);
        return outline.Detach();
    }
}
