/*
 * Lays out the event calendar for a fixed day and checks that the tables around an event agree
 * with it. All tables are written once for each test and kept by record type, and Of picks one of
 * them as an array. Most checks join rows through the event's id or compare dates in the order of
 * the events, so both the ids and the order of rows matter.
 */
using Larn.Content.Pictures;
using Larn.Content.Tables;
using Larn.Protocol;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tests.Tables;

/// <summary>The game's own events, as they are laid out on the last day of 2026.</summary>
public sealed class EventCalendarTests
{
    private static readonly long Now = JapanTime.SecondsOf(new(2026, 12, 31));

    /// <summary>
    /// The turn is worked out from Now, not from the clock, so the results don't change with the
    /// day on which the tests run.
    /// </summary>
    private readonly Dictionary<Type, IMasterData[]> tables =
        new TableSet(Repository.Path("content/tables"), new Problems(), MemberRows.Begin(new Cast(Repository.Path(""))))
            .Write(new(EventCalendar.TurnAt(Now))).ToDictionary(static table => table.Table.RecordType, static table => table.Table.Read(table.Json));

    private T[] Of<T>() => [.. tables[typeof(T)].Cast<T>()];

    /// <summary>Each for some days after its end, and so are its banner and its missions.</summary>
    [Fact]
    public void AnEventIsAlwaysOnShowForTwoYears()
    {
        var events = Of<EventMaster>();
        var running = Array.FindIndex(events, one => one.IsShown(Now));

        // An event begins at the very second in which the one before leaves the display, so there
        // is neither a gap nor an overlap.
        Assert.All(events.Zip(events.Skip(1)), static pair => Assert.Equal(pair.First.DisplayEndDate, pair.Second.StartDate));
        Assert.All(events, static one => Assert.Equal(2 * JapanTime.DaySeconds, one.DisplayEndDate - one.EndDate));
        // Compared as sequences: there must be one banner for each event, in the same order.
        Assert.Equal(events.Select(static one => one.DisplayEndDate), Of<EventBannerMaster>().Select(static banner => banner.EndDate));
        Assert.True(events[^1].EndDate > Now + 2 * 365 * JapanTime.DaySeconds);
        // Six events from the one now on show must contain each type exactly once, in whatever
        // order.
        Assert.Equal(Enum.GetValues<EEventType>().Order(), events.Skip(running).Take(6).Select(static one => one.EventType).Order());
        Assert.Equal(events.Length, events.DistinctBy(static one => one.Id).Count());
    }

    /// <summary>Tickets and items of an earlier turn are worth nothing in a later one. What is left of items is exchanged after any absence.</summary>
    [Fact]
    public void EachTurnHasItsOwnGoods()
    {
        var items = Of<EventItemMaster>().ToDictionary(static item => item.Id);
        // Each event from 1 to the last id needs at least one item, and no item may belong to an
        // event outside that range.
        Assert.Equal(Enumerable.Range(1, Of<EventMaster>()[^1].Id), items.Values.Select(static item => item.EventId).Distinct().Order());
        // A shop has the id of its event, and the item named first in each product must belong to
        // that same event.
        Assert.All(Of<EventItemShopMaster>(), shop => Assert.All(
            shop.EventItemShopData, product => Assert.Equal(shop.Id, items[product.ProductData[0].DataId].EventId)));
        // The second reward of each row is the ticket, and its id is the event's own, which keeps
        // tickets of different turns apart.
        Assert.All(Of<EventMaster>().Where(static one => one.EventType == EEventType.EntryToken), one =>
            Assert.All(one.PointRewardData, reward => Assert.Equal((EDataType.EntryTicket, one.Id), (reward.RewardData[1].DataType, reward.RewardData[1].DataId))));
    }

    [Fact]
    public void AnEventHasTheMissionsItPromises()
    {
        var missions = Of<SpecialMissionMaster>();
        Assert.Equal(missions.Length, missions.DistinctBy(static mission => mission.Id).Count());
        Assert.All(Of<EventMaster>(), one =>
        {
            var own = Array.FindAll(missions, mission => mission.EventId == one.Id);
            // Holds both ways: an event with the flag needs missions, and one without it must have
            // none.
            Assert.Equal(one.SpecialMissionFlag == 1, own.Length > 0);
            Assert.All(own, mission => Assert.Equal((one.StartDate, one.DisplayEndDate), (mission.StartDate, mission.EndDate)));
        });
    }

    /// <summary>Half of the rewards for points are within everybody's reach.</summary>
    [Fact]
    public void EveryPrizeCanBeEnteredFor()
    {
        var events = Of<EventMaster>().ToDictionary(static one => one.Id);
        Assert.All(Of<EventEntryMaster>(), prizes =>
        {
            // Adds up the tickets from rewards up to 10000 points. If those rows gave 5 and 10
            // tickets, no prize could ask for more than 15.
            var tickets = events[prizes.Id].PointRewardData.Where(static row => row.EventPoint <= 10000)
                .SelectMany(static row => row.RewardData).Where(static goods => goods.DataType == EDataType.EntryTicket).Sum(static goods => goods.DataNum);
            Assert.All(prizes.TargetData, prize => Assert.InRange(prize.NeedCount, 1, tickets));
        });
    }

    [Fact]
    public void AnEventsAttributesShareItsTime()
    {
        var events = Of<EventMaster>().ToDictionary(static one => one.Id);
        Assert.All(Of<EventSectionMaster>(), sections =>
        {
            var parts = sections.EventData;
            Assert.Equal([EAttribute.Sun, EAttribute.Star, EAttribute.Moon], parts.Select(static part => part.Attribute));
            // The first part starts with the event, the last ends with it, and the second takes
            // over at the moment when the first ends.
            Assert.Equal(
                (events[sections.Id].StartDate, events[sections.Id].EndDate, parts[1].StartDate),
                (parts[0].StartDate, parts[2].EndDate, parts[0].EndDate));
        });
    }

    [Fact]
    public void EveryEventEndsWithThreeDaysOfBonus()
    {
        var ends = Of<EventMaster>().Select(static one => one.EndDate).ToArray();
        var (lives, cards) = (Of<LiveCampaignMaster>(), Of<CampaignMaster>());

        Assert.Equal(lives.Length, lives.DistinctBy(static campaign => campaign.Id).Count());
        // Each event has one campaign of either kind, in the order of events and ending with it.
        Assert.Equal(ends, lives.Select(static campaign => campaign.EndDate));
        Assert.Equal(ends, cards.Select(static campaign => campaign.EndDate));
        // Since the end is the event's own, this length puts the start exactly three days before
        // it.
        Assert.All(lives, static campaign => Assert.Equal(3 * JapanTime.DaySeconds, campaign.EndDate - campaign.StartDate));
    }
}
