using Larn.Game.Data;
using Larn.Protocol;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

public enum MissionTab { Daily, Weekly, General, Special }

/// <summary>How far the player is with a mission. One in steps is there once for each star.</summary>
public sealed record ListedMission(MissionTab Tab, int Id, string Name, int Progress, int Needed, Parcel Reward, EMissionStatus Status)
{
    private const int MostStars = 3;

    /// <summary>The step that this is about, and how many there are; 0 for a mission without steps.</summary>
    public int Star { get; init; }
    public int MaxStar { get; init; }

    /// <summary>The mission that has to be finished before; 0 for none.</summary>
    public int ParentId { get; init; }

    /// <summary>Until then there is something to do or to receive; 0 for ever.</summary>
    public int EndDate { get; init; }

    /// <summary>Stars reached so far.</summary>
    public int Stars => Math.Clamp(Star - (Status == EMissionStatus.Notyet ? 1 : 0), 0, MostStars);

    public bool IsDone => Status == EMissionStatus.Done;
    public bool IsOver(long now) => EndDate != 0 && EndDate < now;

    /// <summary>All that the server tells of, each kind in its order. What the tables don't know can't be shown.</summary>
    public static List<ListedMission> AllOf(GetAllMissionResponse answer, GameTables tables, long now)
    {
        var (tomorrow, monday) = (JapanTime.NextDay(now), JapanTime.NextWeek(now));
        return
        [
            .. Listed(MissionTab.Daily, tables.DailyMissionMaster, (_, _) => tomorrow,
                answer.daily_mission_data.Select(static sent => (sent.daily_mission_id, sent.progress, sent.status))),
            .. Listed(MissionTab.Weekly, tables.WeeklyMissionMaster, (_, _) => monday,
                answer.weekly_mission_data.Select(static sent => (sent.weekly_mission_id, sent.progress, sent.status))),
            .. answer.general_mission_data.Select(sent => OfGeneral(sent, tables.GeneralMissionMaster)).OfType<ListedMission>(),
            .. Listed(MissionTab.Special, tables.SpecialMissionMaster, (mission, status) => EndOf(mission, status, tables),
                answer.special_mission_data.Select(static sent => (sent.special_mission_id, sent.progress, sent.status))),
        ];
    }

    private static IEnumerable<ListedMission> Listed<T>(
        MissionTab tab, MasterData<T> masters, Func<T, EMissionStatus, int> endOf, IEnumerable<(int Id, int Progress, int Status)> sent)
        where T : class, IRewardedMission
    {
        foreach (var (id, progress, status) in sent)
        {
            if (masters.Search(id) is not { } mission) continue;
            var needed = mission.NeededCount();
            yield return new(tab, id, Named(mission.Name, needed), progress, needed, RewardOf(mission.RewardData), (EMissionStatus)status)
            {
                EndDate = endOf(mission, (EMissionStatus)status),
            };
        }
    }

    /// <summary>An event's missions stay on show after its end for those who have done them.</summary>
    private static int EndOf(SpecialMissionMaster mission, EMissionStatus status, GameTables tables)
    {
        if (status != EMissionStatus.Done && tables.EventMaster.Search(mission.EventId) is { } held) return held.EndDate;
        return mission.EndDate == int.MaxValue ? 0 : mission.EndDate;
    }

    private static ListedMission? OfGeneral(GeneralMissionDetail sent, MasterData<GeneralMissionMaster> masters)
    {
        if (masters.Search(sent.general_mission_id) is not { } mission) return null;
        if (Array.Find(mission.StarData, star => star.Star == sent.star) is not { MissionValue: var needed } star) return null;
        var name = Named(mission.GeneralMissionName, needed);
        return new(MissionTab.General, mission.Id, name, sent.progress, needed, RewardOf(star.RewardData), (EMissionStatus)sent.status)
        {
            Star = sent.star, MaxStar = mission.StarData.Length, ParentId = mission.ParentGeneralMissionId,
        };
    }

    private static string Named(string name, int needed) => new TextReplacer().Add("value", needed).Replace(name);

    private static Parcel RewardOf(Parcel[] rewards) => rewards.FirstOrDefault() ?? new();
}
