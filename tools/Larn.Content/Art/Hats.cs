/*
 * Paints the hat of a member, with the middle of the head at x = 0 and the canvas already set to
 * the head. Draw chooses one method by the kind of hat, and lopsided hats go through Side, so that
 * they change sides with a flipped member. Each method works from back to front and takes its
 * colours from the shared tones or from main and trim, which depend on the member.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>What belongs to a costume and is worn on the head, in the head's own coordinates.</summary>
public sealed class Hats(Pen pen, Member member)
{
    private static readonly Tone White = Tone.Of(new(0xFFFFFAF7)), Gold = Tone.Of(new(0xFFF9C64A)), Straw = Tone.Of(new(0xFFF2CE86));

    /// <summary>
    /// The cloth colour wins over the colour of the group. A missing trim is mixed from the same
    /// colour and white; the expression is repeated because a field initializer cannot read another
    /// instance field.
    /// </summary>
    private readonly Tone main = Tone.Of(member.Cloth ?? Palette.Of(member.Group)),
        trim = Tone.Of(member.Trim ?? (member.Cloth ?? Palette.Of(member.Group)).Mix(Palette.White, 0.6f));

    private int Side => member.Flip ? -1 : 1;

    public void Draw()
    {
        switch (member.Hat)
        {
            case Hat.Tiara: Tiara(); break;
            case Hat.MiniHat: pen.Side(Side, MiniHat); break;
            case Hat.Wreath: Wreath(); break;
            case Hat.StrawHat: StrawHat(); break;
            case Hat.Beret: pen.Side(Side, Beret); break;
            case Hat.KnitCap: KnitCap(); break;
            case Hat.Kerchief: Kerchief(); break;
            // The crown is symmetric, so only its tilt changes sign. Turning about (0, 100) moves
            // the middle point about 21 units to the left, or to the right when flipped.
            case Hat.Crown: pen.With(SKMatrix.CreateRotationDegrees(-12 * Side, 0, 100), Crown); break;
            case Hat.Blossoms: pen.Side(Side, Blossoms); break;
            case Hat.Stars: pen.Side(Side, Stars); break;
        }
    }

    private void Tiara()
    {
        pen.Cel("M-66,92 C-44,70 -24,62 -20,60 L-14,42 L-6,54 L0,26 L6,54 L14,42 L20,60 C24,62 44,70 66,92 C30,74 -30,74 -66,92 Z", Gold, 2, 4);
        foreach (var (x, y, r) in ((float, float, float)[])[(0, 58, 8), (-26, 68, 5), (26, 68, 5), (-44, 77, 4), (44, 77, 4)])
        {
            pen.Cel(Pen.Oval(x, y, r, r * 1.1f), main, 1.5f, 2);
            pen.Fill(Pen.Oval(x - r * 0.3f, y - r * 0.4f, r * 0.32f, r * 0.32f), Palette.White);
        }
        pen.Fill(Pen.Star(0, 24, 10, 4, 0.3f), Palette.White);
    }

    /// <summary>
    /// Built upright around its own origin, then tilted by 24 degrees and set on the side of the
    /// head. The brim precedes the body, which covers its rear part.
    /// </summary>
    private void MiniHat() => pen.With(SKMatrix.CreateTranslation(50, 52).PreConcat(SKMatrix.CreateRotationDegrees(24)), () =>
    {
        pen.Cel("M10,-24 C44,-60 66,-50 74,-26 C60,-34 44,-26 26,-8 Z", White, 4, 4);
        pen.Cel(Pen.Oval(0, 8, 50, 13), main, 0, 4);
        pen.Cel("M-28,6 L-32,-44 C-16,-50 16,-50 32,-44 L28,6 C14,14 -14,14 -28,6 Z", main, 8, 0);
        pen.Cel("M-29,-12 C-14,-5 14,-5 29,-12 L28,4 C14,11 -14,11 -28,4 Z", Gold, 0, 4);
        Ornament.Bow(pen, -14, -2, 0.5f, trim);
        Ornament.Emblem(pen, member.Group, 10, -26, 10);
    });

    private void Wreath()
    {
        // Only a guide for placing leaves and flowers; the band itself is not painted.
        var band = new Stem((-92, 118, 5), (-62, 74, 5), (0, 56, 5), (62, 74, 5), (92, 118, 5));
        for (var i = 0; i <= 22; i++)
        {
            // The leaves fall in turn on either side of the guide.
            var p = band.Point(i / 22f, i % 2 == 0 ? -1.8f : 1.8f);
            pen.Cel(Pen.Oval(p.X, p.Y, 9, 5), Tone.Of(new(0xFF74C28C)), 0, 2);
        }
        for (var i = 0; i < 9; i++)
        {
            // The half step puts each flower in the middle of one of nine equal sections, so none
            // sits at the very end.
            var p = band.Point((i + 0.5f) / 9);
            // Sizes repeat after two flowers and colours after three, so the pattern as a whole
            // repeats after six.
            Costumes.Rose.Draw(pen, p.X, p.Y, i % 2 == 0 ? 15 : 11, i % 3 == 0 ? main : i % 3 == 1 ? trim : White);
        }
    }

    private void StrawHat()
    {
        pen.Cel("M-170,92 C-150,58 -80,50 0,50 C80,50 150,58 170,92 C120,112 60,84 0,84 C-60,84 -120,112 -170,92 Z", Straw, 0, 6);
        pen.Cel("M-88,70 C-92,10 -50,-10 0,-10 C50,-10 92,10 88,70 C40,58 -40,58 -88,70 Z", Straw, 8, 0);
        // Four lines, at y = 6, 19, 32 and 45, as weave; the ribbon painted next covers their low
        // ends.
        for (var y = 6; y < 54; y += 13) pen.Taper(Straw.Line.Fade(0.45f), 2, -80, y + 14, 0, y, 80, y + 14);
        pen.Cel("M-89,54 C-40,40 40,40 89,54 L88,72 C40,58 -40,58 -88,72 Z", main, 0, 4);
        Ornament.Bow(pen, 62 * Side, 60, 0.8f, main, 10 * Side);
    }

    private void Beret()
    {
        pen.Cel("M-96,96 C-130,50 -70,2 10,0 C86,0 130,44 92,92 C40,66 -40,68 -96,96 Z", main, 10, 8);
        pen.Taper(main.Line.Fade(0.5f), 3, -84, 76, 0, 48, 92, 74);
        // A wide stroke in the line colour under a narrower one leaves an outline of 1.5 on each
        // side.
        pen.Stroke("M8,0 L12,-12", main.Line, 7);
        pen.Stroke("M8,0 L12,-12", main.Base, 4);
        pen.Cel(Pen.Star(58, 56, 13), Gold, 2, 2);
    }

    private void KnitCap()
    {
        // Painted before the cap, which hides its lower part.
        pen.Cel(Pen.Oval(0, -2, 26, 25), White, 6, 6);
        var cap = Pen.Svg("M-100,108 C-106,40 -60,14 0,14 C60,14 106,40 100,108 Z");
        pen.Cel(cap, main, 10, 0);
        pen.Inside(cap, () =>
        {
            // The ribs draw together to 0.3 of their x at the top; the hem painted afterwards
            // covers their lower ends.
            for (var x = -90; x <= 90; x += 18) pen.Taper(main.Shade, 5, x * 0.3f, 14, x * 0.9f, 50, x, 100);
        });
        pen.Cel("M-106,84 C-50,66 50,66 106,84 L104,114 C50,94 -50,94 -104,114 Z", trim, 0, 6);
        // The square of x lowers the outer ribs, by 8.1 at x = 90, to follow the curve of the hem.
        for (var x = -90; x <= 90; x += 15) pen.Taper(trim.Shade, 4, x, 76 + x * x * 0.001f, x, 90 + x * x * 0.001f, x, 102 + x * x * 0.001f);
    }

    private void Kerchief()
    {
        pen.Cel("M-98,112 C-100,44 -56,24 0,24 C56,24 100,44 98,112 C50,66 -50,66 -98,112 Z", trim, 8, 0);
        foreach (var (x, y) in ((float, float)[])[(-60, 62), (-30, 44), (0, 36), (30, 44), (60, 62), (-14, 56), (16, 56)])
            pen.Fill(Pen.Oval(x, y, 4.5f, 4.5f), main.Base);
        // Repeats the lower edge of the cloth exactly, as a white border; change both curves
        // together.
        pen.Stroke("M-98,112 C-50,66 50,66 98,112", White.Base, 4);
    }

    private void Crown()
    {
        pen.Cel("M-36,58 L-44,12 L-22,32 L0,-2 L22,32 L44,12 L36,58 C14,66 -14,66 -36,58 Z", Gold, 6, 0);
        foreach (var (x, y) in ((float, float)[])[(-44, 10), (0, -6), (44, 10)]) pen.Cel(Pen.Oval(x, y, 6, 6), White, 1, 2);
        // The middle gem sits 2 lower because the lower edge of the crown bulges downwards.
        foreach (var x in (float[])[-20, 0, 20]) pen.Cel(Pen.Oval(x, 48 + (x == 0 ? 2 : 0), 5, 6), main, 1, 2);
    }

    private void Blossoms()
    {
        foreach (var (x, drop) in ((float, float)[])[(94, 46), (104, 34)])
        {
            pen.Stroke($"M{x - 12},104 V{116 + drop}", Gold.Base, 2.4f);
            // One bead for each 11 units: the drop of 46 gets five and that of 34 gets four. The
            // flowers follow and cover the upper ends.
            for (var y = 118f; y < 118 + drop; y += 11) pen.Cel(Pen.Oval(x - 12, y, 4.4f, 4.4f), trim, 1, 1);
        }
        Costumes.Rose.Draw(pen, 88, 110, 14, trim);
        Costumes.Rose.Draw(pen, 48, 66, 15, White);
        Costumes.Rose.Draw(pen, 70, 84, 24, main);
    }

    private void Stars()
    {
        // The largest star is last, so it lies over the other two where they touch.
        foreach (var (x, y, r) in ((float, float, float)[])[(34, 56, 11), (82, 108, 12), (60, 78, 22)])
        {
            pen.Cel(Pen.Star(x, y, r, 5, 0.52f, 0.2f), Gold, 2, 3);
            pen.Fill(Pen.Star(x, y, r * 0.45f, 5, 0.52f, 0.2f), Palette.White.Fade(0.9f));
        }
    }
}
