using Larn.Game.Events;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Items;

/// <summary>What the player has besides cards and money, by what it is good for.</summary>
internal static class OwnedGoods
{
    public static IEnumerable<Parcel> ForLp() => OfType(EItemType.Recover);

    /// <summary>What cards grow by: materials for their level and their evolution, then items for their skill.</summary>
    public static IEnumerable<Parcel> ForCards() =>
        [.. Player.Goods.List(EDataType.MixMaterial), .. Player.Goods.List(EDataType.EvoMaterial), .. OfType(EItemType.SkillLevelup)];

    /// <summary>Those of the running event: what is left of others can't be used any more.</summary>
    public static IEnumerable<Parcel> ForEvents() =>
    [
        .. OfType(EItemType.Bring),
        .. from owned in Player.Goods.List(EDataType.EventItem)
           let master = Tables.EventItemMaster.Search(owned.DataId)
           where master != null && master.EventId == CurrentEvent.GetNowEventMaster()?.Id
           orderby master.DispOrder
           select owned,
    ];

    private static IEnumerable<Parcel> OfType(EItemType type) =>
        from owned in Player.Goods.List(EDataType.Item)
        let master = Tables.ItemMaster.Search(owned.DataId)
        where master?.ItemType == type
        orderby master.DispOrder
        select owned;
}
