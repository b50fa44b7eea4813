/*
 * Paints the scene behind a card's figure and, for the stage, the paper and sparkles before it.
 * Draw picks one of three kinds of scene by the card's scene name and then strews sparkles over
 * it; DrawFront belongs after the figure and does nothing for other scenes. All scattered shapes
 * draw on one random sequence seeded by the card's id, so a card looks the same on each run as
 * long as the calls keep their order.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>The 640 x 900 scene behind a card's figure: a place, the sky of its attribute, or the stage. Higher rarities sparkle more.</summary>
public sealed class Backdrop(Pen pen, Card card)
{
    /// <summary>
    /// Adding, removing or reordering a call of Next shifts all the shapes that follow it,
    /// DrawFront's included.
    /// </summary>
    private readonly Random random = new(card.Id);
    /// <summary>
    /// Shared by all instances, so it must be neither changed nor disposed.
    /// </summary>
    private static readonly SKPath Whole = Pen.Svg("M0,0 H640 V900 H0 Z");

    public void Draw()
    {
        switch (card.Scene)
        {
            case "Attribute": Sky(); break;
            case "Stage": Stage(); break;
            default: Place(); break;
        }
        // The count grows by 8 with each step of rarity: a rarity numbered 3 gives 32.
        Sparkles(8 + 8 * (int)card.Rarity, 15);
    }

    /// <summary>What flies about in front of the figure.</summary>
    public void DrawFront()
    {
        if (card.Scene != "Stage") return;
        uint[] paper = [0xFFE08A, 0xFF8FB4, 0x8FE3FF, 0xC9A6FF, 0xFFFFFF];
        for (var i = 0; i < 46; i++)
        {
            var (x, y, size) = (Next(0, 640), Next(0, 900), Next(5, 13));
            // Keeps the paper off the middle, where the figure's face and body are, so fewer than
            // 46 pieces may appear. The place and size are already drawn from the sequence by
            // then; only the angle is not.
            if (x is > 170 and < 470 && y is > 120 and < 620) continue;
            // Turns the piece about its own centre; a size of 10 makes a strip 20 wide and 9 high.
            pen.With(SKMatrix.CreateRotationDegrees(Next(0, 180), x, y), () =>
                pen.Fill(Pen.Rounded(new(x - size, y - size * 0.45f, x + size, y + size * 0.45f), 2),
                    Light.Rgb(paper[i % paper.Length]).Fade(0.95f)));
        }
        foreach (var (x, y) in ((float, float)[])[(70, 190), (575, 120), (600, 560), (44, 640), (110, 820), (548, 800)])
            pen.Sparkle(x, y, Next(14, 30), Palette.White);
    }

    private void Sparkles(int count, float largest)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y, size) = (Next(20, 620), Next(20, 860), Next(4, largest));
            pen.Fill(i % 3 == 0 ? Pen.Oval(x, y, size * 0.4f, size * 0.4f) : Pen.Star(x, y, size, 4, 0.28f), Palette.White.Fade(Next(0.5f, 0.95f)));
        }
    }

    /// <summary>A little out of focus, so that the figure stands before it.</summary>
    private void Place()
    {
        // The blur works on the layer as a whole when Restore lays it down, so without that call
        // the scene would not appear and later drawing would land in the layer.
        using var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(2.2f, 2.2f, SKShaderTileMode.Clamp) };
        pen.Canvas.SaveLayer(soft);
        // The shift applies before the scaling: at 1.25 the card shows 640 / 1.25 = 512 units of
        // the place, from x 430 for even ids and from 330 for odd ones, so that cards with one
        // scene differ.
        pen.With(SKMatrix.CreateScale(1.25f, 1.25f).PreConcat(SKMatrix.CreateTranslation(card.Id % 2 == 0 ? -430 : -330, 0)), () =>
            Places.Of(card.Scene)(pen));
        pen.Canvas.Restore();
        pen.Glow(320, 330, 460, Palette.White.Fade(0.55f));
    }

    private void Stage()
    {
        var mood = card.Attribute switch { Attribute.Sun => Mood.Ember, Attribute.Star => Mood.Sea, _ => Mood.Rose };
        // Shows x 384 to 896 of the concert, which brings its 640 to the card's middle at 320.
        pen.With(SKMatrix.CreateScale(1.25f, 1.25f).PreConcat(SKMatrix.CreateTranslation(-384, 0)), () =>
            new Concert(mood, card.Id).Draw(pen, 0.05f));
        var light = Light.Rgb(mood.Beams[0]);
        Rays(320, 330, 14, light.Fade(0.16f));
        pen.Glow(320, 330, 560, light.Fade(0.95f));
        pen.Glow(320, 330, 330, Palette.White.Fade(0.5f));
        foreach (var (radius, width) in ((float, float)[])[(292, 12), (268, 3), (316, 2.5f)])
            pen.Stroke(Pen.Oval(320, 330, radius, radius), Palette.White.Fade(0.75f), width);
        // 0.5236 is a twelfth of a turn in radians, and 292 is the radius of the widest ring, so
        // the signs sit evenly on it.
        for (var i = 0; i < 12; i++)
            pen.Fill(Studio.Sign(card.Attribute, 320 + 292 * MathF.Cos(i * 0.5236f), 330 + 292 * MathF.Sin(i * 0.5236f), 17), Palette.White);
        if (card.Rarity == Rarity.SSRPlus) Wings(light);
    }

    /// <summary>Wings of light for the rarest.</summary>
    private void Wings(SKColor light) => pen.With(SKMatrix.CreateTranslation(320, 560), () => pen.BothSides(() =>
    {
        // Counts down so that the shortest feather, 204 long at 28 degrees, is painted first and
        // the longest, 360 at -74, last and on top. Since y points down, negative angles point up.
        for (var i = 6; i >= 0; i--)
        {
            var (angle, length) = (-74 + i * 17, 360 - i * 26f);
            var feather = new Stem((70, 0, 16), (70 + length * 0.5f, -length * 0.10f, 34 - i * 1.5f), (70 + length, 0, 0)).Band();
            pen.With(SKMatrix.CreateRotationDegrees(angle, 60, 0), () =>
            {
                // Stroked before the fill, which covers the inner half and leaves a rim about 2
                // wide.
                pen.Stroke(feather, Palette.White.Fade(0.9f), 4);
                pen.Fill(feather, SKShader.CreateLinearGradient(new(70, 0), new(70 + length, 0),
                    [Palette.White.Fade(0.95f), light.Mix(Palette.White, 0.35f).Fade(0.75f)], SKShaderTileMode.Clamp));
            });
        }
    }));

    private void Sky()
    {
        switch (card.Attribute)
        {
            case Attribute.Sun: Sun(); break;
            case Attribute.Star: Star(); break;
            default: Moon(); break;
        }
    }

    private float Next(float from, float to) => from + (to - from) * random.NextSingle();

    private void Sun()
    {
        pen.Fill(Whole, Pen.Down(0, 900, new(0xFFFFD27A), new(0xFFFFA45C), new(0xFFFF7A8C)));
        Rays(320, 250, 16, new SKColor(0xFFFFF1C4).Fade(0.5f));
        pen.Glow(320, 250, 420, new SKColor(0xFFFFF7D6).Fade(0.85f));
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
        // Each beam widens from 16 at the top to 220 at the bottom, and the outer ones lean
        // inwards: the first runs from x 52 to 68 down to 140 to 360.
        foreach (var (x, lean) in ((float, float)[])[(60, 190), (250, 60), (390, -60), (580, -190)])
            pen.Fill(Pen.Svg($"M{x - 8},-20 H{x + 8} L{x + lean + 110},900 H{x + lean - 110} Z"),
                Pen.Down(0, 900, Palette.White.Fade(0.42f), Palette.White.Fade(0)));
        pen.Glow(320, 270, 400, new SKColor(0xFFD6F6FF).Fade(0.85f));
        var star = Pen.Star(320, 285, 330, 5, 0.56f);
        // Goes straight to the canvas with its own paint, since the rounding of the star's points
        // is a path effect.
        using var round = new SKPaint { IsAntialias = true, Color = Palette.White.Fade(0.4f), PathEffect = SKPathEffect.CreateCorner(40) };
        pen.Canvas.DrawPath(star, round);
        for (var i = 0; i < 16; i++)
            pen.Fill(Pen.Star(Next(10, 630), Next(20, 880), Next(10, 34), 5, 0.5f, Next(0, 1)),
                (i % 3 == 0 ? new SKColor(0xFFFFE58A) : Palette.White).Fade(0.55f));
    }

    private void Moon()
    {
        pen.Fill(Whole, Pen.Down(0, 900, new(0xFF3A2A7C), new(0xFF7E5BD6), new(0xFFE3A6F0)));
        pen.Glow(320, 260, 430, new SKColor(0xFFD9C4FF).Fade(0.85f));
        pen.Fill(Studio.Sign(Attribute.Moon, 300, 290, 270), new SKColor(0xFFFFF3C9).Fade(0.92f));
        // Three banks starting at y 640, 730 and 820, each more opaque than the one behind: 0.28,
        // 0.40, 0.52.
        for (var layer = 0; layer < 3; layer++)
        {
            var y = 640 + layer * 90;
            var color = new SKColor(0xFFF7DDFF).Fade(0.28f + layer * 0.12f);
            var cloud = Pen.Polygon(new(0, y), new(640, y), new(640, 900), new(0, 900));
            for (var x = -20; x < 680; x += 70)
            {
                var r = Next(38, 74);
                // Joined into one outline before filling; translucent ovals filled one by one
                // would show darker where they overlap.
                cloud = cloud.Op(Pen.Oval(x, y + 8, r, r * 0.8f), SKPathOp.Union);
            }
            pen.Fill(cloud, color);
        }
    }

    private void Rays(float x, float y, int count, SKColor color)
    {
        for (var i = 0; i < count; i++)
        {
            // Each ray fills half of its step and leaves the other half open: 16 rays give wedges
            // of 11.25 degrees. The length of 1100 reaches past the card's corners from both
            // centres in use.
            var (a, b) = (MathF.Tau * i / count, MathF.Tau * (i + 0.5f) / count);
            pen.Fill(Pen.Polygon(new(x, y), new(x + 1100 * MathF.Cos(a), y + 1100 * MathF.Sin(a)),
                new(x + 1100 * MathF.Cos(b), y + 1100 * MathF.Sin(b))), color);
        }
    }
}
