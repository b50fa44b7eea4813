/*
 * Checks the steps of the tutorial: naming the player, choosing a first member and going on from
 * there. A case prepares a player, sends one step and expects a list of changes, a refusal or, for
 * a step asked for again, nothing at all.
 */
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;

namespace Larn.Server.Tests.Accounts;

public sealed class TutorialRulesTests
{
    /// <summary>
    /// A name made of a wide space counts as empty, and eleven characters are too many. Choosing a
    /// member gives a newcomer five cards and fills the first deck, but a player who has cards
    /// already just moves on to step 2.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("a name", Newcomer, Step(1, name: "ちまり"), "nickname >ちまり, Tutorial 0>1"),
        new("no name", Newcomer, Step(1, name: "　"), "refused EmptyName"),
        new("a name of two lines", Newcomer, Step(1, name: "ち\nり"), "refused UnusableChar"),
        new("a name too long", Newcomer, Step(1, name: "ちまりちまりちまりちま"), "refused TooLong"),
        new("a first member", Newcomer, Step(2, girl: 3),
            "push_user_unit_id 0>1, push_unit_id 0>103, support_user_unit_id 0>1, support_unit_id 0>103, Tutorial 0>2, +Cards, LastCardId 0>5, "
            + "+Dictionary, +Decks[0].member_data"),
        new("another first member", static player => player, Step(2, girl: 3), "Tutorial 0>2"),
        new("a member who is not offered", Newcomer, Step(2, girl: 9), "refused NoSuchMember"),
        new("a live without a team", Newcomer, Step(4), "refused"),
        new("the end, asked for again", static player => player.With(static state => state.Tutorial = 6), Step(5), ""),
        new("no such step", static player => player, Step(7), "refused"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    private static UpdateTutorialRequest Step(int step, string? name = null, int girl = 0) => new(step, name, girl);

    /// <summary>
    /// Takes away what the builder gives by default. One empty deck has to stay, because the second
    /// step fills it, and LastCardId goes back to 0 so that the first new card gets id 1.
    /// </summary>
    private static PlayerBuilder Newcomer(PlayerBuilder player) => player.With(static state =>
    {
        state.Cards.Clear();
        state.Dictionary.Clear();
        state.Decks = [new() { deck_id = 1 }];
        state.LastCardId = state.Profile.support_user_unit_id = state.Profile.support_unit_id = 0;
    });
}
