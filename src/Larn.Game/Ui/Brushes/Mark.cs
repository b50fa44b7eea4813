/*
 * Defines the small signs painted in their own colours, and hands them out. The sealed Paint turns
 * the rectangle it is given into a centre and a radius, then calls the Paint that each sign
 * implements. Fixed signs are shared instances, while Of makes one for an attribute or a group.
 * Disc, Star and Area dispose of their paint, so each call needs a fresh brush.
 */
using Larn.Platform.Drawing;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

/// <summary>A small sign in its own colours, in a square: attributes, groups and what one can own.</summary>
public abstract record Mark : Painting
{
    /// <summary>
    /// These can be shared because a sign holds nothing but its icon and colour; place and size
    /// come with each call.
    /// </summary>
    public static readonly Mark Gold = new CoinMark(), Diamond = new DiamondMark(), Lp = new DiscMark(Icon.Bolt, Skin.Good),
        Cards = new DiscMark(Icon.Card, Skin.Violet), Items = new DiscMark(Icon.Gift, Skin.Sun),
        Medal = new MedalMark(), Ticket = new DiscMark(Icon.Ticket, Skin.Violet);

    /// <summary>The points that rare cards bring.</summary>
    public static readonly Mark Point = new PointMark();

    public static Mark Of(LarnDefines.EAttribute attribute) => new AttributeMark(attribute);
    public static Mark Of(LarnDefines.EBelonging group) => new GroupMark(group);

    public override float Bleed => 1;

    /// <summary>
    /// The shorter side decides, so a sign stays round and whole in any area: 40 by 24 gives a
    /// radius of 12 round the middle.
    /// </summary>
    public sealed override void Paint(SKCanvas canvas, SKRect area) => Paint(canvas, area.MidX, area.MidY, Math.Min(area.Width, area.Height) / 2);

    /// <summary>
    /// x and y are the centre, not a corner, and sizes are to be parts of the radius.
    /// </summary>
    public abstract void Paint(SKCanvas canvas, float x, float y, float radius);

    /// <summary>A white rim round a face in the colour.</summary>
    protected static void Face(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        canvas.Disc(x, y, radius, Brush.Fill(Skin.White));
        // The smaller disc leaves a rim of 0.12 of the radius. The gradient spans the full circle,
        // so its outermost colours fall under the rim.
        canvas.Disc(x, y, radius * 0.88f, Brush.Down(Shapes.Around(x, y, radius), color.Mix(Skin.White, 0.2f), color));
    }

    /// <summary>
    /// For signs that differ only in icon and colour; the disc has no white rim.
    /// </summary>
    private sealed record DiscMark(Icon Icon, SKColor Color) : Mark
    {
        public override void Paint(SKCanvas canvas, float x, float y, float radius)
        {
            canvas.Disc(x, y, radius, Brush.Down(Shapes.Around(x, y, radius), Color.Mix(Skin.White, 0.15f), Color.Mix(Skin.Ink, 0.1f)));
            Icon.Paint(canvas, x, y, radius * 1.15f, Brush.Fill(Skin.White));
        }
    }

    private sealed record CoinMark : Mark
    {
        public override void Paint(SKCanvas canvas, float x, float y, float radius)
        {
            // Both gradients span the whole coin, though the inner disc covers only 0.78 of it.
            var area = Shapes.Around(x, y, radius);
            canvas.Disc(x, y, radius, Brush.Down(area, Skin.GoldLight, Skin.GoldDeep));
            canvas.Disc(x, y, radius * 0.78f, Brush.Down(area, Skin.Gold, Skin.Rgb(0xFFD25A)));
            canvas.Star(x, y, radius * 0.46f, Brush.Fill(Skin.Rgb(0xB8740A)));
        }
    }

    private sealed record PointMark : Mark
    {
        public override void Paint(SKCanvas canvas, float x, float y, float radius)
        {
            canvas.Disc(x, y, radius, Brush.Fill(Skin.Rgb(0x2F8F78)));
            canvas.Disc(x, y, radius * 0.86f, Brush.Down(Shapes.Around(x, y, radius), Skin.Rgb(0xA8F0D8), Skin.Rgb(0x5CC9A6)));
            Icon.Spark.Paint(canvas, x, y, radius * 1.2f, Brush.Fill(Skin.Rgb(0x2B4A5E)));
        }
    }

    private sealed record MedalMark : Mark
    {
        public override void Paint(SKCanvas canvas, float x, float y, float radius)
        {
            // The side mirrors one ribbon into two, rose from the upper left and blue from the
            // upper right. Their lower ends cross the middle by 0.2 of the radius, where the disc,
            // painted later, covers them.
            foreach (var (side, color) in new[] { (-1, Skin.Rose), (1, Skin.Blue) })
                canvas.Area(Brush.Fill(color), At(side * 0.9f, -1), At(side * 0.3f, -1), At(side * -0.2f, 0), At(side * 0.4f, 0.1f));
            // Moved down by 0.3 with a radius of 0.7, the disc just touches the bottom of the
            // square.
            var (middle, disc) = (y + radius * 0.3f, radius * 0.7f);
            canvas.Disc(x, middle, disc, Brush.Down(Shapes.Around(x, middle, disc), Skin.GoldLight, Skin.GoldDeep));
            canvas.Star(x, middle, disc * 0.6f, Brush.Fill(Skin.Rgb(0x7A4A10)));

            SKPoint At(float dx, float dy) => new(x + dx * radius, y + dy * radius);
        }
    }

    private sealed record DiamondMark : Mark
    {
        public override void Paint(SKCanvas canvas, float x, float y, float radius)
        {
            var colors = Brush.Down(Shapes.Around(x, y, radius), Skin.Rgb(0x9FF0FF), Skin.Rgb(0x3FA8F5), Skin.Rgb(0x7A5CF0));
            Icon.Gem.Paint(canvas, x, y, radius * 2, colors);
            // Corners are set on a grid of 12 units to each side of the centre: at a radius of 24
            // a unit is 2, so (0, 9.5) lies 19 below the centre.
            var unit = radius / 12;
            // Two faint white facets lighten the gem beneath, so they must follow it; they meet at
            // (-4.5, -2.5).
            canvas.Area(Brush.Fill(Skin.White.Fade(0.45f)), At(-4.5f, -2.5f), At(4.5f, -2.5f), At(0, 9.5f));
            canvas.Area(Brush.Fill(Skin.White.Fade(0.45f)), At(-5.5f, -9), At(0, -9), At(-4.5f, -2.5f), At(-10.5f, -2.5f));

            SKPoint At(float dx, float dy) => new(x + dx * unit, y + dy * unit);
        }
    }
}
