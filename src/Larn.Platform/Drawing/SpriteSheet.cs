/*
 * Packs paintings into rows on one surface, paints each in its place, and hands out the places by
 * name through Atlas. All its pictures share the one image that Dispose frees, so the sheet must
 * live as long as any of them is drawn. Names must differ, because Atlas builds a dictionary of
 * them.
 */
using System.Numerics;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>Draws many paintings into one image, for pictures that must be there at once when they are needed.</summary>
public sealed class SpriteSheet : IDisposable
{
    private const int SheetWidth = 2048, Gap = 4;

    private readonly SKImage image;

    /// <param name="scale">Pixels a unit.</param>
    public SpriteSheet(float scale, IReadOnlyList<(string Name, Vector2 Size, Painting Look)> sprites)
    {
        var places = Place(sprites, scale, out var height);
        using var surface = SKSurface.Create(new SKImageInfo(SheetWidth, height));
        var canvas = surface.Canvas;
        for (var i = 0; i < sprites.Count; i++)
        {
            canvas.Save();
            // Cuts off shadows that reach beyond the sprite's rectangle, which would otherwise run
            // into its neighbours.
            canvas.ClipRect(places[i]);
            // Places are in pixels and paintings in units, so the move has to come before the
            // scale.
            canvas.Translate(places[i].Left, places[i].Top);
            canvas.Scale(scale);
            sprites[i].Look.Paint(canvas, SKRect.Create(sprites[i].Size.X, sprites[i].Size.Y));
            canvas.Restore();
        }
        image = surface.Snapshot();
        Atlas = new([.. sprites.Zip(places, (sprite, place) => new Picture(image, place, sprite.Name))]);
    }

    public Atlas Atlas { get; }

    /// <summary>In rows, in the order given.</summary>
    private static SKRect[] Place(IReadOnlyList<(string Name, Vector2 Size, Painting Look)> sprites, float scale, out int height)
    {
        var places = new SKRect[sprites.Count];
        var (x, y, row) = (0, 0, 0);
        for (var i = 0; i < places.Length; i++)
        {
            var (w, h) = ((int)MathF.Ceiling(sprites[i].Size.X * scale), (int)MathF.Ceiling(sprites[i].Size.Y * scale));
            // A sprite that doesn't fit starts a new row below the tallest of this one: with
            // widths 1000, 1000 and 100, the third would begin at 2008 and end past 2048, so it
            // goes to x = 0.
            if (x + w > SheetWidth) (x, y, row) = (0, y + row + Gap, 0);
            places[i] = SKRect.Create(x, y, w, h);
            x += w + Gap;
            row = Math.Max(row, h);
        }
        height = y + row;
        return places;
    }

    public void Dispose() => image.Dispose();
}
