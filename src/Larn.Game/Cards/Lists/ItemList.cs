using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Lists;

public static class ItemList
{
    /// <summary>The player's items of these types, or of all when none is named, in the order of the table.</summary>
    public static List<ItemStructure> Listed(
        this IEnumerable<ItemStructure> items, MasterData<ItemMaster> masters, params ICollection<EItemType> types) =>
    [
        .. items.Select(item => (Item: item, Master: masters.Search(item.item_id)))
            .Where(pair => types.Count == 0 || pair.Master is { } master && types.Contains(master.ItemType))
            .OrderBy(static pair => pair.Master?.DispOrder ?? int.MaxValue)
            .Select(static pair => pair.Item),
    ];
}
