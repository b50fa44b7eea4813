using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.FinishLiveResponse;

namespace Larn.Server.Events;

/// <summary>
/// What a cleared live brings for the event that it was played for. LP earn tokens and tokens earn points; where there are no tokens
/// to play with, everything earns points.
/// </summary>
internal sealed class EventGains(Player player, EventMaster running, LiveMaster live, LiveMaster.StageDataDetail stage, StartLiveRequest start)
{
    /// <summary>Of a live that is not the event's own.</summary>
    private const int PointsPerLp = 10;

    private const float SectionBonus = 1.5f;

    private readonly EventRecord record = player.State.EventOf(running.Id);
    private readonly EventMaster.StageDataDetail? ownStage = running.StageOf(live.Id, stage.StageId);

    public EventDataDetail Settle(FinishLiveRequest play, EventItemEffectDetail[] boosts)
    {
        var isForTokens = EventLives.CostsTokens(running, ownStage);
        var times = isForTokens ? EventLives.TimesPaid(ownStage!, start.dec_token) : start.dec_lp_rate / 10000;
        EventBonus bonus = new(
            Above(EDefine.EventGetTokenRankDCoefficient + (int)stage.ScoreRankOf(play.score)),
            Above(EDefine.EventComboRankDCoefficient + (int)stage.ComboRankOf(play.max_combo)),
            CardBonus(),
            boosts.Sum(static boost => boost.effect_value / 10000f));
        var earnsPoints = isForTokens || running.EventType is EEventType.Marathon or EEventType.ItemExchange or EEventType.Vote;
        var earnsTokens = !isForTokens && running.EventType is not (EEventType.ItemExchange or EEventType.Vote);
        var points = earnsPoints ? (ownStage?.BasePoint ?? stage.DecLp * PointsPerLp) * times : 0;
        return new(
            earnsPoints ? [bonus.PointsOf(points)] : [],
            earnsTokens ? [TakeTokens(bonus.TokensOf(stage.DecLp * times))] : [],
            running.EventType == EEventType.ItemExchange ? [TakeCoins(stage.DecLp * times)] : [],
            running.EventType == EEventType.Vote ? [TakeTickets(bonus.TicketsOf((int)stage.Difficulty * times))] : [],
            earnsPoints ? Reach(record.Points + bonus.PointsOf(points).total_event_point) : []);
    }

    /// <summary>What a coefficient in 10,000ths adds; low ranks take nothing away.</summary>
    private float Above(EDefine coefficient) => Math.Max(0, player.Tables.Define(coefficient, 10000) / 10000f - 1);

    private float CardBonus()
    {
        var deck = player.State.Decks.Find(deck => deck.deck_id == start.deck_id)?.member_data ?? [];
        return running.SpecialCardsAmong([.. deck.Select(static member => member.unit_id)], player.Tables).Sum(static special => special.BonusPoint / 100f);
    }

    private GetEventTokenDetail TakeTokens(GetEventTokenDetail gain)
    {
        player.Goods.TakeWhatFits(new(EDataType.EventMedal, running.Id, gain.total_event_token));
        player.Deeds.Count(Deed.GetEventToken, running.Id, times: gain.total_event_token);
        return gain;
    }

    private GetEventRequestTicketDetail TakeTickets(GetEventRequestTicketDetail gain)
    {
        player.Goods.TakeWhatFits(new(EDataType.RequestTicket, running.Id, gain.total_request_ticket));
        return gain;
    }

    /// <summary>Coins of the live's attribute; more of them while a section of the event has that attribute.</summary>
    private GetEventItemDetail TakeCoins(int coins)
    {
        // A live that began in time may end after the last section.
        var now = Math.Min(player.Now, running.EndDate);
        var section = player.Tables.Of<EventSectionMaster>().Search(running.Id)?.EventData.FirstOrDefault(section => section.IsCurrent(now));
        var rate = section?.Attribute == live.Attribute ? SectionBonus : 1;
        EventCoinDetail gain = new((int)MathF.Round(coins * rate), coins, rate);
        if (live.Attribute != EAttribute.None) record.Coins[(int)live.Attribute - 1] += gain.total_event_item;
        player.Deeds.Count(Deed.GetEventItem, running.Id, times: gain.total_event_item);
        return new(Of(EAttribute.Sun), Of(EAttribute.Star), Of(EAttribute.Moon));

        EventCoinDetail[] Of(EAttribute attribute) => live.Attribute == attribute ? [gain] : [];
    }

    /// <summary>Adds the points and gives what they reach.</summary>
    private EventPointRewardDataDetail[] Reach(int points)
    {
        var before = record.Points;
        record.Points = points;
        return [.. from row in running.PointRewardData
                   where before < row.EventPoint && row.EventPoint <= points
                   select new EventPointRewardDataDetail(row.RewardId, player.Goods.PresentAll(row.RewardData, "EventReward"))];
    }
}
