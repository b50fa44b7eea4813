/*
 * Packs pictures into one PNG and writes a JSON map from each name to its x, y, width and height;
 * Entries names the pair for a bundle.
 */
using System.Text;
using System.Text.Json;
using Larn.Content.Art;
using SkiaSharp;

namespace Larn.Content.Build;

/// <summary>Pictures of one size on a common sheet, with the map that finds them by name.</summary>
public static class AtlasSheet
{
    private const int Gap = 2;

    public static (byte[] Image, byte[] Map) Make(params IReadOnlyList<(string Name, SKImage Picture)> sprites)
    {
        // The first picture sets the cell size for the whole sheet, so the list must not be empty
        // and sizes must agree.
        var (width, height) = (sprites[0].Picture.Width, sprites[0].Picture.Height);
        // Chooses columns for a roughly square sheet: ten pictures of 100 x 200 give 4.47, rounded
        // up to 5, hence 2 rows and 510 x 404 with gaps.
        var columns = (int)Math.Ceiling(Math.Sqrt(sprites.Count * (double)height / width));
        var rows = (sprites.Count + columns - 1) / columns;
        var places = sprites.Select((_, i) => (X: i % columns * (width + Gap), Y: i / columns * (height + Gap))).ToArray();
        using var sheet = Studio.Render(columns * (width + Gap), rows * (height + Gap), canvas =>
        {
            for (var i = 0; i < sprites.Count; i++) canvas.DrawImage(sprites[i].Picture, places[i].X, places[i].Y, SKSamplingOptions.Default);
        });
        var map = sprites.Select((sprite, i) => $"  {JsonSerializer.Serialize(sprite.Name)}: [{places[i].X}, {places[i].Y}, {width}, {height}]");
        return (Pack.Png(sheet), Encoding.UTF8.GetBytes($"{{\n{string.Join(",\n", map)}\n}}\n"));
    }

    /// <summary>The two entries of an atlas in a bundle.</summary>
    public static (string Name, byte[] Data)[] Entries(string name, params IReadOnlyList<(string Name, SKImage Picture)> sprites)
    {
        var (image, map) = Make(sprites);
        return [(name + ".png", image), (name + ".json", map)];
    }
}
