using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

public static class MissionList
{
    /// <summary>First those whose reward waits, then those under way, at last what is over.</summary>
    public static List<T> ByStatus<T>(this IEnumerable<T> missions, Func<T, EMissionStatus> statusOf) =>
        [.. missions.OrderBy(mission => statusOf(mission) switch { EMissionStatus.Notyet => 1, EMissionStatus.Received => 2, _ => 0 })];
}
