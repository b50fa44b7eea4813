/*
 * Lays out sample cards, tags, reward icons and an action bar on one page. The cards come from the
 * master table and the rewards from a fixed array, and the two Show overloads turn each entry into
 * a widget.
 */
using Larn.Game.Cards;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>Whole cards, and what stands with them on task screens.</summary>
internal sealed class LargeCardsPage : Panel
{
    /// <summary>
    /// Type, id and number, in the order in which RewardIcon.Show takes them.
    /// </summary>
    private static readonly (EDataType, int, int)[] Rewards =
        [(EDataType.Gold, 0, 500), (EDataType.FreeDiamond, 0, 10), (EDataType.Item, 1, 3), (EDataType.Unit, 203, 1), (EDataType.EventMedal, 1, 20)];

    public LargeCardsPage()
    {
        // Keeps the first card found of each rarity, then the three highest rarities; with fewer
        // rarities in the table, fewer cards appear.
        var cards = Tables.UnitMaster.Masters.DistinctBy(static card => card.Rarity).OrderByDescending(static card => card.Rarity).Take(3);
        // Places follow from the index: cards stand at 32, 232 and 432, which leaves 16 between
        // cards 184 wide, and the five rewards run from 32 to 480 in steps of 112.
        Content =
        [
            .. cards.Index().Select(static pair => Show(pair.Item).At(32 + pair.Index * 200, 32)),
            new Tag("フォロー", Skin.Violet, Icon.Heart).At(32, 312),
            new Tag("編成中", Skin.RoseInk, Icon.Card).At(160, 312),
            .. Rewards.Index().Select(static pair => Show(pair.Item).At(32 + pair.Index * 112, 368)),
            new ActionBar { Content = [new Button("きめる", icon: Icon.Star).At(300, 8, 272, 88)] }.At(32, 520, 584, 104),
        ];
    }

    private static RewardIcon Show((EDataType Type, int Id, int Number) reward)
    {
        var icon = new RewardIcon();
        icon.Show(reward.Type, reward.Id, reward.Number);
        return icon;
    }

    private static TallCard Show(UnitMaster card) => new(184)
    {
        Card = card, Foot = $"Lv.{card.MaxLevel}", Song = EAttribute.Sun, HasEventBonus = card.Rarity == ERarity.SsrP,
    };
}
