/*
 * Checks what players spend in an event: coins on goods and request tickets on votes. Owning
 * prepares the event, its offers and the player's stock; Take and Vote build the requests. The
 * cases each hand one request to RuleCase, which compares the changes or the refusal with a text,
 * while the last test sends several to one player and reads the totals back through the two event
 * queries.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Events;

/// <summary>Coins of each kind, 10, 5 and 0 of them, and 9 votes, in an event on show.</summary>
public sealed class EventSpendingTests
{
    private const int EventId = 4;

    /// <summary>
    /// Offer 1 costs 3 and 1 coins, so two of it take 10 to 4 and 5 to 3. Four would cost 12 of the
    /// first coin, yet the answer is OfferTaken, so the limit of 3 counts before the price. Twice
    /// int.MaxValue would wrap round to -2 in an int, a price anybody could pay. A vote costs two
    /// tickets: four votes use 8 of the 9, and five would need 10.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("goods for coins", Owning, Take(1, 2), "+Presents, LastPresentId 0>1, Events[0].Coins[0] 10>4, Events[0].Coins[1] 5>3, +Events[0].Exchanges.1"),
        new("more than there are", Owning, Take(1, 4), "refused OfferTaken"),
        new("less than none", Owning, Take(1, -1), "refused OfferTaken"),
        new("so many that the price turns round", Owning, Take(2, int.MaxValue), "refused OfferTaken"),
        new("a coin short", Owning, Take(2, 1), "refused ShortOfCoins"),
        new("goods that aren't there", Owning, Take(3, 1), "refused"),
        new("goods of an event that is over", player => Owning(player).Where(new EventMaster { Id = EventId }), Take(1, 1), "refused EventOver"),
        new("votes", Owning, Vote(1, 2, 4), "Stock.RequestTicket.4 9>1, +Events[0].Votes.1"),
        new("more votes than tickets", Owning, Vote(1, 2, 5), "refused ShortOf"),
        new("votes taken back", Owning, Vote(1, 2, -4), "refused NoSuchMember"),
        new("votes for somebody else", Owning, Vote(1, 3, 1), "refused NoSuchMember"),
        new("votes on nothing", Owning, Vote(5, 2, 1), "refused"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    [Fact]
    public void WhatWasSpentIsTold()
    {
        // One exchange leaves 7, 4 and 0 coins. The votes for the same girl add up to 3 + 1 = 4
        // and cost 8 tickets, which leaves 1.
        var player = Owning(new()).Build();
        RuleCase.Ask(player, Take(1, 1));
        RuleCase.Ask(player, Vote(1, 2, 3));
        RuleCase.Ask(player, Vote(1, 2, 1));
        var goods = (GetEventExchangeResponse)RuleCase.Ask(player, new GetEventExchangeRequest(EventId));
        var data = (GetEventDataResponse)RuleCase.Ask(player, new GetEventDataRequest(EventId));
        Assert.Equal([(1, 1), (2, 0)], goods.event_exchange_data.Select(static one => (one.event_exchange_id, one.exchange_count)));
        Assert.Equal((new GetEventDataResponse.EventItemDetail(7, 4, 0), 1), (data.event_item.Single(), data.request_ticket_num));
        Assert.Equal((1, new VoteDataDetail.GirlDataDetail(2, 4)), (data.vote_data.Single().target_id, data.vote_data.Single().girl_data.Single()));
    }

    private static DoEventExchangeRequest Take(int id, int number) => new(EventId, id, number);

    private static UseRequestTicketRequest Vote(int question, int girl, int number) => new(EventId, [new(question, [new(girl, number)])]);

    /// <summary>
    /// Only girls 1 and 2 can be voted for, and only on target 1. A case may call Where again
    /// afterwards to put another event row in place, as the one for the finished event does.
    /// </summary>
    private static PlayerBuilder Owning(PlayerBuilder player) => player
        .Where(new EventMaster { Id = EventId, EventType = EEventType.ItemExchange, EndDate = int.MaxValue, DisplayEndDate = int.MaxValue })
        .Where(new EventVoteMaster { Id = EventId, VoteData = [new() { TargetId = 1, NeedCount = 2 }] })
        .Where(new EventSelectableGirlMaster { Id = EventId, GirlData = [new() { GirlId = 1 }, new() { GirlId = 2 }] })
        .Where(new EventExchangeMaster
        {
            Id = EventId,
            EventData =
            [
                new() { EventExchangeId = 1, EventItem1 = 3, EventItem2 = 1, PossibleTimes = 3, ProductData = [new(EDataType.Gold, 0, 100)] },
                new() { EventExchangeId = 2, EventItem3 = 2, ProductData = [new(EDataType.Gold, 0, 100)] },
            ],
        })
        .With(static state =>
        {
            // The coins stand in the order of EventItem1 to EventItem3, so offer 2, which asks for
            // the third kind, can't be paid. Tickets are kept under the id of their event.
            state.EventOf(EventId).Coins = [10, 5, 0];
            state.Stock[EDataType.RequestTicket] = new() { [EventId] = 9 };
        });
}
