/*
 * Carries a started live to its end: a client can ask for it again, pay to continue, cancel it or
 * finish it. All four work on player.State.OpenLive, which LiveStartRules fills and which
 * cancelling and finishing empty. CheckOpen guards the three that act on a live, so a request for
 * another live or stage changes nothing. FinishLive leaves the earnings to LiveResult and then
 * passes on highscores and event results.
 */
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>A live that was started, up to its end; what it brings is <see cref="LiveResult"/>'s.</summary>
public sealed class LiveRules(PlayerStore store, EventRanking ranking)
{
    public GetLiveStatusResponse GetLiveStatus(GetLiveStatusRequest request, Player player)
    {
        // Without an open live the first value is false and the rest are empty. Otherwise the
        // request and answer kept from the start are given out again, not worked out anew.
        if (player.State.OpenLive is not { } open) return new(false, 0, 0, 0, null, 0, null, 0, 0, 0, 0, 0, [], []);
        var start = open.Start;
        return new(
            true, start.live_id, start.stage_id, start.deck_id, store.Face(start.support_user_id), start.dec_lp_rate, start.live_bg,
            start.focus_movie_id, start.other_movie_id, start.event_id, start.dec_lp, start.dec_token,
            open.Answer.synergy_data, open.Answer.event_item_effect_data);
    }

    public ContinueLiveResponse ContinueLive(ContinueLiveRequest request, Player player)
    {
        // Checked before paying, so no diamonds are taken for a live that is not open.
        CheckOpen(player, request.live_id, request.stage_id);
        player.Goods.PayDiamonds(player.Tables.Define(EDefine.DiamondContinue, 50));
        return new(player.Profile.paid_diamond, player.Profile.free_diamond);
    }

    /// <summary>As if it had never begun: clients cancel only what was not played.</summary>
    public CancelLiveResponse CancelLive(CancelLiveRequest request, Player player)
    {
        var open = CheckOpen(player, request.live_id, request.stage_id);
        // Gives back the LP noted at the start, so a campaign that ended since makes no
        // difference. For a live paid in tokens this is 0, and the next line returns the tokens.
        player.Profile.now_lp += open.Lp;
        if (open.Start.dec_token > 0) player.Goods.TakeWhatFits(new(EDataType.EventMedal, open.Start.event_id, open.Start.dec_token));
        player.State.OpenLive = null;
        return new();
    }

    public FinishLiveResponse FinishLive(FinishLiveRequest request, Player player)
    {
        var open = CheckOpen(player, request.live_id, request.stage_id, ErrorCode.UnknownResult);
        var (live, stage) = LiveCatalogue.Find(player.Tables, request.live_id, request.stage_id);
        // Refused while the live is still open, so a bad number does not use it up.
        if (request.score < 0 || request.max_combo < 0) throw new GameError();
        // Closed before settling: the same request sent again finds no open live and cannot earn
        // twice. The local variable keeps what LiveResult needs.
        player.State.OpenLive = null;
        var answer = new LiveResult(player, live, stage, open, request).Settle();
        // The flag is false for a live that was failed or left, so those never reach the ranking
        // of the stage.
        if (answer.highscore_flag) store.SaveScore(live.Id, stage.StageId, player.Profile.user_id, answer.highscore);
        var eventId = open.Start.event_id;
        if (answer.event_data.Length > 0) ranking.Count(player, eventId);
        return answer;
    }

    /// <summary>
    /// Both live and stage must match the open one. FinishLive passes a code of its own; the others
    /// use Refused.
    /// </summary>
    private static OpenLive CheckOpen(Player player, int liveId, int stageId, int code = GameError.Refused) =>
        player.State.OpenLive is { } open && open.Start.live_id == liveId && open.Start.stage_id == stageId
            ? open
            : throw new GameError("LiveNotStarted", code);
}
