/*
 * Checks that Sorted and Filtered return the right cards in the right order. The tests share five
 * fixed cards whose ids are letters, so a whole list can be compared as one short string through
 * Letters. Card builds the four cards that have masters, and the fifth has neither card master nor
 * member, so the sorts and filters must also cope with nulls.
 */
using Larn.Game.Cards;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Cards;

/// <summary>The order and the filters of card lists. The cards go by letters.</summary>
public sealed class CardListTests
{
    /// <summary>
    /// The ids run against the kana order: Ai sorts before Aiko by name but has the higher id, so a
    /// sort by id cannot pass for one by name.
    /// </summary>
    private static readonly GirlMaster
        Ai = new() { Id = 3, GirlNameKana = "あい", TeamMain = ETeam.TeamCedar, TeamSub = ETeam.TeamPine },
        Aiko = new() { Id = 1, GirlNameKana = "あいこ", TeamMain = ETeam.TeamIvy, TeamSub = ETeam.TeamIvy };

    /// <summary>
    /// Values are shared on purpose, such as level 5 in a, b and c, so that ties show. The id of e
    /// lies above the 32-bit range.
    /// </summary>
    private static readonly ListedCard[] Cards =
    [
        Card('a', Aiko, ERarity.R, EAttribute.Star, level: 5, hp: 10, gp: 30),
        Card('b', Ai, ERarity.R, EAttribute.Sun, level: 5, hp: 20, gp: 10, movie: 1),
        Card('c', Ai, ERarity.SsrP, EAttribute.Moon, level: 5, hp: 20, gp: 20, photo: 1),
        Card('d', Aiko, ERarity.N, EAttribute.Sun, level: 9, hp: 30, gp: 10, favorite: 1),
        new(new() { user_unit_id = 'e' + (1L << 40), unit_id = 99, rarity = 1, attribute = 3, level = 1 }, null, null),
    ];

    /// <summary>
    /// The lineage is the member's id, so filtering by lineage picks the cards of one member.
    /// ExpBonus falls as the letter rises: 3 for a, 0 for d.
    /// </summary>
    private static ListedCard Card(
        char letter, GirlMaster member, ERarity rarity, EAttribute attribute, int level, int hp, int gp, int favorite = 0, int movie = 0,
        int photo = 0) => new(
        new()
        {
            user_unit_id = letter, unit_id = letter, rarity = (int)rarity, attribute = (int)attribute,
            level = level, hp = hp, gp = gp, favorite = favorite,
        },
        new()
        {
            Id = letter, GirlId = member.Id, Lineage = (ELineage)member.Id, RewardMovie = movie, RewardImage = photo,
            DictionaryNo = letter, ExpBonus = 100 - letter,
        },
        member);

    /// <summary>
    /// The cast keeps the low 16 bits of the id, so 'e' + 2^40 still reads as e.
    /// </summary>
    private static string Letters(IEnumerable<ListedCard> cards) => string.Concat(cards.Select(static card => (char)card.Unit.user_unit_id));

    /// <summary>
    /// Up is not simply down reversed, since cards of equal value keep their order both ways: c, b
    /// and a share level 5 and stand as "cba" in "dcbae" and in "ecbad". An unknown type, here 12,
    /// leaves the cards as they came.
    /// </summary>
    [Theory]
    [InlineData(EUnitSortType.Level, "dcbae", "ecbad")]
    [InlineData(EUnitSortType.Hp, "dcbae", "eacbd")]
    [InlineData(EUnitSortType.Gp, "acbde", "ebdca")]
    [InlineData(EUnitSortType.Attribute, "bdace", "ceabd")]
    [InlineData(EUnitSortType.Get, "edcba", "abcde")]
    [InlineData(EUnitSortType.Rarity, "cbaed", "edbac")]
    [InlineData(EUnitSortType.No, "adcbe", "ecbad")]
    [InlineData(EUnitSortType.Favorite, "dcbae", "cbaed")]
    [InlineData(EUnitSortType.GetExp, "abcde", "decba")]
    [InlineData(EUnitSortType.AlbumAllUnit, "dacbe", "ecbda")]
    [InlineData((EUnitSortType)12, "abcde", "abcde")]
    public void CardsStandInOrder(EUnitSortType type, string down, string up)
    {
        // A config that does not set IsDescending sorts downwards.
        Assert.Equal(down, Letters(Cards.Sorted(new() { Type = type })));
        Assert.Equal(up, Letters(Cards.Sorted(new() { Type = type, IsDescending = false })));
    }

    /// <summary>
    /// A chosen member overrides the teams: Aiko's cards stay although she is not in TeamCedar. A
    /// team matches as main or sub team. Attributes and rarities must both fit, which drops c,
    /// while movie and image together keep a card that has either.
    /// </summary>
    public static TheoryData<string, UnitListFilterConfig> Filters => new()
    {
        { "abcde", new() },
        { "ad", new() { EnableGirlId = Aiko.Id, EnableTeams = [ETeam.TeamCedar] } },
        { "bc", new() { EnableTeams = [ETeam.TeamPine] } },
        { "bde", new() { EnableAttributes = [EAttribute.Sun, EAttribute.Moon], EnableRarities = [ERarity.N, ERarity.R] } },
        { "bc", new() { EnableLineages = [(ELineage)Ai.Id] } },
        { "b", new() { HasRewardMovie = true } },
        { "bc", new() { HasRewardMovie = true, HasRewardImage = true } },
        { "abcde", new() { AlbumAllUnit = true } },
    };

    [Theory]
    [MemberData(nameof(Filters))]
    public void FiltersLeaveCardsOut(string left, UnitListFilterConfig filter) => Assert.Equal(left, Letters(Cards.Filtered(filter)));
}
