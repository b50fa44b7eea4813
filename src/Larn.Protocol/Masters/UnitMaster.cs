/*
 * Describes one card: its names, girl, rarity, level range, skills and the values at both ends of
 * that range. StatusAt works out HP and GP for a level between them; the rest is plain data.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record UnitMaster : IMasterData
{
    [JsonPropertyName("unit_id")]
    public int Id { get; init; }
    public string UnitName { get; init; } = "";
    public string UnitNameKana { get; init; } = "";
    public string SubTitle { get; init; } = "";
    public int GirlId { get; init; }
    public int InitialSelect { get; init; }
    public int DictionaryNo { get; init; }
    public ERarity Rarity { get; init; }
    public EAttribute Attribute { get; init; }
    public ELineage Lineage { get; init; }
    public EGrowType GrowType { get; init; }
    public int InitialLevel { get; init; }
    public int MaxLevel { get; init; }
    public int Price { get; init; }
    public int InitialHp { get; init; }
    public int MaxHp { get; init; }
    public int InitialGp { get; init; }
    public int MaxGp { get; init; }
    public int CenterEffectId { get; init; }
    public string CenterEffectName { get; init; } = "";
    public int ActiveSkillId { get; init; }
    public string ActiveSkillName { get; init; } = "";
    public float ExpBonus { get; init; }
    public int Sellable { get; init; }
    public int Mixable { get; init; }
    public int Synergyable { get; init; }
    public int FocusMovie { get; init; }
    public int RewardMovie { get; init; }
    public int RewardImage { get; init; }
    public int OtherMovie { get; init; }
    public string Description { get; init; } = "";

    /// <summary>
    /// Grows both values in a straight line from the initial to the maximum. With levels 1 to 41
    /// and HP 100 to 500, level 11 gives 100 + 10 * 400 / 40 = 200.
    /// </summary>
    public (int Hp, int Gp) StatusAt(int level)
    {
        // At least 1, so that a card whose two levels are equal doesn't divide by zero.
        var span = Math.Max(1, MaxLevel - InitialLevel);
        // A level below the initial one counts as the initial one. There is no upper limit: past
        // MaxLevel the line goes on, and level 51 of the example below 100 to 500 gives 600.
        var steps = Math.Max(0, level - InitialLevel);
        // Multiplying before dividing matters with whole numbers: 10 steps of a gain of 30 over 40
        // levels give 7, while 30 / 40 first would give 0. Fractions are cut off.
        return (InitialHp + steps * (MaxHp - InitialHp) / span, InitialGp + steps * (MaxGp - InitialGp) / span);
    }
}
