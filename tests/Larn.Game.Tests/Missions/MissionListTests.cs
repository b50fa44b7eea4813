/*
 * Checks how the mission tables and a player's progress become the list of missions on show and
 * those whose reward can be taken. The constructor fills the tables, All turns a short status text
 * into a server answer, and the tests compare the stars that come out. The tables must be set
 * before All runs, since ListedMission reads them there.
 */
using Larn.Game.Missions;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Missions;

public sealed class MissionListTests : IDisposable
{
    private const int Now = 1_800_000_000;

    private readonly TestGame game = new();

    public MissionListTests()
    {
        // The three form a chain: 2 follows 1 and 3 follows 2. A later one is listed only when
        // each star of the one before is received.
        Tables.GeneralMissionMaster.Set(
        [
            new GeneralMissionMaster { Id = 1, GeneralMissionName = "<value>回", StarData = [Star(1, 5), Star(2, 10), Star(3, 20)] },
            new GeneralMissionMaster { Id = 2, ParentGeneralMissionId = 1, StarData = [Star(1, 40)] },
            new GeneralMissionMaster { Id = 3, ParentGeneralMissionId = 2, StarData = [Star(1, 80)] },
        ]);
        // It ended a second before Now. All reports it as done, yet no row expects it among the
        // receivable ones.
        Tables.SpecialMissionMaster.Set([new SpecialMissionMaster { Id = 7, EndDate = Now - 1, MissionParam = "1" }]);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Each mission by the status of its stars: received, done or not yet. The answer names mission, star and stars lit.</summary>
    [Theory]
    [InlineData("RDN N N", "1/2*2", "1/2")]
    [InlineData("RRN N N", "1/3*2", "")]
    [InlineData("RRD D N", "1/3*3", "1/3 2/1")]
    [InlineData("RRR D D", "2/1*1 1/3*3", "2/1 3/1")]
    [InlineData("RRR R D", "3/1*1 1/3*3 2/1*1", "3/1")]
    [InlineData("DDN D D", "1/1*1", "1/1 1/2")]
    public void OneStepShowsAtATime(string status, string shown, string receivable)
    {
        // With "RDN N N" the first star is received and the second done, so mission 1 shows star 2
        // with two lit. With "RRR D D" mission 1 moves behind mission 2, and 3/1 can be received
        // though it is not listed yet.
        var missions = All(status);
        Assert.Equal(shown, string.Join(' ', missions.In(MissionTab.General).Select(static one => $"{one.Id}/{one.Star}*{one.Stars}")));
        Assert.Equal(receivable, string.Join(' ', missions.Receivable(Now).Select(static one => $"{one.Id}/{one.Star}")));
    }

    [Fact]
    public void MissionsTellWhatTheyAskFor()
    {
        var star = All("NNN N N").First();
        // The name's placeholder is filled with the 5 that the first star needs.
        Assert.Equal(("5回", 5, 3, 0), (star.Name, star.Needed, star.MaxStar, star.Stars));
    }

    /// <summary>An event's missions are on show for longer than it runs.</summary>
    [Theory]
    [InlineData(EMissionStatus.Notyet, 100)]
    [InlineData(EMissionStatus.Done, 300)]
    public void OnlyWhatIsDoneOutlastsItsEvent(EMissionStatus status, int left)
    {
        // The event ends 200 seconds before its mission. What is not yet done ends with the event,
        // at 100; what is done keeps the mission's own end, at 300.
        Tables.EventMaster.Set([new EventMaster { Id = 4, EndDate = Now + 100 }]);
        Tables.SpecialMissionMaster.Set([new SpecialMissionMaster { Id = 7, EventId = 4, EndDate = Now + 300, MissionParam = "1" }]);
        Assert.Equal(Now + left, ListedMission.AllOf(new([], [], [], [new(7, (int)status, 0)]), Tables, Now).Single().EndDate);
    }

    /// <summary>
    /// Each word is a mission and each letter a star, both counted from 1; the letter's place in
    /// "NDR" is its status, so R gives 2. Mission 99 has no row in the constructor's tables and
    /// turns up in no expected list.
    /// </summary>
    private static List<ListedMission> All(string status) => ListedMission.AllOf(
        new(
            [.. status.Split(' ').SelectMany(static (stars, mission) => stars.Select((mark, star) =>
                new GeneralMissionDetail(mission + 1, star + 1, "NDR".IndexOf(mark), 0)))],
            [new(99, (int)EMissionStatus.Done, 0)], [], [new(7, (int)EMissionStatus.Done, 1)]),
        Tables, Now);

    private static GeneralMissionMaster.StarDataDetail Star(int star, int value) => new() { Star = star, MissionValue = value };
}
