/*
 * Answers the mission requests of a player: it lists missions with their status and progress, and
 * hands out the rewards that wait. General missions go through GeneralMissions, the daily, weekly
 * and special ones through a MissionSheet; both are built anew for a call, and what was received
 * is kept in the player's state. Receiving a single mission fails with an error when nothing
 * waits, while ReceiveAllMission reports success or failure for each mission sent.
 */
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;

namespace Larn.Server.Missions;

/// <summary>Missions of every kind and what they bring.</summary>
public sealed class MissionRules
{
    /// <summary>
    /// The set is sorted, so the ids go out in ascending order.
    /// </summary>
    public GetMainMissionResponse GetMainMission(GetMainMissionRequest request, Player player) => new([.. player.State.Missions.Main]);

    public GetAllMissionResponse GetAllMission(GetAllMissionRequest request, Player player) =>
        new(new GeneralMissions(player).Describe(), Daily(player), Weekly(player), Special(player));

    public GetGeneralMissionResponse GetGeneralMission(GetGeneralMissionRequest request, Player player) =>
        new(new GeneralMissions(player).Describe());

    public GetDailyMissionResponse GetDailyMission(GetDailyMissionRequest request, Player player) => new(Daily(player));
    public GetWeeklyMissionResponse GetWeeklyMission(GetWeeklyMissionRequest request, Player player) => new(Weekly(player));
    public GetSpecialMissionResponse GetSpecialMission(GetSpecialMissionRequest request, Player player) => new(Special(player));

    public ReceiveGeneralMissionResponse ReceiveGeneralMission(ReceiveGeneralMissionRequest request, Player player) =>
        new(Checked(new GeneralMissions(player).Receive(request.general_mission_id)));

    public ReceiveDailyMissionResponse ReceiveDailyMission(ReceiveDailyMissionRequest request, Player player) =>
        new(Checked(MissionSheet.Daily(player).Receive(request.daily_mission_id)));

    public ReceiveWeeklyMissionResponse ReceiveWeeklyMission(ReceiveWeeklyMissionRequest request, Player player) =>
        new(Checked(MissionSheet.Weekly(player).Receive(request.weekly_mission_id)));

    public ReceiveSpecialMissionResponse ReceiveSpecialMission(ReceiveSpecialMissionRequest request, Player player) =>
        new(Checked(MissionSheet.Special(player).Receive(request.special_mission_id)));

    public ReceiveAllMissionResponse ReceiveAllMission(ReceiveAllMissionRequest request, Player player)
    {
        // One object of each kind serves the whole request. A sheet looks up the received ids at
        // each call, so a daily id that is sent twice brings its reward once and is reported as
        // not received the second time.
        var general = new GeneralMissions(player);
        var (daily, weekly, special) = (MissionSheet.Daily(player), MissionSheet.Weekly(player), MissionSheet.Special(player));
        // The rewards are handed out while these queries run, once each and in this order. A null
        // gain becomes false with an empty list instead of an error, so one mission that brings
        // nothing does not stop the others.
        return new(
            [.. from sent in request.general_mission_data
                let gain = general.Receive(sent.general_mission_id, sent.star)
                select new ReceiveAllMissionResponse.GeneralMissionDataDetail(sent.general_mission_id, sent.star, gain != null, gain ?? [])],
            [.. from id in request.daily_mission_data
                let gain = daily.Receive(id)
                select new ReceiveAllMissionResponse.DailyMissionDataDetail(id, gain != null, gain ?? [])],
            [.. from id in request.weekly_mission_data
                let gain = weekly.Receive(id)
                select new ReceiveAllMissionResponse.WeeklyMissionDataDetail(id, gain != null, gain ?? [])],
            [.. from id in request.special_mission_data
                let gain = special.Receive(id)
                select new ReceiveAllMissionResponse.SpecialMissionDataDetail(id, gain != null, gain ?? [])]);
    }

    /// <summary>The one deed of which the server hears nothing by itself.</summary>
    public SetLiveSettingResponse SetLiveSetting(SetLiveSettingRequest request, Player player)
    {
        // Only the deed is counted, for missions that ask for it; nothing from the request is
        // stored.
        player.Deeds.Count(Deed.SetUpLives);
        return new();
    }

    private static DailyMissionDetail[] Daily(Player player) =>
        MissionSheet.Daily(player).Describe(static (id, status, progress) => new DailyMissionDetail(id, status, progress));

    private static WeeklyMissionDetail[] Weekly(Player player) =>
        MissionSheet.Weekly(player).Describe(static (id, status, progress) => new WeeklyMissionDetail(id, status, progress));

    /// <summary>
    /// Describe leaves out missions whose event is over unless their reward still waits, so this
    /// list can be shorter than the sheet.
    /// </summary>
    private static SpecialMissionDetail[] Special(Player player) =>
        MissionSheet.Special(player).Describe(static (id, status, progress) => new SpecialMissionDetail(id, status, progress));

    /// <summary>
    /// Null means that the id is unknown, the mission is not done or its reward was already
    /// received. An empty array is a valid gain and passes.
    /// </summary>
    private static RewardDataDetail[] Checked(RewardDataDetail[]? gain) => gain ?? throw new GameError("NothingToReceive");
}
