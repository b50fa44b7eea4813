/*
 * Draws glasses, hair ties, hats and ornaments onto a member's head in two passes. OnFace has to
 * run before the fringe is drawn and OnHair after the hair, since later strokes cover earlier
 * ones. Both read the member's settings and share three tones, the main one taken from the colour
 * of the member's group.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>What a member wears on the head, in the head's own coordinates.</summary>
public sealed class Accessories(Pen pen, Member member)
{
    private readonly Tone main = Tone.Of(Palette.Of(member.Group)), white = Tone.Of(new(0xFFFFFAF7)), gold = Tone.Of(new(0xFFF9C64A));

    /// <summary>Drawn on the face, below the fringe.</summary>
    public void OnFace()
    {
        if (member.Accessory != Accessory.Glasses) return;
        var frame = member.HairColor.Times(new(0xFF9A5A70)).Mix(Palette.Of(member.Group), 0.45f).Mix(Palette.Ink, 0.25f);
        // Only the lens at positive x is described; the other is its mirror image.
        pen.BothSides(() =>
        {
            var lens = Pen.Svg("M10,200 C9,178 20,170 41,170 C64,170 74,180 73,201 C72,222 58,231 41,231 C23,231 11,221 10,200 Z");
            pen.Fill(lens, new SKColor(0xFFDDF3FF).Fade(0.16f));
            pen.Stroke(lens, frame, 3.6f);
            pen.Stroke("M73,194 L88,188", frame, 3.2f);
        });
        // The bridge runs from -10 to 10, just where the inner edges of the two lenses lie.
        pen.Stroke("M-10,197 C-4,192 4,192 10,197", frame, 3.2f);
        // Drawn outside BothSides, so the glints lean the same way on both lenses instead of
        // mirroring each other.
        foreach (var x in (float[])[-58, 24]) pen.Stroke($"M{x},222 L{x + 12},206", Palette.White.Fade(0.7f), 3);
    }

    /// <summary>Drawn over the hair.</summary>
    public void OnHair()
    {
        // Ties come first and whatever the hat, so a hat or bow lies over them.
        HairTies();
        // A hat takes the place of the accessory: the return skips the switch below.
        if (member.Hat != Hat.None)
        {
            new Hats(pen, member).Draw();
            return;
        }
        switch (member.Accessory)
        {
            case Accessory.Ribbon:
                // With buns the bow sits in the middle; otherwise it goes to one side and tilts
                // outwards, and Flip changes the sign of both.
                if (member.Hair == HairStyle.Buns) Ornament.Bow(pen, 0, 50, 0.95f, main);
                else Ornament.Bow(pen, member.Flip ? -62 : 62, 72, 1.05f, main, member.Flip ? -32 : 32);
                break;
            case Accessory.Hairpin:
                // The opposite side from the ribbon's for the same Flip.
                var x = member.Flip ? 64 : -64;
                pen.With(SKMatrix.CreateRotationDegrees(member.Flip ? 24 : -24, x, 146), () =>
                {
                    pen.Cel($"M{x - 19},141 H{x + 19} V147 H{x - 19} Z", gold, 0, 2);
                    pen.Cel($"M{x - 16},153 H{x + 16} V159 H{x - 16} Z", white, 0, 2);
                });
                Ornament.Emblem(pen, member.Group, x * 1.06f, 132, 14);
                break;
            case Accessory.Headset:
                // The same curve twice, 12 wide and then 7.5, leaves an outline of 2.25 on either
                // edge.
                pen.Stroke("M-101,176 C-112,84 -66,32 0,32 C66,32 112,84 101,176", white.Line, 12);
                pen.Stroke("M-101,176 C-112,84 -66,32 0,32 C66,32 112,84 101,176", white.Base, 7.5f);
                pen.Stroke("M-60,52 C-42,38 -22,32 0,32 C22,32 42,38 60,52", main.Base, 7.5f);
                pen.BothSides(side =>
                {
                    pen.Cel("M86,172 C94,166 106,168 112,178 C117,192 115,208 108,218 C100,224 90,222 86,216 Z", white, side * 4, 4);
                    pen.Cel(Pen.Oval(103, 195, 7, 13), main, side * 2, 3);
                });
                // Outside BothSides, because the microphone's arm exists on the left only.
                pen.Stroke("M-98,216 C-92,244 -74,256 -46,256", white.Line, 5.5f);
                pen.Stroke("M-98,216 C-92,244 -74,256 -46,256", white.Base, 2.5f);
                pen.Cel(Pen.Oval(-42, 256, 8, 5.5f), Tone.Of(Palette.Plum), 2, 2);
                break;
        }
    }

    private void HairTies()
    {
        switch (member.Hair)
        {
            case HairStyle.TwinTails:
                // Multiplying place and tilt by the side mirrors the bow: -98 leans by -62, 98 by
                // 62.
                foreach (var side in (int[])[-1, 1]) Ornament.Bow(pen, side * 98, 104, 0.62f, main, side * 62);
                break;
            case HairStyle.PonyTail: Ornament.Bow(pen, 66, 56, 0.75f, main, 38); break;
            case HairStyle.Buns:
                pen.BothSides(() => pen.Cel("M48,60 C60,66 76,80 84,92 L78,98 C70,86 54,74 43,68 Z", main, 0, 3));
                break;
            case HairStyle.LowTails:
                foreach (var side in (int[])[-1, 1]) Ornament.Bow(pen, side * 80, 270, 0.56f, main, side * 28);
                break;
            case HairStyle.SidePony: Ornament.Bow(pen, 80, 268, 0.62f, main, 28); break;
            case HairStyle.HalfUp: Ornament.Bow(pen, 0, 40, 0.8f, main); break;
        }
    }
}
