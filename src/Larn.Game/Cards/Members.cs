using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>Whom one can choose among.</summary>
public static class Members
{
    public static bool IsInOneOf(this GirlMaster member, ICollection<ETeam> teams) =>
        teams.Contains(member.TeamMain) || teams.Contains(member.TeamSub);

    /// <summary>By the reading of their names. Those who only stand for election are no choice.</summary>
    /// <param name="teams">None for all.</param>
    public static IEnumerable<GirlMaster> Selectable(this MasterData<GirlMaster> members, ICollection<ETeam> teams) => members.Masters
        .Where(member => member.VoteFlag != 1 && (teams.Count == 0 || member.IsInOneOf(teams)))
        .OrderBy(static member => member.GirlNameKana, StringComparer.Ordinal);
}
