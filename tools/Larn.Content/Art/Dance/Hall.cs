/*
 * Paints a concert stage in the colours of a mood. The constructor renders the wall and the beams
 * once into images; for each frame DrawBehind combines them with lamps and floor, DrawPool lights
 * a spot on the floor, and DrawBefore adds confetti and crowd. Layers that follow the camera by
 * different shares give depth. Movement comes from the beat and the seconds passed in, and the
 * random sources start from fixed seeds, so equal arguments give an equal picture. Dispose frees
 * the prepared images, so it must come after the last frame.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>The stage that the dancers stand on, in the colours of the song: a wall with an arch of lamps, floor, beams and crowd.</summary>
public sealed class Hall : Scenery
{
    /// <summary>
    /// Edge is the line where wall and floor meet. The wall measures 4200 by 1600, which at a scale
    /// of 0.25 is just the 1050 by 400 of its image, so these numbers must change together.
    /// </summary>
    private const float Edge = -150, Side = 2100, Top = -1750;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly Mood mood;
    private readonly Group group;
    private readonly SKImage wall;
    private readonly SKImage[] beams;
    private readonly SKColor light;

    public Hall(Mood mood, Group group, int song)
    {
        (this.mood, this.group) = (mood, group);
        // Set before the wall is rendered, because DrawWall reads it. The mood needs at least one
        // beam colour.
        light = Light.Rgb(mood.Beams[0]);
        wall = Studio.Render(1050, 400, canvas =>
        {
            canvas.Scale(0.25f);
            canvas.Translate(Side, -Top);
            DrawWall(new(canvas), song);
        });
        // One small picture for each colour. Eight faint layers, each wider than the last, add up
        // to a bright core with a soft rim.
        beams = [.. mood.Beams.Select(color => Studio.Render(64, 128, canvas =>
        {
            var pen = new Pen(canvas);
            for (var i = 0; i < 8; i++) pen.Beam(32, 0, 32, 128, 4 + i, 10 + i * 7, Light.Rgb(color).Fade(0.16f));
        }))];
    }

    public override void Dispose()
    {
        wall.Dispose();
        foreach (var beam in beams) beam.Dispose();
    }

    private void DrawWall(Pen pen, int song)
    {
        var (top, middle, haze) = (Light.Rgb(mood.Top), Light.Rgb(mood.Middle), Light.Rgb(mood.Haze));
        pen.Fill(Pen.Rounded(new(-Side, Top, Side, Edge), 0), Pen.Down(Top, Edge, top, middle, haze));
        for (var x = -Side; x <= Side; x += 140)
        {
            // 1 in the middle and 0 at both ends, so the pattern fades out to the sides.
            var near = 1 - MathF.Abs(x) / Side;
            pen.Fill(Pen.Rounded(new(x + 8, Top, x + 132, Edge - 40), 10), Palette.White.Fade(0.02f + 0.05f * (Math.Abs((int)x / 140) % 2) * near));
            // The colour is picked from x + y and so runs in diagonals; Abs keeps the index from
            // going negative.
            for (var y = Top + 60; y < Edge - 80; y += 70)
                pen.Fill(Pen.Oval(x, y, 7, 7), Light.Rgb(mood.Sticks[Math.Abs((int)(x + y)) / 70 % mood.Sticks.Length]).Fade(0.35f * near));
        }
        pen.Glow(0, -620, 1150, light.Fade(0.6f));
        // The screen in the arch shows the song's cover.
        var arch = Pen.Svg($"M-700,{Edge} V-620 A700,700 0 0 1 700,-620 V{Edge} Z");
        // The cover is scaled to 1400 units, from -1400 to 0. The arch shows only -1320 to -150 of
        // it, so its upper and lower edges are cut off.
        pen.Inside(arch, () =>
        {
            var size = 1400f / Jacket.Size;
            pen.With(SKMatrix.CreateTranslation(-700, -1400).PreConcat(SKMatrix.CreateScale(size, size)), () => Jacket.Of(song)(pen));
            pen.Fill(arch, Pen.Down(-1320, Edge, light.Fade(0.05f), light.Fade(0.3f)));
        });
        foreach (var side in (int[])[-1, 1]) pen.Fill(Ornament.Sign(group, side * 1060, -760, 250), light.Mix(Palette.White, 0.4f).Fade(0.45f));
        // A broad faint band, a bright line upon it and a thin inner arch; the order keeps the
        // bright line on top.
        foreach (var (radius, width, alpha) in ((float, float, float)[])[(700, 60, 0.28f), (700, 14, 0.95f), (640, 6, 0.6f)])
        {
            var frame = Pen.Svg($"M{-radius},{Edge} V-620 A{radius},{radius} 0 0 1 {radius},-620 V{Edge}");
            pen.Stroke(frame, light.Mix(Palette.White, 0.4f).Fade(alpha), width);
        }
        // Three steps, each 30 high and 110 wider on both sides than the one above; the last ends
        // exactly at Edge.
        for (var i = 0; i < 3; i++)
        {
            var y = Edge - 90 + i * 30;
            pen.Fill(Pen.Rounded(new(-1120 - i * 110, y, 1120 + i * 110, y + 30), 4), Pen.Down(y, y + 30, haze.Mix(Palette.White, 0.25f), middle));
            pen.Fill(Pen.Rounded(new(-1120 - i * 110, y, 1120 + i * 110, y + 4), 2), Palette.White.Fade(0.75f));
        }
    }

    /// <summary>Drawn small and then large again: soft, as what lies behind is, and sooner done.</summary>
    public override void DrawBehind(Pen pen, Camera camera, Lighting lighting, float beat)
    {
        using var soft = Studio.Render(400, 225, canvas =>
        {
            // 400 / 1280 and 225 / 720 are both 0.3125, so the drawing code can go on using full
            // stage units.
            canvas.Scale(0.3125f);
            DrawFar(new(canvas), camera, lighting, beat);
        }, SKAlphaType.Opaque);
        pen.Canvas.DrawImage(soft, Light.Stage, Smooth);
    }

    private void DrawFar(Pen pen, Camera camera, Lighting lighting, float beat)
    {
        var canvas = pen.Canvas;
        canvas.Clear(Light.Rgb(mood.Ground));
        // The wall follows the camera by only 0.8: when the camera moves 100 to the side, the wall
        // moves as if by 80.
        pen.With(camera.View(0.8f), () =>
        {
            canvas.DrawImage(wall, new SKRect(-Side, Top, Side, Edge), Smooth);
            // A veil over the wall that lifts a little on each beat. With Wall at 1 it is never
            // above 0 and is left out; with Wall at 0 and Beams at 1 it is 0.67 on the beat.
            var dark = 0.75f * (1 - lighting.Wall) - 0.08f * Pulse(beat) * lighting.Beams;
            if (dark > 0) canvas.DrawRect(new(-Side, Top, Side, Edge), Paint(Light.Rgb(mood.Top).Fade(dark)));
            Lamps(canvas, lighting, beat);
        });
        // The floor follows the camera fully, unlike the wall behind it.
        pen.With(camera.View(), () =>
        {
            var (haze, middle) = (Light.Rgb(mood.Haze), Light.Rgb(mood.Middle));
            using var floor = new SKPaint { Shader = Pen.Down(Edge, 420, haze.Mix(middle, 0.4f), middle, Light.Rgb(mood.Ground)) };
            canvas.DrawRect(new(-3000, Edge, 3000, 1400), floor);
            canvas.DrawRect(new(-3000, Edge, 3000, 1400), Paint(Light.Rgb(mood.Top).Fade(0.6f * (1 - lighting.Wall))));
            // A bright strip over the seam between wall and floor.
            canvas.DrawRect(new(-3000, Edge - 3, 3000, Edge + 5), Paint(light.Mix(Palette.White, 0.5f).Fade(0.7f)));
        });
        // Painted after the floor, so that the light falls across it too.
        pen.With(camera.View(0.85f), () => Beams(canvas, lighting, beat));
        if (camera.Zoom > 0.9f) pen.With(camera.View(0.6f), () => Bokeh(canvas, beat));
    }

    /// <summary>Lamps far behind a close dancer, out of focus.</summary>
    private void Bokeh(SKCanvas canvas, float beat)
    {
        // The same seed in each frame keeps every lamp in its place with its own phase; only the
        // beat changes how bright it is, between 0.10 and 0.26.
        var random = new Random(3);
        for (var i = 0; i < 36; i++)
        {
            var (x, y, radius) = (random.Between(-1100, 1100), random.Between(-1300, -250), random.Between(16, 52));
            var lit = 0.10f + 0.16f * (0.5f + 0.5f * MathF.Sin(MathF.Tau * (beat / 4 + random.NextSingle())));
            canvas.DrawCircle(x, y, radius, Paint(Light.Rgb(mood.Sticks[i % mood.Sticks.Length]).Mix(Palette.White, 0.3f).Fade(lit)));
        }
    }

    /// <summary>
    /// 1 on the beat, then falling to nearly 0 before the next: beat 3.5 gives 0.25. It expects
    /// beats from 0 up.
    /// </summary>
    private static float Pulse(float beat) => MathF.Pow(1 - beat % 1, 2);

    private static SKPaint Paint(SKColor color) => new() { Color = color, IsAntialias = true };

    /// <summary>Light runs around the arch, a lamp each half beat.</summary>
    private static void Lamps(SKCanvas canvas, Lighting lighting, float beat)
    {
        // 25 lamps on a half circle, from the left foot over the top to the right.
        for (var i = 0; i <= 24; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 24);
            // Bright spots lie six lamps apart and move three lamps in a beat. The third power
            // narrows them, and 0.35 keeps the others faintly lit.
            var lit = 0.35f + 0.65f * MathF.Pow(0.5f + 0.5f * MathF.Cos(MathF.Tau * (i / 6f - beat / 2)), 3);
            canvas.DrawCircle(-670 * cos, -620 - 670 * sin, 11, Paint(Palette.White.Fade(lit * (0.4f + 0.6f * lighting.Wall))));
        }
    }

    private void Beams(SKCanvas canvas, Lighting lighting, float beat)
    {
        // Plus adds the beams to what is there, so they brighten where they cross.
        using var paint = new SKPaint { BlendMode = SKBlendMode.Plus, Color = Palette.White.Fade(lighting.Beams * (0.5f + 0.35f * Pulse(beat))) };
        for (var i = 0; i < 6; i++)
        {
            // The beams fan out from 17.5 to -17.5 degrees, and each swings by 20 over eight
            // beats, a quarter turn of phase after its neighbour.
            var angle = (2.5f - i) * 7 + 20 * MathF.Sin(MathF.Tau * (beat / 8 + i * 0.25f));
            canvas.Save();
            canvas.Translate(-1250 + i * 500, -1500);
            canvas.RotateDegrees(angle);
            canvas.DrawImage(beams[i % beams.Length], new SKRect(-300, 0, 300, 1650), Smooth, paint);
            canvas.Restore();
        }
    }

    /// <summary>A round stage for one.</summary>
    public void DrawPodium(Pen pen)
    {
        var (top, side) = (Light.Rgb(mood.Haze).Mix(Palette.White, 0.2f), Light.Rgb(mood.Middle));
        pen.Glow(0, -420, 900, light.Fade(0.5f));
        pen.Fill(Pen.Svg("M-330,0 V70 C-330,150 330,150 330,70 V0 Z"), Pen.Down(0, 140, side, Light.Rgb(mood.Ground)));
        // Covers the straight upper edge of the side, so the podium looks round.
        pen.Fill(Pen.Oval(0, 0, 330, 66), top);
        pen.Stroke(Pen.Oval(0, 0, 330, 66), light.Mix(Palette.White, 0.5f), 12);
    }

    /// <summary>
    /// Flattens circles to a fifth of their height, so they seem to lie on the floor around the
    /// current origin. The 0.15 keeps a trace of light when the beams are off.
    /// </summary>
    public override void DrawPool(Pen pen, Lighting lighting) => pen.With(SKMatrix.CreateScale(1, 0.2f), () =>
    {
        pen.Glow(0, 0, 250, light.Mix(Palette.White, 0.4f).Fade(0.55f * lighting.Beams + 0.15f));
        pen.Canvas.DrawOval(0, 0, 92, 80, Paint(Light.Rgb(mood.Top).Fade(0.45f)));
    });

    /// <summary>The crowd's light sticks, and the confetti of the great moments.</summary>
    public override void DrawBefore(Pen pen, Camera camera, Lighting lighting, float beat, float seconds)
    {
        // Comes before the return below, so confetti falls in close shots as well, where the crowd
        // is left out.
        if (lighting.Confetti) Weather.Confetti.Draw(pen, camera.Zoom, seconds, mood.Sticks);
        if (camera.Zoom > 0.7f) return;
        // Out of focus, like all that is not on the stage.
        using var crowd = Studio.Render(480, 60, small =>
        {
            // 480 / 1280 and 60 / 160 are both 0.375; only the strip from 560 to 720 is drawn.
            small.Scale(0.375f);
            small.Translate(0, -560);
            DrawCrowd(small, beat);
        });
        pen.Canvas.DrawImage(crowd, new SKRect(0, 560, 1280, 720), Smooth);
    }

    private void DrawCrowd(SKCanvas canvas, float beat)
    {
        // A fixed seed, with the same number of random calls for each person in every frame, keeps
        // the crowd in place while it sways.
        var random = new Random(5);
        // From back to front: each row is larger and lower and covers the one behind.
        for (var row = 0; row < 3; row++)
        {
            for (var x = -60f + row * 17; x < 1340; x += random.Between(38, 74))
            {
                var (size, foot) = (44 + row * 16, 668 + row * 34 + random.Between(-9, 9));
                // A fixed tilt of each person's own, plus a swing that repeats every two beats;
                // the small shift in time keeps them from moving as one.
                var lean = random.Between(-0.2f, 0.2f) + 0.35f * MathF.Sin(MathF.PI * (beat + random.Between(-0.12f, 0.12f)));
                var color = Light.Rgb(mood.Sticks[random.Next(mood.Sticks.Length)]);
                var (dx, dy) = (size * MathF.Sin(lean), size * MathF.Cos(lean));
                canvas.DrawCircle(x - dx * 0.3f, foot + 26, 19 + row * 5, Paint(Light.Rgb(mood.Ground)));
                using var paint = Paint(color.Fade(0.25f));
                (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap) = (true, 15, SKStrokeCap.Round);
                // The wide faint stroke is the glow; the same paint then draws the narrow bright
                // core over it.
                canvas.DrawLine(x, foot, x + dx, foot - dy, paint);
                (paint.Color, paint.StrokeWidth) = (color.Mix(Palette.White, 0.35f), 5.5f);
                canvas.DrawLine(x, foot, x + dx, foot - dy, paint);
            }
        }
    }
}
