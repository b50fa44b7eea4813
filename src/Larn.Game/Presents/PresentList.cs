using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPresentboxResponse;

namespace Larn.Game.Presents;

public static class PresentList
{
    /// <summary>By the time they came; of those that came together, the more precious first, whichever way the list runs.</summary>
    public static List<PresentDataDetail> Sorted(this IEnumerable<PresentDataDetail> presents, PresentListSortConfig config)
    {
        var ordered = config.IsDescending ? presents.OrderByDescending(DateOf) : presents.OrderBy(DateOf);
        return [.. ordered.ThenBy(static present => (EDataType)present.data_type switch
        {
            EDataType.Unit => 0,
            EDataType.PaidDiamond or EDataType.FreeDiamond => 1,
            EDataType.Item => 2,
            EDataType.Gold => 3,
            _ => 4,
        })];
    }

    /// <param name="items">Say of what type an item is. The types count only among the kinds that were chosen.</param>
    public static IEnumerable<PresentDataDetail> Filtered(
        this IEnumerable<PresentDataDetail> presents, PresentListFilterConfig config, MasterData<ItemMaster> items)
    {
        if (config.EnableLimitTypes.Count > 0) presents = presents.Where(present => config.EnableLimitTypes.Contains(LimitOf(present)));
        return config.EnableDataTypes.Count > 0 ? presents.Where(IsOfKind) : presents;

        bool IsOfKind(PresentDataDetail present)
        {
            var kind = (EDataType)present.data_type;
            if (!config.EnableDataTypes.Contains(kind)) return false;
            return kind != EDataType.Item || config.EnableItemTypes.Count == 0
                || items.Search(present.data_id) is not { } item || config.EnableItemTypes.Contains(item.ItemType);
        }
    }

    private static int DateOf(PresentDataDetail present) => present.get_date;

    private static ELimitTimeFilterType LimitOf(PresentDataDetail present) =>
        present.expire > 0 ? ELimitTimeFilterType.Limited : ELimitTimeFilterType.UnLimited;
}
