/*
 * Tests what a live earns and costs while an event is running. Running builds a player with one
 * event, its bonus cards and an expired boost; Start and Finish are the two requests that play a
 * live through. Most tests send them through RuleCase.Ask and read the event's part of the answer,
 * while others place an open live straight into the state to skip the start. The table at the end
 * covers refused starts and a cancelled live.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Lives;

/// <summary>
/// A live of 8 LP on Hard, or the event's own stage of it for 5 tokens and 100 points. Two cards bring half as many points again: one
/// stands there twice, evolved and not, the other evolved alone. A better one is not there, and a boost has just run out.
/// </summary>
public sealed class EventLiveTests
{
    private const int EventId = 4;

    /// <summary>
    /// Without a stage of its own the event gives 80 points for 8 LP, and the cards' half makes
    /// 120. On its own stage paid by LP, 100 becomes 150. With tokens, 10 are twice the base of 5,
    /// so 100 * 2 * 1.5 = 300. Where times is 2, both the LP spent and the gains double.
    /// </summary>
    [Theory]
    [InlineData(EEventType.Token, false, "tokens 8")]
    [InlineData(EEventType.Token, true, "points 300")]
    [InlineData(EEventType.RealToken, false, "tokens 8")]
    [InlineData(EEventType.Marathon, false, "points 120 tokens 8")]
    [InlineData(EEventType.ItemExchange, true, "points 150 coins 12")]
    [InlineData(EEventType.Vote, false, "points 120 tickets 3")]
    [InlineData(EEventType.Marathon, false, "points 240 tokens 16", 2)]
    [InlineData(EEventType.ItemExchange, true, "points 300 coins 24", 2)]
    [InlineData(EEventType.Vote, false, "points 240 tickets 6", 2)]
    public void WhatALiveEarnsFollowsFromTheEvent(EEventType type, bool isOwn, string earned, int times = 1)
    {
        // Only an event's own stage is paid in tokens, and not even that for ItemExchange, which
        // takes LP.
        var costsTokens = isOwn && type != EEventType.ItemExchange;
        var player = Running(type, isOwn).Has(EDataType.EventMedal, 15, EventId).With(static state => state.Profile.now_lp = 40).Build();
        Assert.True(RuleCase.Ask(player, Start(costsTokens ? 10 : 0, 10000 * times)) is StartLiveResponse);
        // Just one of the two currencies may fall: tokens from 15 to 5, or LP from 40 to 32, or to
        // 24 at the double rate.
        Assert.Equal((costsTokens ? 5 : 15, costsTokens ? 40 : 40 - 8 * times), (player.Goods.Count(EDataType.EventMedal, EventId), player.Profile.now_lp));

        var gain = ((FinishLiveResponse)RuleCase.Ask(player, Finish)).event_data.Single();
        // Kinds that earned nothing are empty and leave no part, so the joined text also proves
        // that nothing else was given.
        string[] parts =
        [
            .. gain.get_event_point.Select(static point => $"points {point.total_event_point}"),
            .. gain.get_event_token.Select(static token => $"tokens {token.total_event_token}"),
            .. gain.get_event_item.Select(static coins => $"coins {coins.event_item1.Single().total_event_item}"),
            .. gain.get_event_request_ticket.Select(static ticket => $"tickets {ticket.total_request_ticket}"),
        ];
        Assert.Equal(earned, string.Join(' ', parts));
        // The reward waits at 80 points. Token events without their own stage give no points and
        // therefore no reward.
        Assert.Equal(player.State.EventOf(EventId).Points >= 80, gain.event_point_reward_data.Length == 1);
        // The 5 tokens left pay for exactly one more live at the base price. Its points must not
        // bring the same reward again.
        RuleCase.Ask(player, Start(costsTokens ? 5 : 0));
        Assert.Empty(((FinishLiveResponse)RuleCase.Ask(player, Finish)).event_data.Single().event_point_reward_data);
    }

    /// <summary>Also where its part rounds to none.</summary>
    [Fact]
    public void APaidBoostBringsAtLeastOneMore()
    {
        // A boost of 1000 is a tenth when 10000 stands for the whole. A tenth of the usual 3
        // tickets is less than one, yet 4 arrive.
        var player = Running(EEventType.Vote, false).With(static state => state.EventOf(EventId).Boost = new(1, 1, 1000, int.MaxValue)).Build();
        RuleCase.Ask(player, Start(0));
        Assert.Equal(4, ((FinishLiveResponse)RuleCase.Ask(player, Finish)).event_data.Single().get_event_request_ticket.Single().total_request_ticket);
    }

    /// <summary>A live that began in time still counts while the ranking is summed up, for half an hour, with the last section's coins.</summary>
    [Theory]
    [InlineData(1, 80, 12)]
    [InlineData(30, 0, 0)]
    public void PointsAreFrozenWhenPlacesAreFinal(int minutesAfter, int points, int coins)
    {
        // At 1 minute the live still counts; at exactly 30, the value of EventRankingSummaryTime,
        // it no longer does.
        var end = PlayerBuilder.Now - 60 * minutesAfter;
        // The live is put into the state directly, so it is already open though the event has
        // ended. Made by hand, it carries no card bonus, which is why 80 points come and not 120.
        var player = Running(EEventType.ItemExchange, false)
            .Where(new EventMaster { Id = EventId, EventType = EEventType.ItemExchange, EndDate = end })
            .Where(new EventSectionMaster { Id = EventId, EventData = [new() { Attribute = EAttribute.Sun, EndDate = end }] })
            .Where(new DefineMaster { Id = (int)EDefine.EventRankingSummaryTime, DefineValue = "30" })
            .With(static state => state.OpenLive = new(Start(0), new(0, 0, 0, 0, 0, 0, [], []))).Build();
        var answer = (FinishLiveResponse)RuleCase.Ask(player, Finish);
        var record = player.State.FindEvent(EventId);
        // A missing record reads as zero, and the answer must mention the event only if points
        // were earned.
        Assert.Equal((points, coins, points > 0), (record?.Points ?? 0, record?.Coins[0] ?? 0, answer.event_data.Length > 0));
    }

    /// <summary>
    /// The server compares the sent price with its own: 5 is right but the player has no tokens,
    /// while 1 is refused as a changed price. The huge rate comes with the right price, so it is
    /// the rate that gets refused. Cancelling gives the tokens back.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("too few tokens", static _ => Running(EEventType.Token, true), Start(5), "refused ShortOf"),
        new("a price of one's own", static _ => Running(EEventType.Token, true), Start(1), "refused PriceChanged"),
        new("a gain of one's own", static _ => Running(EEventType.Token, true), Start(5, rate: 1_000_000_000), "refused"),
        new("tokens for a live that was not played", static _ => Running(EEventType.Token, true)
            .With(static state => state.OpenLive = new(Start(5), new(0, 0, 0, 0, 0, 0, [], []))),
            new CancelLiveRequest(TestContent.LiveId, TestContent.StageId), "+Stock.EventMedal, -OpenLive"),
        new("an event that is over", static player => player, Start(5), "refused EventOver"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    /// <summary>
    /// The third value, 1, reports a cleared live.
    /// </summary>
    private static FinishLiveRequest Finish { get; } =
        new(TestContent.LiveId, TestContent.StageId, 1, 0, 0, 90, 100, 5, 0, 0, 0, 0, [], [], 5, false, false, []);

    private static StartLiveRequest Start(int tokens, int rate = 10000) =>
        new(TestContent.LiveId, TestContent.StageId, 1, 0, rate, null, 0, 0, EventId, 0, tokens);

    /// <summary>
    /// The cards' 30 and 20 make up the half; counting a card again for its evolved form would give
    /// more than 50, and 999 would add 100. The lives are copied with the attribute Sun to match
    /// the event's only section. The boost ends at the present moment, which already counts as
    /// over.
    /// </summary>
    private static PlayerBuilder Running(EEventType type, bool isOwn) => new PlayerBuilder().Where(new EventMaster
    {
        Id = EventId, EventType = type, EndDate = int.MaxValue,
        PointRewardData = [new() { RewardId = 1, EventPoint = 80, RewardData = [new(EDataType.Gold, 0, 1)] }],
        SpecialUnitData = [new() { UnitId = 101, BonusPoint = 30 }, new() { UnitId = 901, BonusPoint = 20 }, new() { UnitId = 999, BonusPoint = 100 }],
        LiveData = isOwn ? [new() { LiveId = TestContent.LiveId, StageData = [Stage] }] : [],
    }).Where(new UnitEvoMaster { Id = 101, EvoUnitId = 105 }, new UnitEvoMaster { Id = 901, EvoUnitId = 102 })
        .Where(new EventSectionMaster { Id = EventId, EventData = [new() { Attribute = EAttribute.Sun, EndDate = int.MaxValue }] })
        .Where([.. TestContent.Rows[typeof(LiveMaster)].Select(static live => (LiveMaster)live with { Attribute = EAttribute.Sun })])
        .With(static state => state.EventOf(EventId).Boost = new(1, 1, 10000, PlayerBuilder.Now));

    private static EventMaster.StageDataDetail Stage => new()
    {
        StageId = TestContent.StageId, BasePoint = 100, BaseToken = 5, PlayTokenData = [new() { Rate = 10000 }, new() { Rate = 20000 }],
    };
}
