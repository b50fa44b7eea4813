using Larn.Protocol.Requests;
using Larn.Server.Offers;

namespace Larn.Server.Events;

/// <summary>How a player stands in one event. Tokens and tickets are goods, kept with all others.</summary>
public sealed class EventRecord
{
    public int EventId { get; set; }
    public int Points { get; set; }

    /// <summary>The member that the player cheers for; 0 when none is chosen.</summary>
    public int GirlId { get; set; }

    /// <summary>The three kinds: sun, star and moon.</summary>
    public int[] Coins { get; set; } = [0, 0, 0];

    /// <summary>How often each of the goods was taken for coins.</summary>
    public SortedDictionary<int, int> Exchanges { get; set; } = [];

    /// <summary>Votes for members, by what was voted on.</summary>
    public SortedDictionary<int, SortedDictionary<int, int>> Votes { get; set; } = [];

    /// <summary>How often the player entered for each prize of the draw.</summary>
    public SortedDictionary<int, int> Entries { get; set; } = [];

    /// <summary>The address for a prize; empty until there is one.</summary>
    public string Mail { get; set; } = "";

    /// <summary>From the event's shop, by product.</summary>
    public SortedDictionary<int, ExchangeRecord> Purchases { get; set; } = [];

    /// <summary>The place is final and its rewards are given.</summary>
    public bool IsSettled { get; set; }

    /// <summary>What makes lives bring more for a while.</summary>
    public BoostEffectDetail? Boost { get; set; }

    public BoostEffectDetail? BoostAt(int now) => Boost?.expire > now ? Boost : null;
}
