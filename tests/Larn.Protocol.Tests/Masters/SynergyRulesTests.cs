/*
 * Checks which decks earn a team synergy. The cases are decks of member ids, and EarnedBy compares
 * them with a small set of members and one synergy that asks for five of TeamCedar.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Masters;

public class SynergyRulesTests
{
    /// <summary>Members 1 to 5 have one team twice, 6 has it as her second, 7 doesn't have it.</summary>
    [Theory]
    [InlineData("1 2 3 4 5", true)]
    [InlineData("1 2 3 4 6", true)]
    [InlineData("1 2 3", false)]
    [InlineData("1 2 3 4 4", false)]
    [InlineData("1 2 3 4 7", false)]
    public void FiveDifferentMembersOfATeamEarnItsSynergy(string deck, bool isEarned)
    {
        // A second team counts like a main one, so 6 completes the deck. A repeated member counts
        // once: 1 2 3 4 4 has only four.
        MasterData<GirlMaster> members = new([.. Enumerable.Range(1, 7).Select(static id => new GirlMaster
        {
            Id = id, TeamMain = id < 6 ? ETeam.TeamCedar : ETeam.TeamIvy, TeamSub = id < 7 ? ETeam.TeamCedar : ETeam.TeamIvy,
        })]);
        MasterData<SynergyMaster> synergies = new(new SynergyMaster { Id = 1, WorkTerms = ESynergyWorkTerms.TeamCedar, WorkValue = 5 });
        Assert.Equal(isEarned, synergies.EarnedBy([.. deck.Split(' ').Select(int.Parse)], members).Length == 1);
    }
}
