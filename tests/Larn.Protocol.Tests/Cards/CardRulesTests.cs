/*
 * Checks the rules for powering up, levelling, selling and using up cards. Card builds the
 * player's cards, and Tables holds the few master rows that the rules look up through the small
 * Masters class at the end. Unit 101 may be mixed and sold, while 102 has neither flag. Tests that
 * need another row add it with With, which leaves the shared tables as they are.
 */
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Cards;

public sealed class CardRulesTests
{
    private const int Now = 1000;

    private static readonly MixMaterialMaster Pencil = new() { Id = 1, Attribute = EAttribute.Sun, Exp = 10 };

    private static readonly Masters Tables = new(
        new UnitMaster
        {
            Id = 101, Rarity = ERarity.R, InitialLevel = 1, MaxLevel = 3, Price = 200, Mixable = 1, Sellable = 1, InitialHp = 100, MaxHp = 300,
        },
        new UnitMaster { Id = 102, Rarity = ERarity.Sr, Price = 800 },
        new UnitLevelMaster
        {
            Rarity = ERarity.R,
            LevelData = [new() { Level = 1 }, new() { Level = 2, Exp = 50, CumulativeExp = 50 }, new() { Level = 3, Exp = 50, CumulativeExp = 100 }],
        },
        Define(EDefine.MixGoldCoefficient, "1000"), Define(EDefine.RarityRBaseExp, "100"), Define(EDefine.RaritySrBaseExp, "600"),
        Define(EDefine.RaritySrCraftPoint, "100"));

    /// <summary>
    /// Half of a material's experience, rounded up, is added to the base of its rarity: 100 + 4 =
    /// 104 for 7. The card that is fed is of the Sun, so a material of the Sun gives half as much
    /// again, 156, and costs less. A pencil gives 15 instead of 10 for the same reason, so three
    /// add 45.
    /// </summary>
    [Theory]
    [InlineData(EAttribute.Star, 7, 0, 104, 11)]
    [InlineData(EAttribute.Sun, 7, 0, 156, 7)]
    [InlineData(EAttribute.Sun, 8, 0, 156, 7)]
    [InlineData(EAttribute.Star, 0, 0, 100, 10)]
    [InlineData(EAttribute.Star, 0, 3, 145, 12)]
    public void MaterialsGiveAndCost(EAttribute attribute, int exp, int pencils, int gain, int price) => Assert.Equal(
        new PowerUp(gain, price), PowerUp.Of(Card(1), [Card(2, attribute: attribute, exp: exp)], [(Pencil, pencils)], Tables, Now));

    [Fact]
    public void ACampaignLowersThePrice()
    {
        var tables = Tables.With(new CampaignMaster { CampaignType = ECampaignType.MixPrice, CampaignValue = 0.5f, EndDate = Now + 1 });
        // The end date itself is already outside the campaign: half the price at Now, the full
        // price one second later.
        Assert.Equal([5, 10], new[] { Now, Now + 1 }.Select(now => PowerUp.Of(Card(1), [Card(2, attribute: EAttribute.Star)], [], tables, now).Price));
    }

    /// <summary>
    /// What lies beyond the hundredths is cut off before rounding up: 12.345 becomes 12.34 and then
    /// 12.4, but 12.301 becomes 12.30 and stays 12.3.
    /// </summary>
    [Theory]
    [InlineData(12.345, 12.4f)]
    [InlineData(12.301, 12.3f)]
    [InlineData(0.05, 0.1f)]
    [InlineData(0.001, 0)]
    public void WeightsAreRoundedUpFromHundredths(double worth, float tenths) => Assert.Equal(tenths, PowerUp.InTenths(worth));

    /// <summary>
    /// The last level needs 100, and a pencil gives 15 to a card of its own attribute: 100 / 15
    /// makes 7 units, and 90 / 15 makes 6. A gain that already reaches the end needs none.
    /// </summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(10, 6)]
    [InlineData(100, 0)]
    [InlineData(500, 0)]
    public void ItemsAreCountedUpToTheLastLevel(int gain, int units) => Assert.Equal(units, PowerUp.UnitsNeeded(Card(1), gain, Pencil, Tables));

    /// <summary>
    /// The level follows from the sum of old and new experience, which stops at the 100 of the last
    /// level and must not overflow on the way. Hit points rise evenly from 100 to 300 over the
    /// three levels.
    /// </summary>
    [Theory]
    [InlineData(0, 49, 1, 49, 100)]
    [InlineData(0, 50, 2, 50, 200)]
    [InlineData(60, 5, 2, 65, 200)]
    [InlineData(60, int.MaxValue, 3, 100, 300)]
    public void ExperienceMakesLevels(int before, int gain, int level, int exp, int hp)
    {
        var grown = Card(1, exp: before).Grown(gain, Tables);
        Assert.Equal((level, exp, hp), (grown.level, grown.exp, grown.hp));
    }

    [Fact]
    public void OnlyRareCardsGivePoints() => Assert.Equal(new Sale(1000, 100), Sale.Of([Card(1), Card(2, 102, ERarity.Sr)], Tables));

    public static TheoryData<string, UnitStructure, bool> Uses => new()
    {
        { "any other", Card(2), true },
        { "the card itself", Card(1), false },
        { "a favourite", Card(2, change: static card => card.favorite = 1), false },
        { "the push card", Card(2, change: static card => card.push = 1), false },
        { "a card that is lent", Card(2, change: static card => card.supporter = 1), false },
        { "a member of a deck", Card(5), false },
        { "one that is no material", Card(2, 102), false },
        { "one that nobody knows", Card(2, 999), false },
    };

    [Theory]
    [MemberData(nameof(Uses))]
    public void WhatMayBeUsedUp(string name, UnitStructure card, bool isSpare)
    {
        // The first deck has no members set, so the rules must get past it to find card 5 in the
        // second.
        DeckStructure[] decks = [new(), new() { member_data = [new() { user_unit_id = 5 }] }];
        Assert.True(isSpare == card.CanFeed(Card(1), Tables, decks), name);
        // Being the card that is fed rules a card out only as its own material, so that case says
        // nothing about selling.
        if (card.user_unit_id != 1) Assert.True(isSpare == card.CanBeSold(Tables, decks), name);
    }

    private static UnitStructure Card(
        long id, int unitId = 101, ERarity rarity = ERarity.R, EAttribute attribute = EAttribute.Sun, int exp = 0, Action<UnitStructure>? change = null)
    {
        // Level 1 is set whatever the experience is; Grown has to work out the level by itself.
        var card = new UnitStructure { user_unit_id = id, unit_id = unitId, rarity = (int)rarity, attribute = (int)attribute, exp = exp, level = 1 };
        change?.Invoke(card);
        return card;
    }

    private static DefineMaster Define(EDefine id, string value) => new() { Id = (int)id, DefineValue = value };

    private sealed class Masters(params IMasterData[] rows) : IMasters
    {
        public Masters With(IMasterData row) => new([.. rows, row]);

        /// <summary>
        /// A type without rows gives an empty table, not an error.
        /// </summary>
        public MasterData<T> Of<T>() where T : class, IMasterData => new([.. rows.OfType<T>()]);
    }
}
