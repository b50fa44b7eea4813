/*
 * Asks the server for the rewards of one mission or of many and brings the differently shaped
 * answers into one array of receipts. Ask sends the request that fits the mission's tab, while
 * AskForAll sends a single request for all tabs. The caller matches the receipts to its missions
 * with IsOf.
 */
using Larn.Protocol.Requests;

namespace Larn.Game.Missions;

/// <summary>What the server says to a mission whose reward was asked for.</summary>
/// <param name="Rewards">They wait in the present box.</param>
internal sealed record MissionReceipt(MissionTab Tab, int Id, int Star, bool IsGiven, RewardDataDetail[] Rewards)
{
    /// <summary>
    /// The steps of a general mission share tab and id, so without the star a receipt for step 1
    /// would also mark step 2. Missions of the other tabs have star 0 on both sides.
    /// </summary>
    public bool IsOf(ListedMission mission) => (mission.Tab, mission.Id, mission.Star) == (Tab, Id, Star);

    public static async Task<MissionReceipt[]> Ask(ListedMission mission)
    {
        var (tab, id) = (mission.Tab, mission.Id);
        var rewards = tab switch
        {
            MissionTab.Daily => (await Network.Send(new ReceiveDailyMissionRequest(id))).reward_data,
            MissionTab.Weekly => (await Network.Send(new ReceiveWeeklyMissionRequest(id))).reward_data,
            MissionTab.General => (await Network.Send(new ReceiveGeneralMissionRequest(id))).reward_data,
            _ => (await Network.Send(new ReceiveSpecialMissionRequest(id))).reward_data,
        };
        // This answer is read for its rewards alone, so one that arrives counts as given; a
        // request that throws yields no receipt.
        return [new(tab, id, mission.Star, true, rewards)];
    }

    public static async Task<MissionReceipt[]> AskForAll(IReadOnlyList<ListedMission> missions)
    {
        // General missions are sent with their star, since several steps of one can be in the
        // list.
        var answer = await Network.Send(new ReceiveAllMissionRequest(
            [.. missions.Where(static mission => mission.Tab == MissionTab.General)
                .Select(static mission => new ReceiveAllMissionRequest.GeneralMissionDataDetail(mission.Id, mission.Star))],
            IdsOf(MissionTab.Daily), IdsOf(MissionTab.Weekly), IdsOf(MissionTab.Special)));
        // Here each mission has its own flag, so some can be refused while others are given.
        return
        [
            .. answer.general_mission_data.Select(static one =>
                new MissionReceipt(MissionTab.General, one.general_mission_id, one.star, one.receive_flag, one.reward_data)),
            .. answer.daily_mission_data.Select(static one =>
                new MissionReceipt(MissionTab.Daily, one.daily_mission_id, 0, one.receive_flag, one.reward_data)),
            .. answer.weekly_mission_data.Select(static one =>
                new MissionReceipt(MissionTab.Weekly, one.weekly_mission_id, 0, one.receive_flag, one.reward_data)),
            .. answer.special_mission_data.Select(static one =>
                new MissionReceipt(MissionTab.Special, one.special_mission_id, 0, one.receive_flag, one.reward_data)),
        ];

        // A tab without missions sends an empty array.
        int[] IdsOf(MissionTab tab) => [.. missions.Where(mission => mission.Tab == tab).Select(static mission => mission.Id)];
    }
}
