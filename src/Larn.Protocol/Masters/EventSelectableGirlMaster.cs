/*
 * Holds the girls listed for an event, keyed by the event's id.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record EventSelectableGirlMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public GirlDataDetail[] GirlData { get; init; } = [];
}
