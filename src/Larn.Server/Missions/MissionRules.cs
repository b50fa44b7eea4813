using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Missions;

/// <summary>Nothing counts what players do yet, so every list is empty and nothing is locked.</summary>
public sealed class MissionRules
{
    public GetMainMissionResponse GetMainMission(GetMainMissionRequest request, Player player) => new([]);
    public GetAllMissionResponse GetAllMission(GetAllMissionRequest request, Player player) => new([], [], [], []);
    public GetGeneralMissionResponse GetGeneralMission(GetGeneralMissionRequest request, Player player) => new([]);
    public GetDailyMissionResponse GetDailyMission(GetDailyMissionRequest request, Player player) => new([]);
    public GetWeeklyMissionResponse GetWeeklyMission(GetWeeklyMissionRequest request, Player player) => new([]);
    public GetSpecialMissionResponse GetSpecialMission(GetSpecialMissionRequest request, Player player) => new([]);
}
