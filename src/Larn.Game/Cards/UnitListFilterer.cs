using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

public static class UnitListFilterer
{
    /// <summary>
    /// The cards that meet every condition, in their order. A member that was named counts alone; only without her do the teams
    /// count. A card that the tables don't know meets no condition on what they say.
    /// </summary>
    public static IEnumerable<ListedCard> Filtered(this IEnumerable<ListedCard> cards, UnitListFilterConfig config)
    {
        if (config.EnableGirlId != 0) cards = cards.Where(card => card.Master?.GirlId == config.EnableGirlId);
        else if (config.EnableTeams.Count > 0) cards = cards.Where(card => card.Member?.IsInOneOf(config.EnableTeams) == true);
        if (config.EnableAttributes.Count > 0) cards = cards.Where(card => config.EnableAttributes.Contains((EAttribute)card.Unit.attribute));
        if (config.EnableLineages.Count > 0) cards = cards.Where(card => card.Master is { } master && config.EnableLineages.Contains(master.Lineage));
        if (config.EnableRarities.Count > 0) cards = cards.Where(card => config.EnableRarities.Contains((ERarity)card.Unit.rarity));
        if (config.GetUnit) cards = cards.Where(static card => card.IsObtained);
        if (config.HasRewardMovie || config.HasRewardImage) cards = cards.Where(card => card.Master is { } master && HasReward(master));
        return cards;

        bool HasReward(UnitMaster master) => config.HasRewardMovie && master.RewardMovie != 0 || config.HasRewardImage && master.RewardImage != 0;
    }
}
