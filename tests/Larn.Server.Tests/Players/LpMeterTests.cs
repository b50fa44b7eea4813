/*
 * Settles a player's LP after a stretch of time, and checks both the LP and the seconds left over
 * towards the next one.
 */
using Larn.Server.Tests.Rules;

namespace Larn.Server.Tests.Players;

public sealed class LpMeterTests
{
    /// <summary>One LP comes back in 300 seconds; 20 are the most.</summary>
    [Theory]
    [InlineData(5, 299, 5, 299)]
    [InlineData(5, 300, 6, 0)]
    [InlineData(5, 1000, 8, 100)]
    [InlineData(18, 100000, 20, 0)]
    [InlineData(25, 1000, 25, 0)]
    [InlineData(5, -9999, 5, 0)]
    public void TimeGivesLpBack(int lp, int seconds, int later, int secondsLeft)
    {
        var player = new PlayerBuilder().Build();
        player.Profile.now_lp = lp;
        // 1000 seconds give 3 LP and leave 100. A date that lies ahead gives nothing and is drawn
        // back to now.
        player.Profile.lp_recover_date = player.Now - seconds;
        player.Lp.Settle();
        Assert.Equal((later, secondsLeft), (player.Profile.now_lp, player.Now - player.Profile.lp_recover_date));
    }
}
