/*
 * Paints the lounge from back to front for the hour it was made with. Draw sets the order: the
 * wall, the view clipped to the window openings, the frames over its edge, the floor, the
 * furniture under the indoor tint, and the lamps last so that the tint does not touch their glow.
 * The wall, view, frames and floor take their colours from the hour instead of being tinted.
 * Windows and Arch fix the openings for all these steps, so a window moved there moves in the
 * wall, the view and the frames together.
 */
using Larn.Content.Art.Visions;
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>The agency's lounge over the bay: three arched windows, a string of lamps, a wooden floor.</summary>
public sealed class Room(Hour hour)
{
    /// <summary>
    /// Ordered from left to right. The outer two run past the stage's edges at 0 and 1280 and show
    /// just in part; Floor counts on the second and third being the ones in full view.
    /// </summary>
    private static readonly SKRect[] Windows = [new(-150, 112, 98, 520), new(112, 96, 576, 520), new(604, 96, 1068, 520), new(1082, 112, 1430, 520)];

    public void Draw(Pen pen)
    {
        Wall(pen);
        // One clip for all openings, kept until the view is painted and then released.
        using var panes = Panes();
        pen.Inside(panes, () => View(pen));
        Frames(pen);
        Floor(pen);
        pen.Under(hour.Indoors, () => Furniture(pen));
        Lamps(pen);
    }

    private static SKPath Arch(SKRect window)
    {
        // The height of the curved part. A window 464 wide is held to 190, so its sides run
        // straight up to y 286 and curve to the top at 96; one 248 wide gets 124, a rounder arch.
        var rise = Math.Min(window.Width / 2, 190);
        return Pen.Svg($"M{window.Left},{window.Bottom} V{window.Top + rise} C{window.Left},{window.Top + rise * 0.42f} "
            + $"{window.MidX - window.Width * 0.28f},{window.Top} {window.MidX},{window.Top} "
            + $"C{window.MidX + window.Width * 0.28f},{window.Top} {window.Right},{window.Top + rise * 0.42f} "
                + $"{window.Right},{window.Top + rise} V{window.Bottom} Z");
    }

    private static SKPath Panes() => Windows.Select(Arch).Aggregate((all, arch) => all.Op(arch, SKPathOp.Union));

    private void Wall(Pen pen)
    {
        // The wall is filled without holes. The view later covers the openings together with the
        // inner half of the wide stroke around them, which leaves a border outside.
        pen.Fill(Pen.Rounded(Light.Stage, 0), Pen.Down(0, 540, [.. hour.Wall.Select(Light.Rgb)]));
        foreach (var window in Windows) pen.Stroke(Arch(window), Light.Rgb(hour.Wall[^1]).Mix(Palette.White, 0.45f), 26);
    }

    private void View(Pen pen)
    {
        // A fixed seed gives the same view for the same hour each time. Sky, houses and glints
        // share the generator, so a number more or less in one shifts those after it.
        var random = new Random(3);
        // Moved down by 70, the sky starts at 50, still above the highest window top at 96, and
        // its horizon comes to 470, behind the houses.
        pen.With(SKMatrix.CreateTranslation(0, 70), () => pen.Heaven(hour, random, 400, 690));
        pen.Houses(random, 330, 420, 480, 46, hour.Far, hour.Lit);
        pen.Houses(random, 368, 446, 480, 62, hour.Near, hour.Lit);
        // Begins at 468, above the houses' foot at 480, so the water hides their lower edge.
        pen.Fill(Pen.Rounded(new(0, 468, 1280, 524), 0), Pen.Down(468, 524, [.. hour.Water.Select(Light.Rgb)]));
        // The first 16 glints lie within 90 units of the sun's 690 and are brighter; the other 18
        // are strewn over the whole width.
        for (var i = 0; i < 34; i++)
        {
            var (x, y, length) = (i < 16 ? random.Between(600, 780) : random.Between(0, 1280), random.Between(474, 518), random.Between(16, 70));
            pen.Stroke($"M{x},{y} h{length}", Light.Rgb(hour.Sun).Fade(i < 16 ? 0.75f : 0.3f), 2.2f);
        }
    }

