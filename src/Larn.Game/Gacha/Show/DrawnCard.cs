using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>A card of a draw, and the rarity that its back promises: at most one of them turns out to be more.</summary>
public sealed record DrawnCard(UnitMaster Card, CardRewardDetail Reward, ERarity Promised)
{
    private const int SurprisesInHundred = 30;

    public bool IsSurprise => Promised != Card.Rarity;
    public bool IsRare => Card.Rarity >= ERarity.Sr;

    /// <summary>Shown large before it lies among the others.</summary>
    public bool HasEntrance => Reward.new_flag || IsSurprise || Card.Rarity >= ERarity.Ssr;

    public static DrawnCard[] Of(CardRewardDetail[] rewards, Random chance)
    {
        DrawnCard[] cards = [.. from reward in rewards
                                let card = Tables.UnitMaster.Search(reward.unit_structure.unit_id)
                                where card != null
                                select new DrawnCard(card, reward, card.Rarity)];
        // The last one is what the player has waited for: its back tells the truth.
        int[] rare = [.. cards.Index().Take(Math.Max(0, cards.Length - 1)).Where(static one => one.Item.IsRare).Select(static one => one.Index)];
        if (rare.Length == 0 || chance.Next(100) >= SurprisesInHundred) return cards;
        ref var surprise = ref cards[rare[chance.Next(rare.Length)]];
        surprise = surprise with { Promised = surprise.Card.Rarity >= ERarity.Ssr && chance.Next(2) == 1 ? ERarity.Sr : ERarity.R };
        return cards;
    }
}
