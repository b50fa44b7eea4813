/*
 * Maps each kind of goods to its place and, where it has one, to the table that lists its things.
 * Describe joins two sources: the row in the kind's own table, found through GoodsKind.Find, and
 * the kind's row in GoodsMaster, which supplies everything for kinds without a table and otherwise
 * just a missing icon. A kind absent from the map is described as unknown, but asking for its
 * place or ids throws.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Goods;

/// <summary>
/// Every kind of goods: where it is kept, how it is called and drawn, how much of it a player can hold. What a kind's own table
/// leaves open stands in the table of goods.
/// </summary>
public static class GoodsCatalogue
{
    /// <summary>
    /// The limit of 0 matters: GoodsFacts would otherwise default to int.MaxValue and let a player
    /// hold any number of a thing that no table knows.
    /// </summary>
    private static readonly GoodsFacts Unknown = new("", 0);

    /// <summary>
    /// Listed suits kinds whose row says enough by itself; cards need the constructor because their
    /// name also takes the girl's row. An entry with a place alone has no table, so its facts come
    /// from GoodsMaster. Rows that pass no limit keep int.MaxValue, and a plain string given as
    /// icon converts to a sprite.
    /// </summary>
    private static readonly Dictionary<EDataType, GoodsKind> Kinds = new()
    {
        [EDataType.Unit] = new GoodsKind<UnitMaster>(GoodsPlace.CardBox, DescribeCard),
        [EDataType.RewardImage] = GoodsKind.Listed<RewardImageMaster>(GoodsPlace.Collection, row => new(row.RewardImageName)),
        [EDataType.Item] = GoodsKind.Listed<ItemMaster>(
            GoodsPlace.Stock, row => new(row.ItemName, row.MaxPossession, new(GoodsPicture.Item, row.Id), row.Description)),
        [EDataType.MixMaterial] = GoodsKind.Listed<MixMaterialMaster>(
            GoodsPlace.Stock, row => new(row.MixMaterialName, row.MaxPossession, new(GoodsPicture.MixMaterial, row.Id), row.Description)),
        [EDataType.EvoMaterial] = GoodsKind.Listed<EvoMaterialMaster>(
            GoodsPlace.Stock, row => new(row.EvoMaterialName, row.MaxPossession, new(GoodsPicture.EvoMaterial, row.Id), row.Description)),
        [EDataType.ExceedMaterial] = new(GoodsPlace.Stock),
        [EDataType.FocusMovie] = GoodsKind.Listed<FocusMovieMaster>(GoodsPlace.Collection, row => new(row.FocusMovieName)),
        [EDataType.RewardMovie] = GoodsKind.Listed<RewardMovieMaster>(GoodsPlace.Collection, row => new(row.RewardMovieName)),
        [EDataType.Title] = GoodsKind.Listed<TitleMaster>(GoodsPlace.Collection, row => new(row.TitleName)),
        [EDataType.Gold] = new(GoodsPlace.Wallet),
        [EDataType.Medal] = new(GoodsPlace.Wallet),
        [EDataType.PaidDiamond] = new(GoodsPlace.Wallet),
        [EDataType.FreeDiamond] = new(GoodsPlace.Wallet),
        [EDataType.EventMedal] = GoodsKind.Listed<EventMaster>(
            GoodsPlace.Stock, row => new(row.TokenName, Icon: new(GoodsPicture.EventToken, row.Id))),
        [EDataType.CraftPoint] = new(GoodsPlace.Wallet),
        [EDataType.ExchangeTicket] = new(GoodsPlace.Stock),
        [EDataType.EventItem] = GoodsKind.Listed<EventItemMaster>(
            GoodsPlace.Stock, row => new(row.ItemName, row.MaxPossession, new(GoodsPicture.Item, row.ResourceId), row.Description)),
        [EDataType.RequestTicket] = new(GoodsPlace.Stock),
        [EDataType.EntryTicket] = GoodsKind.Listed<EventEntryMaster>(
            GoodsPlace.Stock, row => new(row.EntryTicketName, row.MaxPossession, GetEntryTicketSpriteName(row.EntryTicketType))),
        [EDataType.RealGoods] = GoodsKind.Listed<RealGoodsMaster>(GoodsPlace.Collection, row => new(
            row.RealGoodsName, Icon: row.RealGoodsType == ERealGoodsType.Certainty ? "other_icon_realpresent" : "other_icon_event_lotteryticket")),
    };

    /// <exception cref="KeyNotFoundException">Goods that nobody keeps would be lost.</exception>
    public static GoodsPlace PlaceOf(EDataType type) => Kinds[type].Place;

    /// <summary>Where the ids of a kind come from.</summary>
    public static Type? TableOf(EDataType type) => Kinds.GetValueOrDefault(type)?.Table;

    /// <summary>
    /// Throws KeyNotFoundException for a kind that isn't in the map. A kind without a table yields
    /// the single id 0, one with a table the id of each row.
    /// </summary>
    public static IEnumerable<int> IdsOf(this IMasters masters, EDataType type) => Kinds[type].Ids(masters);

    /// <summary>Without a name, and with no room for any, when the tables don't know it.</summary>
    public static GoodsFacts Describe(this IMasters masters, EDataType type, int id = 0)
    {
        if (!Kinds.TryGetValue(type, out var kind)) return Unknown;
        var common = masters.Of<GoodsMaster>().Search((int)type);
        // The id plays no part here, since the kind has no rows to tell apart.
        if (kind.Table == null) return common == null ? Unknown : new(common.GoodsName, LimitOf(common, masters), common.Sprite, common.Description);
        var facts = kind.Find(masters, id) ?? Unknown;
        // The row's own icon wins; the common sprite steps in when the row left it at the default.
        // A thing that wasn't found can therefore still get its kind's icon, though its name stays
        // empty and its limit 0.
        return common == null || facts.Icon != default ? facts : facts with { Icon = common.Sprite };
    }

    /// <summary>
    /// Limit is not the number itself but the id of a row in DefineMaster that holds it. Both an id
    /// of 0 and a row that is absent or no number mean no limit.
    /// </summary>
    private static int LimitOf(GoodsMaster goods, IMasters masters) =>
        goods.Limit == 0 ? int.MaxValue : masters.Of<DefineMaster>().GetValue(goods.Limit, int.MaxValue);

    /// <summary>
    /// A card whose girl is missing gives null, which Describe turns into unknown goods with no
    /// room for any.
    /// </summary>
    private static GoodsFacts? DescribeCard(IMasters masters, UnitMaster card) => masters.Of<GirlMaster>().Search(card.GirlId) is { } member
        ? new($"{GetRarityString(card.Rarity)} {member.GirlName}", Icon: new(GoodsPicture.Card, card.Id))
        : null;
}
