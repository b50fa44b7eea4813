using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Missions;

/// <summary>The missions of one day, of one week, or the special ones that are on.</summary>
internal sealed class MissionSheet
{
    private readonly Player player;
    private readonly Period period;
    private readonly ReceivedIds received;
    private readonly int span;
    private readonly IRewardedMission[] missions;

    private MissionSheet(Player player, Period period, IEnumerable<IRewardedMission> missions, ReceivedIds received, int span)
    {
        this.player = player;
        this.period = period;
        this.received = received;
        this.span = span;
        this.missions = [.. missions];
    }

    /// <summary>Missions whose reward waits to be received.</summary>
    public int Waiting => missions.Count(mission => StatusOf(mission) == EMissionStatus.Done);

    public static MissionSheet Daily(Player player) =>
        new(player, Period.Day, player.Tables.Of<DailyMissionMaster>().Masters, player.State.Missions.Daily, player.Today);

    public static MissionSheet Weekly(Player player) =>
        new(player, Period.Week, player.Tables.Of<WeeklyMissionMaster>().Masters, player.State.Missions.Weekly, player.Week);

    public static MissionSheet Special(Player player) => new(player, Period.Ever, RunningFor(player), player.State.Missions.Special, 0);

    /// <summary>Remembers what had been done when a special mission began. Whoever comes back later has done nothing meanwhile.</summary>
    public static void Begin(Player player)
    {
        foreach (var mission in RunningFor(player).Where(static mission => !AsksForAState(mission.MissionType)))
            player.State.Missions.DoneBefore.TryAdd(mission.Id, player.ProgressOf(mission.MissionType, mission.Values(), Period.Ever));
    }

    /// <summary>Remembers what had been done when an event ended, before anything else is done.</summary>
    public static void End(Player player)
    {
        var done = player.State.Missions.DoneByEnd;
        foreach (var mission in RunningFor(player))
        {
            if (IsOver(mission, player)) done.TryAdd(mission.Id, player.ProgressOf(mission.MissionType, mission.Values(), Period.Ever));
            // The clock was ahead before.
            else done.Remove(mission.Id);
        }
    }

    /// <summary>The event that it belongs to has ended.</summary>
    private static bool IsOver(IRewardedMission mission, Player player) =>
        mission is SpecialMissionMaster { EventId: var id } && player.Tables.Of<EventMaster>().Search(id)?.IsRunning(player.Now) == false;

    private static bool AsksForAState(EMissionType type) =>
        type is EMissionType.PlayerLevel or EMissionType.Album or EMissionType.Highscore or EMissionType.OtherMission
            or EMissionType.Backup;

    /// <summary>What ends soonest comes first.</summary>
    private static IEnumerable<SpecialMissionMaster> RunningFor(Player player) => player.Tables.Of<SpecialMissionMaster>().Masters
        .Where(mission => mission.StartDate <= player.Now && player.Now <= mission.EndDate).OrderBy(static mission => mission.EndDate);

    /// <summary>Leaves the reward in the present box; null when there is none to receive.</summary>
    public RewardDataDetail[]? Receive(int id)
    {
        if (Array.Find(missions, mission => mission.Id == id) is not { } mission || StatusOf(mission) != EMissionStatus.Done) return null;
        received.Add(span, id);
        return player.Goods.PresentAll(mission.RewardData, "MissionReward");
    }

    /// <param name="make">Takes a mission's id, status and progress.</param>
    public T[] Describe<T>(Func<int, int, int, T> make) =>
        [.. missions.Where(IsOfUse).Select(mission => make(mission.Id, (int)StatusOf(mission), ProgressOf(mission)))];

    /// <summary>Once an event is over, only what was done for it still brings something.</summary>
    private bool IsOfUse(IRewardedMission mission) => StatusOf(mission) == EMissionStatus.Done || !IsOver(mission, player);

    private EMissionStatus StatusOf(IRewardedMission mission)
    {
        if (received.Contains(span, mission.Id)) return EMissionStatus.Received;
        return ProgressOf(mission) >= mission.NeededCount() ? EMissionStatus.Done : EMissionStatus.Notyet;
    }

    /// <summary>Some missions ask for others of the same sheet.</summary>
    private int ProgressOf(IRewardedMission mission) => mission.MissionType == EMissionType.OtherMission
        ? missions.Where(static other => other.MissionType != EMissionType.OtherMission)
            .Count(other => mission.Values().Contains(other.Id) && StatusOf(other) != EMissionStatus.Notyet)
        : DoneSoFar(mission) - DoneBefore(mission);

    private int DoneSoFar(IRewardedMission mission) =>
        mission is SpecialMissionMaster && player.State.Missions.DoneByEnd.TryGetValue(mission.Id, out var done)
            ? done
            : player.ProgressOf(mission.MissionType, mission.Values(), period);

    private int DoneBefore(IRewardedMission mission) =>
        mission is SpecialMissionMaster ? player.State.Missions.DoneBefore.GetValueOrDefault(mission.Id) : 0;
}
