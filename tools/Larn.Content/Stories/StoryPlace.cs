/*
 * Gives each background a number and a drawing, so that StoryScript can turn a place and an hour
 * into the number that clients get. Places outside the fixed two are crossed with three hours.
 */
using Larn.Content.Art;
using Larn.Content.Art.Scenes;

namespace Larn.Content.Stories;

/// <summary>A background that stories call by its number.</summary>
public sealed record StoryPlace(int Number, string Name, Action<Pen> Draw)
{
    /// <summary>
    /// A number is First + index + 100 * hour: "Dressing Night" is 11 + 2 + 200 = 213.
    /// </summary>
    private const int First = 11, HourStep = 100;

    /// <summary>
    /// The order of both lists decides the numbers. Even a name added at the end moves Wings and
    /// House, which follow at 31 and 32.
    /// </summary>
    private static readonly string[]
        Hours = ["Day", "Evening", "Night"],
        Names =
        [
            "School", "Studio", "Dressing", "Park", "Night", "Snow", "Rooftop", "Seaside", "Meadow", "Stage",
            "Classroom", "Station", "Cafe", "Slope", "Market", "Library", "Wisteria", "Wheat", "Bakery", "Records",
        ];

    /// <summary>Within the theatre it is always the same hour.</summary>
    public static readonly IReadOnlyList<StoryPlace> All =
    [
        .. from place in Names.Index()
           from hour in Hours.Index()
           let name = $"{place.Item} {hour.Item}"
           select new StoryPlace(First + place.Index + HourStep * hour.Index, name, Places.Of(name)),
        new(First + Names.Length, "Wings Day", Theatre.Wings),
        new(First + Names.Length + 1, "House Day", Theatre.House),
    ];
}
