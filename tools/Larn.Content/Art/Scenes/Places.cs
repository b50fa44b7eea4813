using Larn.Content.Art.Visions;
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>
/// Where the members spend their days: the settings of stories, events and cards, 1280 x 720 units, by day, in the evening and at
/// night.
/// </summary>
public static class Places
{
    /// <param name="name">The place, and the hour unless it is day: "Cafe Night".</param>
    public static Action<Pen> Of(string name)
    {
        var (draw, hour) = (DrawerOf(name.Split(' ')[0]), HourOf(name));
        return pen => draw(pen, hour);
    }

    /// <summary>A part of the place, a little out of focus, behind a card's member.</summary>
    public static Vision Vision(string name, int seed)
    {
        var (place, hour) = (Of(name), HourOf(name));
        return new((pen, _) =>
        {
            using var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(2.2f, 2.2f, SKShaderTileMode.Clamp) };
            pen.Canvas.SaveLayer(soft);
            pen.With(SKMatrix.CreateScale(1.25f, 1.25f).PreConcat(SKMatrix.CreateTranslation(-200 - seed * 37 % 360, 0)), () => place(pen));
            pen.Canvas.Restore();
        })
        {
            Air = hour.Tint.Mix(Palette.White, 0.82f), Rim = Light.Rgb(hour.Sun),
        };
    }

    private static Hour HourOf(string name) => name.Split(' ') is [_, var hour] ? Hour.Of(hour) : Hour.Day;

    private static Action<Pen, Hour> DrawerOf(string place) => place switch
    {
        "School" => SchoolPlaces.Gate,
        "Classroom" => SchoolPlaces.Classroom,
        "Library" => SchoolPlaces.Library,
        "Rooftop" => SchoolPlaces.Rooftop,
        "Studio" => StagePlaces.Studio,
        "Dressing" => StagePlaces.Dressing,
        "Stage" => StagePlaces.Stage,
        "Station" => TownPlaces.Station,
        "Slope" => TownPlaces.Slope,
        "Market" => TownPlaces.Market,
        "Night" => TownPlaces.NightMarket,
        "Cafe" => ShopPlaces.Cafe,
        "Bakery" => ShopPlaces.Bakery,
        "Records" => ShopPlaces.Records,
        "Park" => NaturePlaces.Park,
        "Wisteria" => NaturePlaces.Wisteria,
        "Seaside" => NaturePlaces.Seaside,
        "Snow" => NaturePlaces.Snow,
        "Meadow" => NaturePlaces.Meadow,
        "Wheat" => NaturePlaces.Wheat,
        _ => throw new FormatException($"Unknown place '{place}'"),
    };
}
