/*
 * Renders a drawing once into an image, crops it to its inked pixels and keeps it in three sizes.
 * Draw puts the result down unchanged, while Bend lays a grid over it, sends each grid point
 * through the caller's function and draws the picture on the moved triangles. Both pick the size
 * that suits the canvas scale. The constructor does all the pixel work, and the cell owns its
 * images and shaders until Dispose, after which it must not be drawn.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>A part of a figure, drawn once and then only moved and bent.</summary>
public sealed class Cell : IDisposable
{
    private const float Scale = 1.3f;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly (int Columns, int Rows) grid;
    /// <summary>
    /// Three indexes for a triangle, into grid points numbered row by row. With 2 columns a row has
    /// 3 points, so the first square of the second row gives 3, 4, 6 and 4, 6, 7. The grid must
    /// have no more than 65536 points to fit a ushort.
    /// </summary>
    private readonly ushort[] triangles;
    private readonly SKRect area;
    /// <summary>The picture, and smaller ones for when it is seen from afar.</summary>
    private readonly (SKImage Image, SKShader Shader)[] levels;

    /// <param name="bounds">Within which something is drawn; the cell keeps only what is not empty.</param>
    /// <param name="columns">How finely it bends from side to side.</param>
    /// <param name="rows">How finely it bends from top to bottom.</param>
    public Cell(SKRect bounds, Action<SKCanvas> draw, int columns = 2, int rows = 5)
    {
        grid = (columns, rows);
        using var whole = Studio.Render((int)(bounds.Width * Scale), (int)(bounds.Height * Scale), canvas =>
        {
            // Scaling comes first, so the shift is in drawing units and the top left of the bounds
            // lands on pixel 0, 0.
            canvas.Scale(Scale);
            canvas.Translate(-bounds.Left, -bounds.Top);
            draw(canvas);
        });
        var inked = Inked(whole);
        using var picture = whole.Subset(inked);
        // Where nothing is drawn there is nothing to bend.
        triangles = [.. from row in Enumerable.Range(0, rows) from column in Enumerable.Range(0, columns)
            where HasInk(picture, column / (float)columns, row / (float)rows, 1f / columns, 1f / rows)
            let a = row * (columns + 1) + column
            from corner in (int[])[a, a + 1, a + columns + 1, a + 1, a + columns + 1, a + columns + 2] select (ushort)corner];
        // The spread runs the query at once, while the cropped picture is still alive; the levels
        // are new renderings and outlast it.
        levels = [.. ((int[])[1, 2, 4]).Select(part =>
        {
            // Rounds up, so no level shrinks to zero: 101 pixels become 101, 51 and 26.
            var (width, height) = ((picture.Width + part - 1) / part, (picture.Height + part - 1) / part);
            var image = Studio.Render(width, height, canvas => canvas.DrawImage(picture, new SKRect(0, 0, width, height), Fine));
            return (image, image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth));
        })];
        area = SKRect.Create(bounds.Left + inked.Left / Scale, bounds.Top + inked.Top / Scale, inked.Width / Scale, inked.Height / Scale);
    }

    /// <summary>
    /// Takes the square as fractions of the picture. The 2 extra pixels take in the one cut by the
    /// far edge and a neighbour, so thin ink on a border is not missed.
    /// </summary>
    private static bool HasInk(SKImage picture, float x, float y, float width, float height)
    {
        using var pixels = picture.PeekPixels();
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var (left, right) = ((int)(x * picture.Width), Math.Min(picture.Width, (int)((x + width) * picture.Width) + 2));
        // Steps by RowBytes rather than by width, as a cropped image can keep the longer rows of
        // the one it came from.
        for (var row = (int)(y * picture.Height); row < Math.Min(picture.Height, (int)((y + height) * picture.Height) + 2); row++)
            if (all.Slice(row * (pixels.RowBytes / 4) + left, right - left).ContainsAnyExcept(0u)) return true;
        return false;
    }

    private static SKRectI Inked(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        // Starts inside out, so the first inked row sets all four edges; right stays 0 only if
        // there is no ink.
        var (left, top, right, bottom) = (picture.Width, picture.Height, 0, 0);
        for (var y = 0; y < picture.Height; y++)
        {
            var row = all.Slice(y * picture.Width, picture.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        // An empty drawing still needs an image of some size. It yields no triangles, and Bend
        // returns at once.
        if (right == 0) return new(0, 0, 1, 1);
        // Leaves a clear pixel around the ink where there is room, so that clamping at the border
        // repeats emptiness and not colour.
        return SKRectI.Intersect(new(left - 1, top - 1, right + 1, bottom + 1), new(0, 0, picture.Width, picture.Height));
    }

    private (SKImage Image, SKShader Shader) LevelFor(SKCanvas canvas)
    {
        // Screen pixels for each stored pixel. At a canvas scale of 0.5 this is about 0.38, which
        // picks the half-size level.
        var size = canvas.TotalMatrix.MapRadius(1) / Scale;
        return levels[size > 0.6f ? 0 : size > 0.3f ? 1 : 2];
    }

    public void Draw(SKCanvas canvas) => canvas.DrawImage(LevelFor(canvas).Image, area, Smooth);

    /// <summary>Draws the cell with each of its points moved; straight lines become curves.</summary>
    public void Bend(SKCanvas canvas, Func<SKPoint, SKPoint> move)
    {
        if (triangles.Length == 0) return;
        var (columns, rows) = grid;
        var (from, to) = (new SKPoint[(rows + 1) * (columns + 1)], new SKPoint[(rows + 1) * (columns + 1)]);
        var (image, shader) = LevelFor(canvas);
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i % (columns + 1) / (float)columns, i / (columns + 1) / (float)rows);
            // Source points are in pixels of the chosen level, targets in drawing units; both must
            // follow the numbering that the triangles use.
            from[i] = new(u * image.Width, v * image.Height);
            to[i] = move(new(area.Left + u * area.Width, area.Top + v * area.Height));
        }
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, to, from, null, triangles);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawVertices(mesh, SKBlendMode.Dst, paint);
    }

    public void Dispose()
    {
        foreach (var (image, shader) in levels)
        {
            shader.Dispose();
            image.Dispose();
        }
    }
}
