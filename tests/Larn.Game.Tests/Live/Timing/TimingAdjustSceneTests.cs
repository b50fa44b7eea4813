/*
 * Plays the timing adjustment scene from its opening to its closing callback and checks the judge
 * offset it leaves in Settings. Typed keys and elapsed game time lead it through the Listen,
 * Measure and Confirm dialogs.
 */
using Larn.Game.Live.Timing;

namespace Larn.Game.Tests.Live.Timing;

public sealed class TimingAdjustSceneTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>All are pressed a little after the first beat.</summary>
    [Theory]
    [InlineData("S", 9)]
    [InlineData("Return", 9)]
    [InlineData("Space", 9)]
    [InlineData("A", -4)]
    public void AnyKeyOfALiveMeasures(string key, int expected)
    {
        // The row for A expects this same -4, so it shows a press that measures nothing, while the
        // other keys must move the offset to about 9.
        Settings.JudgeTimingOffset = -4;
        var isOver = false;
        TimingAdjustScene.Open(() => isOver = true);
        game.Until(() => Is(ETimingDialog.Listen));
        game.Seconds(0.5);
        game.Type("Return Return");
        game.Until(() => Is(ETimingDialog.Measure));
        // The press comes 9.5 frames after the beat, at 60 frames a second; the tolerance of 1.0
        // below lets 8 to 10 pass for 9.
        game.Seconds(TimingMeasure.Beat + 9.5 / 60);
        game.Type(key);
        game.Until(() => Is(ETimingDialog.Confirm));
        // The player goes on with the beat for a while, before seeing that it is over.
        for (var i = 0; i < 3; i++)
        {
            game.Type("Return");
            game.Seconds(TimingMeasure.Period);
        }
        Assert.False(isOver);
        game.Seconds(12);
        game.Type("Down Right Return");
        game.Until(() => isOver);
        Assert.Equal(expected, Settings.JudgeTimingOffset, 1.0);
    }

    private bool Is(ETimingDialog kind) => game.Root.Find<TimingDialog>()?.Kind == kind;
}
