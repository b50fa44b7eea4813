namespace Larn.Game.Cards;

public static class UnitListSorter
{
    /// <summary>
    /// Cards that are alike in what the list is ordered by stand in an order of their own, which doesn't turn with the list:
    /// mostly the rarest first, then by the names of the members.
    /// </summary>
    public static List<ListedCard> Sorted(this IEnumerable<ListedCard> cards, UnitListSortConfig config)
    {
        return [.. config.Type switch
        {
            EUnitSortType.Level => ThenByRarity(By(static card => card.Unit.level)),
            EUnitSortType.Hp => ThenByRarity(By(static card => card.Unit.hp)),
            EUnitSortType.Gp => ThenByRarity(By(static card => card.Unit.gp)),
            // Downwards one reads sun, star, moon.
            EUnitSortType.Attribute => ThenByRarity(By(static card => -card.Unit.attribute)),
            EUnitSortType.Get => By(static card => card.Unit.user_unit_id),
            EUnitSortType.Rarity => ThenByName(By(Rarity)),
            EUnitSortType.No => By(Reading, StringComparer.Ordinal).ThenBy(MemberId).ThenByDescending(Rarity),
            EUnitSortType.Favorite => ThenByRarity(By(static card => card.Unit.favorite)),
            EUnitSortType.GetExp => By(static card => card.Master?.ExpBonus ?? 0),
            EUnitSortType.AlbumAllUnit or EUnitSortType.AlbumRewardMovie or EUnitSortType.AlbumRewardImage =>
                By(Reading, StringComparer.Ordinal).ThenByDescending(static card => card.Master?.DictionaryNo ?? 0),
            _ => cards,
        }];

        IOrderedEnumerable<ListedCard> By<TKey>(Func<ListedCard, TKey> key, IComparer<TKey>? comparer = null) =>
            config.IsDescending ? cards.OrderByDescending(key, comparer) : cards.OrderBy(key, comparer);
    }

    private static IOrderedEnumerable<ListedCard> ThenByRarity(IOrderedEnumerable<ListedCard> cards) => ThenByName(cards.ThenByDescending(Rarity));

    private static IOrderedEnumerable<ListedCard> ThenByName(IOrderedEnumerable<ListedCard> cards) =>
        cards.ThenBy(Reading, StringComparer.Ordinal).ThenBy(MemberId);

    private static int Rarity(ListedCard card) => card.Unit.rarity;
    private static string Reading(ListedCard card) => card.Member?.GirlNameKana ?? "";
    private static int MemberId(ListedCard card) => card.Master?.GirlId ?? 0;
}
