using System.Globalization;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Which songs the player finds: all that are open now, and the one that a mission opens next.</summary>
/// <param name="now">Unix seconds.</param>
public sealed class SongShelf(MasterData<LiveMaster> lives, MasterData<ScheduleMaster> schedules, IEnumerable<MainMissionMaster> missions, long now)
{
    /// <summary>In the order of the table; a locked song comes last.</summary>
    public Song[] Fill(GetLiveResponse.LiveDataDetail[] records)
    {
        var found = records.DistinctBy(static record => record.live_id).ToDictionary(static record => record.live_id);
        var open = lives.Masters.Where(live => (live.Unconditional == 1 || found.ContainsKey(live.Id)) && IsOpen(live))
            .Select(live => new Song(live, found.GetValueOrDefault(live.Id))).ToArray();
        return FindNext([.. open.Select(static song => song.Id)]) is { } next ? [.. open, next] : open;
    }

    /// <summary>A live without a schedule is never open.</summary>
    private bool IsOpen(LiveMaster live) => schedules.Search(live.ScheduleGroupId)?.IsOpen(now) == true;

    /// <summary>The first mission within reach decides, even when its song is closed at this hour.</summary>
    private Song? FindNext(HashSet<int> listed)
    {
        foreach (var mission in missions)
        {
            var id = mission.RewardData.FirstOrDefault()?.UnlockLiveId ?? TutorialLiveId;
            if (id == TutorialLiveId || listed.Contains(id) || lives.Search(id) is not { } live) continue;
            if (!int.TryParse(mission.MissionParam.Split('@')[0], CultureInfo.InvariantCulture, out var wanted)) continue;
            var isForAll = mission.MissionType == EMissionType.PlayerLevel || mission.MissionType == EMissionType.LiveClear && wanted == 0;
            if (isForAll || listed.Contains(wanted) && IsOpen(live)) return new(live, opener: mission);
            if (listed.Contains(wanted)) return null;
        }
        return null;
    }
}
