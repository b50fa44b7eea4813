/*
 * Draws once onto a small image, one pixel per step, and keeps the first and last painted pixel of
 * each row; Between then answers from those rows without drawing again.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>How far a drawing reaches to both sides, line by line.</summary>
public sealed class Contour
{
    private readonly SKRect area;
    private readonly float step;
    private readonly (int Left, int Right)[] lines;

    /// <param name="step">Units between two lines.</param>
    public Contour(Action<SKCanvas> draw, SKRect area, float step)
    {
        (this.area, this.step) = (area, step);
        var (width, height) = ((int)(area.Width / step), (int)(area.Height / step));
        using var image = Studio.Render(width, height, canvas =>
        {
            // Canvas calls act on points in reverse: the area's corner moves to 0, 0 first, then
            // everything is scaled.
            canvas.Scale(1 / step);
            canvas.Translate(-area.Left, -area.Top);
            draw(canvas);
        });
        using var pixels = image.PeekPixels();
        var alpha = pixels.GetPixelSpan<uint>();
        lines = new (int, int)[height];
        for (var y = 0; y < height; y++)
        {
            var line = alpha.Slice(y * width, width);
            // An untouched row gives -1 and -1 + 1 = 0, so Right = 0 marks it; pixels 3 to 7 give
            // (3, 8), with Right exclusive.
            lines[y] = (line.IndexOfAnyExcept(0u), line.LastIndexOfAnyExcept(0u) + 1);
        }
    }

    /// <summary>The smallest rectangle around what is drawn between two heights.</summary>
    public SKRect Between(float top, float bottom)
    {
        // The bottom row is exclusive: with area.Top 0 and step 4, heights 10 to 22 read rows 2 to
        // 4. A bottom whose row lies above that of top makes Range throw.
        var drawn = Enumerable.Range(Line(top), Line(bottom) - Line(top)).Where(y => lines[y].Right > 0).ToArray();
        if (drawn.Length == 0) return SKRect.Empty;
        return new(area.Left + drawn.Min(y => lines[y].Left) * step, area.Top + drawn[0] * step,
            area.Left + drawn.Max(y => lines[y].Right) * step, area.Top + (drawn[^1] + 1) * step);
    }

    private int Line(float y) => Math.Clamp((int)((y - area.Top) / step), 0, lines.Length);
}
