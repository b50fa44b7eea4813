using System.Numerics;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>
/// Carries the canvas through the tree. A node draws between (0, 0) at its top left corner and its size, y down; the
/// alpha of the nodes above is applied by <see cref="Tinted"/> and by everything that the painter draws itself.
/// </summary>
public sealed class Painter : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    /// <summary>Between two levels of a mipmap, a processor draws eight times as long.</summary>
    private static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private const float Overhang = 64;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKRoundRect clip = new();
    private readonly Dictionary<SKColor, SKColorFilter> tints = [];
    private SKCanvas canvas = null!;
    private Matrix3x2 view;
    private Matrix3x2 matrix;
    private bool isPlaced;

    /// <summary>Pixels a unit.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>Of the current node, with all above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>Fits the stage into a surface of this size, with bars where the shapes differ.</summary>
    public void Begin(SKCanvas target, int width, int height)
    {
        canvas = target;
        Window = SKRect.Create(-Stage.Width / 2, -Stage.Height / 2, Stage.Width, Stage.Height);
        PixelScale = MathF.Min(width / Stage.Width, height / Stage.Height);
        view = new(PixelScale, 0, 0, -PixelScale, width / 2f, height / 2f);
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        canvas.Save();
        var (w, h) = (Stage.Width * PixelScale, Stage.Height * PixelScale);
        canvas.ClipRect(SKRect.Create((width - w) / 2, (height - h) / 2, w, h));
    }

    public void End() => canvas.Restore();

    internal void Enter(Node node, in Matrix3x2 world, float alpha)
    {
        var (size, pivot) = (node.Size, node.Pivot);
        matrix = new Matrix3x2(1, 0, 0, -1, -pivot.X * size.X, (1 - pivot.Y) * size.Y) * world * view;
        Alpha = alpha;
        isPlaced = false;
    }

    /// <summary>Placed for the current node. What is drawn here directly takes its alpha from <see cref="Alpha"/>.</summary>
    public SKCanvas Canvas
    {
        get
        {
            if (isPlaced) return canvas;
            isPlaced = true;
            canvas.SetMatrix(ToSkia(matrix));
            return canvas;
        }
    }

    /// <summary>Moves a picture that is drawn in its own size onto whole pixels, where it is sharp and costs half as much.</summary>
    public void Snap()
    {
        if (matrix.M12 != 0 || matrix.M21 != 0 || matrix.M11 != PixelScale || matrix.M22 != PixelScale) return;
        (matrix.M31, matrix.M32) = (MathF.Round(matrix.M31), MathF.Round(matrix.M32));
        isPlaced = false;
    }

    private static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <summary>What of the stage the current clips leave in sight.</summary>
    internal SKRect Window { get; set; }

    /// <summary>Whether anything of the node may be in sight, with the shadows and badges that stand over its edge.</summary>
    internal bool Sees(Node node, in Matrix3x2 world)
    {
        var area = Bounds(node, world);
        area.Inflate(Overhang, Overhang);
        return area.IntersectsWith(Window);
    }

    private static SKRect Bounds(Node node, in Matrix3x2 world)
    {
        var (size, foot) = (node.Size, -node.Pivot * node.Size);
        var (a, b) = (Vector2.Transform(foot, world), Vector2.Transform(foot + size, world));
        var (c, d) = (Vector2.Transform(foot + size with { X = 0 }, world), Vector2.Transform(foot + size with { Y = 0 }, world));
        var (low, high) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        return new(low.X, low.Y, high.X, high.Y);
    }

    internal void PushClip(Node node, in Matrix3x2 world)
    {
        Window = SKRect.Intersect(Window, Bounds(node, world));
        Canvas.Save();
        var (size, radius) = (node.Size, node.ClipRadius);
        var area = SKRect.Create(size.X, size.Y);
        if (radius <= 0) canvas.ClipRect(area, SKClipOperation.Intersect, true);
        else
        {
            clip.SetRect(area, radius, radius);
            canvas.ClipRoundRect(clip, SKClipOperation.Intersect, true);
        }
    }

    /// <summary>What is drawn until the matching <see cref="Pop"/> gets this alpha as a whole, and is drawn fully meanwhile.</summary>
    internal void PushLayer(ref float alpha)
    {
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha + 0.5f));
        paint.ColorFilter = null;
        canvas.SaveLayer(paint);
        alpha = 1;
    }

    internal void Pop()
    {
        canvas.Restore();
        isPlaced = false;
    }

    /// <summary>A plain paint in this colour, good until the next call.</summary>
    public SKPaint Tinted(SKColor color)
    {
        paint.Shader = null;
        paint.ColorFilter = null;
        paint.IsStroke = false;
        paint.Color = color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
        return paint;
    }

    public void Fill(SKRect area, SKColor color) => Canvas.DrawRect(area, Tinted(color));

    public void Image(SKImage image, in SKRect from, in SKRect to, SKColor tint)
    {
        var drawn = Tinted(SKColors.White.WithAlpha(tint.Alpha));
        if ((uint)tint << 8 != 0xFFFFFF00) drawn.ColorFilter = TintOf(tint.WithAlpha(255));
        var scale = to.Width * MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())) / from.Width;
        Canvas.DrawImage(image, from, to, scale < 0.6f ? Shrunk : Smooth, drawn);
    }

    private SKColorFilter TintOf(SKColor color)
    {
        if (tints.TryGetValue(color, out var filter)) return filter;
        if (tints.Count > 500) tints.Clear();
        return tints[color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }

    public void Dispose()
    {
        paint.Dispose();
        clip.Dispose();
    }
}
