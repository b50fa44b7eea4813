/*
 * Checks how goods of each kind are described, and that they survive being packed into a present
 * and unpacked again. FewMasters holds just the rows that the descriptions draw on. Name, limit
 * and picture may come from different tables: a title has its name in its own table but its
 * picture from the general row for titles.
 */
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Goods;

public class GoodsCatalogueTests
{
    private static readonly FewMasters Masters = new(
        new MasterData<GoodsMaster>(
            new GoodsMaster { DataType = EDataType.Gold, GoodsName = "ゴールド", Sprite = "gold", Limit = EDefine.MaxGold },
            new GoodsMaster { DataType = EDataType.Title, Sprite = "title" }),
        new MasterData<DefineMaster>(new DefineMaster { Id = (int)EDefine.MaxGold, DefineValue = "500" }),
        new MasterData<ItemMaster>(new ItemMaster { Id = 3, ItemName = "キャラメル", MaxPossession = 99 }),
        new MasterData<TitleMaster>(new TitleMaster { Id = 4, TitleName = "はじめの一歩" }),
        new MasterData<UnitMaster>(new UnitMaster { Id = 5, GirlId = 6, Rarity = ERarity.SrP }),
        new MasterData<GirlMaster>(new GirlMaster { Id = 6, GirlName = "るう" }));

    /// <summary>
    /// The limit of gold is looked up through the define that its row names. Goods without a limit
    /// get int.MaxValue, while unknown ones get an empty name, a limit of 0 and no picture. A
    /// card's name is put together from its rarity and the name of its girl.
    /// </summary>
    [Theory]
    [InlineData(EDataType.Gold, 0, "ゴールド", 500, GoodsPicture.Sprite)]
    [InlineData(EDataType.Item, 3, "キャラメル", 99, GoodsPicture.Item)]
    [InlineData(EDataType.Item, 9, "", 0, GoodsPicture.None)]
    [InlineData(EDataType.Title, 4, "はじめの一歩", int.MaxValue, GoodsPicture.Sprite)]
    [InlineData(EDataType.Unit, 5, "SR+ るう", int.MaxValue, GoodsPicture.Card)]
    [InlineData(EDataType.Medal, 0, "", 0, GoodsPicture.None)]
    [InlineData((EDataType)50, 1, "", 0, GoodsPicture.None)]
    public void GoodsAreDescribedOnce(EDataType type, int id, string name, int limit, GoodsPicture picture)
    {
        var facts = Masters.Describe(type, id);
        Assert.Equal((name, limit, picture), (facts.Name, facts.Limit, facts.Icon.Picture));
    }

    [Fact]
    public void EveryKindArrivesAsItWasSent() => Assert.All(Enum.GetValues<EDataType>(), type =>
    {
        var place = GoodsCatalogue.PlaceOf(type);
        // Goods that belong in the card box are left out of the round trip.
        if (place == GoodsPlace.CardBox) return;
        // Goods in the wallet are told apart by their type alone and carry the id 0; the others
        // need an id that must come back.
        var goods = new Parcel(type, place == GoodsPlace.Wallet ? 0 : 7, 2);
        Assert.Equal([goods], PresentGoods.Pack(goods).Unpack());
    });

    private sealed class FewMasters(params MasterData[] tables) : IMasters
    {
        /// <summary>
        /// A table that is not there counts as empty; two of the same type would throw.
        /// </summary>
        public MasterData<T> Of<T>() where T : class, IMasterData => tables.OfType<MasterData<T>>().SingleOrDefault() ?? new();
    }
}
