/*
 * Checks how LiveRecorder turns the fractions of a finished play into the whole numbers of a
 * request.
 */
using Larn.Game.Live;
using Larn.Game.Rhythm;

namespace Larn.Game.Tests.Live;

public sealed class LiveRecorderTests
{
    [Fact]
    public void AResultHoldsWholeNumbers()
    {
        var context = new PlayContext { Score = 12345.9m, HP = 0.2m, ElapsedGameTime = 95.99f, TotalNoteCount = 2, Combo = 2, ContinueNum = 1 };
        (context.JudgeCount[0], context.JudgeCount[1]) = (1, 1);
        context.MissMilliSecList.Add(12);
        var play = new LiveRecorder(context).CreateResultRequestParameter();
        // Score and time are cut off, but HP is rounded up: 0.2 becomes 1, so a survivor doesn't
        // report zero.
        Assert.Equal((12345, 95, 1, 1), (play.Score, play.Time, play.RemainingHp, play.ContinueNum));
        Assert.Equal((1, 1, 2, true, false), (play.ExcellentCount, play.GreatCount, play.Combo, play.FullCombo, play.FullExcellent));
        Assert.Equal([12], play.MissTimeDatas);
    }
}