    private void Frames(Pen pen)
    {
        var wood = Light.Rgb(hour.Wall[^1]).Mix(Palette.White, 0.6f);
        foreach (var window in Windows)
        {
            var arch = Arch(window);
            // A darker copy 3 units lower goes first, so a thin shadow shows under the wood.
            pen.Stroke(Pen.Moved(arch, 0, 3), Light.Rgb(hour.Wall[0]).Fade(0.35f), 13);
            pen.Stroke(arch, wood, 11);
            // The bars and the shine are drawn as if the window were a rectangle, and the clip
            // trims them to the arch.
            pen.Inside(arch, () =>
            {
                foreach (var x in (float[])[window.Left + window.Width / 3, window.Left + window.Width * 2 / 3])
                    pen.Stroke($"M{x},{window.Top} V{window.Bottom}", wood, 6);
                pen.Stroke($"M{window.Left},291 H{window.Right}", wood, 6);
                // Two slanted bands of light on the glass, the sign of the house.
                var shine = window.Left + window.Width * 0.16f;
                pen.Fill(Pen.Svg($"M{shine + 120},90 h70 L{shine + 10},530 h-70 Z M{shine + 216},90 h22 L{shine + 58},530 h-22 Z"),
                    Palette.White.Fade(0.13f));
            });
        }
        // Painted after all the frames, the sill covers their lower edges at 520.
        pen.Fill(Pen.Rounded(new(0, 516, 1280, 542), 0), Pen.Down(516, 542, wood, wood.Mix(Light.Rgb(hour.Wall[0]), 0.25f)));
    }

    private void Floor(Pen pen)
    {
        pen.Fill(Pen.Rounded(new(0, 540, 1280, 720), 0), Pen.Down(540, 720, [.. hour.Floor.Select(Light.Rgb)]));
        var line = Light.Rgb(hour.Floor[^1]).Mix(Palette.Plum, 0.25f).Fade(0.35f);
        for (var i = -12; i <= 12; i++) pen.Stroke($"M{640 + i * 84},540 L{640 + i * 210},720", line, 2);
        foreach (var (y, from, to) in ((float, float, float)[])[(566, 0, 1280), (604, 0, 1280), (656, 0, 1280)])
            pen.Stroke($"M{from},{y} H{to}", line.Fade(0.16f), 2);
        // Light from the two middle windows, widening towards the viewer and drifting left: for
        // the second window it spans 152 to 536 at the wall and -18 to 466 at 720, where it has
        // faded out.
        foreach (var window in Windows.Skip(1).Take(2))
            pen.Fill(Pen.Polygon(new(window.Left + 40, 542), new(window.Right - 40, 542), new(window.Right - 110, 720), new(window.Left - 130, 720)),
                Pen.Down(540, 720, Light.Rgb(hour.Sun).Fade(0.34f), Light.Rgb(hour.Sun).Fade(0)));
    }

