/*
 * Checks the prize draw that follows an event: entering with tickets, leaving an address, and
 * drawing the winners. After builds a player at a chosen number of days past the end, and that
 * number decides what is open: nothing on day 0, entries on day 1, the draw by day 5, and no
 * address any more on day 9. Requests go through RuleCase, while the tests of the draw itself
 * write entries into a store of their own and ask PrizeDraw.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Events;

public sealed class PrizeRulesTests
{
    private const int Day = 24 * 60 * 60;

    /// <summary>
    /// An entry costs 1 ticket for prize 1 and 3 for prize 3, so two and one of them cost 5 of the
    /// 9. Four entries for prize 3 cost 12, which is enough only with 3 more tickets waiting among
    /// the presents; then both stock and present are used up. int.MaxValue entries at 3 tickets
    /// each don't fit into an int and have to be refused all the same.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("entries for two prizes", After(1), Enter((1, 2), (3, 1)), "Stock.EntryTicket.5 9>4, +Events"),
        new("with tickets that wait among the presents", After(1, waiting: 3), Enter((3, 4)), "-Stock.EntryTicket.5, -Presents, +Events"),
        new("more than the tickets allow", After(1), Enter((3, 4)), "refused ShortOf"),
        new("so many that none can count them", After(1), Enter((3, int.MaxValue)), "refused ShortOf"),
        new("less than none", After(1), Enter((1, -1)), "refused NoSuchPrize"),
        new("a prize that isn't there", After(1), Enter((2, 1)), "refused NoSuchPrize"),
        new("before the ranking is final", After(0), Enter((1, 1)), "refused EventOver"),
        new("when the winners are drawn", After(5), Enter((1, 1)), "refused EventOver"),
        new("too late", After(9), Enter((1, 1)), "refused EventOver"),
        new("an address", After(1), new SetEventMailRequest(5, "hana@example.com"), "+Events"),
        new("an address too late", After(9), new SetEventMailRequest(5, "hana@example.com"), "refused EventOver"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    [Fact]
    public void EntriesAndTheAddressAreRemembered()
    {
        // Entries for the same prize add up: 2 and then 1 are told as 3, and 6 of the 9 tickets
        // remain.
        var player = After(1)(new()).Build();
        RuleCase.Ask(player, Enter((1, 2)));
        RuleCase.Ask(player, Enter((1, 1)));
        RuleCase.Ask(player, new SetEventMailRequest(5, "hana@example.com"));
        var data = (GetEventDataResponse)RuleCase.Ask(player, new GetEventDataRequest(5));
        Assert.Equal((true, 6), (data.entry_ticket_have, data.entry_ticket_num));
        Assert.Equal([new TicketEntryDetail(1, 3)], data.entry_data);
        Assert.Equal("hana@example.com", ((GetEventMailResponse)RuleCase.Ask(player, new GetEventMailRequest(5))).mail);
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, 1, false)]
    public void TheBestPlacesAreAskedForAnAddress(int days, int points, bool isAsked)
    {
        // An address is asked for only when the ranking is final and the player has a place that
        // brings RealGoods, here number 8 for places 1 to 3. Without points there is no place, but
        // the ranking still counts as final.
        var player = After(days)(new()).With(state => state.EventOf(5).Points = points).Build();
        var data = (GetEventDataResponse)RuleCase.Ask(player, new GetEventDataRequest(5));
        Assert.Equal((isAsked, isAsked ? 8 : 0, days > 0), (data.form_flag, data.real_goods_id, data.event_ranking_reward));
    }

    /// <summary>Once; what is entered later changes nothing.</summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(5, 1, 3)]
    [InlineData(5, 0, 0)]
    public void WinnersAreDrawnAmongTheEntries(int days, int entries, int prize)
    {
        using var store = PlayerStore.InMemory();
        var player = After(days)(new()).Build();
        // The entries go straight to the store, since the draw reads them there and not from the
        // player's state.
        if (entries > 0) store.SaveEntries(5, 3, player.Profile.user_id, entries);
        var draw = new PrizeDraw(store, new Companions(store, player.Tables, TimeProvider.System));
        var over = player.Tables.Of<EventMaster>().Masters[0];
        Assert.Equal(prize, draw.PrizeOf(over, player));
        // A winner of prize 3 now enters for prize 1 as well. Asking again has to give the first
        // result, so the draw can't be repeated with the new entries.
        if (prize > 0) store.SaveEntries(5, 1, player.Profile.user_id, entries);
        Assert.Equal(prize, draw.PrizeOf(over, player));
    }

    /// <summary>Also where they came before anybody gave them an end, or for an event that is long forgotten.</summary>
    [Theory]
    [InlineData(1, 5, 12)]
    [InlineData(5, 5, 9)]
    [InlineData(1, 4, 9)]
    public void TicketsWaitUntilTheDraw(int days, int eventId, int tickets)
    {
        // Waiting tickets count while entries are open: 9 + 3 = 12, and the present stays in the
        // box. Once the draw is due, or if they belong to event 4, only the 9 count and the
        // present is gone from the box.
        var player = After(days, waiting: 3)(new()).With(state => state.Presents[0] = state.Presents[0] with { DataId = eventId }).Build();
        Assert.Equal(tickets, ((GetEventDataResponse)RuleCase.Ask(player, new GetEventDataRequest(5))).entry_ticket_num);
        Assert.Equal(tickets > 9 ? 1 : 0, ((CountPresentboxResponse)RuleCase.Ask(player, new CountPresentboxRequest())).present_num);
    }

    [Fact]
    public void NobodyWinsTwice()
    {
        using var store = PlayerStore.InMemory();
        var player = After(5)(new()).Build();
        // Six players enter for both prizes, so each could win either. A single call of PrizeOf
        // settles the results of all six, and three of them get each prize.
        foreach (var one in Enumerable.Range(1, 6)) Array.ForEach([1, 3], prize => store.SaveEntries(5, prize, one, 1));
        new PrizeDraw(store, new Companions(store, player.Tables, TimeProvider.System)).PrizeOf(player.Tables.Of<EventMaster>().Masters[0], player);
        Assert.Equal([1, 1, 1, 3, 3, 3], Enumerable.Range(1, 6).Select(one => store.PrizeWonBy(5, one)).Order());
    }

    /// <summary>
    /// Each pair is the prize and the number of entries for it, not of tickets.
    /// </summary>
    private static DoEventEntryRequest Enter(params (int Prize, int Number)[] entries) =>
        new(5, [.. entries.Select(static entry => new DoEventEntryRequest.EntryDataDetail(entry.Prize, entry.Number))]);

    /// <summary>With nine tickets, so many days after the event's end.</summary>
    private static Func<PlayerBuilder, PlayerBuilder> After(int days, int waiting = 0) => player => player
        .Where(new DefineMaster { Id = (int)EDefine.EventMailInputTerm, DefineValue = $"{7 * 24 * 60}" })
        .Where(new EventMaster
        {
            Id = 5, EventType = EEventType.EntryToken, EndDate = PlayerBuilder.Now - days * Day,
            RankingRewardData = [new() { RankFrom = 1, RankTo = 3, RewardData = [new(EDataType.RealGoods, 8, 1)] }],
        })
        .Where(new EventEntryMaster { Id = 5, MaxPossession = 99, TargetData = [new() { TargetId = 1, NeedCount = 1 }, new() { TargetId = 3, NeedCount = 3 }] })
        .With(state =>
        {
            state.Stock[EDataType.EntryTicket] = new() { [5] = 9 };
            // The present has the id 1 and is first in the list, where the test of waiting tickets
            // replaces it.
            if (waiting > 0) state.Presents.Add(new(1, "", (int)EDataType.EntryTicket, 5, waiting, PlayerBuilder.Now));
        });
}
