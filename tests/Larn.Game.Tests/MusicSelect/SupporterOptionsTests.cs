/*
 * Checks how the supporters offered for a live are filtered and ordered. Arrange joins the
 * nicknames of the result into one string, such as "dacb", which shows both the choice and the
 * order.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.MusicSelect;

public class SupporterOptionsTests
{
    /// <summary>
    /// Card 9 is left out on purpose: player x has it and appears in no result, even without a
    /// filter.
    /// </summary>
    private static readonly MasterData<UnitMaster> Cards = new(
        new UnitMaster { Id = 1, Attribute = EAttribute.Sun, Lineage = ELineage.Melody },
        new UnitMaster { Id = 2, Attribute = EAttribute.Sun, Lineage = ELineage.Beat },
        new UnitMaster { Id = 3, Attribute = EAttribute.Moon, Lineage = ELineage.Melody });

    /// <summary>The last one is followed; the one before has a card that nobody knows.</summary>
    private static readonly OtherUserStructure[] Offered =
        [Player("a", card: 1, hp: 10), Player("b", card: 2, hp: 30), Player("c", card: 3, hp: 10),
            Player("x", card: 9, hp: 5), Player("d", card: 1, hp: 20, followed: 1)];

    [Fact]
    public void FollowedPlayersComeFirstAndEqualsKeepTheirDirection()
    {
        Assert.Equal("dacb", Arrange(new() { Order = SupporterOrder.Hp }));
        // a and c both have 10 HP. Here the tie turns with the direction, c before a, while the
        // followed d stays in front although b has more.
        Assert.Equal("dbca", Arrange(new() { Order = SupporterOrder.Hp, IsDescending = true }));
        // Different kinds of filter must all match: b is Sun but Beat, c is Melody but Moon.
        // Within one kind a single match is enough, as the next line shows.
        Assert.Equal("da", Arrange(new() { Attributes = [EAttribute.Sun], Lineages = [ELineage.Melody] }));
        Assert.Equal("dabc", Arrange(new() { Attributes = [EAttribute.Sun, EAttribute.Moon] }));
    }

    private static string Arrange(SupporterOptions options) => string.Concat(options.Arrange(Offered, Cards).Select(static one => one.nickname));

    /// <summary>
    /// A followed player is one with an establishment_date other than 0.
    /// </summary>
    private static OtherUserStructure Player(string name, int card, int hp, int followed = 0) =>
        new() { nickname = name, establishment_date = followed, support_unit_structure = new() { unit_id = card, hp = hp } };
}
