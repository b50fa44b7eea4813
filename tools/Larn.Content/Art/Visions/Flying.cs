/*
 * Scatters small things over a picture 640 wide and 900 high: petals, snow, bubbles, lanterns,
 * sparks and more. The scattering methods take their spots from Places, which yields random points
 * outside an oval, and then draw more random numbers for size, turn or colour. Places runs lazily,
 * so its draws alternate with those of the caller, and a changed number or order of draws gives
 * another picture for the same seed. Near and Silk draw no random numbers themselves: one blurs
 * what a callback paints, the other spans the whole width.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>What flies about before the member. It keeps away from her face.</summary>
public static class Flying
{
    /// <summary>
    /// Both outlines reach from -1 to 1 in height around the origin, so that Strew can scale them
    /// by a radius and turn them about their middle.
    /// </summary>
    private static readonly SKPath Leaf = Pen.Svg("M0,-1 C0.75,-0.45 0.7,0.45 0,1 C-0.7,0.45 -0.75,-0.45 0,-1 Z"),
        Petal = Pen.Svg("M0,1 C-0.9,0.4 -0.8,-0.7 -0.25,-0.95 L0,-0.7 L0.25,-0.95 C0.8,-0.7 0.9,0.4 0,1 Z");

    /// <summary>
    /// The oval left free is centred on (320, 330), with half axes of 180 and 200 times clear. A
    /// clear above about 3.36 would take in even the farthest corners, and the loop would never
    /// end; callers that raise it cap it at 1.7.
    /// </summary>
    private static IEnumerable<SKPoint> Places(Random random, int count, float clear = 1)
    {
        while (count > 0)
        {
            var at = new SKPoint(random.Between(0, 640), random.Between(0, 900));
            // A rejected point does not lower count, so the caller still gets the full number.
            if (MathF.Pow((at.X - 320) / 180, 2) + MathF.Pow((at.Y - 330) / 200, 2) < clear * clear) continue;
            count--;
            yield return at;
        }
    }

    private static void Strew(Pen pen, Random random, SKPath shape, int count, float size, uint[] colors)
    {
        // Larger shapes need a wider gap, as only their centres are tested: size 30 gives 1.4, and
        // from 52.5 on the cap of 1.7 holds.
        foreach (var at in Places(random, count, clear: MathF.Min(1.7f, 1 + size / 75)))
        {
            var radius = size * random.Between(0.45f, 1);
            var color = Light.Rgb(colors[random.Next(colors.Length)]);
            // The scale acts first, then the turn, then the move. The squeeze to 0.45 or more
            // therefore runs across the shape's own width and makes it look tilted.
            var matrix = SKMatrix.CreateTranslation(at.X, at.Y).PreConcat(SKMatrix.CreateRotationDegrees(random.Between(0, 360)))
                .PreConcat(SKMatrix.CreateScale(radius * random.Between(0.45f, 1), radius));
            // The gradient runs from -1 to 1 because it is set in the shape's own units, and so it
            // turns and shrinks with it.
            pen.With(matrix, () => pen.Fill(shape, Pen.Down(-1, 1, color.Mix(Palette.White, 0.5f), color)));
        }
    }

    public static void Petals(this Pen pen, Random random, int count, float size, params uint[] colors) => Strew(pen, random, Petal, count, size,
        colors);
    public static void Leaves(this Pen pen, Random random, int count, float size, params uint[] colors) => Strew(pen, random, Leaf, count, size,
        colors);

    /// <summary>A few things so close to the viewer that they blur.</summary>
    public static void Near(this Pen pen, Action draw, float blur = 5)
    {
        // What draw paints collects in a layer, and the blur is applied to it as a whole on
        // Restore. The callback must balance its own saves and restores, or this Restore would
        // close the wrong one.
        using var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur) };
        pen.Canvas.SaveLayer(soft);
        draw();
        pen.Canvas.Restore();
    }

    public static void Confetti(this Pen pen, Random random, int count, params uint[] colors)
    {
        foreach (var at in Places(random, count))
        {
            // Half the length of a strip; a size of 10 gives one of 20 by 8.4.
            var size = random.Between(5, 13);
            pen.With(SKMatrix.CreateRotationDegrees(random.Between(0, 180), at.X, at.Y), () =>
                pen.Fill(Pen.Rounded(new(at.X - size, at.Y - size * 0.42f, at.X + size, at.Y + size * 0.42f), 2),
                    Light.Rgb(colors[random.Next(colors.Length)])));
        }
    }

    public static void Glints(this Pen pen, Random random, int count, float size, SKColor color)
    {
        foreach (var at in Places(random, count))
        {
            var radius = size * random.Between(0.3f, 1);
            pen.Glow(at.X, at.Y, radius * 1.1f, color.Fade(0.4f));
            pen.Sparkle(at.X, at.Y, radius, Palette.White);
        }
    }

    public static void Snowfall(this Pen pen, Random random, int count, float largest)
    {
        foreach (var at in Places(random, count))
        {
            // Squaring favours small flakes: with largest 8, a draw of 0.5 gives 2 + 1.6 = 3.6.
            // The added 1.6 keeps the smallest visible.
            var radius = largest * MathF.Pow(random.NextSingle(), 2) + 1.6f;
            pen.Fill(Pen.Oval(at.X, at.Y, radius, radius), Palette.White.Fade(random.Between(0.55f, 1)));
        }
    }

    public static void Bubbles(this Pen pen, Random random, int count, float largest, SKColor color)
    {
        foreach (var at in Places(random, count))
        {
            var radius = largest * random.Between(0.2f, 1);
            var bubble = Pen.Oval(at.X, at.Y, radius, radius);
            // Clear in the middle and white at the rim, so that what lies behind still shows
            // through.
            pen.Fill(bubble, SKShader.CreateRadialGradient(at, radius, [color.Fade(0), color.Fade(0.1f), Palette.White.Fade(0.6f)],
                SKShaderTileMode.Clamp));
            pen.Stroke(bubble, Palette.White.Fade(0.7f), 1.5f);
            pen.Fill(Pen.Oval(at.X - radius * 0.4f, at.Y - radius * 0.45f, radius * 0.2f, radius * 0.14f), Palette.White);
        }
    }

    /// <summary>Paper lanterns that rise into the night; far ones are small and dim.</summary>
    public static void Lanterns(this Pen pen, Random random, int count, float size, params uint[] colors)
    {
        // The index sets the size, so lanterns come small first and the large ones cover them.
        foreach (var (i, at) in Places(random, count, clear: MathF.Min(1.7f, 0.9f + size / 110)).Index())
        {
            // With size 62 and count 60 this grows from 15.5 to about 61. Colours go round in
            // turn, not by chance.
            var (s, color) = (size * (0.25f + 0.75f * i / count), Light.Rgb(colors[i % colors.Length]));
            pen.Glow(at.X, at.Y, s * 2.6f, color.Fade(0.55f));
            var paper = Pen.Svg($"M{at.X - s * 0.62f},{at.Y - s * 0.7f} C{at.X - s * 0.9f},{at.Y - s * 0.2f} "
                + $"{at.X - s * 0.74f},{at.Y + s * 0.5f} {at.X - s * 0.5f},{at.Y + s * 0.72f} H{at.X + s * 0.5f} "
                    + $"C{at.X + s * 0.74f},{at.Y + s * 0.5f} {at.X + s * 0.9f},{at.Y - s * 0.2f} {at.X + s * 0.62f},{at.Y - s * 0.7f} "
                        + $"C{at.X + s * 0.3f},{at.Y - s * 0.95f} {at.X - s * 0.3f},{at.Y - s * 0.95f} {at.X - s * 0.62f},{at.Y - s * 0.7f} Z");
            pen.Fill(paper, Pen.Down(at.Y - s, at.Y + s, color, Light.Rgb(0xFFF6CC)));
            pen.Stroke(paper, color.Times(new(0xFFD08A70)).Fade(0.7f), 1.4f);
        }
    }

    public static void Sparks(this Pen pen, Random random, int count, float size, params uint[] colors)
    {
        foreach (var at in Places(random, count))
        {
            // The streak rises steeply from lower left to upper right, six radii high and two
            // wide.
            var (radius, color) = (size * random.Between(0.3f, 1), Light.Rgb(colors[random.Next(colors.Length)]));
            pen.Glow(at.X, at.Y, radius * 3, color.Fade(0.7f));
            pen.Taper(color.Mix(Palette.White, 0.6f), radius, at.X - radius, at.Y + radius * 3, at.X, at.Y, at.X + radius, at.Y - radius * 3);
        }
    }

    public static void Notes(this Pen pen, Random random, int count, float size, SKColor color)
    {
        foreach (var at in Places(random, count)) Icons.Goods.Note(pen, at.X, at.Y, size * random.Between(0.6f, 1.1f),
            color.Fade(random.Between(0.6f, 0.95f)));
    }

    public static void Feathers(this Pen pen, Random random, int count, float size)
    {
        foreach (var at in Places(random, count, clear: MathF.Min(1.7f, 1 + size / 150)))
            pen.With(SKMatrix.CreateTranslation(at.X, at.Y).PreConcat(SKMatrix.CreateRotationDegrees(random.Between(-80, 80))), () =>
            {
                // Lengths are measured from the feather's own origin. The turn stays within 80
                // degrees either way, so the upper end never points down.
                var length = size * random.Between(0.5f, 1);
                pen.Fill(new Stem((0, -length, 0), (length * 0.12f, -length * 0.2f, length * 0.25f), (0, length * 0.7f, length * 0.08f)).Band(),
                    Palette.White.Fade(0.92f));
                pen.Taper(Palette.Mist.Fade(0.5f), 2, 0, -length * 0.8f, length * 0.1f, 0, -length * 0.05f, length);
            });
    }

    /// <summary>Silk that swings through the air, from one side to the other.</summary>
    public static void Silk(this Pen pen, float y, float swing, float width, SKColor color, float turn = 0)
    {
        // Nine points from x = -40 to 680 put both ends outside the picture. The width swings
        // between 0.35 and 1 times the given one, as if the silk twisted; turn shifts both waves.
        var band = new Stem([.. Enumerable.Range(0, 9).Select(i =>
            (-40 + i * 90f, y + swing * MathF.Sin(i * 1.05f + turn), width * (0.35f + 0.65f * MathF.Abs(MathF.Cos(i * 0.8f + turn)))))]);
        pen.Fill(band.Band(), SKShader.CreateLinearGradient(new(0, 0), new(640, 0), [color.Mix(Palette.White, 0.5f), color, color.Mix(Palette.White,
            0.35f), color],
            SKShaderTileMode.Clamp));
        pen.Fill(band.Band(0, 1, -0.9f, -0.55f), Palette.White.Fade(0.45f));
    }
}
