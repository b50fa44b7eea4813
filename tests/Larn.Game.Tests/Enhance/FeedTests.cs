/*
 * Tests the automatic choice of cards and items to feed to a card. The constructor gives cards and
 * items simple amounts of experience, the wish in each case is turned into a RandomPowerUpConfig,
 * and the result of Feed.Choose is read back as letters, cards before items. The choice ends when
 * the card has enough experience for its last level, when ten places are filled, or when nothing
 * suitable is left.
 */
using Larn.Game.Enhance;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Game.Enhance.RandomPowerUpConfig;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Enhance;

/// <summary>What the game takes by itself. Cards and items go by letters.</summary>
public sealed class FeedTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Card e has a raised level and card f a raised skill level, so that each can be left out by
    /// one of the two wishes. Card d is SrP, which the wish for SR covers.
    /// </summary>
    private readonly UnitStructure[] spare =
    [
        Card('a', ERarity.N, EAttribute.Star), Card('b', ERarity.N, EAttribute.Sun), Card('c', ERarity.R, EAttribute.Sun),
        Card('d', ERarity.SrP, EAttribute.Sun), Card('e', ERarity.N, EAttribute.Star, level: 2), Card('f', ERarity.N, EAttribute.Star, skill: 2),
    ];

    public FeedTests()
    {
        // Six defines in a row from RarityNBaseExp get the same 10, so among the cards only the
        // attribute makes a difference: 10, or 15 with the bonus.
        Tables.DefineMaster.Set([.. Enumerable.Range((int)EDefine.RarityNBaseExp, 6).Select(static id => new DefineMaster { Id = id, DefineValue = "10" })]);
        // With its bonus z gives 15 and so ranks above y with 14, although its plain Exp is lower.
        // Sorting by Exp alone would break the order expected for Low and High.
        Tables.MixMaterialMaster.Set([Item('x', 10, EAttribute.Star), Item('y', 14, EAttribute.Star), Item('z', 10, EAttribute.Sun)]);
    }

    public void Dispose() => game.Dispose();

    private static UnitStructure Card(char letter, ERarity rarity, EAttribute attribute, int level = 1, int skill = 1) => new()
    {
        user_unit_id = letter, unit_id = letter, rarity = (int)rarity, attribute = (int)attribute, level = level, skill_level = skill,
    };

    private static MixMaterialMaster Item(char letter, int exp, EAttribute attribute) => new() { Id = letter, Exp = exp, Attribute = attribute };

    /// <summary>The card is of the sun: what is of the sun as well gives half as much again.</summary>
    [Theory]
    [InlineData("", 1000, RandomItemType.None, "")]
    [InlineData("N", 1000, RandomItemType.None, "baef")]
    [InlineData("N level", 1000, RandomItemType.None, "baf")]
    [InlineData("N skill", 1000, RandomItemType.None, "bae")]
    [InlineData("N R SR SSR", 1000, RandomItemType.None, "bcdaef")]
    [InlineData("N R SR SSR", 40, RandomItemType.None, "bcd")]
    [InlineData("", 1000, RandomItemType.Low, "xxxyyyzzz")]
    [InlineData("N", 1000, RandomItemType.High, "bzzzyyyxxx")]
    [InlineData("N", 40, RandomItemType.High, "zzz")]
    public void TheWishIsFollowedUntilTheCardIsFullOrNoPlaceIsLeft(string wish, int lastLevel, RandomItemType items, string taken)
    {
        // Level 2 is the last, so lastLevel is the experience at which the card is full. With 40,
        // cards b, c and d give 3 * 15 = 45 and end the choice, as two would give only 30.
        Tables.UnitLevelMaster.Set([new UnitLevelMaster { Rarity = ERarity.N, LevelData = [new() { Level = 1 }, new() { Level = 2, CumulativeExp = lastLevel }] }]);
        // Whole words are compared, so SSR does not switch on SR as well, and an empty wish
        // switches on nothing.
        var words = wish.Split(' ');
        var config = new RandomPowerUpConfig
        {
            N = words.Contains("N"), R = words.Contains("R"), SR = words.Contains("SR"), SSR = words.Contains("SSR"),
            Level = words.Contains("level"), SkillLevel = words.Contains("skill"), ItemType = items,
        };
        // Three of each item are owned, which makes nine. Items are chosen before cards: at 40
        // three z are enough and no card is taken, while at 1000 the nine items leave one of the
        // ten places, which goes to b.
        var feed = Feed.Choose(Card('0', ERarity.N, EAttribute.Sun), spare, Tables.MixMaterialMaster.Masters.Select(static item => (item, 3)), config, Tables);
        Assert.Equal(taken, string.Concat([.. feed.Cards.Select(static card => (char)card.unit_id), .. feed.Units.Select(static id => (char)id)]));
    }
}
