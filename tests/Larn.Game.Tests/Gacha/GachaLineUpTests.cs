/*
 * Checks which gachas a line-up shows at a given moment. Each case builds a GachaLineUp from the
 * same masters and two states of what was drawn, then compares ids: Others holds one gacha for a
 * type, Groups the premium ones of both teams.
 */
using Larn.Game.Gacha;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetGachaStatusResponse;

namespace Larn.Game.Tests.Gacha;

public sealed class GachaLineUpTests
{
    private const int Now = 1_785_000_000;

    /// <summary>
    /// Of the open Limited ones 5 and 6 tie at priority 7, and the earlier wins. 7 ends exactly at
    /// Now and so is closed already; 8 opens a second later.
    /// </summary>
    private static readonly GachaMaster[] Gachas =
    [
        Make(1, EGachaType.Medal), Make(2, EGachaType.Paid10, priority: 1), Make(3, EGachaType.Paid10, priority: 9),
        Make(4, EGachaType.Limited, priority: 5), Make(5, EGachaType.Limited, priority: 7), Make(6, EGachaType.Limited, priority: 7),
        Make(7, EGachaType.Limited, priority: 9) with { EndDate = Now }, Make(8, EGachaType.Birthday) with { StartDate = Now + 1 },
        Make(9, EGachaType.Premium) with { TeamId = EPremiumGachaTeam.TeamLarch },
        Make(10, EGachaType.Premium) with { TeamId = EPremiumGachaTeam.TeamCedar },
    ];

    /// <summary>A special gacha that is used up makes way for another, or for none.</summary>
    [Theory]
    [InlineData(0, 0, "5 3 1")]
    [InlineData(0, 3, "5 2 1")]
    [InlineData(3, 3, "5 1")]
    public void OnePlaceForEachTypeInTheirOrder(int drawnFromSecond, int drawnFromThird, string others)
    {
        // Three paid draws use a gacha up: 3 then yields to 2 despite its higher priority, and
        // with both at 3 the type drops out.
        var lineUp = new GachaLineUp(Gachas, [State(2, drawnFromSecond), State(3, drawnFromThird)], Now);
        Assert.Equal(others, string.Join(' ', lineUp.Others.Select(static gacha => gacha.Id)));
        Assert.Equal([9, 10], lineUp.Groups.Select(static gacha => gacha.Id));
    }

    private static GachaMaster Make(int id, EGachaType type, int priority = 1) => new()
    {
        Id = id, GachaType = type, Priority = priority, PaidRestriction = EPaidRestriction.PeriodN, RestrictionValue = 3, EndDate = int.MaxValue,
    };

    private static GachaDataDetail State(int id, int paid) => new(id, 0, 0, 0, paid, Now - 1);
}
