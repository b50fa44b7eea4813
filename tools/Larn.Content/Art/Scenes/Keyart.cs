/*
 * Paints wide pictures for groups and for attributes. Group lays a sky in the group's colour, rays
 * and emblem, then has Stand draw the members at the places PlaceOf works out, and puts a dark
 * fade and the lettering over them. Sky is separate: a gradient chosen by attribute, with rays and
 * scattered signs. Random seeds are fixed, so the pictures repeat.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Pictures that introduce the groups, and the skies of the attributes. 1280 x 720 units.</summary>
public static class Keyart
{
    /// <summary>A group under its emblem, its name and a line about it below.</summary>
    public static void Group(Pen pen, Lettering lettering, IReadOnlyList<Member> members, string line)
    {
        // The first member speaks for the whole list, so it must not be empty and should hold one
        // group.
        var group = members[0].Group;
        var color = Palette.Of(group);
        pen.Fill(Pen.Rounded(Light.Stage, 0), Pen.Down(0, 720, color.Mix(Palette.Plum, 0.72f), color.Mix(Palette.Violet, 0.25f),
            color.Mix(Palette.White, 0.55f)));
        for (var i = 0; i < 16; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 22.5f, 640, 330), () => pen.Beam(640, 330, 640, -620, 8, 200, Palette.White.Fade(0.17f)));
        pen.Fill(Ornament.Sign(group, 640, 316, 300), Palette.White.Fade(0.22f));
        pen.Sparkles(new Random((int)group), new(20, 20, 1260, 420), 60, 12, 0.9f);
        // Runs backwards so that the first member, who stands in or next to the middle, is painted
        // last and in front. Sizes are 0.88, 0.84, then 0.8 for the rest.
        for (var i = members.Count - 1; i >= 0; i--) Stand(pen, members[i], PlaceOf(i, members.Count), 76, Math.Max(0.8f, 0.88f - i * 0.04f));
        pen.Fill(Pen.Rounded(new(0, 420, 1280, 720), 0), Pen.Down(440, 720, Palette.Night.Fade(0), Palette.Night.Fade(0.85f)));
        lettering.Logo(pen, group.ToString(), 640, 566, 104);
        lettering.Line(pen, line, 640, 660, 32, Palette.White, SKTextAlign.Center, outline: Palette.Ink.Fade(0.6f));
    }

    /// <summary>From the middle outwards, left and right in turn; a large group moves together.</summary>
    private static float PlaceOf(int member, int count)
    {
        // Up to four members stand 252 apart; more share 1008 units, so five get 201.6. Three
        // stand at 640, 892 and 388. An even count starts half a step left: four stand at 514,
        // 766, 262 and 1018.
        var step = Math.Min(252, 1008f / count);
        return 640 + (count % 2 == 0 ? -step / 2 : 0) + (member % 2 == 0 ? -1 : 1) * ((member + 1) / 2) * step;
    }

    /// <summary>The background of songs and cards of an attribute.</summary>
    public static void Sky(Pen pen, Attribute attribute)
    {
        var random = new Random(13);
        switch (attribute)
        {
            case Attribute.Sun: pen.Sky((0, 0x8A2F6B), (0.35f, 0xE8607A), (0.7f, 0xFFA25E), (1, 0xFFE08A)); break;
            case Attribute.Star: pen.Sky((0, 0x14286E), (0.35f, 0x2468C4), (0.7f, 0x46B8EC), (1, 0xBFF3F5)); break;
            default: pen.Sky((0, 0x1F1850), (0.35f, 0x51379E), (0.7f, 0x9A6BD8), (1, 0xF3BCEB)); break;
        }
        for (var i = 0; i < 20; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 18, 960, 250), () => pen.Beam(960, 250, 960, -900, 6, 170, Palette.White.Fade(0.10f)));
        pen.Glow(960, 250, 460, Palette.White.Fade(0.5f));
        pen.Fill(Studio.Sign(attribute, 960, 250, 190), Palette.White.Fade(0.5f));
        for (var i = 0; i < 22; i++)
        {
            var size = random.Between(8, 40);
            pen.Fill(Studio.Sign(attribute, random.Between(0, 1280), random.Between(0, 720), size), Palette.White.Fade(random.Between(0.06f, 0.2f)));
        }
        pen.Discs(random, Light.Stage, 26, 60, Palette.White);
        pen.Sparkles(random, Light.Stage, 50, 10);
    }

    private static void Stand(Pen pen, Member member, float x, float y, float size)
    {
        // The filters work on the finished figure, not on its separate strokes. The inner, dark
        // shadow is made first and the white glow surrounds both.
        using var glow = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 7, 7, Palette.White.Fade(0.75f),
                SKImageFilter.CreateDropShadow(0, 8, 10, 10, Palette.Ink.Fade(0.4f))),
        };
        pen.Canvas.SaveLayer(glow);
        // Move and scale come after SaveLayer, so the blur keeps its width at any size, and the
        // one Restore ends all three.
        pen.Canvas.Translate(x, y);
        pen.Canvas.Scale(size);
        new Figure(pen.Canvas, member).Draw();
        pen.Canvas.Restore();
    }
}
