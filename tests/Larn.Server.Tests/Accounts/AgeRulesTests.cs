/*
 * Checks which birthdays a player may set. Each case sends one date, written as year, month and
 * day in a single number, to an unchanged player and expects a change or a refusal.
 */
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;

namespace Larn.Server.Tests.Accounts;

public sealed class AgeRulesTests
{
    /// <summary>
    /// The dates sit on edges: the 29th of February in and out of a leap year, today and tomorrow.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        Birthday(20000229, "Birthday 0>20000229"),
        Birthday(20010229, "refused NoSuchDate"),
        Birthday(18991231, "refused NoSuchDate"),
        Birthday(20260726, "Birthday 0>20260726"),
        Birthday(20260727, "refused NoSuchDate"),
        Birthday(-20000101, "refused NoSuchDate"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    /// <summary>On the 26th of July 2026 in Japan.</summary>
    private static RuleCase Birthday(int date, string after) => new($"{date}", static player => player, new SetBirthdayRequest(date), after);
}
