using System.Text.Json;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>Pictures by name that share one image, in the order of the atlas.</summary>
public sealed class Atlas(IReadOnlyList<Picture> pictures)
{
    private readonly Dictionary<string, Picture> byName = pictures.ToDictionary(picture => picture.Name);

    public IReadOnlyList<Picture> SpriteList { get; } = pictures;

    public Picture? GetSprite(string name) => byName.GetValueOrDefault(name);

    /// <summary>An image and its map: an object of names, each with [x, y, width, height].</summary>
    public static Atlas Read(byte[] image, byte[] map)
    {
        var sheet = Picture.Decode(image).Image;
        using var json = JsonDocument.Parse(map);
        return new([.. json.RootElement.EnumerateObject().Select(entry =>
        {
            var place = entry.Value.EnumerateArray().Select(number => number.GetSingle()).ToArray();
            return new Picture(sheet, SKRect.Create(place[0], place[1], place[2], place[3]), entry.Name);
        })]);
    }
}
