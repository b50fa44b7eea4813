/*
 * Paints a square cover for each of six songs. Of picks the painter by song number and returns an
 * action that a caller later runs with a Pen. The painters work from back to front, sky first, so
 * the order of statements decides what covers what. Chance comes from one Random, made in Of from
 * the song number and passed down, so a cover comes out the same on each run, while an added or
 * moved draw shifts the later ones. Puff, BothWings, Umbrella and Slice paint single motifs and
 * draw no random numbers.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>The covers of the songs, 512 units square.</summary>
public static class Jacket
{
    public const int Size = 512;

    private static readonly SKRect All = new(0, 0, Size, Size);

    /// <summary>
    /// An unknown song, such as 0 or 7, throws here when the cover is asked for, not later when it
    /// is painted.
    /// </summary>
    public static Action<Pen> Of(int song)
    {
        Action<Pen, Random> cover = song switch
        {
            1 => FirstLight,
            2 => Marshmallow,
            3 => NeonUmbrella,
            4 => LastBus,
            5 => Comet,
            6 => Lemonade,
            _ => throw new FormatException($"Song {song} has no cover in {nameof(Jacket)}.cs"),
        };
        // The Random is made inside the action, so painting the same cover twice starts from the
        // same seed; song 3 uses 21 both times.
        return pen => cover(pen, new Random(song * 7));
    }

    /// <summary>
    /// The colours are spread from top to bottom over the full height, in the order given. It
    /// covers the whole square, so it must come before anything else in a painter.
    /// </summary>
    private static void Back(Pen pen, params uint[] colors) => pen.Fill(Pen.Rounded(All, 0), Pen.Down(0, Size, [.. colors.Select(Light.Rgb)]));

    /// <summary>A running track that leads over the sea into the rising sun.</summary>
    private static void FirstLight(Pen pen, Random random)
    {
        // Beams, sun, sea and glints take their height from this value, but the track and its lane
        // lines have 318 written into their path strings, so both must change together.
        const float horizon = 318;
        pen.Fill(Pen.Rounded(All, 0), Pen.Down(0, horizon, Light.Rgb(0x2A1F5E), Light.Rgb(0x7A3F9E), Light.Rgb(0xE8628F), Light.Rgb(0xFFBE7F)));
        // Nine beams fan out from the sun. Their far ends lie at y -102, above the picture, with
        // centres from x -216 to 728, so the wide ends are not seen.
        for (var i = -4; i <= 4; i++) pen.Beam(256, horizon, 256 + i * 118, horizon - 420, 20, 76, new SKColor(0xFFFFE3B8).Fade(0.34f));
        pen.Glow(256, horizon, 240, new SKColor(0xFFFFF0C0).Fade(0.8f));
        pen.Sparkles(random, new(10, 10, 502, 170), 22, 9);
        // The sun is a full circle centred on the horizon; the sea painted next hides its lower
        // half.
        pen.Fill(Pen.Oval(256, horizon, 92, 92), Pen.Down(horizon - 92, horizon, Light.Rgb(0xFFFBE0), Light.Rgb(0xFFD36B)));
        pen.Fill(Pen.Rounded(new(0, horizon, Size, Size), 0), Pen.Down(horizon, Size, Light.Rgb(0xC9538F), Light.Rgb(0x5B3A96), Light.Rgb(0x241C55)));
        for (var i = 0; i < 26; i++)
        {
            // The square spreads the glints like a surface seen at a low angle: the first lies at
            // y 324, the second only 0.28 below it, and the last, for i = 25, at 499.
            var y = horizon + 6 + i * i * 0.28f;
            var half = random.Between(20, 60) + i * 3;
            // The opacity factor falls from 0.5 to 0.075 over the 26 rows; from i = 30 on it would
            // be negative, so more rows need a smaller step. The jitter moves the start only, and
            // the length stays twice half.
            pen.Stroke($"M{256 - half + random.Between(-40, 40)},{y} h{half * 2}", new SKColor(0xFFFFDFA0).Fade(0.5f - i * 0.017f), 2 + i * 0.08f);
        }
        var track = Pen.Svg("M248,318 C236,360 120,420 20,512 H492 C392,420 276,360 264,318 Z");
        pen.Fill(track, Pen.Down(horizon, Size, Light.Rgb(0xFFB08A), Light.Rgb(0xF0527F), Light.Rgb(0xC93A72)));
        // Lane lines run from the horizon to the bottom edge, the outer two ending at the track's
        // corners, 20 and 492. The first control point is the middle of from and control, pushed
        // outwards by four times the distance from the centre: for 248 and 120 it is 184 - 32 =
        // 152.
        foreach (var (from, control, to) in ((float, float, float)[])[(248, 120, 20), (252, 202, 177), (260, 310, 335), (264, 392, 492)])
            pen.Stroke($"M{from},318 C{(from + control) / 2 + (from - 256) * 4},360 {control},420 {to},512", Palette.White.Fade(0.92f), 3.4f);
        // A bird is two arcs that meet at (x, y), with the wing tips 6 units higher at size 1.
        // Span and line width both scale with size, so smaller birds look farther away.
        foreach (var (x, y, size) in ((float, float, float)[])[(120, 150, 1), (158, 128, 0.7f), (392, 176, 0.85f)])
            pen.Stroke($"M{x - 18 * size},{y - 6 * size} Q{x - 8 * size},{y - 14 * size} {x},{y} Q{x + 8 * size},{y - 14 * size} "
                + $"{x + 18 * size},{y - 6 * size}", Palette.White.Fade(0.9f), 3 * size);
    }

    /// <summary>A winged letter among clouds of marshmallow, over the wires that bring it.</summary>
    private static void Marshmallow(Pen pen, Random random)
    {
        Back(pen, 0x9FE3E6, 0xD6F0EE, 0xFFDCE8, 0xFFB8D2);
        pen.Glow(256, 230, 260, Palette.White.Fade(0.8f));
        pen.Sparkles(random, new(20, 20, 490, 300), 26, 10, 0.95f);
        foreach (var (x, y, size, color) in ((float, float, float, uint)[])[(70, 120, 0.9f, 0xFFFFFF), (440, 90, 1.1f, 0xFFF3F8),
            (40, 400, 1.6f, 0xFFE6F0), (470, 420, 1.7f, 0xFFFFFF), (250, 470, 2, 0xFFF0F6)])
            Puff(pen, x, y, size, Light.Rgb(color));
        // The poles stand where the wires below are fixed, at x 60 and 452, so these numbers and
        // that path belong together.
        foreach (var x in (float[])[60, 452])
        {
            pen.Stroke($"M{x},250 V470", Light.Rgb(0xB98AA8), 9);
            pen.Stroke($"M{x - 30},276 H{x + 30} M{x - 22},300 H{x + 22}", Light.Rgb(0xB98AA8), 7);
        }
        // Both wires meet the poles and sag between them: the upper one from y 272 to 312 at x
        // 256, the lower one from 298 to 338. They are drawn after the poles and so pass in front.
        pen.Stroke("M-20,262 Q20,290 60,272 Q256,352 452,272 Q490,290 540,260 M-20,290 Q20,316 60,298 Q256,378 452,298 Q490,316 540,286",
            Light.Rgb(0x9C6E94), 3.4f);
        foreach (var (x, y) in ((float, float)[])[(150, 306), (226, 328), (330, 318), (392, 296)])
        {
            pen.Fill(Pen.Oval(x, y + 8, 11, 8), Light.Rgb(0xFF6F9F));
            pen.Stroke($"M{x + 9},{y + 6} V{y - 26} q14,4 14,16", Light.Rgb(0xFF6F9F), 4);
        }
        // The tilt turns about the middle of the envelope, (256, 190), and takes wings, flaps and
        // seal with it.
        pen.With(SKMatrix.CreateRotationDegrees(-9, 256, 190), () =>
        {
            // The wings come before the envelope because their roots start 82 units from the
            // centre, while the paper reaches 90 and hides the joint.
            pen.BothWings(256, 186, Tone.Of(Palette.White));
            pen.Cel(Pen.Rounded(new(166, 130, 346, 250), 14), Tone.Of(Light.Rgb(0xFFF8EE)), 6, 8);
            pen.Stroke("M170,138 L256,202 L342,138", Light.Rgb(0xE9A7BE), 5);
            pen.Stroke("M172,246 L232,188 M340,246 L280,188", Light.Rgb(0xF3CEDC), 4);
            pen.Cel(Ornament.Sign(Group.Larn, 256, 202, 30), Tone.Of(Palette.Rose), 4, 4);
        });
    }

    /// <summary>
    /// The feathers are described for positive x only, around the given point as origin, and handed
    /// to BothSides.
    /// </summary>
    private static void BothWings(this Pen pen, float x, float y, Tone tone) => pen.With(SKMatrix.CreateTranslation(x, y), () => pen.BothSides(() =>
    {
        // Length and lift place a feather's tip at (98 + length, lift - 26): the short lowest one
        // ends at (160, 18), the longest at (210, -46). Later feathers lie over earlier ones.
        foreach (var (length, lift) in ((float, float)[])[(62, 44), (88, 16), (112, -20)])
            pen.Cel(Pen.Svg($"M82,24 C{96 + length * 0.4f},{lift + 14} {92 + length},{lift + 8} {98 + length},{lift - 26} "
                + $"C{80 + length * 0.7f},{lift - 20} 96,{lift - 18} 82,-6 Z"), tone, 0, 6);
    }));

    /// <summary>
    /// A cloud reaches from 96 * size left of x to 100 * size right of it, so size 2 at x 250
    /// covers 58 to 450.
    /// </summary>
    private static void Puff(Pen pen, float x, float y, float size, SKColor color)
    {
        SKPath[] puffs =
        [
            Pen.Oval(x - 52 * size, y + 8 * size, 44 * size, 32 * size), Pen.Oval(x - 14 * size, y - 18 * size, 48 * size, 42 * size),
            Pen.Oval(x + 38 * size, y - 4 * size, 44 * size, 36 * size), Pen.Oval(x + 70 * size, y + 14 * size, 30 * size, 24 * size),
        ];
        // The ovals are merged before filling because callers also pass see-through colours;
        // filled one by one, their overlaps would show as denser patches.
        using var cloud = puffs.Aggregate((all, puff) => all.Op(puff, SKPathOp.Union));
        pen.Fill(cloud, color);
        // The copy is moved up and to the left. What the cloud has and the copy lacks is a rim
        // along the lower right, and only that gets the darker tone.
        using var lit = Pen.Moved(cloud, -4 * size, -9 * size);
        pen.Fill(cloud.Op(lit, SKPathOp.Difference), color.Times(Light.Rgb(0xF2CFE4)));
    }

    /// <summary>An umbrella of light in the rain; the street gives it back.</summary>
    private static void NeonUmbrella(Pen pen, Random random)
    {
        // The line where houses end and wet ground begins; the mirrored umbrella takes its axis
        // from it too.
        const float street = 372;
        Back(pen, 0x0C0A2C, 0x24125C, 0x5A1F8C, 0x120C36);
        // Houses are 44 to 74 wide and the step is 46 to 78, so neighbours may overlap by up to 28
        // units or leave a gap of up to 34 where the sky shows.
        for (var x = -10f; x < Size; x += random.Between(46, 78))
        {
            var (top, width) = (random.Between(90, 240), random.Between(44, 74));
            pen.Fill(Pen.Rounded(new(x, top, x + width, street), 4), Light.Rgb(random.Next(2) == 0 ? 0x1B1250u : 0x24165Eu));
            uint[] neon = [0xFF5CC8, 0x42E8F0, 0xFFD36B, 0x9C8BFF];
            // Rows of signs are 22 apart, and about one in three stays dark. A sign starts 10
            // units inside the house, is at least 10 wide and ends 8 or more before the far wall.
            for (var y = top + 16; y < street - 22; y += 22)
                if (random.Next(3) > 0)
                    pen.Fill(Pen.Rounded(new(x + 10, y, x + random.Between(20, width - 8), y + 8), 3),
                        Light.Rgb(neon[random.Next(4)]).Fade(random.Between(0.25f, 0.8f)));
        }
        pen.Glow(256, 210, 230, Light.Rgb(0xFF5CC8).Fade(0.55f));
        Umbrella(pen);
        pen.Fill(Pen.Rounded(new(0, street, Size, Size), 0), Pen.Down(street, Size, Light.Rgb(0x2A1668), Light.Rgb(0x0B0928)));
        // The clip keeps the reflection on the ground, since the mirrored glow and blur would
        // otherwise spill over the houses.
        pen.Inside(Pen.Rounded(new(0, street, Size, Size), 0), () =>
        {
            using var faint = new SKPaint { Color = Palette.White.Fade(0.42f), ImageFilter = SKImageFilter.CreateBlur(3, 5) };
            // The layer collects the whole umbrella first, then blurs and fades it once at
            // Restore. Fading stroke by stroke would let the overlapping lines shine through each
            // other. The paint has to live until then.
            pen.Canvas.SaveLayer(faint);
            // A negative scale flips the umbrella about y 380 and squeezes it to 62 percent: the
            // rim at y 222 lands at 380 + 0.62 * 158, about 478.
            pen.With(SKMatrix.CreateScale(1, -0.62f, 0, street + 8), () => Umbrella(pen));
            pen.Canvas.Restore();
        });
        for (var i = 0; i < 9; i++)
        {
            var (x, y, size) = (random.Between(20, 490), random.Between(street + 20, 500), random.Between(12, 34));
            pen.Stroke(Pen.Oval(x, y, size, size * 0.3f), Light.Rgb(0x9BE9FF).Fade(0.5f), 2);
        }
        // Rain falls over everything painted so far. A drop shifts left by 0.22 of its length, so
        // a 40 unit streak moves 8.8 sideways.
        for (var i = 0; i < 90; i++)
        {
            var (x, y, length) = (random.Between(-20, 540), random.Between(-20, 480), random.Between(14, 40));
            pen.Stroke($"M{x},{y} l{-length * 0.22f},{length}", Light.Rgb(0xBFE8FF).Fade(random.Between(0.15f, 0.5f)), 2);
        }
    }

    private static void Umbrella(Pen pen)
    {
        const string dome = "M96,222 C104,116 184,70 256,70 C328,70 408,116 416,222 C396,202 364,202 336,222 C312,200 280,200 256,222 "
            + "C232,200 200,200 176,222 C148,202 116,202 96,222 Z";
        // The ribs end at (176, 222), (256, 222) and (336, 222), the points where the scallops of
        // the dome meet; a change to one path needs the same change in the other.
        const string ribs = "M256,70 C220,110 184,160 176,222 M256,70 V222 M256,70 C292,110 328,160 336,222";
        const string stick = "M256,52 V70 M256,222 V356 C256,386 212,386 212,358";
        pen.Fill(Pen.Svg(dome), Pen.Down(70, 222, Light.Rgb(0xFF5CC8).Fade(0.55f), Light.Rgb(0x42E8F0).Fade(0.35f)));
        // Neon is the same path stroked three times, wide and faint, then coloured, then thin and
        // nearly white. The widths must shrink in that order or the core would be covered. The
        // dome comes last so that its outline lies over ribs and stick.
        foreach (var (path, color) in ((string, uint)[])[(stick, 0x42E8F0), (ribs, 0xFFA8E4), (dome, 0xFF5CC8)])
        {
            pen.Stroke(path, Light.Rgb(color).Fade(0.28f), 16);
            pen.Stroke(path, Light.Rgb(color), 6.5f);
            pen.Stroke(path, Palette.White.Fade(0.9f), 2.2f);
        }
    }

    /// <summary>A lit bus on the road over the hills, the moon behind it.</summary>
    private static void LastBus(Pen pen, Random random)
    {
        Back(pen, 0x241A52, 0x5B3A86, 0xC25C86, 0xFFAE74);
        pen.Sparkles(random, new(10, 10, 502, 210), 40, 7, 0.9f);
        pen.Glow(372, 130, 150, new SKColor(0xFFFFE9B8).Fade(0.7f));
        pen.Fill(Pen.Oval(372, 130, 58, 58), Light.Rgb(0xFFF4D2));
        // The spots stay inside the moon's radius of 58: the farthest lies 34 from the centre and
        // reaches 41.
        foreach (var (x, y, r) in ((float, float, float)[])[(352, 116, 11), (392, 140, 15), (372, 164, 7)])
            pen.Fill(Pen.Oval(x, y, r, r), Light.Rgb(0xF3DDAE));
        pen.Fill(Pen.Svg("M0,300 C90,240 170,262 250,290 C340,322 430,246 512,270 V512 H0 Z"), Light.Rgb(0x7C3F7E));
        pen.Fill(Pen.Svg("M0,352 C120,300 230,340 330,350 C410,356 470,324 512,330 V512 H0 Z"), Light.Rgb(0x53306E));
        pen.Fill(Pen.Svg("M0,408 H512 V512 H0 Z"), Pen.Down(408, 512, Light.Rgb(0x382556), Light.Rgb(0x21183F)));
        // Dashes are 46 long with gaps of 38; the sixth and last starts at x 432.
        for (var x = 12; x < 512; x += 84) pen.Fill(Pen.Rounded(new(x, 462, x + 46, 469), 3), Light.Rgb(0xFFE08A).Fade(0.85f));
        // The headlight beam fades out at x 512, the edge of the picture, though its shape runs on
        // to 560. It is painted before the body.
        pen.Fill(Pen.Svg("M398,372 L560,330 V440 L398,404 Z"), SKShader.CreateLinearGradient(new(398, 0), new(512, 0),
            [new SKColor(0xFFFFE9A0).Fade(0.7f), new SKColor(0xFFFFE9A0).Fade(0)], SKShaderTileMode.Clamp));
        var body = Tone.Of(Light.Rgb(0xFF7B6B));
        pen.Cel(Pen.Rounded(new(92, 246, 402, 412), 26), body, 0, 12);
        pen.Cel(Pen.Rounded(new(92, 350, 402, 372), 4), Tone.Of(Light.Rgb(0xFFF3E2)), 0, 0);
        // The glow lies over the body but under the windows, which keep their clean colour.
        pen.Glow(247, 304, 190, new SKColor(0xFFFFE08A).Fade(0.30f));
        // Four windows, 56 apart and 46 wide, end at x 326, leaving 12 units before the door at
        // 338.
        for (var i = 0; i < 4; i++) pen.Cel(Pen.Rounded(new(112 + i * 56, 270, 158 + i * 56, 332), 9), Tone.Of(Light.Rgb(0xFFEBA6)), 0, 0);
        pen.Cel(Pen.Rounded(new(338, 270, 388, 400), 9), Tone.Of(Light.Rgb(0xFFEBA6)), 0, 0);
        // A passenger: shoulders that rise from the window's lower edge at y 332 and a round head
        // of radius 10, both inside the second window, x 168 to 214.
        pen.Fill(Pen.Svg("M190,332 V316 C190,306 208,306 208,316 V332 Z M199,302 m-10,0 a10,10 0 1 0 20,0 a10,10 0 1 0 -20,0"), Light.Rgb(0x6E4A7E));
        pen.Stroke("M363,270 V400", body.Line, 4);
        foreach (var x in (float[])[158, 326])
        {
            pen.Cel(Pen.Oval(x, 412, 30, 30), Tone.Of(Light.Rgb(0x2F2450)), 0, 0);
            pen.Fill(Pen.Oval(x, 412, 13, 13), Light.Rgb(0xD9CBE6));
        }
        pen.Fill(Pen.Oval(398, 386, 8, 10), Light.Rgb(0xFFFBE0));
        pen.Stroke("M46,420 V250 C46,222 82,222 86,240", Light.Rgb(0x2F2450), 7);
        pen.Glow(88, 252, 70, new SKColor(0xFFFFE08A).Fade(0.8f));
        pen.Fill(Pen.Oval(88, 250, 11, 8), Light.Rgb(0xFFF6CF));
    }

    /// <summary>A comet that outruns its own rainbow.</summary>
    private static void Comet(Pen pen, Random random)
    {
        Back(pen, 0x0A1140, 0x16307E, 0x2F7FD0, 0x8FE0F0);
        pen.Sparkles(random, new(6, 6, 506, 420), 70, 9, 0.9f);
        uint[] rainbow = [0xFF6B9A, 0xFFB347, 0xFFE66B, 0x5FE0A8, 0x55B8FF, 0xA77BFF];
        for (var i = 0; i < rainbow.Length; i++)
        {
            // Centres the six bands on the comet's path, from -47.5 to 47.5; 2.5 is half of the
            // last index and must follow the number of colours.
            var shift = (i - 2.5f) * 19;
            // The shift counts fully at the tail and only 0.55 at the star, so the bands start 19
            // units apart in height and close to about 10.5.
            var ribbon = new Stem((-50 + shift * 0.55f, 470 + shift, 10), (150 + shift * 0.5f, 352 + shift, 10),
                (372 + shift * 0.2f, 142 + shift * 0.55f, 5));
            // Each band goes from almost clear at the lower left to full colour near the star,
            // along the line of the flight.
            pen.Fill(ribbon.Band(), SKShader.CreateLinearGradient(new(0, 470), new(372, 142),
                [Light.Rgb(rainbow[i]).Fade(0.05f), Light.Rgb(rainbow[i])], SKShaderTileMode.Clamp));
        }
        pen.Glow(378, 134, 170, Palette.White.Fade(0.9f));
        var star = Pen.Star(378, 134, 82, 5, 0.54f, 0.3f);
        // The corners are rounded by a path effect on the paint, so the star is drawn straight on
        // the canvas. The smaller star below has the same centre and shape values and nests inside
        // it.
        using (var round = new SKPaint { IsAntialias = true, Color = Light.Rgb(0xFFFBE6), PathEffect = SKPathEffect.CreateCorner(18) })
            pen.Canvas.DrawPath(star, round);
        using (var round = new SKPaint { IsAntialias = true, Color = Light.Rgb(0xFFE08A), PathEffect = SKPathEffect.CreateCorner(12) })
            pen.Canvas.DrawPath(Pen.Star(378, 134, 52, 5, 0.54f, 0.3f), round);
        pen.Cel(Pen.Oval(96, 110, 42, 42), Tone.Of(Light.Rgb(0xB79AFF)), 8, 10);
        // The ring is drawn after the planet and therefore crosses in front of it.
        pen.Stroke("M36,128 C70,140 130,126 158,90", Light.Rgb(0xFFE3F4), 7);
        pen.Fill(Pen.Svg("M0,446 C130,392 382,392 512,446 V512 H0 Z"), Light.Rgb(0x123064));
        pen.Fill(Pen.Svg("M330,428 V392 A44,44 0 0 1 418,392 V432 Z"), Light.Rgb(0x1D437E));
        pen.Fill(Pen.Svg("M368,350 L386,346 L392,410 H360 Z"), Light.Rgb(0x9FE8FF).Fade(0.9f));
        // Lights follow the swell of the hill: the sine lifts them by up to 26 units at x 256.
        // They stop at x 294, before the building that starts at 330.
        for (var x = 24; x < 320; x += 27)
            pen.Fill(Pen.Oval(x, 452 - MathF.Sin(x / 512f * MathF.PI) * 26 + random.Between(4, 26), 2.6f, 2.6f), Light.Rgb(0xFFE9A0));
    }

    /// <summary>A cold glass on the railing, the whole summer behind it.</summary>
    private static void Lemonade(Pen pen, Random random)
    {
        Back(pen, 0x39B4E8, 0x8FE0F2, 0xE6FAE8, 0xFFF3B0);
        // Fourteen turns of 25.7 degrees make 359.8, close enough to a full circle. A ray is 640
        // long, more than the 603 or so from the sun to the far lower corner.
        for (var i = 0; i < 14; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 25.7f, 420, 80), () => pen.Beam(420, 80, 420, -560, 8, 90, Palette.White.Fade(0.20f)));
        pen.Glow(420, 80, 170, new SKColor(0xFFFFF7C0).Fade(0.95f));
        pen.Fill(Pen.Oval(420, 80, 46, 46), Light.Rgb(0xFFF08A));
        Puff(pen, 90, 150, 1.1f, Palette.White.Fade(0.95f));
        Puff(pen, 452, 262, 0.8f, Palette.White.Fade(0.95f));
        // The bars run a little under the top rail and the ledge, which are painted next and hide
        // their ends.
        for (var x = 10; x < 520; x += 44) pen.Stroke($"M{x},340 V470", Light.Rgb(0xFFFFFF).Fade(0.95f), 6);
        pen.Cel(Pen.Rounded(new(-10, 326, 522, 344), 6), Tone.Of(Palette.White), 0, 4);
        pen.Cel(Pen.Rounded(new(-10, 436, 522, 520), 0), Tone.Of(Light.Rgb(0xFFB09A)), 0, 0);
        var glass = Pen.Svg("M166,150 H346 L322,448 C320,466 192,466 190,448 Z");
        pen.Outline(glass, Light.Rgb(0x4B86A8), 3);
        pen.Fill(glass, Palette.White.Fade(0.55f));
        // Juice, ice and bubbles are laid out as plain shapes wider or longer than the glass where
        // that is simpler; the clip gives them its slanted walls.
        pen.Inside(glass, () =>
        {
            pen.Fill(Pen.Rounded(new(150, 204, 360, 470), 0), Pen.Down(204, 460, Light.Rgb(0xFFF7A0), Light.Rgb(0xFFDF3F), Light.Rgb(0xFFB52E)));
            // The surface has to share y 204 with the top of the juice. Ice is drawn after it, and
            // the piece at y 226 sticks out above.
            pen.Fill(Pen.Oval(256, 204, 92, 11), Light.Rgb(0xFFFBD0));
            foreach (var (x, y, turn) in ((float, float, float)[])[(214, 236, 14), (284, 226, -18), (250, 290, 30)])
                pen.With(SKMatrix.CreateRotationDegrees(turn, x, y), () =>
                {
                    pen.Fill(Pen.Rounded(new(x - 27, y - 27, x + 27, y + 27), 9), Palette.White.Fade(0.55f));
                    pen.Stroke(Pen.Rounded(new(x - 27, y - 27, x + 27, y + 27), 9), Palette.White.Fade(0.9f), 3);
                });
            for (var i = 0; i < 26; i++)
                pen.Fill(Pen.Oval(random.Between(190, 322), random.Between(230, 452), random.Between(2, 6), random.Between(2, 6)),
                    Palette.White.Fade(0.75f));
            pen.Fill(Pen.Svg("M184,150 h20 l12,300 h-14 Z M212,150 h8 l8,300 h-6 Z"), Palette.White.Fade(0.5f));
        });
        pen.Stroke("M286,208 L330,70 L378,58", Light.Rgb(0xFF5C8A), 13);
        pen.Stroke("M286,208 L330,70 L378,58", Light.Rgb(0xFFC1D4), 4);
        // Painted last, so the slice sits over the left corner of the rim.
        Slice(pen, 166, 160, 56);
    }

    /// <summary>
    /// Sizes are shares of radius, so the slice scales as a whole; for 56 the pith begins at 48.7
    /// and the segments end at 47.
    /// </summary>
    private static void Slice(Pen pen, float x, float y, float radius)
    {
        pen.Cel(Pen.Oval(x, y, radius, radius), Tone.Of(Light.Rgb(0xFFD92E)), 0, 0);
        pen.Fill(Pen.Oval(x, y, radius * 0.87f, radius * 0.87f), Light.Rgb(0xFFFBE0));
        for (var i = 0; i < 8; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 45, x, y), () =>
            {
                using var round = new SKPaint { IsAntialias = true, Color = Light.Rgb(0xFFE74F), PathEffect = SKPathEffect.CreateCorner(7) };
                // A segment spreads about 19.4 degrees to either side. With a turn of 45 degrees
                // that leaves some 6 degrees of pith between neighbours.
                pen.Canvas.DrawPath(Pen.Polygon(new(x, y - radius * 0.1f), new(x + radius * 0.26f, y - radius * 0.74f), new(x, y - radius * 0.84f),
                    new(x - radius * 0.26f, y - radius * 0.74f)), round);
            });
    }
}
