/*
 * Starts a live: checks that the player may play it, takes its price and keeps what its end will
 * need. StartLive first refuses what is locked, closed or not owned, then PartyOf checks the deck,
 * and Pay makes the last checks just before it spends. Afterwards the answer is built from the
 * party, the supporter's card and the event's boost. It is stored with the request as the player's
 * OpenLive, from which LiveRules and LiveResult go on.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>Starting a live. All of it is checked before anything is paid.</summary>
public sealed class LiveStartRules(PlayerStore store)
{
    /// <summary>
    /// Rates are in 10,000ths of the price: 10000 pays it once, 30000 three times.
    /// </summary>
    private const int FullRate = 10000;
    private const int MostRate = 3 * FullRate;

    /// <summary>A live left open before is given up.</summary>
    public StartLiveResponse StartLive(StartLiveRequest request, Player player)
    {
        var (live, stage) = LiveCatalogue.Find(player.Tables, request.live_id, request.stage_id);
        // The one of the tutorial costs and brings nothing; clients play it by themselves.
        if (live.Id == TutorialLiveId || !MainMissions.IsUnlocked(player, live)) throw new GameError("LiveLocked");
        if (!LiveCatalogue.IsOpenNow(live, player)) throw new GameError("LiveClosed");
        // An id of 0 means that no movie was chosen and needs no check.
        if (request.focus_movie_id != 0 && player.Goods.Count(EDataType.FocusMovie, request.focus_movie_id) == 0) throw new GameError("NoSuchMovie");
        if (request.other_movie_id != 0 && !player.State.OtherMovies.Contains(request.other_movie_id)) throw new GameError("NoSuchMovie");
        var deck = PartyOf(request.deck_id, player);
        // Has to stay behind the checks above, since it spends; a refusal after it would come too
        // late.
        var lp = Pay(player, live, stage, request);

        // The supporter's card adds to HP and GP, but synergies are found from the player's own
        // deck alone. Without such a card the party is just the deck.
        var lent = store.Face(request.support_user_id)?.support_unit_structure;
        var party = lent == null ? deck : [.. deck, lent];
        var (profile, boost) = (player.Profile, player.State.FindEvent(request.event_id)?.BoostAt(player.Now));
        var answer = new StartLiveResponse(
            party.Sum(static card => card.hp),
            party.Sum(static card => card.gp),
            profile.now_lp,
            profile.max_lp,
            profile.lp_recover_date,
            player.Goods.Count(EDataType.EventMedal, request.event_id),
            SynergiesOf(deck, player.Tables),
            boost == null ? [] : [new(boost.effect_type, boost.effect_id, boost.effect_value)]);
        // The answer is kept because LiveResult later reads synergies and the event boost from it,
        // and the time because campaigns are judged by when the live began.
        player.State.OpenLive = new OpenLive(request, answer, lp, player.Now);
        return answer;
    }

    /// <summary>
    /// Refuses a deck that does not exist or does not have exactly FormationMemberCount members.
    /// </summary>
    private static UnitStructure[] PartyOf(int deckId, Player player)
    {
        var deck = player.State.Decks.Find(deck => deck.deck_id == deckId) ?? throw new GameError("NoSuchDeck");
        return deck.member_data.Length == FormationMemberCount
            ? [.. deck.member_data.Select(member => player.Cards.Find(member.user_unit_id))]
            : throw new GameError("DeckNotFull");
    }

    /// <summary>The price is the server's; what the client showed must agree with it. The answer is how many LP it was.</summary>
    private static int Pay(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, StartLiveRequest request)
    {
        var running = EventLives.Find(player, request.event_id);
        var ownStage = running?.StageOf(live.Id, stage.StageId);
        // A live of the event category needs an event that has this stage; other lives may go
        // without one.
        if (live.LiveCategory == ELiveCategory.Event && ownStage == null) throw new GameError("LiveClosed");
        var rate = request.dec_lp_rate;
        if (EventLives.CostsTokens(running, ownStage))
        {
            // Stages paid in tokens take the plain rate only, so LiveResult multiplies their
            // earnings by 1. The 0 returned below says that no LP was paid.
            if (rate != FullRate) throw new GameError();
            EventLives.TimesPaid(ownStage!, request.dec_token);
            player.Goods.Pay(EDataType.EventMedal, request.dec_token, running!.Id);
            return 0;
        }
        // Leaves 10000, 20000 and 30000. A rate of 15000 fails on the remainder.
        if (request.dec_token != 0 || rate < FullRate || rate > MostRate || rate % FullRate != 0) throw new GameError();
        // Multiplied before it is divided, to stay in whole numbers: a price of 20 at rate 30000
        // is 600000 / 10000 = 60 LP.
        var price = player.Tables.Of<LiveCampaignMaster>().LpFor(live, stage, player.Now) * rate / FullRate;
        if (request.dec_lp != 0 && request.dec_lp != price) throw new GameError("PriceChanged");
        player.Lp.Take(price);
        return price;
    }

    private static int[] SynergiesOf(UnitStructure[] deck, Tables tables)
    {
        // A card missing from the tables becomes 0 and still takes its place, so there is one
        // number per card.
        int[] girls = [.. deck.Select(card => tables.Cards.Search(card.unit_id)?.GirlId ?? 0)];
        return [.. tables.Of<SynergyMaster>().EarnedBy(girls, tables.Girls).Select(static synergy => synergy.Id)];
    }
}
