/*
 * Orders and narrows lists of other players by the settings in FollowListSortConfig and
 * FollowListFilterConfig. Both methods extend a sequence and leave it unchanged, so a screen can
 * chain them, Filtered before Sorted. Most keys and the whole filter look at the support card,
 * which a player may lack.
 */
using Larn.Game.Cards;
using Larn.Protocol.Player;

namespace Larn.Game.Follows;

/// <summary>Other players, mostly by the card that they lend.</summary>
public static class FollowList
{
    /// <summary>Those who are alike stay in their order.</summary>
    public static List<OtherUserStructure> Sorted(this IEnumerable<OtherUserStructure> players, FollowListSortConfig config)
    {
        // A player without a card counts as 0 for the card's keys, and so comes after positive
        // values when descending and before them when ascending. An unknown type gives everyone 0
        // and keeps the order as it came.
        Func<OtherUserStructure, int> key = config.Type switch
        {
            EOtherUserSortType.UnitLevel => static player => player.support_unit_structure?.level ?? 0,
            EOtherUserSortType.Hp => static player => player.support_unit_structure?.hp ?? 0,
            EOtherUserSortType.Gp => static player => player.support_unit_structure?.gp ?? 0,
            EOtherUserSortType.Attribute => static player => player.support_unit_structure?.attribute ?? 0,
            EOtherUserSortType.Rarity => static player => player.support_unit_structure?.rarity ?? 0,
            EOtherUserSortType.Login => static player => player.login_date,
            EOtherUserSortType.PlayerLevel => static player => player.level,
            _ => static _ => 0,
        };
        // Both sorts are stable, so turning the direction doesn't reverse players with equal keys.
        return [.. config.IsDescending ? players.OrderByDescending(key) : players.OrderBy(key)];
    }

    public static IEnumerable<OtherUserStructure> Filtered(this IEnumerable<OtherUserStructure> players, FollowListFilterConfig config)
    {
        var wanted = new UnitListFilterConfig
        {
            EnableGirlId = config.EnableGirlId,
            EnableTeams = config.EnableTeams,
            EnableAttributes = config.EnableAttributes,
            EnableLineages = config.EnableLineages,
        };
        // A filter that narrows nothing lets everyone through, even those without a card. As soon
        // as it narrows, players without a card drop out.
        return wanted.Narrows() ? players.Where(player => player.support_unit_structure is { } card && IsWanted(card)) : players;

        // Puts the single card into an array to reuse the filter for card lists, so both kinds of
        // list follow the same rules.
        bool IsWanted(UnitStructure card) => new[] { ListedCard.Of(card) }.Filtered(wanted).Any();
    }
}
