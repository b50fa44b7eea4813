/*
 * Checks which main mission is offered after those already cleared. The tables are filled with
 * three missions in a row and the lives they unlock, then MainMission.Next is asked and its name,
 * task and difficulty are compared.
 */
using Larn.Game.Home;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Home;

public sealed class MainMissionTests : IDisposable
{
    private const int Always = 1, Never = 2;

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(new int[0], Always, Always, "1")]
    [InlineData(new[] { 1 }, Always, Always, "2")]
    [InlineData(new[] { 1, 2 }, Always, Always, "3")]
    [InlineData(new[] { 2 }, Always, Never, null)]
    [InlineData(new[] { 1 }, Never, Always, null)]
    [InlineData(new[] { 1, 3 }, Always, Always, null)]
    [InlineData(new[] { 9 }, Always, Always, null)]
    public void TheNextOneIsOnOfferWhileItsLivesAreOpen(int[] cleared, int first, int third, string? offered)
    {
        // Never has a row without any times, which keeps its lives shut; Always has no row at all,
        // and its lives count as open.
        Tables.ScheduleMaster.Set([new ScheduleMaster { Id = Never }]);
        Tables.LiveMaster.Set([Live(11, first), Live(12, Always), Live(13, third), Live(20, Always)]);
        Tables.MainMissionMaster.Set([Mission(1, 11, "20@2"), Mission(2, 12, "20@0"), Mission(3, 13, "5", EMissionType.PlayerLevel)]);
        // The search goes on from the furthest cleared mission: after 1 and 3 there is nothing
        // left, though 2 is still open. An unknown id such as 9 gives null too.
        var mission = MainMission.Next(cleared, Tables, 1000);
        Assert.Equal(offered, mission?.Name);
        if (offered == "1") Assert.Equal((20, EDifficulty.Normal), (mission!.Task!.Id, mission.Difficulty));
        if (offered == "2") Assert.Equal(EDifficulty.Easy, mission!.Difficulty);
        if (offered == "3") Assert.Null(mission!.Task);
    }

    private static LiveMaster Live(int id, int schedule) => new() { Id = id, ScheduleGroupId = schedule };

    private static MainMissionMaster Mission(int id, int reward, string param, EMissionType type = EMissionType.LiveClear) =>
        new() { Id = id, MainMissionName = $"{id}", MissionType = type, MissionParam = param, RewardData = [new() { UnlockLiveId = reward }] };
}
