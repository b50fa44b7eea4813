using Larn.Protocol.Json;

namespace Larn.Protocol.Requests;

/// <param name="time">Seconds played.</param>
/// <param name="bad_data">When each Bad was judged, in milliseconds of play.</param>
/// <param name="miss_data">When each Miss was judged, in milliseconds of play.</param>
[Endpoint("finish_live.php", Outdates =
[
    typeof(GetEventRankingRequest), typeof(GetLiveRankingRequest), typeof(GetSupporterRequest), typeof(GetLiveRequest), typeof(GetFocusMovieRequest),
])]
public sealed record FinishLiveRequest(
    int live_id,
    int stage_id,
    int result,
    int continue_num,
    int score,
    int time,
    int hp,
    int excellent,
    int great,
    int good,
    int bad,
    int miss,
    [property: EachUnder("time")] int[] bad_data,
    [property: EachUnder("time")] int[] miss_data,
    int max_combo,
    bool full_combo,
    bool full_excellent,
    FinishLiveRequest.ActiveSkillDataDetail[] active_skill_data) : RequestBase<FinishLiveResponse>
{
    /// <param name="time">Milliseconds of play, in whole seconds.</param>
    public sealed record ActiveSkillDataDetail(int active_skill_id, long user_unit_id, int time);
}
