using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Missions;

/// <summary>Missions that open lives, one after the other.</summary>
public static class MainMissions
{
    /// <summary>Those that the player has cleared by now: each counts once all before it do.</summary>
    public static FinishLiveResponse.MainMissionDataDetail[] Advance(Player player)
    {
        var missions = player.Tables.Of<MainMissionMaster>().Masters.OrderBy(static mission => mission.Id).ToList();
        var cleared = player.State.Missions.Main;
        return [.. missions
            .SkipWhile(mission => cleared.Contains(mission.Id))
            .TakeWhile(mission => player.ProgressOf(mission.MissionType, mission.Values(), Period.Ever) >= mission.NeededCount())
            .ToList()
            .Where(mission => cleared.Add(mission.Id))
            .Select(mission => new FinishLiveResponse.MainMissionDataDetail(
                mission.Id, StagesOf(mission, player.Tables), missions.Find(next => next.Id > mission.Id)?.Id ?? 0))];
    }

    /// <summary>Opens every live, whatever it asks for.</summary>
    public static StageUnlockDetail[] ClearAll(Player player) => [.. player.Tables.Of<MainMissionMaster>().Masters
        .Where(mission => player.State.Missions.Main.Add(mission.Id)).SelectMany(mission => StagesOf(mission, player.Tables))];

    /// <summary>Lives that no mission opens are there from the start, and so are those marked so.</summary>
    public static bool IsUnlocked(Player player, LiveMaster live)
    {
        if (live.Unconditional == 1 || live.LiveCategory != ELiveCategory.Main) return true;
        var keys = player.Tables.Of<MainMissionMaster>().Masters
            .Where(mission => mission.RewardData.Any(reward => reward.UnlockLiveId == live.Id)).ToList();
        return keys.Count == 0 || keys.Exists(mission => player.State.Missions.Main.Contains(mission.Id));
    }

    private static StageUnlockDetail[] StagesOf(MainMissionMaster mission, Tables tables) =>
    [
        .. from reward in mission.RewardData
           from stage in tables.Lives.Search(reward.UnlockLiveId)?.StageData ?? []
           select new StageUnlockDetail(reward.UnlockLiveId, stage.StageId),
    ];
}
