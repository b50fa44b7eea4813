/*
 * Lists the products of an event's shop under the event's id, each with its prices, its goods and
 * its own span of sale. IsOffered judges a product by its dates alone; MaxPurchaseNum plays no
 * part in it.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventItemShopMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public EventItemShopDataDetail[] EventItemShopData { get; init; } = [];

    public sealed record EventItemShopDataDetail
    {
        public int ProductId { get; init; }
        public string ProductName { get; init; } = "";
        public int PaidDiamond { get; init; }
        public int Diamond { get; init; }
        public int Gold { get; init; }
        public EItemShopPurchaseType ItemShopPurchaseType { get; init; }
        public int MaxPurchaseNum { get; init; }
        public int StartDate { get; init; }
        /// <summary>
        /// The end itself still counts, unlike in ExchangeMaster: with dates 100 and 200 the
        /// product is offered at 200 and gone at 201, and with an end of 0 it stays on offer from
        /// 100 on.
        /// </summary>
        public int EndDate { get; init; }
        public string Description { get; init; } = "";
        public int ResourceId { get; init; }
        public Parcel[] ProductData { get; init; } = [];

        /// <summary>A date of 0 leaves that side open.</summary>
        public bool IsOffered(long now) => StartDate <= now && (EndDate == 0 || now <= EndDate);
    }
}
