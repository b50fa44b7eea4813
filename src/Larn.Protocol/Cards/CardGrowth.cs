using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Cards;

/// <summary>
/// How far a card is on its way to the next level: the experience that it still lacks, and the part of the way behind it. At the
/// last level nothing is missing.
/// </summary>
public readonly record struct CardGrowth(int Missing, float Part)
{
    /// <param name="curve">The levels of the card's rarity.</param>
    public static CardGrowth Of(int level, int maxLevel, int exp, UnitLevelMaster? curve)
    {
        if (curve == null) return default;
        if (level >= maxLevel || curve.LevelData.ElementAtOrDefault(level) is not { } next) return new(0, 1);
        var missing = Math.Max(0, next.CumulativeExp - exp);
        return new(missing, next.Exp > 0 ? Math.Clamp(1 - missing / (float)next.Exp, 0, 1) : 0);
    }

    /// <summary>The missing experience as the player reads it.</summary>
    public override string ToString() => Missing > 0 ? $"{Missing:N0}" : "MAX";
}

/// <summary>What experience makes of a card.</summary>
public static class CardLevels
{
    public static UnitLevelMaster? CurveOf(this MasterData<UnitLevelMaster> curves, ERarity rarity)
    {
        foreach (var curve in curves.Masters)
            if (curve.Rarity == rarity) return curve;
        return null;
    }

    /// <summary>All the experience that a card has which has just reached the level.</summary>
    public static int ExpAt(this UnitLevelMaster curve, int level) => Array.Find(curve.LevelData, row => row.Level == level)?.CumulativeExp ?? 0;

    /// <summary>The card as it is with so much more experience. What goes beyond its last level is lost.</summary>
    public static UnitStructure Grown(this UnitStructure card, int exp, IMasters masters)
    {
        var grown = card.Copy();
        if (masters.Of<UnitMaster>().Search(card.unit_id) is not { } master) return grown;
        if (masters.Of<UnitLevelMaster>().CurveOf(master.Rarity) is not { } curve) return grown;
        grown.exp = Math.Max(card.exp, (int)Math.Min((long)card.exp + exp, curve.ExpAt(master.MaxLevel)));
        var reached = Array.FindLast(curve.LevelData, row => row.CumulativeExp <= grown.exp)?.Level ?? 1;
        grown.level = Math.Max(card.level, Math.Min(reached, master.MaxLevel));
        (grown.hp, grown.gp) = master.StatusAt(grown.level);
        return grown;
    }
}
