using Larn.Protocol.Masters;

namespace Larn.Game.Cards.Details;

/// <summary>How far a card is on its way to the next level: the experience that it still lacks, and the part of the way behind it.</summary>
public readonly record struct CardGrowth(int Missing, float Part)
{
    /// <param name="curve">The levels of the card's rarity.</param>
    public static CardGrowth Of(int level, int maxLevel, int exp, UnitLevelMaster? curve)
    {
        if (curve == null || level >= maxLevel || curve.LevelData.ElementAtOrDefault(level) is not { } next) return default;
        var missing = Math.Max(0, next.CumulativeExp - exp);
        return new(missing, next.Exp > 0 ? Math.Clamp(1 - missing / (float)next.Exp, 0, 1) : 0);
    }
}
