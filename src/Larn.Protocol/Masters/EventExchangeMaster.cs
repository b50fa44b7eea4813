/*
 * Holds what an event's coins can be exchanged for: a row carries the event's id and a list of
 * offers, each with three coin prices and the goods given.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;

namespace Larn.Protocol.Masters;

public sealed record EventExchangeMaster : IMasterData
{
    [JsonPropertyName("event_id")]
    public int Id { get; init; }
    public EventDataDetail[] EventData { get; init; } = [];

    public sealed record EventDataDetail
    {
        public int EventExchangeId { get; init; }
        public string ExchangeName { get; init; } = "";
        /// <summary>
        /// Prices puts the three numbers into a new array at each call, in this order, so 5, 0 and
        /// 2 give [5, 0, 2]; it is derived, and so kept out of the JSON.
        /// </summary>
        public int EventItem1 { get; init; }
        public int EventItem2 { get; init; }
        public int EventItem3 { get; init; }
        public int PossibleTimes { get; init; }
        public Parcel[] ProductData { get; init; } = [];

        /// <summary>In coins of the sun, the star and the moon.</summary>
        [JsonIgnore]
        public int[] Prices => [EventItem1, EventItem2, EventItem3];
    }
}
