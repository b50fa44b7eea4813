using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>What a live has opened.</summary>
public static class NewLives
{
    /// <summary>To be announced where songs are chosen: a song first, then the next thing to do with this one.</summary>
    /// <param name="isOpen">Whether a live can be played now.</param>
    public static List<NewLiveNotice> Of(
        LiveMaster live, EDifficulty difficulty, FinishLiveResponse answer, EventMaster? running, Func<int, bool> isOpen)
    {
        var news = new List<NewLiveNotice>();
        if (answer.main_mission_data is [{ unlock_data: [var unlocked, ..] }, ..] && isOpen(unlocked.live_id))
            news.Add(new(unlocked.live_id, SongTab.Easy));
        // Songs of an event have their Expert from the start.
        var opensMore = difficulty == EDifficulty.Expert || difficulty == EDifficulty.Hard && running?.Lists(live.Id) != true;
        if (answer.clear_num == 1 && opensMore) news.Add(new(live.Id, difficulty == EDifficulty.Hard ? SongTab.Expert : SongTab.LiveView));
        return news;
    }

    /// <summary>The story that goes with the first song opened; null when there is none to tell.</summary>
    public static int? StoryOf(FinishLiveResponse answer, Func<int, MainMissionMaster?> missionOf, Func<int, bool> isOpen)
    {
        foreach (var done in answer.main_mission_data)
            if (missionOf(done.main_mission_id) is { RewardData: [var reward, ..] } mission && isOpen(reward.UnlockLiveId))
                return mission.ScenarioId == -1 ? null : mission.ScenarioId;
        return null;
    }
}
