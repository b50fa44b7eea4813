/*
 * Splits an event into numbered sections, each with an attribute and its own span of time, and
 * tells for a section whether a moment falls into it.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventSectionMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public EventDataDetail[] EventData { get; init; } = [];

    public sealed record EventDataDetail
    {
        public int Section { get; init; }
        public EAttribute Attribute { get; init; }
        public int StartDate { get; init; }
        public int EndDate { get; init; }

        /// <summary>
        /// Both ends count, so sections have to end before the next one starts, or two are current
        /// at once.
        /// </summary>
        public bool IsCurrent(long now) => StartDate <= now && now <= EndDate;
    }
}
