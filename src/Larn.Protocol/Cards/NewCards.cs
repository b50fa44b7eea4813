using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Protocol.Cards;

public static class NewCards
{
    /// <summary>The card as it comes to a player. Nobody has this copy yet.</summary>
    /// <param name="level">Rewards may be grown already; 0 for one that isn't.</param>
    public static UnitStructure Make(this UnitMaster card, IMasters masters, int level = 0, int skillLevel = 0)
    {
        level = Math.Clamp(level, card.InitialLevel, Math.Max(card.InitialLevel, card.MaxLevel));
        var (hp, gp) = card.StatusAt(level);
        return new()
        {
            unit_id = card.Id,
            rarity = (int)card.Rarity,
            attribute = (int)card.Attribute,
            level = level,
            exp = masters.Of<UnitLevelMaster>().CurveOf(card.Rarity)?.ExpAt(level) ?? 0,
            hp = hp,
            gp = gp,
            skill_level = Math.Max(1, skillLevel),
        };
    }
}
