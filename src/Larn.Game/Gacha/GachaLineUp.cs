using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetGachaStatusResponse;

namespace Larn.Game.Gacha;

/// <summary>The gachas that can be drawn from now: one for each group on one side, one of each other type on the other.</summary>
public sealed class GachaLineUp
{
    private static readonly EGachaType[] Order =
        [EGachaType.Limited, EGachaType.Birthday, EGachaType.Event, EGachaType.Paid10, EGachaType.Medal];

    private readonly Dictionary<int, GachaDataDetail> states;
    private readonly long now;

    public GachaLineUp(IEnumerable<GachaMaster> gachas, IEnumerable<GachaDataDetail> states, long now)
    {
        (this.states, this.now) = (states.ToDictionary(static state => state.gacha_id), now);
        var open = gachas.Where(gacha => gacha.IsOpen(now) && (gacha.GachaType != EGachaType.Paid10 || PaidDrawsLeft(gacha) > 0)).ToArray();
        Groups = Best(open.Where(static gacha => gacha.GachaType == EGachaType.Premium), static gacha => (int)gacha.TeamId);
        Others = [.. Best(open.Where(static gacha => gacha.GachaType != EGachaType.Premium), static gacha => (int)gacha.GachaType)
            .OrderBy(static gacha => Array.IndexOf(Order, gacha.GachaType))];
    }

    public IReadOnlyList<GachaMaster> Groups { get; }
    public IReadOnlyList<GachaMaster> Others { get; }

    /// <summary>What the player has done there; null when the server says nothing of it.</summary>
    public GachaDataDetail? StateOf(GachaMaster gacha) => states.GetValueOrDefault(gacha.Id);

    public int PaidDrawsLeft(GachaMaster gacha) =>
        StateOf(gacha) is { } state ? gacha.PaidDrawsLeft(state.gacha_paid_count, state.paid_last_do_date, now) : 0;

    /// <summary>Of those that share a place the one of the highest priority; the earlier of equals.</summary>
    private static GachaMaster[] Best(IEnumerable<GachaMaster> gachas, Func<GachaMaster, int> placeOf) =>
        [.. gachas.GroupBy(placeOf).Select(static place => place.MaxBy(static gacha => gacha.Priority)!)];
}
