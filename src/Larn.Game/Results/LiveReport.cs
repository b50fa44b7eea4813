using Larn.Game.Rhythm;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>A finished live and what it brought: all that the screens of the result tell.</summary>
/// <param name="Before">The player as the live began.</param>
internal sealed record LiveReport(FinishedLive Live, FinishLiveResponse Answer, Standing Before)
{
    public LiveMaster Master => Live.LiveMaster;
    public ResultRequestParameter Play => Live.RequestParameter;
    public LiveMaster.StageDataDetail Stage { get; } = Live.LiveMaster.StageData[(int)Live.Difficulty];
    public Standing After { get; } = Standing.Of(Answer.player_data[0].user_game_structure);

    public ELiveRank ScoreRank => BestOf(Answer.score_rank);
    public ELiveRank ComboRank => BestOf(Answer.combo_rank);

    /// <summary>How many times the price was paid, and everything earned.</summary>
    public int Times => Answer.dec_lp_rate / 10000;

    /// <summary>Lives of an event have no goals.</summary>
    public bool HasNewGoals => Master.LiveCategory != ELiveCategory.Event
        && Answer.score_rank.Concat(Answer.combo_rank).Concat(Answer.clear_rank).Any(static rank => rank.first);

    private static ELiveRank BestOf(FinishLiveResponse.RankDetail[] ranks) =>
        (ELiveRank)Math.Clamp(ranks.Select(static rank => rank.rank_id).DefaultIfEmpty().Max(), (int)ELiveRank.D, (int)ELiveRank.S);
}