    /// <summary>What has gathered here: plants on the sill, a guitar, cushions on a sofa.</summary>
    private static void Furniture(Pen pen)
    {
        foreach (var (x, color) in ((float, uint)[])[(150, 0xFF8FB4), (206, 0xFFFFFF), (520, 0xFFD95A), (1010, 0xC9A6FF), (1180, 0xFF8FB4)])
        {
            for (var i = 0; i < 7; i++) pen.Fill(Pen.Oval(x + (i - 3) * 7, 486 - i % 3 * 9, 12, 8), Light.Rgb(i % 2 == 0 ? 0x5FA87Cu : 0x8FCB8Fu));
            for (var i = 0; i < 4; i++) pen.Flower(x - 18 + i * 12, 476 - i % 2 * 14, 9, Light.Rgb(color), i);
            // The pot comes last, so it covers the lowest leaves.
            pen.Cel($"M{x - 20},492 h40 l-6,28 h-28 Z", Tone.Of(Light.Rgb(0xE8957A)), 6, 0);
        }
        // Squeezes height to 0.26 around y 640, which lays the circles flat as a rug: a radius of
        // 300 becomes 78 in height, and the ring's line thins at front and back as well.
        pen.With(SKMatrix.CreateScale(1, 0.26f, 0, 640), () =>
        {
            pen.Fill(Pen.Oval(330, 640, 300, 300), Light.Rgb(0xFFF3EE).Fade(0.85f));
            pen.Stroke(Pen.Oval(330, 640, 262, 262), Light.Rgb(0xFF9AB8), 16);
        });
        pen.Fill(Pen.Oval(1000, 676, 330, 26), Palette.Plum.Fade(0.2f));
        var sofa = Tone.Of(Light.Rgb(0xF28FA8));
        pen.Cel(Pen.Rounded(new(730, 520, 1270, 640), 34), sofa, 0, 10);
        pen.Cel(Pen.Rounded(new(760, 592, 1240, 660), 20), sofa, 0, 8);
        foreach (var x in (float[])[706, 1226]) pen.Cel(Pen.Rounded(SKRect.Create(x, 560, 72, 110), 28), sofa, 10, 8);
        // Each cushion turns around its own middle, as 570 lies halfway between 534 and 606.
        foreach (var (x, turn, color) in ((float, float, uint)[])[(820, -12, 0xFFE3A8), (1160, 14, 0xBFE6F4)])
            pen.With(SKMatrix.CreateRotationDegrees(turn, x, 570), () => pen.Cel(Pen.Rounded(new(x - 38, 534, x + 38, 606), 14),
                Tone.Of(Light.Rgb(color)), 6, 7));
        Guitar(pen, 610, 640);
    }

    /// <summary>
    /// Turns around the foot, so the guitar keeps its place on the floor while its head leans about
    /// 49 units to the right. The body is painted over the end of the neck, and the strings over
    /// both.
    /// </summary>
    private static void Guitar(Pen pen, float x, float foot) => pen.With(SKMatrix.CreateRotationDegrees(10, x, foot), () =>
    {
        pen.Cel(Pen.Rounded(new(x - 6, foot - 250, x + 6, foot - 90), 2), Tone.Of(Light.Rgb(0x8A5A44)), 3, 0);
        pen.Cel(Pen.Rounded(new(x - 11, foot - 284, x + 11, foot - 246), 4), Tone.Of(Light.Rgb(0x5A3A3C)), 3, 0);
        pen.Cel($"M{x - 30},{foot - 122} C{x - 50},{foot - 96} {x - 26},{foot - 84} {x - 34},{foot - 66} C{x - 64},{foot - 34} "
            + $"{x - 30},{foot} {x},{foot} "
            + $"C{x + 30},{foot} {x + 64},{foot - 34} {x + 34},{foot - 66} C{x + 26},{foot - 84} {x + 50},{foot - 96} {x + 30},{foot - 122} "
                + $"C{x + 10},{foot - 132} {x - 10},{foot - 132} {x - 30},{foot - 122} Z",
            Tone.Of(Light.Rgb(0xF0A85A)), 8, 4);
        pen.Fill(Pen.Oval(x, foot - 76, 14, 14), Light.Rgb(0x5A3A3C));
        for (var i = -1; i <= 1; i++) pen.Stroke($"M{x + i * 3},{foot - 246} V{foot - 34}", Palette.Cream.Fade(0.8f), 1.2f);
    });

    private void Lamps(Pen pen)
    {
        // Four spans of 325 run from -10 to 1290, so the string hangs across the whole stage.
        for (var span = 0; span < 4; span++)
        {
            var (x, w) = (span * 325f - 10, 325f);
            var cord = new Stem((x, 84, 1), (x + w / 2, 128, 1), (x + w, 84, 1));
            pen.Fill(cord.Band(), Light.Rgb(hour.Wall[0]).Mix(Palette.Ink, 0.45f));
            for (var i = 0; i < 6; i++)
            {
                // The half step keeps bulbs off the ends, where two spans meet; the six sit at
                // 1/12, 3/12 and so on to 11/12.
                var at = cord.Point((i + 0.5f) / 6);
                pen.Glow(at.X, at.Y + 9, 30, new SKColor(0xFFFFE7A0).Fade(0.6f));
                pen.Fill(Pen.Oval(at.X, at.Y + 9, 6.5f, 7.5f), new SKColor(0xFFFFF6CF));
            }
        }
    }
}
