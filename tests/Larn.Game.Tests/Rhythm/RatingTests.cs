/*
 * Checks the pure calculations of PlayHelpers against fixed numbers: ratings by time, the seconds
 * a note travels, and the direction of flicks. No game or shared state is needed, so each case
 * stands alone.
 */
using System.Numerics;
using Larn.Game.Rhythm;
using static Larn.Game.Rhythm.EJudgeRating;

namespace Larn.Game.Tests.Rhythm;

public class RatingTests
{
    /// <summary>
    /// Late is positive after the note's time. The sides differ: 0.14 late is a Miss for a tap, but
    /// 0.14 early is None.
    /// </summary>
    [Theory]
    [InlineData(-0.06f, Perfect, Perfect)]
    [InlineData(0.067f, Perfect, Perfect)]
    [InlineData(-0.083f, Great, Perfect)]
    [InlineData(0.09f, Good, Great)]
    [InlineData(0.135f, Miss, Bad)]
    [InlineData(0.14f, Miss, Bad)]
    [InlineData(0.146f, Miss, Miss)]
    [InlineData(-0.14f, None, Bad)]
    [InlineData(-0.2f, None, None)]
    public void RatesByTime(float late, EJudgeRating tap, EJudgeRating flick)
    {
        Assert.Equal(tap, PlayHelpers.GetJudgeTimingRating(late, 0));
        Assert.Equal(flick, PlayHelpers.GetEasyJudgeTimingRating(late, 0));
    }

    /// <summary>
    /// From speed 1 upwards these follow 4 - 0.4 * (speed - 1), so 5 gives 2.4; speed 0.5 gives 8,
    /// not 4.2.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 8)]
    [InlineData(1, 4)]
    [InlineData(5, 2.4f)]
    [InlineData(10, 0.4f)]
    public void NotesTakeTheirTime(float speed, float seconds) => Assert.Equal(seconds, PlayHelpers.GetNoteMoveSec(speed), 5);

    /// <summary>
    /// Angles start at the left and grow by way of the top, at 90. A flick fits up to and including
    /// 45 degrees to either side: 45 fits FlickUp, 43.83 doesn't.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0, ENoteGimmickType.FlickLeft, true)]
    [InlineData(-1, -1, 315, ENoteGimmickType.ReleaseFlickLeft, true)]
    [InlineData(0, 1, 90, ENoteGimmickType.FlickLeft, false)]
    [InlineData(-1, 1, 45, ENoteGimmickType.FlickUp, true)]
    [InlineData(1, 1, 135, ENoteGimmickType.FlickUp, true)]
    [InlineData(-1, 0.96f, 43.83f, ENoteGimmickType.FlickUp, false)]
    [InlineData(1, -1, 225, ENoteGimmickType.ReleaseFlickRight, true)]
    [InlineData(0, -1, 270, ENoteGimmickType.FlickRight, false)]
    public void FlicksHaveADirection(float x, float y, float angle, ENoteGimmickType kind, bool fits)
    {
        Assert.Equal(angle, PlayHelpers.GetDragAngle(new(x, y)), 2);
        Assert.Equal(fits, PlayHelpers.IsAngleInRange(new Vector2(x, y), PlayHelpers.GetFlickAngle(kind)));
    }
}
