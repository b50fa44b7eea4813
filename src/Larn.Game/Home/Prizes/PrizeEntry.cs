using System.Globalization;
using Larn.Protocol.Masters;

namespace Larn.Game.Home.Prizes;

/// <summary>How often a player enters for one prize.</summary>
/// <param name="Made">Entries made before.</param>
public sealed record PrizeEntry(TargetDataDetail Prize, int Made)
{
    private const int Unlimited = -1;

    public int Count { get; private set; }
    public int Tickets => Count * Prize.NeedCount;

    /// <summary>Anything but a number counts as none.</summary>
    public void SetCount(string typed) => Count = int.TryParse(typed, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0;

    /// <summary>The text that tells why these entries can't be made; null when they can.</summary>
    /// <param name="owned">Tickets that the player has.</param>
    /// <param name="limit">The most tickets that can be put in.</param>
    public static string? Refuse(IReadOnlyList<PrizeEntry> entries, int owned, int limit)
    {
        var (used, before) = (entries.Sum(static entry => entry.Tickets), entries.Sum(static entry => entry.Made * entry.Prize.NeedCount));
        if (limit != Unlimited && before > limit) return "EventEntryLimit";
        if (used < 1) return "EventEntryMissing";
        return used > owned || limit != Unlimited && used > limit ? "EventEntryLimit" : null;
    }
}
