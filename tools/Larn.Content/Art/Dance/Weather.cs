/*
 * Draws weather over a picture as a pure function of time, keeping nothing between frames. Draw
 * seeds its random numbers alike on every call, so each piece finds its own place, size and pace
 * again and only the seconds move it. It puts the canvas at the piece, and Piece draws the shape
 * around the origin with the one paint they share.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>What is in the air before the dancers.</summary>
public enum Weather { Clear, Confetti, Petals, Rain, Snow, Bubbles, Stars }

public static class WeatherDrawing
{
    public static void Draw(this Weather weather, Pen pen, float zoom, float seconds, params uint[] colors)
    {
        if (weather == Weather.Clear) return;
        var random = new Random(9);
        // Speed counts trips through the picture per second: snow at 0.09 needs about 11 seconds,
        // and a negative speed rises.
        var (count, speed) = weather switch
        {
            Weather.Rain => (90, 1.3f),
            Weather.Snow => (70, 0.09f),
            Weather.Bubbles or Weather.Stars => (34, -0.08f),
            _ => (54, 0.14f),
        };
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < count; i++)
        {
            // Every piece takes four random numbers in a fixed order, the last for its pace below;
            // one more or less would rearrange all later pieces.
            var (x, size, start) = (random.Between(-60, 1340), random.Between(0.5f, 1) * (0.75f + zoom * 0.5f), random.NextSingle());
            var way = (start + seconds * speed * random.Between(0.7f, 1.3f)) % 1;
            // The remainder keeps its sign, so rising pieces need this: start 0.2 after 10 seconds
            // at -0.08 gives -0.6, which becomes 0.4.
            if (way < 0) way++;
            // Set anew for each piece, because Piece fades the colour of the shared paint. Weather
            // other than Clear needs at least one colour, or the remainder divides by zero.
            paint.Color = Light.Rgb(colors[i % colors.Length]);
            pen.Canvas.Save();
            pen.Canvas.Translate(x + (weather == Weather.Rain ? -90 * way : 34 * MathF.Sin(seconds * 1.7f + i)), way * 820 - 50);
            Piece(pen.Canvas, weather, paint, size, i, seconds);
            pen.Canvas.Restore();
        }
    }

    private static void Piece(SKCanvas canvas, Weather weather, SKPaint paint, float size, int i, float seconds)
    {
        switch (weather)
        {
            case Weather.Rain:
                (paint.Color, paint.StrokeWidth) = (paint.Color.Fade(0.5f), 1.8f);
                canvas.DrawLine(0, 0, -7 * size, 46 * size, paint);
                break;
            case Weather.Snow:
                paint.Color = paint.Color.Fade(0.85f);
                canvas.DrawCircle(0, 0, 6 * size, paint);
                break;
            case Weather.Bubbles:
                (paint.Color, paint.IsStroke, paint.StrokeWidth) = (paint.Color.Fade(0.75f), true, 2.4f);
                // Five radii take turns, 8 to 24 before scaling: piece 7 gets 8 + 2 * 4 = 16.
                canvas.DrawCircle(0, 0, (8 + i % 5 * 4) * size, paint);
                paint.IsStroke = false;
                canvas.DrawCircle(-4 * size, -5 * size, 2.6f * size, paint);
                break;
            case Weather.Stars:
                paint.Color = paint.Color.Fade(0.35f + 0.6f * MathF.Abs(MathF.Sin(seconds * 2 + i)));
                using (var star = Pen.Star(0, 0, 15 * size, 4, 0.24f)) canvas.DrawPath(star, paint);
                break;
            default:
                canvas.RotateDegrees(seconds * 120 + i * 40);
                // The squeeze looks like tumbling; the floor of 0.15 keeps a piece visible when it
                // is edge on.
                canvas.Scale(1, MathF.Max(0.15f, MathF.Abs(MathF.Cos(seconds * 3 + i))));
                if (weather == Weather.Confetti) canvas.DrawRect(-8 * size, -5 * size, 16 * size, 10 * size, paint);
                else canvas.DrawOval(0, 0, 12 * size, 6.5f * size, paint);
                break;
        }
    }
}
