/*
 * Paints two views of one theatre at fixed coordinates, for a picture 1280 wide and 720 high. What
 * is painted later covers what came before, so both views go from the back to the front and the
 * order of calls decides what stays visible. Wings and House share the colours and the curtain;
 * House also paints its seats row by row.
 */
using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Stories;

/// <summary>The small old theatre on the hill, where all of them began.</summary>
public static class Theatre
{
    private static readonly SKColor Velvet = Light.Rgb(0xB23A62), Fold = Light.Rgb(0x6E1F4A), Lamp = Light.Rgb(0xFFE2A0);

    /// <summary>Behind the curtain: ropes, a lamp, and the light of the house through a gap.</summary>
    public static void Wings(Pen pen)
    {
        pen.Ground(0, 560, 0x1F173F, 0x3B2A66);
        // Every second row of bricks is shifted by 45, half the step of 90: y = 30 starts at x =
        // -60, y = 74 at -15. The bricks stop near 400, as the curtain painted next covers the
        // wall from 380 on.
        for (var y = 30; y < 560; y += 44)
            for (var x = y / 44 % 2 * 45 - 60; x < 400; x += 90) pen.Block(x, y, 84, 38, 0x352759, 4);
        pen.Ground(556, 720, 0x8A5B6B, 0x55365A);
        pen.Boards(556, Palette.Night.Fade(0.22f));
        Curtain(pen, 380, 742);
        Curtain(pen, 786, 1300);
        // The gap between the curtains, 742 to 786, is painted after them because the folds of the
        // left one run past its edge: the last begins at 716 and reaches 752 at the foot.
        pen.Fill(Pen.Polygon(new(742, 0), new(786, 0), new(786, 572), new(742, 572)), Pen.Down(0, 572, Lamp, Palette.White));
        pen.Fill(Pen.Polygon(new(742, 572), new(786, 572), new(900, 720), new(560, 720)), Lamp.Fade(0.4f));
        pen.Glow(764, 330, 330, Lamp.Fade(0.5f));
        // A rope ends ten below the top of its weight, which is painted over that end: for x = 60
        // the rope stops at 460 and the weight begins at 450. The x are even, so the halves in the
        // path text stay whole numbers.
        foreach (var x in (float[])[60, 96, 132, 168])
        {
            pen.Stroke($"M{x},0 V{430 + x / 2}", Light.Rgb(0xD9B98C), 5);
            pen.Cel(Pen.Rounded(SKRect.Create(x - 13, 420 + x / 2, 26, 52), 9), Tone.Of(Light.Rgb(0x9A7BB8)), 4, 4);
        }
        pen.Stroke("M20,300 H230", Light.Rgb(0x7C5A86), 14);
        pen.Stroke("M300,0 V150", Light.Rgb(0x5A4474), 6);
        pen.Lantern(300, 176, 1.2f, 0xFFD98A);
        pen.Glow(300, 190, 260, Lamp.Fade(0.35f));
    }

    /// <summary>The house as it looks from the stage: a few rows, fewer guests, and above them the small window of the lights.</summary>
    public static void House(Pen pen)
    {
        pen.Ground(0, 560, 0x2A1C52, 0x58397E);
        pen.Glow(640, 150, 420, Lamp.Fade(0.4f));
        pen.Cel(Pen.Rounded(SKRect.Create(560, 92, 160, 92), 12), Tone.Of(Light.Rgb(0x8A5B6B)), 0, 5);
        pen.Fill(Pen.Rounded(SKRect.Create(574, 106, 132, 64), 6), Pen.Down(106, 170, Palette.White, Lamp));
        pen.Stroke("M640,106 V170", Light.Rgb(0x8A5B6B), 6);
        pen.Beam(640, 140, 640, 700, 60, 760, Lamp.Fade(0.3f));
        // The numbers of the taken seats, 0 to 9, with the rearmost row first.
        int[][] guests = [[3], [1, 4, 8], [2, 3, 5, 7, 8]];
        for (var row = 0; row < guests.Length; row++) Row(pen, row, guests[row]);
        pen.Ground(556, 720, 0xC98A7A, 0x8A5B7A);
        pen.Boards(556, Palette.Night.Fade(0.18f));
        for (var x = 190; x <= 1090; x += 100)
        {
            pen.Glow(x, 552, 70, Lamp.Fade(0.7f));
            pen.Block(x - 20, 548, 40, 20, 0xFFF3CF, 9);
        }
        // The curtains come last to cover the outermost seats: in the front row the first seat
        // begins at 126, the curtain ends at 150.
        Curtain(pen, -40, 150);
        Curtain(pen, 1130, 1320);
    }

    /// <summary>Ten seats, some of them taken.</summary>
    private static void Row(Pen pen, int row, int[] guests)
    {
        uint[] coats = [0x5C7FC4, 0x6FA58C, 0xC08A5A, 0x9A6FB8, 0xC46A7E], hair = [0x4A3A5C, 0x7A5248, 0x3B3560, 0xD8CFE0, 0x8A5A4A];
        // Rows nearer to the stage are larger and lower: sizes 0.62, 0.81 and 1, at heights 300,
        // 384 and 468.
        var (size, foot) = (0.62f + row * 0.19f, 300 + row * 84);
        for (var seat = 0; seat < 10; seat++)
            pen.With(SKMatrix.CreateScaleTranslation(size, size, 640 + (seat - 4.5f) * 104 * size, foot), () =>
            {
                pen.Cel(Pen.Rounded(new(-46, 8, 46, 130), 18), Tone.Of(Velvet), 0, 6);
                if (!guests.Contains(seat)) return;
                // One index serves both arrays, so coats and hair must stay equally long.
                var look = (seat + row) % coats.Length;
                pen.Fill(Pen.Rounded(new(-36, 22, 36, 140), 26), Light.Rgb(coats[look]));
                // The face goes over the hair and is smaller, which leaves a rim of hair showing
                // above it.
                pen.Fill(Pen.Oval(0, -8, 31, 34), Light.Rgb(hair[look]));
                pen.Fill(Pen.Oval(0, 0, 24, 25), Light.Rgb(0xF3CDBA));
                pen.Stroke("M-12,0 q3,-4 6,0 M6,0 q3,-4 6,0 M-6,10 q6,6 12,0", Light.Rgb(0x5A3A5C), 3);
            });
    }

    private static void Curtain(Pen pen, float left, float right)
    {
        pen.Fill(Pen.Rounded(new(left, -10, right, 574), 0), Pen.Down(0, 574, Velvet, Fold));
        for (var x = left + 14; x < right - 10; x += 46)
        {
            pen.Fill(Pen.Polygon(new(x, -10), new(x + 16, -10), new(x + 24, 574), new(x - 4, 574)), Fold.Fade(0.55f));
            pen.Fill(Pen.Polygon(new(x + 28, -10), new(x + 32, -10), new(x + 36, 574), new(x + 28, 574)), Palette.White.Fade(0.1f));
        }
        pen.Fill(Pen.Rounded(new(left, 544, right, 562), 0), Light.Rgb(0xE9B65A));
    }
}
