using Larn.Game.Data;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>The next step of the story of songs: what there is to do, and the live that opens with it.</summary>
public sealed record MainMission(string Name, LiveMaster Reward)
{
    /// <summary>The live to clear, and how hard it has to be; none when the mission asks for something else.</summary>
    public LiveMaster? Task { get; private init; }
    public EDifficulty Difficulty { get; private init; }

    /// <summary>They follow each other by number. One is on offer only while the live that it opens and the one opened last can be played.</summary>
    public static MainMission? Next(IReadOnlyCollection<int> cleared, GameTables tables, long now)
    {
        var missions = tables.MainMissionMaster;
        if (cleared.Count > 0 && (missions.Search(cleared.Max()) is not { } last || RewardOf(last, tables, now) == null)) return null;
        var next = cleared.Count > 0 ? missions.Search(cleared.Max() + 1) : missions.Masters.MinBy(static mission => mission.Id);
        if (next == null || RewardOf(next, tables, now) is not { } reward) return null;
        var mission = new MainMission(next.MainMissionName, reward);
        if (next.MissionType != EMissionType.LiveClear) return mission;
        var wanted = Array.ConvertAll(next.MissionParam.Split('@'), int.Parse);
        return mission with { Task = tables.LiveMaster.Search(wanted[0]), Difficulty = (EDifficulty)Math.Max(1, wanted[1]) };
    }

    private static LiveMaster? RewardOf(MainMissionMaster mission, GameTables tables, long now) =>
        mission.RewardData is [var reward, ..] && tables.LiveMaster.Search(reward.UnlockLiveId) is { } live
        && tables.ScheduleMaster.Search(live.ScheduleGroupId)?.IsOpen(now) != false ? live : null;
}
