/*
 * Describes a gacha: its prices, restrictions, span, tickets and the cards it picks out. Group
 * derives from TeamId whose gacha it is, and IsOpen tells from the dates whether it can be drawn
 * from; how often each rarity comes is kept apart, in GachaRateMaster, by GachaType.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GachaMaster : IMasterData
{
    [JsonPropertyName("gacha_id")]
    public int Id { get; init; }
    public string GachaName { get; init; } = "";
    public EGachaType GachaType { get; init; }
    /// <summary>
    /// Group casts this number straight to EBelonging, so from TeamCedar to TeamRowanWest both
    /// enums have to keep the same numbers. A value outside that range gives null, so a team added
    /// after TeamRowanWest counts as belonging to all until the range is widened.
    /// </summary>
    public EPremiumGachaTeam TeamId { get; init; }
    public int Amount { get; init; }
    public int PaidAmount { get; init; }
    public EGachaMultipleType GachaMultipleType { get; init; }
    public int Priority { get; init; }
    public EPaidRestriction PaidRestriction { get; init; }
    public int RestrictionValue { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int TermDisplay { get; init; }
    public int GachaBonusId { get; init; }
    public int ResetFlag { get; init; }
    public string Description { get; init; } = "";
    public TicketDataDetail[] TicketData { get; init; } = [];
    public PickupDataDetail[] PickupData { get; init; } = [];

    /// <summary>Whose gacha it is; null when it belongs to all.</summary>
    public EBelonging? Group => TeamId is >= EPremiumGachaTeam.TeamCedar and <= EPremiumGachaTeam.TeamRowanWest ? (EBelonging)TeamId : null;

    /// <summary>
    /// Open from the start up to, but not at, the end: with 100 and 200 it is open at 199 and
    /// closed at 200.
    /// </summary>
    public bool IsOpen(long now) => StartDate <= now && now < EndDate;

    public sealed record TicketDataDetail
    {
        public int ExchangeTicketId { get; init; }
        public int TicketNum { get; init; }
        public EDataType DataType { get; init; }
        public int DataId { get; init; }
        public int DataNum { get; init; }
    }

    public sealed record PickupDataDetail
    {
        public int UnitId { get; init; }
        public int Disporder { get; init; }
    }
}
