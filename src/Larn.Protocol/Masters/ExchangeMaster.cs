/*
 * Describes goods that can be had in exchange, with their cost in CraftPoint, a limit on the times
 * and a span in which the exchange is open.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record ExchangeMaster : IMasterData
{
    [JsonPropertyName("exchange_id")]
    public int Id { get; init; }
    public string ExchangeName { get; init; } = "";
    public int CraftPoint { get; init; }
    public EExchangePurchaseType ExchangePurchaseType { get; init; }
    public int PossibleTimes { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public Parcel[] ProductData { get; init; } = [];

    /// <summary>
    /// The end no longer counts, and an EndDate of 0 is a closed exchange here, not an open-ended
    /// one.
    /// </summary>
    public bool IsOpen(long now) => StartDate <= now && now < EndDate;
}
