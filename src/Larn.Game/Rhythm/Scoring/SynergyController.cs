using Larn.Game.Data;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm.Scoring;

/// <summary>Tells which synergies a deck earns by its members.</summary>
public static class SynergyController
{
    private const int DeckSize = RhythmGameDefines.UnitMemberNum;

    /// <summary>
    /// First those for a member held several times or a deck of one team, in the order of the table; then those that list
    /// members of the deck, in the order of the members.
    /// </summary>
    public static SynergyMaster[] GetSynergy(int[] girlIds)
    {
        var masters = LarnGameDataManager.Instance.SynergyMaster.Masters;
        int[] girls = [.. girlIds.Distinct()];
        var copies = girls.Select(girl => girlIds.Count(id => id == girl)).DefaultIfEmpty(0).Max();
        var teams = FullTeams(girls);
        int[] first = [.. girlIds.Take(DeckSize).Distinct()];

        var byDeck = masters.Where(synergy => synergy.WorkTerms == ESynergyWorkTerms.Member || teams.Contains((ETeam)synergy.WorkTerms));
        var byGirl = first.SelectMany(girl => masters.Where(synergy => Lists(synergy, girl)));
        return [.. byDeck.Concat(byGirl).DistinctBy(static synergy => synergy.Id).Where(synergy => CountOf(synergy) >= synergy.WorkValue)];

        int CountOf(SynergyMaster synergy) => synergy.WorkTerms switch
        {
            ESynergyWorkTerms.Free => first.Count(girl => Lists(synergy, girl)),
            ESynergyWorkTerms.Member => copies,
            var terms => teams.Contains((ETeam)terms) ? DeckSize : 0,
        };
    }

    private static bool Lists(SynergyMaster synergy, int girl) => synergy.GirlData.Any(entry => entry.GirlId == girl);

    /// <summary>A member counts for her main and her second team.</summary>
    private static HashSet<ETeam> FullTeams(IEnumerable<int> girls) =>
    [
        .. girls.Select(static girl => LarnGameDataManager.Instance.GirlMaster.Search(girl))
            .OfType<GirlMaster>()
            .SelectMany(static girl => (ETeam[])[girl.TeamMain, girl.TeamSub])
            .CountBy(static team => team)
            .Where(static team => team.Value == DeckSize)
            .Select(static team => team.Key),
    ];
}
