/*
 * Holds sets of bonuses for drawing from a gacha; GachaMaster names a set by its GachaBonusId, and
 * each entry sets a BonusCount beside the goods, given as type, id and number.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GachaBonusMaster : IMasterData
{
    [JsonPropertyName("gacha_bonus_id")]
    public int Id { get; init; }
    public BonusDataDetail[] BonusData { get; init; } = [];

    public sealed record BonusDataDetail
    {
        public int BonusCount { get; init; }
        public int ReceiveNum { get; init; }
        public EDataType DataType { get; init; }
        public int DataId { get; init; }
        public int DataNum { get; init; }
    }
}
