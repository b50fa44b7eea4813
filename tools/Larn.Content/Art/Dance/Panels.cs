/*
 * Splits the width of 1280 evenly among the dancers and draws each one clipped to her own slanted
 * panel, with her view shifted to its middle.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Divides the picture into slanted panels, one for each dancer, that slide in one after the other.</summary>
public sealed class Panels(Mood mood, Group group)
{
    private const float Slant = 45, Gap = 5;

    public void Draw(Pen pen, IReadOnlyList<Dancer> dancers, float beat, float seconds, float? mouth)
    {
        pen.Canvas.Clear(Light.Rgb(mood.Haze).Mix(Palette.White, 0.5f));
        var width = 1280f / dancers.Count;
        for (var i = 0; i < dancers.Count; i++)
        {
            var middle = width * (i + 0.5f);
            // The outer panels reach past the picture, since a slanted edge at 0 or 1280 would
            // leave a bare wedge.
            var left = i > 0 ? middle - width / 2 + Gap : -Slant - Gap;
            var right = i < dancers.Count - 1 ? middle + width / 2 - Gap : 1280 + Slant + Gap;
            // Panel i sets off at beat i / 4, takes 0.6 beats and slows down as it arrives.
            // Halfway, 0.5 cubed is left, so it is still 95 from its place.
            var late = MathF.Pow(Math.Clamp(1 - (beat - i * 0.25f) / 0.6f, 0, 1), 3);
            var color = Light.Rgb(mood.Sticks[i % mood.Sticks.Length]);
            using var edge = Pen.Polygon(new(left + Slant, 0), new(right + Slant, 0), new(right - Slant, 720), new(left - Slant, 720));
            pen.With(SKMatrix.CreateTranslation(0, (i % 2 == 0 ? -760 : 760) * late), () => pen.Inside(edge, () =>
            {
                pen.Fill(edge, Pen.Down(0, 720, color.Mix(Palette.White, 0.55f), color, color.Mix(Light.Rgb(mood.Middle), 0.45f)));
                pen.Fill(Ornament.Sign(group, middle, 250 + 30 * MathF.Sin(beat * MathF.PI / 2), width * 0.75f), Palette.White.Fade(0.3f));
                // The shift is applied after the zoom, so the growing zoom doesn't enlarge it.
                pen.With(new Camera(0, -770, 0.86f + 0.015f * beat).View().PostConcat(SKMatrix.CreateTranslation(middle - 640, 0)), () =>
                    dancers[i].Draw(pen, beat, seconds, mouth));
            }));
        }
    }
}
