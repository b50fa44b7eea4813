/*
 * Takes a picture of a player's state and later tells how the state differs from it. Of keeps the
 * state as JSON with the deeds apart; To takes a second picture, walks both trees together through
 * Between, and adds the deeds that have grown.
 */
using System.Text.Json.Nodes;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Storage;

namespace Larn.Server.Tests.Rules;

/// <summary>Tells in one line what has changed in a player.</summary>
internal sealed class Changes
{
    private readonly JsonNode? document;
    private readonly Dictionary<string, int> deeds;

    private Changes(PlayerState state)
    {
        // The state is written out at once, because the rule under test changes the same object
        // afterwards.
        document = JsonNode.Parse(PlayerStore.Write(state));
        // Deeds are told as "did" with their names, not as places in a list.
        document!.AsObject().Remove(nameof(PlayerState.Deeds));
        deeds = state.Deeds.Counts.ToDictionary(NameOf, static count => count.Ever);
    }

    public static Changes Of(PlayerState state) => new(state);

    public string To(PlayerState state)
    {
        var later = new Changes(state);
        var done = later.deeds.Where(pair => pair.Value > deeds.GetValueOrDefault(pair.Key)).Select(pair => $"did {pair.Key}");
        return string.Join(", ", Between("", document, later.document).Concat(done));
    }

    private static string NameOf(DeedCount count) => count.Of == 0 ? $"{count.Deed}" : $"{count.Deed} {count.Of}/{count.Grade}";

    /// <summary>
    /// Null and an empty list count as the same. A list that gets its first entries is told as
    /// +name alone, while one that had some is compared place by place, as in Events[0].Purchases.
    /// </summary>
    private static IEnumerable<string> Between(string name, JsonNode? before, JsonNode? after) => (before, after) switch
    {
        (null, null) => [],
        (null or JsonArray { Count: 0 }, not (null or JsonArray { Count: 0 })) => [$"+{name}"],
        (not null, null or JsonArray { Count: 0 }) => before is JsonArray { Count: 0 } ? [] : [$"-{name}"],
        (JsonObject one, JsonObject other) => one.Concat(other)
            .Select(static pair => pair.Key).Distinct()
            .SelectMany(key => Between(Join(name, key), one[key], other[key])),
        (JsonArray one, JsonArray other) => Enumerable.Range(0, Math.Max(one.Count, other.Count))
            .SelectMany(i => Between($"{name}[{i}]", one.ElementAtOrDefault(i), other.ElementAtOrDefault(i))),
        _ => JsonNode.DeepEquals(before, after) ? [] : [$"{name} {before}>{after}"],
    };

    /// <summary>
    /// Fields of the profile go without its name: now_lp, not Profile.now_lp.
    /// </summary>
    private static string Join(string name, string key) => name is "" or nameof(PlayerState.Profile) ? key : $"{name}.{key}";
}
