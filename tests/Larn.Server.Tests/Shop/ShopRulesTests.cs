/*
 * Checks what diamonds, gold and items buy: room for cards, LP, and boosts for an event. Rich
 * gives each player the same shop and the money that the case needs, and Tired or Bought then
 * changes what went before. The cases compare the whole change or the refusal, so a cost that is
 * taken wrongly shows as well. How long boosts last is tested apart, because it takes several uses
 * by one player.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Shop;

public sealed class ShopRulesTests
{
    private const int Day = 24 * 60 * 60;

    /// <summary>
    /// Room costs 10: four free diamonds go first and six paid ones follow, 10&gt;4. LP are added
    /// on top of what is there, even past the 20 that are the most: 3 + 20 = 23, and 3 + 30 = 33
    /// from the item. The boost that wants 5 paid diamonds is refused with 4, whatever free ones
    /// there are.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("room, free diamonds first", static player => Rich(player, free: 4, paid: 10), new ExpandUnitRequest(),
            "paid_diamond 10>4, free_diamond 4>0, unit_max_num 100>110"),
        new("room without diamonds", static player => Rich(player, free: 9, paid: 0), new ExpandUnitRequest(), "refused ShortOfDiamonds"),
        new("room at the ceiling", static player => Rich(player, 99, 0).With(static state => state.Profile.unit_max_num = 110),
            new ExpandUnitRequest(), "refused BoxIsLargest"),
        new("LP for diamonds", static player => Rich(player, 20, 0).With(Tired), new RecoverLpRequest(), "free_diamond 20>0, now_lp 3>23"),
        new("LP that are full", static player => Rich(player, 20, 0), new RecoverLpRequest(), "refused LpIsFull"),
        new("LP from an item", static player => Rich(player, 0, 0).Has(EDataType.Item, 2, 5).With(Tired), new UseItemRequest(5),
            "now_lp 3>33, Stock.Item.5 2>1"),
        new("LP from something else", static player => Rich(player, 0, 0).Has(EDataType.Item, 1, 6).With(Tired), new UseItemRequest(6), "refused"),
        new("a boost for gold", static player => Rich(player, 0, 0, 100), new BuyItemShopRequest(1, 2),
            "gold 100>20, +Stock.EventItem, +Events"),
        new("more than a day's share", static player => Rich(player, 0, 0, 1000), new BuyItemShopRequest(1, 4), "refused SoldOut"),
        new("a share of yesterday", static player => Rich(player, 0, 0, 1000).With(Bought), new BuyItemShopRequest(1, 3),
            $"gold 1000>880, +Stock.EventItem, Events[0].Purchases.1.Date {PlayerBuilder.Now - Day}>{PlayerBuilder.Now}"),
        new("paid diamonds alone", static player => Rich(player, 99, 4), new BuyItemShopRequest(2, 1), "refused ShortOf"),
        new("less than one", static player => Rich(player, 0, 0, 100), new BuyItemShopRequest(1, -1), "refused SoldOut"),
        new("an event that is over", static player => Rich(player, 0, 0, 100), new BuyItemShopRequest(9, 1), "refused EventOver"),
        new("more boosts than there are", static player => Rich(player, 0, 0).Has(EDataType.EventItem, 1, 1), new UseEventItemRequest(1, 2), "refused ShortOf"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    [Fact]
    public void TheSameBoostLastsLongerUpToTheEventsEndAndAnotherTakesItsPlace()
    {
        // This EventMaster replaces both events that Rich sets, so it must come after Rich. The
        // boosts come last, because Has builds a player from the tables as they stand at that
        // moment.
        var player = Rich(new(), 0, 0).Where(new EventMaster { Id = 1, EndDate = PlayerBuilder.Now + 5400 })
            .Has(EDataType.EventItem, 5, 1).Has(EDataType.EventItem, 1, 2).Build();
        Assert.Equal((7, 2000, 1800), Use(1, 1));
        // Three more of 1800 seconds would make 7200, but the event ends in 5400.
        Assert.Equal((7, 2000, 5400), Use(1, 3));
        // Another boost starts with its own 3600 seconds; what was left of the first is lost and
        // not added.
        Assert.Equal((8, 3000, 3600), Use(2, 1));

        (int, int, int) Use(int item, int number)
        {
            var boost = ((UseEventItemResponse)RuleCase.Ask(player, new UseEventItemRequest(item, number))).event_item_effect_data[0];
            return (boost.effect_id, boost.effect_value, boost.expire - PlayerBuilder.Now);
        }
    }

    /// <summary>
    /// A builder's player has full LP, which would be refused. The date is set to now so that no
    /// time has passed to give any back.
    /// </summary>
    private static void Tired(PlayerState state) => (state.Profile.now_lp, state.Profile.lp_recover_date) = (3, PlayerBuilder.Now);

    /// <summary>
    /// Three is the whole share of a day, but it was used up a day ago, so three more can be had
    /// today.
    /// </summary>
    private static void Bought(PlayerState state) => state.EventOf(1).Purchases[1] = new(3, PlayerBuilder.Now - Day);

    /// <summary>
    /// The money is set and not added, and Where replaces the whole table of a type, so all rows of
    /// one type belong in one call. Room starts at 100 and grows by 10 up to 110, so one purchase
    /// reaches the ceiling. Event 2 ends at this very moment and is already over, which closes the
    /// shop with product 9.
    /// </summary>
    private static PlayerBuilder Rich(PlayerBuilder player, int free, int paid, int gold = 0) => player
        .With(state => (state.Profile.free_diamond, state.Profile.paid_diamond, state.Profile.gold) = (free, paid, gold))
        .Where(Define(EDefine.DiamondUnit, 10), Define(EDefine.AddUnitNum, 10), Define(EDefine.MaxUnitNum, 110), Define(EDefine.DiamondLpRecover, 20),
            Define(EDefine.LpRecoverTime, 300))
        .Where(
            new ItemMaster { Id = 5, ItemType = EItemType.Recover, MaxPossession = 9, ProcData = [new() { ProcType = EProcType.LpRecoverValue, ProcParam = "30@0" }] },
            new ItemMaster { Id = 6, ItemType = EItemType.SkillLevelup, MaxPossession = 9 })
        .Where(
            new EventMaster { Id = 1, EndDate = int.MaxValue },
            new EventMaster { Id = 2, EndDate = PlayerBuilder.Now })
        .Where(Boost(1, effect: 7, 1800, "2000"), Boost(2, effect: 8, 3600, "3000"))
        .Where(
            new EventItemShopMaster
            {
                Id = 1,
                EventItemShopData =
                [
                    new()
                    {
                        // Two cost 80 of 100 gold and leave 20. A fourth on one day is refused,
                        // and so is a number below one, both as SoldOut.
                        ProductId = 1, Gold = 40, ItemShopPurchaseType = EItemShopPurchaseType.Everyday, MaxPurchaseNum = 3,
                        ProductData = [new(EDataType.EventItem, 1, 1)],
                    },
                    new() { ProductId = 2, PaidDiamond = 5, ProductData = [new(EDataType.EventItem, 1, 1)] },
                ],
            },
            new EventItemShopMaster { Id = 2, EventItemShopData = [new() { ProductId = 9, Gold = 1 }] });

    /// <summary>
    /// Belongs to event 1 and has room for 99, so the limit on possession stays out of the way.
    /// </summary>
    private static EventItemMaster Boost(int id, int effect, int seconds, string value) =>
        new() { Id = id, EventId = 1, EffectId = effect, MaxPossession = 99, ProcData = [new() { ProcTime = seconds, ProcParam = value }] };

    /// <summary>
    /// Definitions are kept as text, whatever they stand for.
    /// </summary>
    private static DefineMaster Define(EDefine define, int value) => new() { Id = (int)define, DefineValue = $"{value}" };
}
