/*
 * Takes a live from the choice of stage to its start, continuation or cancelling;
 * FinishLiveRequest ends one that was played. GetLiveStatusRequest looks for a start left open,
 * GetSupporterRequest lists the players whose card can be borrowed, and StartLiveRequest names the
 * choice as support_user_id. The same live_id and stage_id then go into each later request.
 * Starting and continuing are not retried after a time-out, since they must not happen twice.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

/// <summary>
/// Kept for 60 seconds of game time; FinishLiveRequest outdates it sooner, because a finished live
/// changes the counts and best values in it.
/// </summary>
[Endpoint("get_live.php", KeepSeconds = 60)]
public sealed record GetLiveRequest : RequestBase<GetLiveResponse>;

public sealed record GetLiveResponse(GetLiveResponse.LiveDataDetail[] live_data) : ResponseBase
{
    /// <summary>
    /// One live holds a list of stages, one for each difficulty, and both levels have a status of
    /// their own. A record is therefore found by live_id and stage_id together.
    /// </summary>
    public sealed record LiveDataDetail(int live_id, int status, StageDataDetail[] stage_data);

    /// <summary>What the player reached on one difficulty: counts, best values and best ranks.</summary>
    public sealed record StageDataDetail(
        int stage_id,
        int status,
        int clear_num,
        int highscore,
        int max_combo,
        int full_combo_num,
        int full_excellent_num,
        int score_rank,
        int combo_rank,
        int clear_rank);
}

/// <summary>Asks for a live that was started and never finished.</summary>
[Endpoint("get_live_status.php")]
public sealed record GetLiveStatusRequest : RequestBase<GetLiveStatusResponse>;

/// <summary>With <c>exist_flag</c>, the rest repeats the open start.</summary>
public sealed record GetLiveStatusResponse(
    bool exist_flag,
    int live_id,
    int stage_id,
    int deck_id,
    OtherUserStructure? other_user_structure,
    int dec_lp_rate,
    string? live_bg,
    int focus_movie_id,
    int other_movie_id,
    int event_id,
    int dec_lp,
    int dec_token,
    [property: EachUnder("synergy_id")] int[] synergy_data,
    EventItemEffectDetail[] event_item_effect_data) : ResponseBase;

/// <summary>
/// BoostEffectDetail without its expire: these effects belong to one live, so no end is given. The
/// types are separate, and one list cannot be passed for the other.
/// </summary>
public sealed record EventItemEffectDetail(int effect_type, int effect_id, int effect_value);

/// <param name="dec_lp_rate">How many times the price is paid, in units of 1/10000.</param>
/// <param name="live_bg">"static", "high" or null.</param>
[Endpoint("start_live.php", CanRetry = false)]
public sealed record StartLiveRequest(
    int live_id,
    int stage_id,
    int deck_id,
    int support_user_id,
    int dec_lp_rate,
    string? live_bg,
    [property: IfSet] int focus_movie_id,
    [property: IfSet] int other_movie_id,
    [property: IfSet] int event_id,
    [property: IfSet] int dec_lp,
    [property: IfSet] int dec_token) : RequestBase<StartLiveResponse>;

/// <summary>
/// Returns the LP values under the names that FinishLiveResponse uses, so one piece of code can
/// take them from either. The synergy and effect lists appear in GetLiveStatusResponse too, which
/// lets an open live be picked up with them.
/// </summary>
public sealed record StartLiveResponse(
    int hp,
    int gp,
    int now_lp,
    int max_lp,
    int lp_recover_date,
    int now_token,
    [property: EachUnder("synergy_id")] int[] synergy_data,
    EventItemEffectDetail[] event_item_effect_data) : ResponseBase;

/// <param name="time">Seconds played so far.</param>
[Endpoint("continue_live.php", CanRetry = false)]
public sealed record ContinueLiveRequest(int live_id, int stage_id, int time) : RequestBase<ContinueLiveResponse>;

/// <summary>
/// Paid and free diamonds are counted apart, so both numbers have to be taken over.
/// </summary>
public sealed record ContinueLiveResponse(int paid_diamond, int free_diamond) : ResponseBase;

[Endpoint("cancel_live.php")]
public sealed record CancelLiveRequest(int live_id, int stage_id) : RequestBase<CancelLiveResponse>;

/// <summary>
/// Carries no LP, unlike the answers to starting and finishing, so the caller learns nothing here
/// about the LP it has left.
/// </summary>
public sealed record CancelLiveResponse : ResponseBase;

/// <summary>The players who lend a card for a live.</summary>
[Endpoint("get_supporter.php", KeepSeconds = 60)]
public sealed record GetSupporterRequest(int live_id, int stage_id) : RequestBase<GetSupporterResponse>;

public sealed record GetSupporterResponse(
    [property: EachUnder("other_user_structure")] OtherUserStructure[] supporter_data) : ResponseBase;

/// <summary>Chooses the card that the player lends to others.</summary>
[Endpoint("set_supporter.php")]
public sealed record SetSupporterRequest(long user_unit_id) : RequestBase<SetSupporterResponse>;

/// <summary>
/// Names the card that was lent before, so a caller that holds the cards has two to update.
/// </summary>
public sealed record SetSupporterResponse(long unsupport_user_unit_id) : ResponseBase;

/// <summary>
/// Ranks one stage of a live, not the live as a whole. The answer is kept for 60 seconds of game
/// time, or until FinishLiveRequest succeeds.
/// </summary>
[Endpoint("get_live_ranking.php", KeepSeconds = 60)]
public sealed record GetLiveRankingRequest(int live_id, int stage_id) : RequestBase<GetLiveRankingResponse>;

public sealed record GetLiveRankingResponse(GetLiveRankingResponse.RankingDataDetail[] ranking_data) : ResponseBase
{
    /// <summary>
    /// Orders players by the score on a stage, where the record of the same name in
    /// GetEventRankingResponse has event_point instead.
    /// </summary>
    public sealed record RankingDataDetail(int rank, int score, OtherUserStructure other_user_structure);
}
