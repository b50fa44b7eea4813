using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Missions;

/// <summary>Missions that last, star after star.</summary>
internal sealed class GeneralMissions(Player player)
{
    private MasterData<GeneralMissionMaster> Missions => player.Tables.Of<GeneralMissionMaster>();
    private SortedDictionary<int, int> Stars => player.State.Missions.Stars;

    /// <summary>One entry for each star.</summary>
    public GeneralMissionDetail[] Describe() =>
    [
        .. from mission in Missions.Masters
           let progress = player.ProgressOf(mission.MissionTerms)
           from star in mission.StarData
           select new GeneralMissionDetail(mission.Id, star.Star, (int)StatusOf(mission, star, progress), progress),
    ];

    /// <summary>Missions of which a star waits to be received.</summary>
    public int Waiting => Missions.Masters.Count(mission => IsOpen(mission) && Next(mission) is { } star && IsDone(mission, star));

    /// <summary>Receives the lowest star that is left; null when it is not earned yet.</summary>
    /// <param name="star">Only if it is this one; 0 for any.</param>
    public RewardDataDetail[]? Receive(int id, int star = 0)
    {
        if (Missions.Search(id) is not { } mission || !IsOpen(mission)) return null;
        if (Next(mission) is not { } next || star != 0 && star != next.Star || !IsDone(mission, next)) return null;
        Stars[id] = next.Star;
        return player.Goods.PresentAll(next.RewardData, "MissionReward");
    }

    private EMissionStatus StatusOf(GeneralMissionMaster mission, GeneralMissionMaster.StarDataDetail star, int progress)
    {
        if (star.Star <= Stars.GetValueOrDefault(mission.Id)) return EMissionStatus.Received;
        return progress >= star.MissionValue ? EMissionStatus.Done : EMissionStatus.Notyet;
    }

    private GeneralMissionMaster.StarDataDetail? Next(GeneralMissionMaster mission) =>
        mission.StarData.Where(star => star.Star > Stars.GetValueOrDefault(mission.Id)).MinBy(static star => star.Star);

    private bool IsDone(GeneralMissionMaster mission, GeneralMissionMaster.StarDataDetail star) =>
        player.ProgressOf(mission.MissionTerms) >= star.MissionValue;

    /// <summary>One that follows another begins when all stars of that are received.</summary>
    private bool IsOpen(GeneralMissionMaster mission) =>
        Missions.Search(mission.ParentGeneralMissionId) is not { } parent || Next(parent) == null;
}
