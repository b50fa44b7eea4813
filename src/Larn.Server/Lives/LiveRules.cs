using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>A live from its start to its end; what it brings is <see cref="LiveResult"/>'s.</summary>
public sealed class LiveRules(PlayerStore store)
{
    private const int FullRate = 10000;
    private const int MostRate = 3 * FullRate;

    /// <summary>A live left open before is given up.</summary>
    public StartLiveResponse StartLive(StartLiveRequest request, Player player)
    {
        var (live, stage) = LiveCatalogue.Find(player.Tables, request.live_id, request.stage_id);
        if (!LiveCatalogue.IsOpen(live, player)) throw new GameError("LiveClosed");
        if (request.event_id != 0 || request.dec_token != 0) throw new GameError("EventLiveNotYet");
        if (request.dec_lp_rate < FullRate || request.dec_lp_rate > MostRate || request.dec_lp_rate % FullRate != 0) throw new GameError();
        CheckMovie(player, EDataType.FocusMovie, request.focus_movie_id);
        if (request.other_movie_id != 0 && !player.State.OtherMovies.Contains(request.other_movie_id)) throw new GameError("NoSuchMovie");
        var party = PartyOf(request.deck_id, player);
        player.Lp.Take(LiveCatalogue.PriceOf(player, live, stage, request.dec_lp_rate));

        int[] girls = [.. party.Select(card => player.Tables.Cards.Search(card.unit_id)?.GirlId ?? 0)];
        int[] synergies = [.. player.Tables.Of<SynergyMaster>().EarnedBy(girls, player.Tables.Girls).Select(static synergy => synergy.Id)];
        if (store.Face(request.support_user_id)?.support_unit_structure is { } lent) party = [.. party, lent];
        var (hp, gp) = (party.Sum(static card => card.hp), party.Sum(static card => card.gp));
        var answer = new StartLiveResponse(hp, gp, player.Profile.now_lp, player.Profile.max_lp, player.Profile.lp_recover_date, 0, synergies, []);
        player.State.OpenLive = new OpenLive(request, answer);
        return answer;
    }

    private static void CheckMovie(Player player, EDataType type, int id)
    {
        if (id != 0 && player.Goods.Count(type, id) == 0) throw new GameError("NoSuchMovie");
    }

    private static UnitStructure[] PartyOf(int deckId, Player player)
    {
        var deck = player.State.Decks.Find(deck => deck.deck_id == deckId) ?? throw new GameError("NoSuchDeck");
        return deck.member_data.Length == FormationMemberCount
            ? [.. deck.member_data.Select(member => player.Cards.Find(member.user_unit_id))]
            : throw new GameError("DeckNotFull");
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
        player.Goods.PayDiamonds(player.Tables.Define(EDefine.DiamondContinue, 50));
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
        var (live, stage) = LiveCatalogue.Find(player.Tables, request.live_id, request.stage_id);
        if (request.score < 0 || request.max_combo < 0) throw new GameError();
        player.State.OpenLive = null;
        var answer = new LiveResult(player, live, stage, open, request).Settle();
        if (answer.highscore_flag) store.SaveScore(live.Id, stage.StageId, player.Profile.user_id, answer.highscore);
        return answer;
    }

    private static OpenLive CheckOpen(Player player, int liveId, int stageId) =>
        player.State.OpenLive is { } open && open.Start.live_id == liveId && open.Start.stage_id == stageId ? open : throw new GameError("LiveNotStarted");
}
