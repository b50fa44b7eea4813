/*
 * Checks when a wish to spend tickets on prizes is refused, and for which reason. Counts are set
 * from text as a player would type it, and Refuse then weighs all entries together against the
 * tickets owned and the limit.
 */
using Larn.Game.Events.Tickets;

namespace Larn.Game.Tests.Events;

public sealed class TicketWishTests
{
    /// <summary>Two prizes, for 1 ticket and for 3.</summary>
    [Theory]
    [InlineData("5", "0", 0, 5, -1, null)]
    [InlineData("3", "1", 0, 5, -1, "Limit")]
    [InlineData("0", "", 0, 5, -1, "Missing")]
    [InlineData("many", "-4", 0, 5, -1, "Missing")]
    [InlineData("5", "-4", 0, 1, -1, "Limit")]
    [InlineData("1", "1", 0, 10, 3, "Limit")]
    [InlineData("0", "1", 0, 10, 3, null)]
    [InlineData("1", "0", 4, 10, 3, "Limit")]
    public void EntriesStayWithinTicketsAndLimit(string cheap, string dear, int made, int owned, int limit, string? refusal)
    {
        // One of each costs 1 + 3 = 4 tickets, which is over a limit of 3 although it is only two
        // entries. Four made earlier use that limit up as well, and -1 means there is none. Text
        // that is no number, or a negative one, counts as 0.
        TicketWish[] entries = [new(new() { NeedCount = 1 }, made), new(new() { NeedCount = 3 }, 0)];
        entries[0].SetCount(cheap);
        entries[1].SetCount(dear);
        Assert.Equal(refusal, TicketWish.Refuse(entries, owned, limit));
    }
}
