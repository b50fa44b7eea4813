using System.Collections.Concurrent;
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>The places where the video of a song is filmed, made when they are first asked for.</summary>
public sealed class Sceneries(int song, Mood mood, Group group) : IDisposable
{
    private readonly ConcurrentDictionary<string, Lazy<Scenery>> made = new();

    /// <param name="name">"hall", "cover" (into the picture of the song's cover) or a place, the weather and the furniture there.</param>
    public Scenery this[string name] => made.GetOrAdd(name, _ => new(() => Make(name))).Value;

    private Scenery Make(string name)
    {
        if (name == "hall") return new Hall(mood, group, song);
        var (place, weather, furniture) = Read(name);
        return place == null
            ? new Location(Jacket.Of(song), new(Jacket.Size, Jacket.Size), weather, furniture, ColorsOf(weather))
            : new Location(place, Light.Stage.Size, weather, furniture, ColorsOf(weather));
    }

    /// <summary>The cover is no place: every song has its own.</summary>
    public static (Action<Pen>? Place, Weather Weather, Furniture Furniture) Read(string name)
    {
        if (name == "hall") return default;
        var words = name.Split(' ');
        var (weather, furniture) = (Weather.Clear, Furniture.None);
        var place = PlaceIn(words);
        foreach (var word in words[place.Length..])
        {
            if (Enum.TryParse<Weather>(word, true, out var air)) weather = air;
            else if (Enum.TryParse<Furniture>(word, true, out var thing)) furniture = thing;
            else throw new FormatException($"Neither weather nor furniture: '{word}'");
        }
        return (words[0] == "cover" ? null : Places.Of(string.Join(' ', place)), weather, furniture);
    }

    private uint[] ColorsOf(Weather weather) => weather switch
    {
        Weather.Petals => [0xFFC4D8, 0xFFE3EC, 0xFFA9C6],
        Weather.Rain => [0xD6F0FF],
        Weather.Snow or Weather.Bubbles => [0xFFFFFF],
        Weather.Stars => [0xFFFFFF, 0xFFF2B8],
        _ => mood.Sticks,
    };

    /// <summary>The place, and its hour if it is named.</summary>
    private static string[] PlaceIn(string[] words) => words is [_, "Day" or "Evening" or "Night", ..] ? words[..2] : words[..1];

    /// <summary>Evening and night colour the people, too.</summary>
    public SKColor LightIn(string name) => PlaceIn(name.Split(' ')) switch
    {
        ["cover"] when song == 3 => Light.Rgb(0xEAE2FF),
        [_, var hour] => Hour.Of(hour).Tint.Mix(Palette.White, 0.82f),
        _ => Palette.White,
    };

    /// <summary>What one wears there; nothing special on the stage.</summary>
    public static Outfit? OutfitIn(string name) => name.Split(' ')[0] switch
    {
        "hall" or "cover" => null,
        "School" or "Classroom" or "Library" or "Rooftop" => Outfit.Uniform,
        "Studio" => Outfit.Training,
        "Night" => Outfit.Yukata,
        "Snow" => Outfit.Coat,
        "Seaside" or "Meadow" or "Wisteria" or "Wheat" => Outfit.Sundress,
        _ => Outfit.Casual,
    };

    public void Dispose()
    {
        foreach (var scenery in made.Values) scenery.Value.Dispose();
    }
}
