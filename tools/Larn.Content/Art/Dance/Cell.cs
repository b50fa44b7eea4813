using System.Runtime.InteropServices;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>A part of a figure, drawn once and then only moved and bent.</summary>
public sealed class Cell : IDisposable
{
    private const float Scale = 1.3f;
    private const int Columns = 2, Rows = 6;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly ushort[] Triangles =
        [.. from row in Enumerable.Range(0, Rows) from column in Enumerable.Range(0, Columns) let a = row * (Columns + 1) + column
            from corner in (int[])[a, a + 1, a + Columns + 1, a + 1, a + Columns + 1, a + Columns + 2] select (ushort)corner];

    private readonly SKRect area;
    /// <summary>The picture, and smaller ones for when it is seen from afar.</summary>
    private readonly (SKImage Image, SKShader Shader)[] levels;

    /// <param name="bounds">Within which something is drawn; the cell keeps only what is not empty.</param>
    public Cell(SKRect bounds, Action<SKCanvas> draw)
    {
        using var whole = Studio.Render((int)(bounds.Width * Scale), (int)(bounds.Height * Scale), canvas =>
        {
            canvas.Scale(Scale);
            canvas.Translate(-bounds.Left, -bounds.Top);
            draw(canvas);
        });
        var inked = Inked(whole);
        using var picture = whole.Subset(inked);
        levels = [.. ((int[])[1, 2, 4]).Select(part =>
        {
            var (width, height) = ((picture.Width + part - 1) / part, (picture.Height + part - 1) / part);
            var image = Studio.Render(width, height, canvas => canvas.DrawImage(picture, new SKRect(0, 0, width, height), Fine));
            return (image, image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth));
        })];
        area = SKRect.Create(bounds.Left + inked.Left / Scale, bounds.Top + inked.Top / Scale, inked.Width / Scale, inked.Height / Scale);
    }

    private static SKRectI Inked(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var (left, top, right, bottom) = (picture.Width, picture.Height, 0, 0);
        for (var y = 0; y < picture.Height; y++)
        {
            var row = all.Slice(y * picture.Width, picture.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        if (right == 0) return new(0, 0, 1, 1);
        return SKRectI.Intersect(new(left - 1, top - 1, right + 1, bottom + 1), new(0, 0, picture.Width, picture.Height));
    }

    private (SKImage Image, SKShader Shader) LevelFor(SKCanvas canvas)
    {
        var size = canvas.TotalMatrix.MapRadius(1) / Scale;
        return levels[size > 0.6f ? 0 : size > 0.3f ? 1 : 2];
    }

    public void Draw(SKCanvas canvas) => canvas.DrawImage(LevelFor(canvas).Image, area, Smooth);

    /// <summary>Draws the cell with each of its points moved; straight lines become curves.</summary>
    public void Bend(SKCanvas canvas, Func<SKPoint, SKPoint> move)
    {
        var (from, to) = (new SKPoint[(Rows + 1) * (Columns + 1)], new SKPoint[(Rows + 1) * (Columns + 1)]);
        var (image, shader) = LevelFor(canvas);
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i % (Columns + 1) / (float)Columns, i / (Columns + 1) / (float)Rows);
            from[i] = new(u * image.Width, v * image.Height);
            to[i] = move(new(area.Left + u * area.Width, area.Top + v * area.Height));
        }
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, to, from, null, Triangles);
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
