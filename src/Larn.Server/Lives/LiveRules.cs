using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>Starting a live and everything up to its end; what it brings is <see cref="LiveResult"/>'s.</summary>
public sealed class LiveRules(PlayerStore store)
{
    private const int FullRate = 10000;
    private const int MostRate = 3 * FullRate;
    private const int RankingLength = 100;

    public GetLiveResponse GetLive(GetLiveRequest request, Player player) => new(
    [
        .. from live in player.Tables.Lives.Masters
           where live.Id != TutorialLiveId && IsOpen(live, player)
           let stages = live.StageData.Select(stage => Describe(live, stage, player.State)).ToArray()
           select new GetLiveResponse.LiveDataDetail(live.Id, stages.Max(stage => stage.status), stages),
    ]);

    private static bool IsOpen(LiveMaster live, Player player) =>
        (live.ScheduleGroupId == 0 || player.Tables.Schedules.Search(live.ScheduleGroupId)?.IsOpen(player.Now) == true)
        && (live.LiveCategory != ELiveCategory.Event || player.Tables.Of<EventMaster>().Masters.Any(running => running.Holds(live.Id, player.Now)));

    private static GetLiveResponse.StageDataDetail Describe(LiveMaster live, LiveMaster.StageDataDetail stage, PlayerState state)
    {
        var record = RecordOf(state, live.Id, stage.StageId) ?? new StageRecord();
        var status = record.Clears > 0 ? ELiveStatus.Cleared : record.Plays > 0 ? ELiveStatus.Played : ELiveStatus.Found;
        return new(
            stage.StageId, (int)status, record.Clears, record.Highscore, record.MaxCombo, record.FullCombos, record.FullExcellents,
            record.ScoreRank, record.ComboRank, record.ClearRank);
    }

    public StartLiveResponse StartLive(StartLiveRequest request, Player player)
    {
        var (live, stage) = Find(player.Tables, request.live_id, request.stage_id);
        if (!IsOpen(live, player)) throw new GameError("このライブは開催時間外です。");
        if (request.event_id != 0 || request.dec_token != 0) throw new GameError("このイベントのライブはまだ遊べません。");
        if (request.dec_lp_rate < FullRate || request.dec_lp_rate > MostRate || request.dec_lp_rate % FullRate != 0) throw new GameError();
        var deck = player.Deck(request.deck_id);
        if (deck.member_data.Length < FormationMemberCount) throw new GameError("デッキに空きがあります。");
        if (live.Id != TutorialLiveId) player.TakeLp(Price(player, live, stage) * request.dec_lp_rate / FullRate);

        var party = deck.member_data.Select(member => player.Card(member.user_unit_id)).ToList();
        int[] girls = [.. party.Select(card => player.Tables.Cards.Search(card.unit_id)?.GirlId ?? 0)];
        var synergies = player.Tables.Of<SynergyMaster>().EarnedBy(girls, player.Tables.Girls);
        if (store.Face(request.support_user_id)?.support_unit_structure is { } lent) party.Add(lent);
        var profile = player.Profile;
        var answer = new StartLiveResponse(party.Sum(card => card.hp), party.Sum(card => card.gp), profile.now_lp, profile.max_lp, profile.lp_recover_date, 0, [.. synergies.Select(synergy => synergy.Id)], []);
        player.State.OpenLive = new OpenLive(request, answer);
        return answer;
    }

    private static int Price(Player player, LiveMaster live, LiveMaster.StageDataDetail stage)
    {
        var isHalved = player.Tables.Of<LiveCampaignMaster>().Masters
            .Any(campaign => campaign.CampaignType == ELiveCampaignType.LpDec && campaign.IsInForce(player.Now) && campaign.Covers(live, stage.StageId));
        return isHalved ? stage.DecLp / 2 : stage.DecLp;
    }

    public GetLiveStatusResponse GetLiveStatus(GetLiveStatusRequest request, Player player)
    {
        if (player.State.OpenLive is not { } open) return new(false, 0, 0, 0, null, 0, null, 0, 0, 0, 0, 0, [], []);
        var start = open.Start;
        return new(
            true, start.live_id, start.stage_id, start.deck_id, store.Face(start.support_user_id), start.dec_lp_rate, start.live_bg,
            start.focus_movie_id, start.other_movie_id, start.event_id, start.dec_lp, start.dec_token, open.Answer.synergy_data, open.Answer.event_item_effect_data);
    }

    public ContinueLiveResponse ContinueLive(ContinueLiveRequest request, Player player)
    {
        CheckOpen(player, request.live_id, request.stage_id);
        player.TakeDiamonds(player.Tables.Define(EDefine.DiamondContinue, 50));
        return new(player.Profile.paid_diamond, player.Profile.free_diamond);
    }

    public CancelLiveResponse CancelLive(CancelLiveRequest request, Player player)
    {
        CheckOpen(player, request.live_id, request.stage_id);
        player.State.OpenLive = null;
        return new();
    }

    public FinishLiveResponse FinishLive(FinishLiveRequest request, Player player)
    {
        var open = CheckOpen(player, request.live_id, request.stage_id);
        var (live, stage) = Find(player.Tables, request.live_id, request.stage_id);
        if (request.score < 0 || request.max_combo < 0) throw new GameError();
        player.State.OpenLive = null;
        var record = RecordOf(player.State, live.Id, stage.StageId);
        if (record == null) player.State.Stages.Add(record = new StageRecord { LiveId = live.Id, StageId = stage.StageId });
        var answer = new LiveResult(player, live, stage, record, open).Settle(request);
        if (answer.highscore_flag) store.SaveScore(live.Id, stage.StageId, player.Profile.user_id, record.Highscore);
        return answer;
    }

    public GetLiveRankingResponse GetLiveRanking(GetLiveRankingRequest request, Player player) => new([.. store
        .BestScores(request.live_id, request.stage_id, RankingLength)
        .Select((best, place) => new GetLiveRankingResponse.RankingDataDetail(place + 1, best.Score, player.Meet(best.Player)))]);

    private static OpenLive CheckOpen(Player player, int liveId, int stageId) =>
        player.State.OpenLive is { } open && open.Start.live_id == liveId && open.Start.stage_id == stageId ? open : throw new GameError("このライブは始まっていません。");

    private static StageRecord? RecordOf(PlayerState state, int liveId, int stageId) =>
        state.Stages.Find(record => record.LiveId == liveId && record.StageId == stageId);

    private static (LiveMaster Live, LiveMaster.StageDataDetail Stage) Find(Tables tables, int liveId, int stageId) =>
        tables.Lives.Search(liveId) is { } live && live.StageData.FirstOrDefault(stage => stage.StageId == stageId) is { } found
            ? (live, found)
            : throw new GameError("そのライブはありません。");
}
