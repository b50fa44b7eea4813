/*
 * Checks what can be done with cards: feeding, evolving, raising and exceeding skills, selling,
 * and exchanging the points a sale gives. Stocked builds a player with three spare cards, the
 * materials and small tables with round numbers, and Full brings the card Grown to its last level.
 * The cases compare the changes after one request, and the tests at the end look at the answer
 * itself, through RuleCase.Ask.
 */
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Cards;

public sealed class EnhanceRulesTests
{
    /// <summary>Beyond the five of the deck: a copy of 101 to grow, and two more to feed or to sell.</summary>
    private const long Grown = 6, Spare = 7, Other = 8;

    /// <summary>
    /// Changes are listed by position, so removing card 7 shows as Cards[6] becoming 8 and Cards[7]
    /// going away. A fed card gives 60 exp and half as much again for its own attribute, 90 in all;
    /// the item adds 15, and the sum of 105 stops at the 100 of the last level. Materials count
    /// together, so one card and ten items make eleven. An evolution in a deck also renews the
    /// deck's totals: 500 − 100 + 400 = 800 hp. A skill item is used up even when it fails, and the
    /// player's price must match the server's.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("a card and an item", Stocked, new MixUnitRequest(6, Grown, [Spare], [1]),
            "gold 1000>994, Cards[5].level 1>3, Cards[5].exp 0>100, Cards[5].hp 100>300, Cards[6].user_unit_id 7>8, "
            + "Cards[6].unit_id 102>103, -Cards[7], Stock.MixMaterial.1 2>1, did MixCard"),
        new("a card", Stocked, new MixUnitRequest(4, Grown, [Spare], []),
            "gold 1000>996, Cards[5].level 1>2, Cards[5].exp 0>90, Cards[5].hp 100>200, Cards[6].user_unit_id 7>8, "
            + "Cards[6].unit_id 102>103, -Cards[7], did MixCard"),
        new("more than the last level needs", Stocked, new MixUnitRequest(8, Grown, [Spare, Other], []),
            "gold 1000>992, Cards[5].level 1>3, Cards[5].exp 0>100, Cards[5].hp 100>300, -Cards[6], -Cards[7], did MixCard"),
        new("at another price", Stocked, new MixUnitRequest(1, Grown, [Spare], []), "refused PriceChanged"),
        new("without materials", Stocked, new MixUnitRequest(0, Grown, [], []), "refused"),
        new("eleven materials", Stocked, new MixUnitRequest(0, Grown, [Spare], [1, 1, 1, 1, 1, 1, 1, 1, 1, 1]), "refused"),
        new("an item too many", Stocked, new MixUnitRequest(0, Grown, [], [1, 1, 1]), "refused ShortOf"),
        new("one material twice", Stocked, new MixUnitRequest(8, Grown, [Spare, Spare], []), "refused"),
        new("the card itself", Stocked, new MixUnitRequest(4, Grown, [Grown], []), "refused CardNeeded"),
        new("a member of the deck", Stocked, new MixUnitRequest(4, Grown, [1], []), "refused CardNeeded"),
        new("a card of nobody", Stocked, new MixUnitRequest(4, Grown, [99], []), "refused NoSuchCard"),
        new("too little gold", static player => Stocked(player).With(static state => state.Profile.gold = 3), new MixUnitRequest(4, Grown, [Spare], []),
            "refused ShortOf"),
        new("a card at its last level", Full, new MixUnitRequest(4, Grown, [Spare], []), "refused CardFullyGrown"),

        new("an evolution", Full, new EvoUnitRequest(500, Grown),
            "gold 1000>500, Cards[5].unit_id 101>201, Cards[5].rarity 3>4, Cards[5].evo_count 0>1, Cards[5].hp 300>400, +Dictionary[5], "
            + "Stock.EvoMaterial.1 3>1, did EvolveCard"),
        new("an evolution in a deck", static player => Full(player).With(static state => state.Cards[0].level = 3), new EvoUnitRequest(500, 1),
            "gold 1000>500, Cards[0].unit_id 101>201, Cards[0].rarity 3>4, Cards[0].evo_count 0>1, Cards[0].exp 0>100, Cards[0].hp 100>400, "
            + "Cards[0].gp 200>0, +Dictionary[5], Decks[0].total_hp 500>800, Decks[0].total_gp 1000>800, Decks[0].member_data[0].unit_id 101>201, "
            + "Stock.EvoMaterial.1 3>1, did EvolveCard"),
        new("before the last level", Stocked, new EvoUnitRequest(500, Grown), "refused CannotEvolve"),
        new("nothing to become", static player => Full(player).Where<UnitEvoMaster>(), new EvoUnitRequest(500, Grown), "refused CannotEvolve"),
        new("an evolution at another price", Full, new EvoUnitRequest(499, Grown), "refused PriceChanged"),
        new("too few ribbons", static player => Full(player).Has(EDataType.EvoMaterial, -2, 1), new EvoUnitRequest(500, Grown), "refused ShortOf"),

        new("a sure item, then one that fails", static player => Stocked(player).Rolling(0, 3000), new LevelupSkillRequest(Grown, [3, 2]),
            "Cards[5].skill_level 1>2, Stock.Item.2 5>4, Stock.Item.3 5>4, did RaiseSkill"),
        new("no luck", static player => Stocked(player).Rolling(3000), new LevelupSkillRequest(Grown, [2]), "Stock.Item.2 5>4"),
        new("up to the last skill level", Stocked, new LevelupSkillRequest(Grown, [3, 3, 3]),
            "Cards[5].skill_level 1>3, Stock.Item.3 5>2, did RaiseSkill"),
        new("an item for something else", static player => Stocked(player).Has(EDataType.Item, 1, 1), new LevelupSkillRequest(Grown, [1]), "refused"),
        new("six items", Stocked, new LevelupSkillRequest(Grown, [3, 3, 3, 2, 2, 2]), "refused"),
        new("a skill at its last level", static player => Stocked(player).With(static state => state.Cards[5].skill_level = 3),
            new LevelupSkillRequest(Grown, [3]), "refused SkillFullyGrown"),

        new("a key", static player => Stocked(player).Where(new GoodsMaster { DataType = EDataType.ExceedMaterial }).Has(EDataType.ExceedMaterial, 2, 1),
            new ExceedUnitRequest(0, Grown, null, [1]), "Cards[5].skill_level 1>2, Stock.ExceedMaterial.1 2>1, did ExceedCard"),
        new("another card in place of a copy", Stocked, new ExceedUnitRequest(0, Grown, [Spare], null), "refused CardNeeded"),
        new("more keys than levels", Stocked, new ExceedUnitRequest(0, Grown, null, [1, 1, 1]), "refused SkillFullyGrown"),

        new("a sale", Stocked, new SellUnitRequest(40, [Grown, Other]),
            "gold 1000>1040, craft_point 200>400, Cards[5].user_unit_id 6>7, Cards[5].unit_id 101>102, -Cards[6], -Cards[7]"),
        new("a sale at another price", Stocked, new SellUnitRequest(9999, [Spare]), "refused PriceChanged"),
        new("selling a favourite", static player => Stocked(player).With(static state => state.Cards[6].favorite = 1),
            new SellUnitRequest(20, [Spare]), "refused CardNeeded"),
        new("selling one card twice", Stocked, new SellUnitRequest(40, [Spare, Spare]), "refused"),
        new("selling nothing", Stocked, new SellUnitRequest(0, []), "refused"),

        new("an exchange", Stocked, new DoExchangeRequest(1, 2),
            $"craft_point 200>100, last_exchange_date 0>{PlayerBuilder.Now}, +Presents, LastPresentId 0>1, +Exchanges.1, did Exchange"),
        new("more than is left", static player => Stocked(player).With(static state => state.Exchanges[1] = new(2, PlayerBuilder.Now)),
            new DoExchangeRequest(1, 2), "refused OfferTaken"),
        new("less than nothing", Stocked, new DoExchangeRequest(1, -1), "refused"),
        new("too few points", static player => Stocked(player).With(static state => state.Profile.craft_point = 49), new DoExchangeRequest(1, 1),
            "refused ShortOf"),
        new("an offer that is over", Stocked, new DoExchangeRequest(3, 1), "refused OfferOver"),
    };

    /// <summary>
    /// Gives the player the tables and goods that the cases count on. Their numbers are repeated in
    /// the expected changes, so changing one here means working those out again.
    /// </summary>
    private static PlayerBuilder Stocked(PlayerBuilder player)
    {
        // Hp goes from 100 to 300 over three levels, which makes 100 a level. Card 201 starts at
        // level 3, the last level of 101, with 400 hp, so a card that evolves keeps its level and
        // gains hp.
        player.Where(
                Card(101, ERarity.Sr, 1, 3, 100, 300), Card(102, ERarity.Sr, 1, 3, 100, 300), Card(103, ERarity.Sr, 1, 3, 100, 300),
                Card(104, ERarity.Sr, 1, 3, 100, 300), Card(105, ERarity.Sr, 1, 3, 100, 300), Card(201, ERarity.SrP, 3, 5, 400, 500))
            .Where(Curve(ERarity.Sr, 3), Curve(ERarity.SrP, 5))
            .Where(new UnitEvoMaster { Id = 101, EvoUnitId = 201, Price = 500, EvoMaterialData = [new() { EvoMaterialId = 1, EvoMaterialNum = 2 }] })
            .Where(new MixMaterialMaster { Id = 1, Exp = 15, MaxPossession = 99, Attribute = EAttribute.Sun })
            .Where(new ActiveSkillMaster { Id = 1, LevelData = [new() { Level = 1 }, new() { Level = 2 }, new() { Level = 3 }] })
            .Where(new ItemMaster { Id = 1, MaxPossession = 99 }, Lesson(2, 3000), Lesson(3, 10000))
            .Where(Offer(1, EExchangePurchaseType.Period), Offer(2, EExchangePurchaseType.Lifetime), Offer(3, EExchangePurchaseType.Period) with { EndDate = 1 })
            .Where(
                Define(EDefine.MixGoldCoefficient, 1000), Define(EDefine.RaritySrBaseExp, 60), Define(EDefine.RaritySrCraftPoint, 100),
                Define(EDefine.MixHyperSuccessRate, 0), Define(EDefine.MixSuperSuccessRate, 0));
        // The order matters: the builder's deck takes ids 1 to 5, so these become 6, 7 and 8, the
        // ids of Grown, Spare and Other, at positions 5 to 7 of Cards.
        foreach (var id in new[] { 101, 102, 103 }) player.Card(id);
        // The number comes before the id: three of evolution material 1, and five each of items 2
        // and 3. A negative number takes away, so the case with too few ribbons is left with 3 − 2
        // = 1 where two are needed. Item 1 exists as a row, but the player has none of it.
        return player.Has(EDataType.Gold, 1000).Has(EDataType.CraftPoint, 200).Has(EDataType.MixMaterial, 2, 1)
            .Has(EDataType.EvoMaterial, 3, 1).Has(EDataType.Item, 5, 2).Has(EDataType.Item, 5, 3);
    }

    /// <summary>
    /// Level, exp and hp must fit together as the tables of Stocked have them: level 3 needs 100
    /// exp and gives 300 hp. The skill level of 2 is there to show that an evolution keeps it,
    /// since no case lists it as changed.
    /// </summary>
    private static PlayerBuilder Full(PlayerBuilder player) => Stocked(player).With(static state =>
    {
        var card = state.Cards[5];
        (card.level, card.exp, card.hp, card.skill_level) = (3, 100, 300, 2);
    });

    /// <summary>
    /// The attribute is left at its default and so is the same for all cards, which is why a fed
    /// card gives its bonus. Gp stays 0, so an evolved card loses the 200 gp that the builder gave
    /// it.
    /// </summary>
    private static UnitMaster Card(int id, ERarity rarity, int from, int to, int hp, int maxHp) => new()
    {
        Id = id, GirlId = 1, Rarity = rarity, InitialLevel = from, MaxLevel = to, InitialHp = hp, MaxHp = maxHp, ActiveSkillId = 1,
        Price = 20, Mixable = 1, Sellable = 1,
    };

    /// <summary>
    /// For three levels this gives 0, 50 and 50 exp with totals of 0, 50 and 100. The first level
    /// has to cost nothing, as cards start there with 0 exp.
    /// </summary>
    private static UnitLevelMaster Curve(ERarity rarity, int levels) => new()
    {
        Id = (int)rarity, Rarity = rarity,
        LevelData = [.. Enumerable.Range(0, levels).Select(static i => new UnitLevelMaster.LevelDataDetail
        {
            Level = i + 1, Exp = i == 0 ? 0 : 50, CumulativeExp = i * 50,
        })],
    };

    /// <summary>
    /// The chance is out of 10000, and a roll must stay below it: 3000 fails against 3000, while
    /// item 3 with 10000 cannot fail.
    /// </summary>
    private static ItemMaster Lesson(int id, int chance) => new()
    {
        Id = id, ItemType = EItemType.SkillLevelup, MaxPossession = 99, ProcData = [new() { ProcParam = $"{chance}" }],
    };

    /// <summary>
    /// Costs 50 points and can be taken three times, so two at once cost 100, and a player who
    /// already has two is refused another two. What is bought goes to the presents.
    /// </summary>
    private static ExchangeMaster Offer(int id, EExchangePurchaseType type) => new()
    {
        Id = id, CraftPoint = 50, PossibleTimes = 3, ExchangePurchaseType = type, EndDate = int.MaxValue, ProductData = [new(EDataType.Item, 1, 1)],
    };

    /// <summary>
    /// Values are kept as text in this table, so numbers are written out first.
    /// </summary>
    private static DefineMaster Define(EDefine define, int value) => new() { Id = (int)define, DefineValue = $"{value}" };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    /// <summary>
    /// The campaign multiplies both rates by 1.5. Hyper grows from 200 to 300 and takes the rolls 0
    /// to 299; super grows from 1000 to 1500 and takes the next ones, 300 to 1799. From 1800 on it
    /// is a common success. The factors 20000 and 15000 mean twice and one and a half times the
    /// base of 100.
    /// </summary>
    [Theory]
    [InlineData(0, EMixResult.Hyper, 200)]
    [InlineData(299, EMixResult.Hyper, 200)]
    [InlineData(300, EMixResult.Super, 150)]
    [InlineData(1799, EMixResult.Super, 150)]
    [InlineData(1800, EMixResult.Success, 100)]
    public void AGreatSuccessGivesMoreAndACampaignMakesItLikelier(int roll, EMixResult result, int exp)
    {
        // Where replaces the rows of a table, so the defines of Stocked are gone here. Without
        // MixGoldCoefficient the mix costs nothing, which is why the request below names a price
        // of 0.
        var player = Stocked(new())
            .Where(
                Define(EDefine.MixHyperSuccessRate, 200), Define(EDefine.MixHyperSuccessExp, 20000), Define(EDefine.MixSuperSuccessRate, 1000),
                Define(EDefine.MixSuperSuccessExp, 15000), Define(EDefine.RaritySrBaseExp, 100))
            .Where(new CampaignMaster { CampaignType = ECampaignType.MixSuperSuccess, CampaignValue = 1.5f, EndDate = int.MaxValue })
            .Rolling(roll).Build();
        // The attribute None is the cards' own as well, which gives half as much again.
        var answer = (MixUnitResponse)RuleCase.Ask(player, new MixUnitRequest(0, Grown, [Spare], []));
        Assert.Equal((int)result, answer.result);
        // With the bonus for the attribute the totals are 300, 225 and 150. They are told in full,
        // although the card can use no more than 100.
        Assert.Equal(exp * 3 / 2, answer.total_get_exp);
    }

    /// <summary>
    /// Two cards bring 180 exp, enough for both remaining levels. The answer has a step for each
    /// level reached, with the total exp that level needs, and leaves out level 1, where the card
    /// began.
    /// </summary>
    [Fact]
    public void EachLevelReachedIsTold()
    {
        var answer = (MixUnitResponse)RuleCase.Ask(Stocked(new()).Build(), new MixUnitRequest(8, Grown, [Spare, Other], []));
        Assert.Equal([(2, 50, 200), (3, 100, 300)], answer.levelup_data.Select(static step => (step.level, step.exp, step.hp)));
    }

    [Fact]
    public void WeeklyOffersBeginAnewOnMonday()
    {
        // Seven days back lies in an earlier week whatever the weekday of Now, so the test doesn't
        // depend on that date. Both offers are fully used, and just the kind tells them apart.
        var player = Stocked(new()).With(static state =>
        {
            state.Exchanges[1] = new(3, PlayerBuilder.Now - 7 * JapanTime.DaySeconds);
            state.Exchanges[2] = new(3, PlayerBuilder.Now - 7 * JapanTime.DaySeconds);
        }).Build();
        // The Period offer is back at 0 and the Lifetime one keeps its 3. Offer 3 is over and
        // doesn't appear in the list.
        var answer = (GetExchangeResponse)RuleCase.Ask(player, new GetExchangeRequest());
        Assert.Equal([(1, 0), (2, 3)], answer.exchange_data.Select(static offer => (offer.exchange_id, offer.exchange_count)));
    }
}
