/*
 * Paints a dress built of petals, with sheer wings behind and bell sleeves. Skirt lays three rows
 * of petals over a tulle flare, and Row shapes one petal around the origin, then turns and moves
 * it into place. Roses are drawn after the leaves, straps and bands they sit on, since they cover
 * the joins. Detail is not read here, so its variants look alike.
 */
using SkiaSharp;

namespace Larn.Content.Art.Costumes;

/// <summary>A dress of petals with loose sleeves like bells.</summary>
public sealed class PetalDress(Pen pen, Member member) : Costume(pen, member)
{
    private readonly Tone leaf = Tone.Of(new(0xFF7FC98F));

    public override void Behind() => Pen.BothSides(side =>
    {
        // Sheer wings of cloth.
        foreach (var (turn, length) in ((float, float)[])[(-46, 230), (-12, 210), (22, 170)])
            Pen.With(SKMatrix.CreateRotationDegrees(turn, 20, 372), () =>
            {
                // The wing is laid out flat along y 372 and turned by the matrix about (20, 372).
                // With y growing downwards, a negative turn lifts the tip and a positive one
                // lowers it.
                var wing = new Stem((24, 372, 8), (24 + length * 0.55f, 350, 44), (24 + length, 372, 0)).Band();
                Pen.Stroke(wing, Palette.White.Fade(0.85f), 3.4f);
                Pen.Fill(wing, SKShader.CreateLinearGradient(new(24, 0), new(24 + length, 0), [Accent.Base.Fade(0.75f), Palette.White.Fade(0.55f)],
                    SKShaderTileMode.Clamp));
                Pen.Taper(Palette.White.Fade(0.8f), 3, 40, 372, 24 + length * 0.5f, 356, 24 + length * 0.86f, 368);
            });
    });

    public override void Skirt()
    {
        var tulle = new Flare(46, 470, 150, 660, 15, 8);
        Layer(tulle, White, Dip(tulle, Pale.Base));
        // The rows start from the same waist, so the longest must be painted first or it would
        // hide the shorter ones.
        Row(9, 188, 30, Accent);
        Row(7, 158, 32, Main);
        Row(6, 104, 28, Accent);
    }

    /// <summary>Petals that hang from the waist.</summary>
    private void Row(int count, float length, float width, Tone tone)
    {
        // Petals far from the middle come first, so the central ones end up on top. With 9 petals
        // the order is 0, 8, 1, 7 and so on to 4.
        foreach (var i in Enumerable.Range(0, count).OrderByDescending(i => MathF.Abs(i - (count - 1) / 2f)))
        {
            // Spreads the petals evenly from -1 to 1, which needs a count of at least 2. For petal
            // 6 of 9, u is 0.5, giving x 21 and an angle of 17.
            var u = 2f * i / (count - 1) - 1;
            var (x, angle) = (u * 42, u * 34);
            var petal = Pen.Svg(
                $"M{-width * 0.3f},0 C{-width * 1.2f},{length * 0.4f} {-width},{length * 0.9f} 0,{length} C{width},{length * 0.9f} "
                    + $"{width * 1.2f},{length * 0.4f} {width * 0.3f},0 Z");
            // PreConcat applies the rotation first, about the petal's root at the origin, and the
            // move to the waist second. The angle is negated because a positive turn would swing
            // the tips on the right towards the middle.
            Pen.With(SKMatrix.CreateTranslation(x, 470).PreConcat(SKMatrix.CreateRotationDegrees(-angle)), () =>
            {
                Pen.Cel(petal, tone, 5, 0);
                Pen.Fill(petal, Pen.Down(length * 0.3f, length, tone.Base.Fade(0), Palette.White.Fade(0.65f)));
                Pen.Taper(tone.Line.Fade(0.5f), 2.2f, 0, 14, 1, length * 0.5f, 0, length * 0.86f);
            });
        }
    }

    public override void Back()
    {
        Back(Main, Gold);
        Bow(0, 420, 1.8f, Accent);
    }

    public override void Bodice()
    {
        var top = Pen.Mirrored("M0,384 C8,362 30,344 52,358 C64,368 67,380 66,392 C62,424 50,444 46,474 C30,480 14,482 0,482");
        Pen.Cel(top, Main, 7, 0);
        Pen.Inside(top, () =>
        {
            Pen.Fill(top, Pen.Down(350, 470, Palette.White.Fade(0.7f), Main.Base.Fade(0)));
            Pen.BothSides(() =>
            {
                Pen.Taper(Main.Line.Fade(0.5f), 2.4f, 52, 372, 26, 420, 2, 474);
                Pen.Taper(Gold.Base, 3, 60, 386, 38, 436, 4, 480);
            });
        });
        // The leaves reach the centre line, and the rose painted next covers the place where they
        // meet.
        Pen.BothSides(() => Pen.Cel("M2,470 C20,458 40,458 52,466 C44,482 24,488 2,482 Z", leaf, 0, 4));
        Rose.Draw(Pen, 0, 474, 17, Accent);
    }

    public override void Collar()
    {
        Pen.BothSides(() =>
        {
            // The same path is stroked twice: the wider dark line leaves a rim of 1 on either side
            // of the gold.
            Pen.Stroke("M50,358 C52,340 44,318 20,300", Gold.Line, 5);
            Pen.Stroke("M50,358 C52,340 44,318 20,300", Gold.Base, 3);
            Rose.Draw(Pen, 52, 356, 11, Accent);
        });
        Pen.Cel("M-19,290 C-8,297 8,297 19,290 L19.5,299 C8,306 -8,306 -19.5,299 Z", White, 0, 3);
        Rose.Draw(Pen, 0, 300, 10, Main);
        Rose.Draw(Pen, 0, 384, 14, Main);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        // The bell follows the forearm and widens from 15 to 36. Its outline is stroked before the
        // translucent fill, which lets the arm show through.
        var bell = new Stem(At(0.1f, 15), At(0.55f, 22), At(0.96f, 36)).Band();
        Pen.Stroke(bell, Accent.Line.Fade(0.8f), Pen.LineWidth * 1.6f);
        Pen.Fill(bell, Accent.Base.Mix(Palette.White, 0.4f).Fade(0.72f));
        // The gold band spans 0.06 to 0.16 and so covers the upper edge of the bell at 0.1.
        Pen.Cel(fore.Band(0.06f, 0.16f, -1, 1, 5), Gold, 0, 2);

        (float, float, float) At(float t, float radius) => (fore.Point(t).X, fore.Point(t).Y, radius);
    }
}
