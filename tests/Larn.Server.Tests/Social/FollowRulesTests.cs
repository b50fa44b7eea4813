/*
 * Checks that a player can follow another up to the limit, and only one that the server knows.
 */
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;

namespace Larn.Server.Tests.Social;

/// <summary>There is room for two.</summary>
public sealed class FollowRulesTests
{
    /// <summary>
    /// RuleCase makes the neighbour known to its store; nobody has the id 7.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("the last place", Following(5), new DoFollowRequest(RuleCase.Neighbour), $"+Follows.{RuleCase.Neighbour}, did Follow {RuleCase.Neighbour}/0"),
        new("one too many", Following(5, 6), new DoFollowRequest(RuleCase.Neighbour), "refused FollowsFull"),
        new("nobody", Following(), new DoFollowRequest(7), "refused CannotFollow"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    /// <summary>
    /// Puts ids straight into the state, past the rule under test, so 5 and 6 needn't exist.
    /// </summary>
    private static Func<PlayerBuilder, PlayerBuilder> Following(params int[] others) => player => player.With(state =>
    {
        foreach (var id in others) state.Follows.Add(id, 1);
    });
}
