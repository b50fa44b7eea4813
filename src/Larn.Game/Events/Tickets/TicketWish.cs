using System.Globalization;
using Larn.Protocol.Masters;

namespace Larn.Game.Events.Tickets;

/// <summary>How often a player spends tickets on one thing.</summary>
/// <param name="Made">How often that was done before.</param>
public sealed record TicketWish(TargetDataDetail Target, int Made)
{
    public int Count { get; private set; }
    public int Tickets => Count * Target.NeedCount;

    /// <summary>Anything but a number counts as none.</summary>
    public void SetCount(string typed) => Count = int.TryParse(typed, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0;

    /// <summary>What is wrong with these wishes, "Limit" or "Missing"; null when they can be made.</summary>
    /// <param name="owned">Tickets that the player has.</param>
    /// <param name="limit">The most tickets that can be put in.</param>
    public static string? Refuse(IReadOnlyList<TicketWish> wishes, int owned, int limit)
    {
        var (used, before) = (wishes.Sum(static wish => (long)wish.Tickets), wishes.Sum(static wish => (long)wish.Made * wish.Target.NeedCount));
        if (limit != TicketOffer.Unlimited && before > limit) return "Limit";
        if (used < 1) return "Missing";
        return used > owned || limit != TicketOffer.Unlimited && used > limit ? "Limit" : null;
    }
}
