using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>Tells which synergies a deck earns by its members.</summary>
public static class SynergyRules
{
    /// <summary>
    /// First those for a member held several times or a deck of one team, in the order of the table; then those that list
    /// members of the deck, in the order of the members.
    /// </summary>
    public static SynergyMaster[] EarnedBy(this MasterData<SynergyMaster> synergies, int[] girlIds, MasterData<GirlMaster> members)
    {
        var masters = synergies.Masters;
        int[] girls = [.. girlIds.Distinct()];
        var copies = girls.Select(girl => girlIds.Count(id => id == girl)).DefaultIfEmpty(0).Max();
        var teams = FullTeams(girls.Select(members.Search).OfType<GirlMaster>());
        int[] first = [.. girlIds.Take(FormationMemberCount).Distinct()];

        var byDeck = masters.Where(synergy => synergy.WorkTerms == ESynergyWorkTerms.Member || teams.Contains((ETeam)synergy.WorkTerms));
        var byGirl = first.SelectMany(girl => masters.Where(synergy => Lists(synergy, girl)));
        return [.. byDeck.Concat(byGirl).DistinctBy(static synergy => synergy.Id).Where(synergy => CountOf(synergy) >= synergy.WorkValue)];

        int CountOf(SynergyMaster synergy) => synergy.WorkTerms switch
        {
            ESynergyWorkTerms.Free => first.Count(girl => Lists(synergy, girl)),
            ESynergyWorkTerms.Member => copies,
            var terms => teams.Contains((ETeam)terms) ? FormationMemberCount : 0,
        };
    }

    private static bool Lists(SynergyMaster synergy, int girl) => synergy.GirlData.Any(entry => entry.GirlId == girl);

    /// <summary>A member counts for her main and her second team, and once when they are the same.</summary>
    private static HashSet<ETeam> FullTeams(IEnumerable<GirlMaster> girls) =>
    [
        .. girls.SelectMany(static girl => (HashSet<ETeam>)[girl.TeamMain, girl.TeamSub])
            .CountBy(static team => team)
            .Where(static team => team.Value == FormationMemberCount)
            .Select(static team => team.Key),
    ];
}
