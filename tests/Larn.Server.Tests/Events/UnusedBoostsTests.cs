/*
 * Checks that Arrive turns the boosts of finished events into gold, whether they are in stock or
 * still in the present box. The gold comes as one present, and boosts of a running event stay
 * where they are.
 */
using Larn.Protocol.Masters;
using Larn.Server.Goods;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Events;

public sealed class UnusedBoostsTests
{
    /// <summary>Of an event that runs, one that is just over and one that the tables have forgotten; some never left the present box.</summary>
    [Fact]
    public void TheyAreExchangedOnceWhenTheirEventIsOver()
    {
        // Event 2 ends at this very second and already counts as over; event 1 has no row at all.
        var player = new PlayerBuilder()
            .Where(new EventMaster { Id = 3, EndDate = PlayerBuilder.Now + 1 }, new EventMaster { Id = 2, EndDate = PlayerBuilder.Now })
            .Where(Boost(31, 3), Boost(21, 2), Boost(11, 1))
            .Has(EDataType.EventItem, 4, 31).Has(EDataType.EventItem, 3, 21).Has(EDataType.EventItem, 2, 11)
            .With(static state => state.Presents.AddRange(Waiting(1, 31), Waiting(2, 21)))
            .With(static state => state.LastPresentId = 2).Build();
        player.Arrive();
        // The second arrival finds nothing left to exchange and must add no more gold.
        player.Arrive();

        // Three boosts in stock and one waiting from event 2, with two from event 1, make 6 at 100
        // gold each.
        Assert.Equal([new(31, 4)], player.State.Stock[EDataType.EventItem]);
        Assert.Equal(
            [(EDataType.EventItem, 31, 1), (EDataType.Gold, 0, 600)],
            player.State.Presents.Select(static present => ((EDataType)present.DataType, present.DataId, present.DataNum)));
    }

    private static Present Waiting(int id, int item) => new(id, "", (int)EDataType.EventItem, item, 1, 0);

    private static EventItemMaster Boost(int id, int eventId) =>
        new() { Id = id, EventId = eventId, MaxPossession = 99, ExchangeDataType = EDataType.Gold, ExchangeRate = 100 };
}
