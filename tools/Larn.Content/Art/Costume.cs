/*
 * Paints one member's clothes part by part with a shared Pen, in coordinates centred on x = 0 with
 * the waist near y = 470. The constructor settles the tones from group, outfit and detail; the
 * public methods then only read them and paint at once, so the caller's order decides what covers
 * what: Shoulder after Sleeve, Collar after Bodice. Skirts start as a Flare, which Layer fills and
 * folds and Border trims.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Clothes in the colours of the member's group.</summary>
public sealed class Costume
{
    private static readonly Tone White = Tone.Of(new(0xFFFFFAF7)), Gold = Tone.Of(new(0xFFF9C64A)), Dark = Tone.Of(new(0xFF4A4080));

    private readonly Pen pen;
    private readonly Outfit outfit;
    private readonly Detail detail;
    private readonly Group group;
    /// <summary>
    /// main is the group's colour and pale its mix with white; top and skirt depend on outfit and
    /// detail together.
    /// </summary>
    private readonly Tone main, pale, top, skirt;

    public Costume(Pen pen, Member member)
    {
        (this.pen, outfit, detail, group) = (pen, member.Outfit, member.Detail, member.Group);
        var color = Palette.Of(group);
        main = Tone.Of(color);
        pale = Tone.Of(color.Mix(Palette.White, 0.7f));
        (top, skirt) = (outfit, detail) switch
        {
            (Outfit.Dress, _) => (main, main),
            (Outfit.Jacket, Detail.Ribbon) => (White, main),
            (Outfit.Jacket, Detail.Frills) => (main, White),
            (Outfit.Jacket, _) => (Dark, main),
            (_, Detail.Ribbon) => (pale, Tone.Of(color.Mix(Palette.Plum, 0.45f))),
            (_, Detail.Frills) => (Tone.Of(color.Mix(Palette.White, 0.35f)), White),
            _ => (White, main),
        };
    }

    // Skirts

    /// <summary>A flared skirt whose hem runs in waves.</summary>
    private readonly record struct Flare(float Waist, float WaistY, float Hem, float HemY, int Waves, float Depth, float Drop = 22)
    {
        /// <summary>
        /// u runs from -1 at the left end to 1 at the right, and the hem sags as a parabola: with
        /// Hem 148, HemY 646 and Drop 22, u = 0 gives (0, 668) and u = 1 gives (148, 646).
        /// </summary>
        public SKPoint At(float u) => new(Hem * u, HemY + Drop * (1 - u * u));

        /// <summary>
        /// Runs clockwise from the left of the waist: waistline, right side, waves from right to
        /// left, left side.
        /// </summary>
        public SKPath Path()
        {
            using var path = new SKPathBuilder();
            path.MoveTo(-Waist, WaistY);
            path.QuadTo(0, WaistY + 8, Waist, WaistY);
            path.CubicTo(Waist + 14, WaistY + 50, Hem - 18, HemY - 90, Hem, HemY);
            for (var i = 0; i < Waves; i++)
            {
                // Each wave takes 2 / Waves of u: of 7 waves the first has its middle at 6/7 and
                // ends at 5/7, and the last ends at -1, where the left side begins. A quadratic
                // curve gets only halfway to its control point, so Depth * 2 makes a wave about
                // Depth deep.
                var (middle, end) = (At(1 - (2 * i + 1f) / Waves), At(1 - 2 * (i + 1f) / Waves));
                path.QuadTo(middle.X, middle.Y + Depth * 2, end.X, end.Y);
            }
            path.CubicTo(-Hem + 18, HemY - 90, -Waist - 14, WaistY + 50, -Waist, WaistY);
            path.Close();
            return path.Detach();
        }
    }

    /// <summary>
    /// The pattern runs after the cloth but before the folds, so that they shade it too.
    /// </summary>
    private void Layer(Flare flare, Tone tone, Action? pattern = null)
    {
        var path = flare.Path();
        pen.Cel(path, tone, 0, 0);
        pen.Inside(path, () =>
        {
            pattern?.Invoke();
            for (var i = 1; i < flare.Waves; i++)
            {
                // These are the points where two waves meet, so each fold ends in a notch of the
                // hem; 7 waves give -5/7, -3/7 and so on up to 5/7.
                var u = 2f * i / flare.Waves - 1;
                var (hem, x, y) = (flare.At(u), flare.Waist * u, flare.WaistY);
                var (mx, my) = (x * 1.5f + (hem.X - x) * 0.32f, y + (hem.Y - y) * 0.5f);
                // The fold grows from 0 to 60 / Waves + 2, about 10.6 for 7 waves and 6 for 15, so
                // finely waved hems get narrow folds. It runs 6 past the hem and leaves the cut to
                // Pen.Inside.
                pen.Fill(new Stem((x, y, 0), (mx, my, 3), (hem.X + 5, hem.Y + 6, 60f / flare.Waves + 2)).Band(), tone.Shade);
                pen.Taper(tone.Line.Fade(0.75f), 2.2f, hem.X, hem.Y + 4, mx, my, x * 1.3f, y + (hem.Y - y) * 0.2f);
            }
            pen.Fill(Pen.Svg($"M-60,{flare.WaistY} H60 V{flare.WaistY + 10} C20,{flare.WaistY + 20} -20,{flare.WaistY + 20} -60,{flare.WaistY + 10} Z"), tone.Shade);
        });
    }

    /// <summary>A band of another colour that follows the hem.</summary>
    private Action Border(Flare flare, float up, float width, SKColor color) => () =>
    {
        // The control point is set so that the middle of the curve lies exactly up above the hem,
        // at HemY + Drop - up: 646 + 22 - 10 = 658 for over with up = 10. The ends stick out by 10
        // and need the clipping in Layer.
        using var path = new SKPathBuilder();
        path.MoveTo(-flare.Hem - 10, flare.HemY - up - 4);
        path.QuadTo(0, flare.HemY + flare.Drop * 2 - up + 4, flare.Hem + 10, flare.HemY - up - 4);
        pen.Stroke(path.Detach(), color, width);
    };

    public void Skirt()
    {
        var under = new Flare(46, 470, 156, 676, 15, 7);
        var over = new Flare(46, 468, 148, 646, 7, 11);
        switch (outfit, detail)
        {
            case (Outfit.Dress, Detail.Frills):
                Layer(under, White);
                // Hems at 676, 640 and 588 leave a strip of each tier showing, which works only
                // from the longest to the shortest.
                Layer(new(46, 468, 147, 640, 11, 8), pale);
                Layer(new(46, 468, 128, 588, 9, 9), main);
                break;
            case (Outfit.Dress, Detail.Buttons):
                Layer(under, White, Border(under, 12, 5, main.Base));
                Layer(over, main, Border(over, 10, 4, Gold.Base));
                // The panel runs to 690, past the waves of over, so that clipping it to over's
                // outline gives it the same hem.
                var panel = Pen.Svg("M-12,470 H12 C18,540 34,610 52,690 H-52 C-34,610 -18,540 -12,470 Z");
                pen.Inside(over.Path(), () =>
                {
                    pen.Cel(panel, White, 0, 0);
                    pen.Stroke(panel, Gold.Base, 4);
                });
                for (var i = 0; i < 4; i++) Button(0, 506 + i * 34, 5.5f);
                break;
            case (Outfit.Dress, _):
                Layer(under, White);
                Layer(over, main, Border(over, 14, 9, pale.Base));
                break;
            default:
                var pleats = new Flare(46, 470, outfit == Outfit.Jacket ? 136 : 124, 640, 11, 2, 16);
                // Gold on a jacket unless it has frills. A casual skirt with buttons is main
                // itself, so its band is white; frills and ribbons otherwise take main, on white
                // or plum-mixed cloth.
                var trim = outfit == Outfit.Jacket && detail != Detail.Frills ? Gold.Base : detail == Detail.Buttons ? White.Base : main.Base;
                Layer(pleats, skirt, () =>
                {
                    Border(pleats, 18, 6, trim)();
                    if (detail == Detail.Ribbon) Border(pleats, 32, 2.5f, trim)();
                });
                break;
        }
    }

    public void Sock(Stem leg)
    {
        if (outfit == Outfit.Casual) return;
        var (tone, band) = outfit == Outfit.Jacket && detail != Detail.Frills ? (Dark, main) : (White, main);
        // The outline goes first so that the fills cover its inner part; the shade then takes a
        // quarter of the width, -1 to -0.5.
        pen.Outline(leg.Band(0.52f, 1, -1, 1, 0.6f), tone.Line);
        pen.Fill(leg.Band(0.52f, 1, -1, 1, 0.6f), tone.Base);
        pen.Fill(leg.Band(0.52f, 1, -1, -0.5f, 0.6f), tone.Shade);
        pen.Cel(leg.Band(0.52f, 0.56f, -1, 1, 2.2f), band, 0, 4);
    }

    /// <summary>A boot; the ankle is at 0, 0.</summary>
    public void Shoe()
    {
        var (tone, trim) = outfit == Outfit.Jacket ? (White, main) : (main, White);
        pen.Cel("M-15,-52 C-5,-48 5,-48 15,-52 L16,-4 C24,8 25,24 20,34 C8,40 -8,40 -20,34 C-25,24 -24,8 -16,-4 Z", tone, 5, 0);
        pen.Cel("M-21,29 C-8,35 8,35 21,29 L21,37 C8,43 -8,43 -21,37 Z", trim, 0, 3);
        pen.Cel("M-17,-56 C-5,-51 5,-51 17,-56 L17,-45 C5,-40 -5,-40 -17,-45 Z", trim, 0, 3);
        pen.Taper(tone.Line.Fade(0.7f), 2.2f, -14, 4, 0, 9, 14, 4);
    }

    // Tops

    private const string BodiceHalf = "M0,352 C20,350 34,338 41,313 C54,315 66,318 74,326 C83,342 76,370 70,392 C67,420 50,440 46,474 C30,480 14,482 0,482";

    public void Bodice()
    {
        var bodice = Pen.Mirrored(BodiceHalf);
        // Under a jacket this is the white shirt; JacketTop lays the jacket's two halves over it
        // in top.
        pen.Cel(bodice, outfit == Outfit.Jacket ? White : top, 7, 0);
        switch (outfit)
        {
            case Outfit.Dress: DressTop(bodice); break;
            case Outfit.Jacket: JacketTop(); break;
            default: CasualTop(bodice); break;
        }
    }

    /// <summary>The top from behind.</summary>
    public void Back()
    {
        // From behind, a jacket hides the shirt, so top serves every outfit here, unlike in
        // Bodice.
        pen.Cel(Pen.Mirrored(BodiceHalf), top, 7, 0);
        pen.Taper(top.Line.Fade(0.7f), 2.4f, 0, 352, 1, 410, 0, 466);
        Belt(outfit == Outfit.Casual ? skirt : Gold);
        if (outfit == Outfit.Dress) Bow(0, 472, 1.2f, pale);
    }

    private void DressTop(SKPath bodice)
    {
        pen.Inside(bodice, () =>
        {
            pen.Cel("M-34,330 C-30,390 -22,440 -18,490 H18 C22,440 30,390 34,330 Z", detail == Detail.Buttons ? pale : White, 0, 0);
            // Crossed lacing in five rows, 396 to 468. Integer division narrows it: half is 26,
            // 25, 23, 21 and 19. The minus signs stand in the path text, so half - 2 must not fall
            // below 0.
            for (var y = 396; y < 470; y += 18)
            {
                var half = 26 - (y - 396) / 10;
                pen.Stroke($"M-{half},{y} L{half - 2},{y + 13} M{half},{y} L-{half - 2},{y + 13}", main.Base, 2.4f);
            }
            pen.BothSides(() => pen.Taper(main.Line.Fade(0.6f), 2.2f, 64, 398, 46, 412, 26, 410));
        });
        Belt(Gold);
        if (detail == Detail.Ribbon) Bow(-38, 478, 0.8f, pale);
    }

    private void Belt(Tone tone) => pen.Cel("M-47,464 C-20,474 20,474 47,464 L49,480 C20,490 -20,490 -49,480 Z", tone, 0, 4);

    private void JacketTop()
    {
        // The tie goes under the jacket's halves; with a ribbon, Collar puts a bow there instead.
        if (detail != Detail.Ribbon) pen.Cel("M-5,352 L5,352 L9,430 L0,444 L-9,430 Z", main, 3, 0);
        pen.BothSides(side =>
        {
            // side reverses the sideways offset for the mirrored half, so that the shading falls
            // to the same side on both.
            pen.Cel("M41,313 C54,315 66,318 74,326 C83,342 76,370 70,392 C67,420 50,440 47,476 C36,484 22,486 8,484 C4,450 8,410 20,392 C32,370 38,340 41,313 Z", top, side * 6, 0);
            pen.Taper(top.Line.Fade(0.6f), 2.2f, 64, 398, 50, 412, 36, 412);
            // The lapel has to stand out from the jacket: main on the dark one, pale on the white
            // one, white on the one in main.
            pen.Cel("M30,312 L47,311 C56,340 46,372 22,396 C18,384 22,372 26,364 L14,358 C24,344 30,330 30,312 Z", detail == Detail.Buttons ? main
                : top == White ? pale : White, 0, 4);
            pen.Stroke("M8,480 C22,482 36,480 47,472", Gold.Base, 3.4f);
            for (var i = 0; i < 3; i++) Button(23 + (2 - i) * 2.5f, 418 + i * 20, 4.6f);
        });
    }

    private void CasualTop(SKPath bodice)
    {
        switch (detail)
        {
            case Detail.Ribbon:
                pen.Inside(bodice, () =>
                {
                    pen.Cel("M-40,300 C-30,360 -14,420 -12,490 H12 C14,420 30,360 40,300 Z", White, 0, 0);
                    for (var i = 0; i < 4; i++) Button(17, 408 + i * 19, 3.6f);
                });
                break;
            case Detail.Frills:
                pen.Inside(bodice, () =>
                {
                    for (var x = -60; x <= 60; x += 12) pen.Taper(top.Shade, 3, x * 1.1f, 370, x * 0.95f, 420, x * 0.75f, 478);
                });
                break;
            default:
                pen.Inside(bodice, () =>
                {
                    // Five stripes, 330 to 386, go first; the bib and the straps then cover parts
                    // of them.
                    for (var y = 330; y < 400; y += 14) pen.Stroke($"M-90,{y} C-30,{y + 8} 30,{y + 8} 90,{y}", pale.Base, 5);
                    pen.Cel("M-44,384 C-20,390 20,390 44,384 C52,410 46,450 60,490 H-60 C-46,450 -52,410 -44,384 Z", main, 6, 0);
                    pen.Cel("M-20,420 C-8,424 8,424 20,420 L18,444 C8,450 -8,450 -18,444 Z", main, 0, 3);
                    pen.BothSides(() => pen.Cel("M32,396 C40,370 48,340 50,306 L64,306 C62,340 54,372 46,398 Z", main, 0, 0));
                });
                // Placed one by one instead of mirrored, so that both buttons keep their highlight
                // on the left.
                Button(-38, 396, 6);
                Button(38, 396, 6);
                break;
        }
        Belt(detail == Detail.Buttons ? main : skirt);
    }

    /// <summary>What lies over the neckline: collars, frills, bows and the brooch with the group's emblem.</summary>
    public void Collar()
    {
        // Dresses and all frilled outfits get a frill, other casual tops a flat collar; the
        // remaining jackets get neither, as they have lapels.
        if (outfit == Outfit.Dress || detail == Detail.Frills)
        {
            var line = new Stem((-42, 318, 7), (-32, 342, 8), (0, 356, 8), (32, 342, 8), (42, 318, 7));
            pen.Frill(White, 8.5f, Enumerable.Range(0, 11).Select(i => line.Point(i / 10f)));
            // Creases fall between the frill's points: those lie at 0, 0.1 and so on to 1, these
            // at 0.05 to 0.95.
            for (var i = 1; i < 11; i++)
            {
                var p = line.Point((i - 0.5f) / 10);
                pen.Taper(White.Shade, 2.4f, p.X, p.Y - 8, p.X, p.Y, p.X * 1.02f, p.Y + 7);
            }
        }
        else if (outfit == Outfit.Casual)
            pen.BothSides(() => pen.Cel("M1,356 C16,350 32,336 36,310 L50,313 C58,336 48,366 22,374 C10,376 2,368 1,356 Z", White, 0, 4));

        // Order matters: a dress with buttons must meet its golden bow before the general Buttons
        // case, which leaves the other outfits without one.
        switch (outfit, detail)
        {
            case (Outfit.Dress, Detail.Frills) or (Outfit.Casual, Detail.Frills): Bow(0, 368, 0.7f, main); break;
            case (Outfit.Dress, Detail.Buttons) or (Outfit.Jacket, Detail.Frills): Bow(0, 370, 0.85f, Gold); break;
            case (_, Detail.Buttons): break;
            default: Bow(0, 372, 1.05f, outfit == Outfit.Dress ? pale : main); break;
        }
        if (outfit == Outfit.Casual) return;
        if (outfit == Outfit.Dress) pen.Cel("M-18,288 C-8,294 8,294 18,288 L18.5,296 C8,302 -8,302 -18.5,296 Z", main, 0, 3);
        // The brooch sits on the middle of the bow, so it comes last; a jacket with buttons has no
        // bow and gets no brooch.
        if (detail != Detail.Buttons || outfit == Outfit.Dress) Ornament.Emblem(pen, group, 0, 371, 9);
    }

    // Sleeves

    public void Sleeve(Stem upper, Stem fore, int side)
    {
        // A dress leaves the arm bare between the puff painted by Shoulder and these two bands
        // near the wrist.
        if (outfit == Outfit.Dress)
        {
            pen.Cel(fore.Band(0.8f, 0.96f, -1, 1, 4), main, 0, 0);
            pen.Cel(fore.Band(0.93f, 1, -1, 1, 6), White, 0, 0);
            return;
        }
        // Both arm parts are joined into one shape so that no outline crosses the elbow; the short
        // crease below marks it instead.
        pen.Cel(upper.Round(3.5f).Op(fore.Round(3.5f, 0.86f), SKPathOp.Union), top, side * 6, 2);
        var (a, b, c) = (fore.Point(0.02f, -0.9f), fore.Point(0, -0.2f), fore.Point(0.1f, 0.3f));
        pen.Taper(top.Line.Fade(0.7f), 2, a.X, a.Y, b.X, b.Y, c.X, c.Y);
        if (outfit == Outfit.Jacket)
        {
            pen.Cel(fore.Band(0.9f, 1, -1, 1, 3), White, 0, 0);
            // A frilled jacket is main itself, so its cuff turns white. The gold line, 0.73 to
            // 0.77, lies within the cuff and must follow it.
            pen.Cel(fore.Band(0.7f, 0.92f, -1, 1, 5.5f), top == main ? White : main, 0, 0);
            pen.Fill(fore.Band(0.73f, 0.77f, -1, 1, 5.5f), Gold.Base);
        }
        else pen.Cel(fore.Band(0.82f, 0.95f, -1, 1, 5), detail == Detail.Buttons ? pale : top, 0, 0);
    }

    /// <summary>The top of the sleeve, drawn over the shoulder.</summary>
    public void Shoulder(Stem upper)
    {
        if (outfit == Outfit.Jacket)
        {
            // The fringe goes first, so that the plate painted next hides its upper ends.
            for (var i = 0; i < 5; i++) pen.Stroke($"M{70 + i * 5.5f},{331 + i * 4} l{2 + i * 0.6f},9", Gold.Shade, 4);
            pen.Cel("M54,315 C72,314 90,326 98,346 C98,352 92,354 88,351 C80,338 68,331 54,329 Z", Gold, 0, 4);
            return;
        }
        if (outfit != Outfit.Dress) return;
        // Positions along the upper arm: the puff spans 0 to 0.45 and is widest at 0.25, the cuff
        // spans 0.45 to 0.6.
        var (a, b, c, d) = (upper.Point(0), upper.Point(0.25f), upper.Point(0.45f), upper.Point(0.6f));
        var puff = new Stem((a.X - 1, a.Y - 4, 18), (b.X + 4, b.Y - 5, 28), (c.X, c.Y, 21)).Round();
        pen.Cel(puff, pale, 5, 6);
        pen.Inside(puff, () =>
        {
            for (var i = -1; i <= 1; i++)
                pen.Taper(pale.Line.Fade(0.6f), 2.2f, c.X + i * 9, c.Y + 16 - i * 4, c.X + i * 10, c.Y, b.X + i * 9, b.Y - 2);
        });
        var cuff = new Stem((c.X, c.Y, 20), (d.X, d.Y, 20));
        // Five points across the arm, from -0.96 to 0.96, at 0.75 of the cuff. The band painted
        // next ends at 0.62 and leaves the frill's lower edge free.
        pen.Frill(White, 6.5f, Enumerable.Range(-2, 5).Select(i => cuff.Point(0.75f, i * 0.48f)));
        pen.Cel(cuff.Band(0, 0.62f), main, 0, 3);
    }

    // Small parts

    private void Button(float x, float y, float radius)
    {
        pen.Cel(Pen.Oval(x, y, radius, radius), Gold, 1.5f, 1.5f);
        pen.Fill(Pen.Oval(x - radius * 0.3f, y - radius * 0.35f, radius * 0.3f, radius * 0.3f), Palette.White.Fade(0.8f));
    }

    private void Bow(float x, float y, float size, Tone tone) => Ornament.Bow(pen, x, y, size, tone);
}
