/*
 * Checks the order and filters of presents, of other players and of missions. Presents and
 * missions need nothing but the values passed in, whereas players are judged by the card they
 * lend, which is looked up through the unit and girl tables. Those tables must therefore be filled
 * before players are filtered by member or team.
 */
using Larn.Game.Cards.Lists;
using Larn.Game.Follows;
using Larn.Game.Missions;
using Larn.Game.Presents;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPresentboxResponse;

namespace Larn.Game.Tests.Cards;

public sealed class OtherListTests : IDisposable
{
    /// <summary>
    /// Five presents share date 5 and differ in type, while the sixth is newer. An expire of 0
    /// means no limit.
    /// </summary>
    private static readonly PresentDataDetail[] Presents =
    [
        Present(1, EDataType.Medal, date: 5), Present(2, EDataType.Gold, date: 5), Present(3, EDataType.Item, date: 5, expire: 9),
        Present(4, EDataType.FreeDiamond, date: 5), Present(5, EDataType.Unit, date: 5), Present(6, EDataType.Gold, date: 7, expire: 9),
    ];

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The id is passed twice, which lets present 3 match the item master with Id 3.
    /// </summary>
    private static PresentDataDetail Present(int id, EDataType type, int date, int expire = 0) => new(id, "", (int)type, id, 1, expire, date, null);

    private static string Ids(IEnumerable<PresentDataDetail> presents) => string.Concat(presents.Select(static present => present.id));

    /// <summary>
    /// The date decides first and alone follows the direction: present 6 of date 7 moves from the
    /// front to the end. The five of date 5 stand as 54321 both ways.
    /// </summary>
    [Fact]
    public void PreciousPresentsComeFirstWhicheverWayTheListRuns()
    {
        Assert.Equal("654321", Ids(Presents.Sorted(new())));
        Assert.Equal("543216", Ids(Presents.Sorted(new() { IsDescending = false })));
    }

    /// <summary>
    /// Item types have no effect until data types are chosen: Boost alone keeps even present 3, a
    /// Recover item. With Gold and Item chosen, Boost drops present 3 but leaves the gold. Choosing
    /// both kinds of limit is the same as choosing none.
    /// </summary>
    public static TheoryData<string, PresentListFilterConfig> Filters => new()
    {
        { "123456", new() { EnableItemTypes = [EItemType.Boost] } },
        { "36", new() { EnableLimitTypes = [ELimitTimeFilterType.Limited] } },
        { "123456", new() { EnableLimitTypes = [ELimitTimeFilterType.Limited, ELimitTimeFilterType.UnLimited] } },
        { "236", new() { EnableDataTypes = [EDataType.Gold, EDataType.Item] } },
        { "26", new() { EnableDataTypes = [EDataType.Gold, EDataType.Item], EnableItemTypes = [EItemType.Boost] } },
    };

    [Theory]
    [MemberData(nameof(Filters))]
    public void PresentsAreFiltered(string left, PresentListFilterConfig filter) =>
        Assert.Equal(left, Ids(Presents.Filtered(filter, new(new ItemMaster { Id = 3, ItemType = EItemType.Recover }))));

    [Fact]
    public void PlayersGoByTheCardTheyLend()
    {
        // Player 1 lends a card whose member has TeamIvy as main team, player 2 one whose member
        // has it as sub team.
        Tables.UnitMaster.Set([new UnitMaster { Id = 1, GirlId = 8 }, new UnitMaster { Id = 2, GirlId = 9 }]);
        Tables.GirlMaster.Set([new GirlMaster { Id = 8, TeamMain = ETeam.TeamIvy }, new GirlMaster { Id = 9, TeamSub = ETeam.TeamIvy }]);
        OtherUserStructure[] players =
        [
            new() { user_id = 1, level = 3, support_unit_structure = new() { unit_id = 1, level = 5 } },
            new() { user_id = 2, level = 2, support_unit_structure = new() { unit_id = 2, level = 7 } },
            new() { user_id = 3, level = 1 },
        ];
        // The default order puts the higher card level first, 7 before 5, and the player who lends
        // nothing last.
        Assert.Equal([2, 1, 3], players.Sorted(new()).Select(static player => player.user_id));
        var byLevel = new FollowListSortConfig { Type = EOtherUserSortType.PlayerLevel, IsDescending = false };
        Assert.Equal([3, 2, 1], players.Sorted(byLevel).Select(static player => player.user_id));
        // A player without a lent card passes the empty filter but drops out once a team is asked
        // for.
        Assert.Equal([1, 2, 3], players.Filtered(new()).Select(static player => player.user_id));
        Assert.Equal([1, 2], players.Filtered(new() { EnableTeams = [ETeam.TeamIvy] }).Select(static player => player.user_id));
        // The member again overrides the teams, as nobody here belongs to TeamOak.
        Assert.Equal([2], players.Filtered(new() { EnableGirlId = 9, EnableTeams = [ETeam.TeamOak] }).Select(static player => player.user_id));
    }

    /// <summary>
    /// Index gives each status its position, so the result shows where it came from. Done comes
    /// first, then Notyet, then Received, and the two Done keep their order, 2 before 3.
    /// </summary>
    [Fact]
    public void MissionsWithAWaitingRewardComeFirst() => Assert.Equal([2, 3, 1, 0],
        new[] { EMissionStatus.Received, EMissionStatus.Notyet, EMissionStatus.Done, EMissionStatus.Done }.Index()
            .ByStatus(static mission => mission.Item).Select(static mission => mission.Index));
}
