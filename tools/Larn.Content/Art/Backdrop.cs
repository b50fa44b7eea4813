using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>The 640 x 900 scene behind a card's figure; higher rarities sparkle more.</summary>
public sealed class Backdrop(Pen pen, Attribute attribute, Rarity rarity)
{
    private readonly Random random = new(7 + (int)attribute);
    private static readonly SKPath Whole = Pen.Svg("M0,0 H640 V900 H0 Z");

    public void Draw()
    {
        switch (attribute)
        {
            case Attribute.Sun: Sun(); break;
            case Attribute.Star: Star(); break;
            default: Moon(); break;
        }
        for (var i = 0; i < 10 + 9 * (int)rarity; i++)
        {
            var (x, y, size) = (Next(20, 620), Next(20, 860), Next(4, 15));
            pen.Fill(i % 3 == 0 ? Pen.Oval(x, y, size * 0.5f, size * 0.5f) : Pen.Star(x, y, size, 4, 0.28f), Palette.White.Fade(Next(0.5f, 0.95f)));
        }
    }

    private float Next(float from, float to) => from + (to - from) * random.NextSingle();

    private void Sun()
    {
        pen.Fill(Whole, Pen.Down(0, 900, new(0xFFFFD27A), new(0xFFFFA45C), new(0xFFFF7A8C)));
        Rays(320, 250, 16, new SKColor(0xFFFFF1C4).Fade(0.5f));
        Glow(320, 250, 420, new(0xFFFFF7D6));
        pen.Fill(Pen.Star(320, 250, 285, 24, 0.9f), new SKColor(0xFFFFE08A).Fade(0.8f));
        pen.Fill(Pen.Oval(320, 250, 238, 238), new SKColor(0xFFFFF4CF).Fade(0.85f));
        for (var i = 0; i < 12; i++)
        {
            var r = Next(14, 52);
            pen.Fill(Pen.Oval(Next(0, 640), Next(480, 880), r, r), new SKColor(0xFFFFE7B0).Fade(0.28f));
        }
    }

    private void Star()
    {
        pen.Fill(Whole, Pen.Down(0, 900, new(0xFF2B4FB4), new(0xFF2FA6E6), new(0xFF8FE6F2)));
        foreach (var (x, lean) in ((float, float)[])[(60, 190), (250, 60), (390, -60), (580, -190)])
            pen.Fill(Pen.Svg($"M{x - 8},-20 H{x + 8} L{x + lean + 110},900 H{x + lean - 110} Z"), Pen.Down(0, 900, Palette.White.Fade(0.42f), Palette.White.Fade(0)));
        Glow(320, 270, 400, new(0xFFD6F6FF));
        var star = Pen.Star(320, 285, 330, 5, 0.56f);
        using var round = new SKPaint { IsAntialias = true, Color = Palette.White.Fade(0.4f), PathEffect = SKPathEffect.CreateCorner(40) };
        pen.Canvas.DrawPath(star, round);
        for (var i = 0; i < 16; i++)
            pen.Fill(Pen.Star(Next(10, 630), Next(20, 880), Next(10, 34), 5, 0.5f, Next(0, 1)), (i % 3 == 0 ? new SKColor(0xFFFFE58A) : Palette.White).Fade(0.55f));
    }

    private void Moon()
    {
        pen.Fill(Whole, Pen.Down(0, 900, new(0xFF3A2A7C), new(0xFF7E5BD6), new(0xFFE3A6F0)));
        Glow(320, 260, 430, new(0xFFD9C4FF));
        pen.Fill(Studio.Sign(Attribute.Moon, 300, 290, 270), new SKColor(0xFFFFF3C9).Fade(0.92f));
        for (var layer = 0; layer < 3; layer++)
        {
            var y = 640 + layer * 90;
            var color = new SKColor(0xFFF7DDFF).Fade(0.28f + layer * 0.12f);
            var cloud = Pen.Polygon(new(0, y), new(640, y), new(640, 900), new(0, 900));
            for (var x = -20; x < 680; x += 70)
            {
                var r = Next(38, 74);
                cloud = cloud.Op(Pen.Oval(x, y + 8, r, r * 0.8f), SKPathOp.Union);
            }
            pen.Fill(cloud, color);
        }
    }

    private void Rays(float x, float y, int count, SKColor color)
    {
        for (var i = 0; i < count; i++)
        {
            var (a, b) = (MathF.Tau * i / count, MathF.Tau * (i + 0.5f) / count);
            pen.Fill(Pen.Polygon(new(x, y), new(x + 1100 * MathF.Cos(a), y + 1100 * MathF.Sin(a)), new(x + 1100 * MathF.Cos(b), y + 1100 * MathF.Sin(b))), color);
        }
    }

    private void Glow(float x, float y, float radius, SKColor color) =>
        pen.Fill(Whole, SKShader.CreateRadialGradient(new(x, y), radius, [color.Fade(0.85f), color.Fade(0)], SKShaderTileMode.Clamp));
}
