/*
 * Describes the items of events, with their effect, holding limit and exchange into other goods,
 * and works out when the effect of several used together runs out.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventItemMaster : IMasterData
{
    [JsonPropertyName("event_item_id")]
    public int Id { get; init; }
    public int EventId { get; init; }
    public string ItemName { get; init; } = "";
    public int ItemType { get; init; }
    public EEventItemEffectType EffectType { get; init; }
    public int EffectId { get; init; }
    public int DispOrder { get; init; }
    public int MaxPossession { get; init; }
    public EDataType ExchangeDataType { get; init; }
    public int ExchangeDataId { get; init; }
    public float ExchangeRate { get; init; }
    public string Description { get; init; } = "";
    public int ResourceId { get; init; }
    /// <summary>
    /// EndOf reads the ProcTime of the first entry alone and takes 0 without one, so the effect
    /// then ends where it began. It multiplies as long, so that a large number cannot overflow
    /// before EndDate caps the sum: 3 items of 600 from 1000 end at 2800, or at 2500 if the event
    /// ends then.
    /// </summary>
    public ProcDataDetail[] ProcData { get; init; } = [];

    /// <summary>When the effect of so many of them ends that goes on from a moment: never later than the event.</summary>
    public int EndOf(int number, int from, EventMaster running) =>
        (int)Math.Min(running.EndDate, from + (long)(ProcData.FirstOrDefault()?.ProcTime ?? 0) * number);
}
