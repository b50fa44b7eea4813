/*
 * Paints the rooms where performers practise and dress, and the stage itself. The two rooms are
 * built on an Interior: shell first, then the wall with its mirrors, then the furniture, with
 * later shapes covering earlier ones. Wall and furniture colours go through pen.Under with
 * hour.Indoors, while lamps and their glow are drawn outside it. The stage view builds no room and
 * hands the whole picture to a Concert whose mood follows the hour. Nothing here is random, so
 * positions come from the loop index alone.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Where the members work.</summary>
public static class StagePlaces
{
    /// <summary>The mirror room where they practise.</summary>
    public static void Studio(Pen pen, Hour hour)
    {
        var room = new Interior(pen, hour);
        pen.Under(hour.Indoors, () => room.Shell(0xF0E6FA, 0xE6DAF6, 0xEBBE94, 0xFFFDFB));
        var mirror = new SKRect(290, 140, 990, 440);
        // The clip lets the reflection be drawn carelessly wide: the floor block runs down to 450
        // and the streaks run beyond x 990, yet nothing passes the mirror's edge at 440 and 990.
        pen.Inside(Pen.Rounded(mirror, 3), () => pen.Under(hour.Indoors, () =>
        {
            pen.Fill(Pen.Rounded(mirror, 0), Pen.Down(140, 440, Light.Rgb(0xD6ECFA), Light.Rgb(0xF6E9F4)));
            // What stands behind the viewer: a door, a window, and the floor.
            pen.Block(290, 380, 700, 70, 0xE2B692, 0);
            pen.Block(560, 210, 70, 172, 0xB98FC8, 3);
            // The reflected window takes its gradient from the hour's sky, so the mirror changes
            // along with the time of day.
            pen.Fill(Pen.Rounded(new(700, 190, 880, 320), 3), Pen.Down(190, 320, [.. hour.Sky.Select(Light.Rgb)]));
            pen.Stroke("M790,190 V320 M700,250 H880", Palette.White, 6);
            for (var x = 250; x < 1000; x += 240)
                pen.Fill(Pen.Svg($"M{x + 150},140 h64 L{x + 66},440 h-64 Z M{x + 234},140 h18 L{x + 104},440 h-18 Z"), Palette.White.Fade(0.42f));
        }));
        // The seams stand 175 apart and split the 700 wide mirror into four panes, with a line on
        // both outer edges too. They follow the numbers of the mirror rectangle by hand, so moving
        // it means changing these as well.
        for (var x = 290; x <= 990; x += 175) pen.Stroke($"M{x},140 V440", Light.Rgb(0xA9B4DC), 4);
        // The bar is two strokes: the dark one covers 340 to 352, and the light one, 3 units
        // higher and half as thick, covers 340 to 346, so the lower half stays dark as shade.
        pen.Stroke("M276,346 H1004", Light.Rgb(0x8F5A4A), 12);
        pen.Stroke("M276,343 H1004", Light.Rgb(0xE8B488), 6);
        room.SideWindows(2, 0.2f, 0.6f);
        pen.Under(hour.Indoors, () =>
        {
            foreach (var (x, y, size) in ((float, float, float)[])[(1078, 330, 1.15f), (200, 360, 0.95f)])
                pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
                {
                    pen.Fill(Pen.Oval(52, 204, 74, 12), Palette.Plum.Fade(0.25f));
                    pen.Cel(Pen.Rounded(new(0, 0, 104, 200), 8), Tone.Of(Light.Rgb(0x4A4080)), 16, 0);
                    foreach (var (cy, r) in ((float, float)[])[(50, 22), (132, 38)])
                    {
                        pen.Cel(Pen.Oval(46, cy, r, r), Tone.Of(Light.Rgb(0x8F83C0)), 4, 5);
                        pen.Fill(Pen.Oval(46, cy, r * 0.45f, r * 0.45f), Light.Rgb(0x3A3068));
                    }
                });
            pen.Cel(Pen.Rounded(new(960, 590, 1150, 612), 10), Tone.Of(Light.Rgb(0xFF9AB8)), 0, 6);
            pen.Cel(Pen.Rounded(new(1180, 560, 1206, 640), 8), Tone.Of(Light.Rgb(0x7FC8F0)), 6, 0);
            pen.Cel(Pen.Rounded(new(1184, 546, 1202, 562), 4), Tone.Of(Palette.White), 3, 0);
        });
        foreach (var x in (float[])[440, 640, 840])
        {
            pen.Fill(Pen.Polygon(new(x - 60, 60), new(x + 60, 60), new(x + 44, 84), new(x - 44, 84)), Light.Rgb(0xFFFDF0));
            // The lamps glow at 130 by day and at 220 for any other hour.
            pen.Glow(x, 72, hour == Hour.Day ? 130 : 220, Light.Rgb(0xFFF8E0).Fade(0.6f));
        }
    }

    /// <summary>Mirrors with lamps, costumes, and flowers from those who wait outside.</summary>
    public static void Dressing(Pen pen, Hour hour)
    {
        var room = new Interior(pen, hour);
        pen.Under(hour.Indoors, () =>
        {
            room.Shell(0xF9BFCF, 0xF4A9C0, 0xB98AB8, 0xFFE6E6);
            for (var x = 262; x < 1020; x += 60) pen.Fill(Pen.Rounded(new(x, 110, x + 30, 438), 0), Palette.White.Fade(0.18f));
        });
        // The mirrors stay outside both Under blocks because they bring their own lamps and glow.
        // They come before the table so that it stands in front of them.
        foreach (var x in (float[])[376, 640, 904]) Mirror(pen, x);
        pen.Under(hour.Indoors, () =>
        {
            pen.Cel("M262,388 H1018 L1050,414 H230 Z", Tone.Of(Light.Rgb(0xFFFBF6)), 0, 0);
            pen.Cel(Pen.Rounded(new(230, 412, 1050, 506), 4), Tone.Of(Light.Rgb(0xF2CBD8)), 0, 8);
            // The step of 198 gives four drawers, starting at 246, 444, 642 and 840. They are 184
            // wide, which leaves 14 between them.
            for (var x = 246; x < 1030; x += 198)
            {
                pen.Stroke(Pen.Rounded(SKRect.Create(x, 428, 184, 62), 6), Palette.White, 4);
                pen.Fill(Pen.Oval(x + 92, 444, 6, 6), Light.Rgb(0xE0A24A));
            }
            uint[] jars = [0xFF8FB4, 0x8FD8E8, 0xFFD98A, 0xC9A6FF];
            // What is taken off the top is added to the height, so the jars all stand on y 400:
            // with i = 2 the top is 356 and the height 44.
            for (var i = 0; i < 11; i++) pen.Cel(Pen.Rounded(SKRect.Create(290 + i * 66, 372 - i % 3 * 8, 15, 28 + i % 3 * 8), 4),
                Tone.Of(Light.Rgb(jars[i % 4])), 3, 0);
            Rail(pen, 1040, 270, [0xFF5C8A, 0xFFFBF6, 0x3D7BFF, 0xF2A516, 0xA45CE0]);
            Rail(pen, -40, 270, [0x17B897, 0xFF8FB4, 0xFFE08A, 0x6A48B8, 0xFFFBF6]);
            foreach (var (x, color) in ((float, uint)[])[(300, 0xFF7FA6), (980, 0xB48AF0)])
            {
                pen.Cel($"M{x - 30},600 L{x - 20},664 H{x + 20} L{x + 30},600 Z", Tone.Of(Light.Rgb(0xFFF6EE)), 8, 0);
                // The sine and cosine of the index scatter the roses without a random source. They
                // climb 7 units at a time while the factor grows from 0.3 to 0.93, so the bunch is
                // narrow at the vase and wider above. The colour steps through 0, 0.3 and 0.6 of
                // white.
                for (var i = 0; i < 15; i++) Costumes.Rose.Draw(pen, x + 58 * MathF.Sin(i * 2.4f) * (0.3f + i * 0.045f),
                    584 - i * 7 + 12 * MathF.Cos(i * 1.7f), 19,
                    Tone.Of(Light.Rgb(color).Mix(Palette.White, i % 3 * 0.3f)));
            }
        });
    }

    /// <summary>
    /// Draws the frame, then the glass, then the streaks, and last five pairs of lamps 99 units
    /// either side of x, which is the centre of the mirror.
    /// </summary>
    private static void Mirror(Pen pen, float x)
    {
        pen.Cel(Pen.Rounded(SKRect.Create(x - 112, 142, 224, 232), 20), Tone.Of(Light.Rgb(0xFFF6EE)), 0, 7);
        pen.Fill(Pen.Rounded(SKRect.Create(x - 86, 166, 172, 186), 8), Pen.Down(166, 352, Light.Rgb(0xD6EEFA), Light.Rgb(0xF9E6F2)));
        pen.Fill(Pen.Svg($"M{x - 10},166 h46 L{x - 34},352 h-46 Z M{x + 52},166 h13 L{x - 5},352 h-13 Z"), Palette.White.Fade(0.6f));
        for (var i = 0; i < 5; i++)
            foreach (var side in (int[])[-1, 1])
            {
                pen.Glow(x + side * 99, 174 + i * 42, 36, Light.Rgb(0xFFF0B0).Fade(0.9f));
                pen.Fill(Pen.Oval(x + side * 99, 174 + i * 42, 8, 8), Light.Rgb(0xFFFBE6));
            }
    }

    /// <summary>A rail with costumes.</summary>
    private static void Rail(Pen pen, float x, float y, uint[] colors)
    {
        pen.Stroke($"M{x},{y} h280 M{x + 20},{y} V{y + 396} M{x + 260},{y} V{y + 396}", Light.Rgb(0x8F83C0), 9);
        foreach (var (i, rgb) in colors.Index())
        {
            // Costumes hang 42 apart but their hems are 80 wide, so each covers part of the one
            // before. Five fit: the last hem ends at x + 264 on a bar of 280, and a sixth would
            // reach x + 306.
            var (left, tone) = (x + 30 + i * 42, Tone.Of(Light.Rgb(rgb)));
            pen.Stroke($"M{left + 26},{y} v14 M{left + 4},{y + 26} L{left + 26},{y + 14} L{left + 48},{y + 26}", Light.Rgb(0x6A5A98), 4);
            pen.Cel($"M{left + 6},{y + 24} L{left + 46},{y + 24} L{left + 40},{y + 96} L{left + 66},{y + 270} H{left - 14} L{left + 12},{y + 96} Z",
                tone, 9, 0);
            pen.Cel($"M{left + 10},{y + 90} h32 v12 h-32 Z", Tone.Of(Palette.Gold), 0, 3);
            // The three folds begin below the belt 8 units apart and reach the hem 22 apart, so
            // they spread with the skirt.
            for (var k = 0; k < 3; k++) pen.Taper(tone.Line.Fade(0.5f), 2.4f, left + 18 + k * 8, y + 106, left + 12 + k * 14, y + 190,
                left + 4 + k * 22, y + 266);
        }
    }

    /// <summary>Seen from the stage: by day at rehearsal, later in full light.</summary>
    public static void Stage(Pen pen, Hour hour) =>
        new Concert(hour == Hour.Day ? Mood.Rose : hour == Hour.Evening ? Mood.Ember : Mood.Sea, 11).Draw(pen);
}
