/*
 * Holds, under an event's id, the type, texts and holding limit of its entry ticket beside an
 * array of targets, which stays empty when the data leaves it out.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventEntryMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public EEventEntryTicketType EntryTicketType { get; init; }
    public string EntryTicketName { get; init; } = "";
    public string Description { get; init; } = "";
    public int MaxPossession { get; init; }
    public TargetDataDetail[] TargetData { get; init; } = [];
}
