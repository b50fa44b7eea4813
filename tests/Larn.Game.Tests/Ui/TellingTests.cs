/*
 * Checks a sequence of timed steps: Tell waits for one after the other while the test moves the
 * stage's time, and each step hands on its progress from 0 to 1. The 5 seconds in which the stage
 * is paused add nothing.
 */
using Larn.Game.Ui;

namespace Larn.Game.Tests.Ui;

public sealed class TellingTests : IDisposable
{
    private readonly TestGame stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ATapFinishesAllStepsUpToTheNextPauseAndNoneGoesOnUnseen()
    {
        var telling = stage.Add(new Telling());
        var (first, second, third) = (0f, 0f, 0f);
        var told = Tell();
        stage.Seconds(0.5);
        stage.Stage.SetPaused(true);
        stage.Seconds(5);
        stage.Stage.SetPaused(false);
        Assert.Equal(0.5, first, 0.1);
        telling.Hurry();
        stage.Frames(1);
        Assert.Equal((1f, 1f, 0f), (first, second, third));
        // The first Hurry got as far as Pause; this one passes it, and the third step then takes
        // its full second.
        telling.Hurry();
        stage.Seconds(0.5);
        Assert.Equal(0.5, third, 0.1);
        stage.Seconds(0.6);
        Assert.True(told.IsCompletedSuccessfully);

        async Task Tell()
        {
            await telling.Step(1, part => first = part);
            await telling.Step(1, part => second = part);
            await telling.Pause();
            await telling.Step(1, part => third = part);
        }
    }
}
