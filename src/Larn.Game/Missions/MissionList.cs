using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

public static class MissionList
{
    /// <summary>First those whose reward waits, then those under way, at last what is over.</summary>
    public static List<T> ByStatus<T>(this IEnumerable<T> missions, Func<T, EMissionStatus> statusOf) =>
        [.. missions.OrderBy(mission => statusOf(mission) switch { EMissionStatus.Notyet => 1, EMissionStatus.Received => 2, _ => 0 })];

    /// <summary>The missions of a tab. Of one in steps it shows the star to reach next, or the last one when all are received.</summary>
    public static List<ListedMission> In(this IReadOnlyCollection<ListedMission> all, MissionTab tab)
    {
        var missions = all.Where(mission => mission.Tab == tab);
        if (tab == MissionTab.General)
        {
            missions = missions.GroupBy(static mission => mission.Id)
                .Select(static group => group.OrderBy(static mission => mission.Star).ToList())
                .Select(static stars => stars.Find(static star => star.Status != EMissionStatus.Received) ?? stars[^1])
                .Where(mission => all.ParentOf(mission) is null or { Status: EMissionStatus.Received });
        }
        return missions.ByStatus(static mission => mission.Status);
    }

    /// <summary>What can be received by now, in an order in which one makes way for the next.</summary>
    public static List<ListedMission> Receivable(this IReadOnlyCollection<ListedMission> all, long now)
    {
        return [.. all.Where(mission => mission.IsDone && !mission.IsOver(now) && IsFree(mission))];

        bool IsFree(ListedMission mission) =>
            all.ParentOf(mission) is not { } parent || parent.Status == EMissionStatus.Received || parent.IsDone && IsFree(parent);
    }

    /// <summary>The last step of the mission that this one follows.</summary>
    private static ListedMission? ParentOf(this IEnumerable<ListedMission> all, ListedMission mission) => mission.ParentId <= 0 ? null
        : all.FirstOrDefault(other => other.Tab == MissionTab.General && other.Id == mission.ParentId && other.Star == other.MaxStar);
}
