using System.Numerics;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>The pixels of all paintings that are or lately were on the stage.</summary>
public sealed class Paintings : IDisposable
{
    private const int KeptFrames = 20 * Stage.FramesPerSecond;
    private const int SweepFrames = 2 * Stage.FramesPerSecond;

    private readonly Dictionary<(Painting, Vector2), Pixels> made = [];
    private float scale = 1;

    /// <summary>Before anything is drawn in another size of the window.</summary>
    internal void SetScale(float pixelScale)
    {
        if (pixelScale == scale) return;
        Dispose();
        scale = pixelScale;
    }

    internal Pixels Get(Painting painting, Vector2 size)
    {
        if (made.TryGetValue((painting, size), out var pixels)) return pixels;
        // Whole pixels, so that the parts of a picture meet without a seam.
        var edge = (int)MathF.Ceiling(painting.Bleed * scale);
        return made[(painting, size)] = new Pixels(Render(painting, size, scale, edge), edge / scale);
    }

    /// <summary>Paints on a worker what the node shows, with all below it: for a great moment that no frame should be late for.</summary>
    public async Task MakeReady(Node node)
    {
        foreach (var part in node.All<Views.Painted>(inactiveToo: true).ToArray())
        {
            if (part.Look is not { } look || made.ContainsKey((look, part.Size))) continue;
            var (size, wanted, edge) = (part.Size, scale, (int)MathF.Ceiling(look.Bleed * scale));
            var image = await Stage.Current.InBackground(() => Render(look, size, wanted, edge));
            if (wanted != scale || !made.TryAdd((look, size), new Pixels(image, edge / scale))) image.Dispose();
        }
    }

    private static SKImage Render(Painting painting, Vector2 size, float scale, int edge)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X * scale) + 2 * edge, (int)MathF.Ceiling(size.Y * scale) + 2 * edge);
        var alpha = painting.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKImageInfo.PlatformColorType, alpha));
        surface.Canvas.Translate(edge, edge);
        surface.Canvas.Scale(scale);
        painting.Paint(surface.Canvas, SKRect.Create(size.X, size.Y));
        return surface.Snapshot();
    }

    /// <summary>Lets go of what is neither on the stage nor was lately.</summary>
    internal void Sweep(Node root, long frame)
    {
        if (frame % SweepFrames != 0) return;
        root.KeepPixels(frame);
        foreach (var (key, pixels) in made)
        {
            if (pixels.LastFrame > frame - KeptFrames) continue;
            made.Remove(key);
            pixels.Drop();
        }
    }

    public void Dispose()
    {
        foreach (var pixels in made.Values) pixels.Drop();
        made.Clear();
    }

    internal sealed class Pixels(SKImage image, float bleed)
    {
        public SKImage Image { get; } = image;
        public float Bleed { get; } = bleed;
        public long LastFrame { get; set; } = Stage.Current.Frame;
        public bool IsDropped { get; private set; }

        public void Drop()
        {
            IsDropped = true;
            Image.Dispose();
        }
    }
}
