using Larn.Game.Events;
using Larn.Game.Shop.Recovery;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Items;

/// <summary>Things of one kind that the player has.</summary>
/// <param name="Recovery">What they give back, if they can be used at once.</param>
internal sealed record OwnedItem(EDataType Type, int Id, string Name, string Description, int Number, ItemMaster? Recovery = null)
{
    public static IEnumerable<OwnedItem> ForLp() =>
        LpItems.Owned().Select(static owned => Of(owned.Master, owned.Number) with { Recovery = owned.Master });

    /// <summary>What cards grow by: materials for their level and their evolution, then items for their skill.</summary>
    public static IEnumerable<OwnedItem> ForCards() =>
    [
        .. from owned in Player.Goods.List(EDataType.MixMaterial)
           let master = Tables.MixMaterialMaster.Search(owned.DataId)
           where master != null
           select new OwnedItem(EDataType.MixMaterial, master.Id, master.MixMaterialName, master.Description, owned.DataNum),
        .. from owned in Player.Goods.List(EDataType.EvoMaterial)
           let master = Tables.EvoMaterialMaster.Search(owned.DataId)
           where master != null
           select new OwnedItem(EDataType.EvoMaterial, master.Id, master.EvoMaterialName, master.Description, owned.DataNum),
        .. OfType(EItemType.SkillLevelup),
    ];

    /// <summary>Those of the running event: what is left of others can't be used any more.</summary>
    public static IEnumerable<OwnedItem> ForEvents() =>
    [
        .. OfType(EItemType.Bring),
        .. from owned in Player.Goods.List(EDataType.EventItem)
           let master = Tables.EventItemMaster.Search(owned.DataId)
           where master != null && master.EventId == CurrentEvent.GetNowEventMaster()?.Id
           orderby master.DispOrder
           select new OwnedItem(EDataType.EventItem, master.Id, master.ItemName, master.Description, owned.DataNum),
    ];

    private static IEnumerable<OwnedItem> OfType(EItemType type) =>
        from owned in Player.Goods.List(EDataType.Item)
        let master = Tables.ItemMaster.Search(owned.DataId)
        where master?.ItemType == type
        orderby master.DispOrder
        select Of(master, owned.DataNum);

    private static OwnedItem Of(ItemMaster master, int number) => new(EDataType.Item, master.Id, master.ItemName, master.Description, number);
}
