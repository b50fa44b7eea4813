/*
 * Holds the targets that an event's vote lists, keyed by the event's id.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record EventVoteMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public TargetDataDetail[] VoteData { get; init; } = [];
}
