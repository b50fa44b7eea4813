using System.Numerics;
using Larn.Platform;
using static Larn.Game.Rhythm.ENoteGimmickType;

namespace Larn.Game.Rhythm;

public static class PlayHelpers
{
    /// <summary>Seconds to either side of the just time, by rating from Perfect to Bad; each window holds the one before it.</summary>
    private static readonly float[] Windows = [0.067f, 0.083f, 0.1f, 0.13f];

    /// <summary>Releases and flicks take longer to do than a tap.</summary>
    private static readonly float[] EasyWindows = [0.083f, 0.1f, 0.117f, 0.145f];

    /// <summary>How long a note is on its way.</summary>
    public static float GetNoteMoveSec(float noteSpeed) =>
        noteSpeed < 1 ? PlayRules.NoteMoveSec / noteSpeed : PlayRules.NoteMoveSec - 0.4f * (noteSpeed - 1);

    public static EJudgeRating GetJudgeTimingRating(float elapsedSec, float justTimeSec) => Rate(justTimeSec - elapsedSec, Windows);
    public static EJudgeRating GetEasyJudgeTimingRating(float elapsedSec, float justTimeSec) => Rate(justTimeSec - elapsedSec, EasyWindows);

    private static EJudgeRating Rate(float early, float[] windows)
    {
        for (var i = 0; i < windows.Length; i++)
            if (MathF.Abs(early) <= windows[i]) return (EJudgeRating)i;
        return early < 0 ? EJudgeRating.Miss : EJudgeRating.None;
    }

    public static float GetFrontDelaySec(EJudgeRating rating, ENoteGimmickType kind) =>
        (IsEasyRatingGimmick(kind) ? EasyWindows : Windows)[(int)rating];
    public static float GetBackDelaySec(EJudgeRating rating, ENoteGimmickType kind) => -GetFrontDelaySec(rating, kind);

    public static bool IsReleaseNote(ENoteGimmickType kind) => kind is Release or >= ReleaseFlickLeft and <= ReleaseFlickRight;
    public static bool IsFlickNote(ENoteGimmickType kind) => kind is >= FlickLeft and <= ReleaseFlickRight;
    public static bool IsEasyRatingGimmick(ENoteGimmickType kind) => IsReleaseNote(kind) || IsFlickNote(kind);

    /// <summary>Where a flick note points, as <see cref="GetDragAngle"/> measures it.</summary>
    public static float GetFlickAngle(ENoteGimmickType kind) => 45 * (kind - (kind >= ReleaseFlickLeft ? ReleaseFlickLeft : FlickLeft));

    /// <summary>Degrees from 0 (left) over 90 (up) and 180 (right) to 270 (down).</summary>
    public static float GetDragAngle(Vector2 delta)
    {
        var angle = (float)(Math.Atan2(delta.Y, -delta.X) * (180 / Math.PI));
        return angle < 0 ? (angle + 360) % 360 : angle;
    }

    public static bool IsAngleInRange(Vector2 delta, float angleBase)
    {
        var apart = MathF.Abs(GetDragAngle(delta) - angleBase) % 360;
        return MathF.Min(apart, 360 - apart) <= PlayRules.ExtensionAngleOfFlickToJudge;
    }

    /// <summary>The player's offset is kept in frames.</summary>
    public static float GetTimingAdjustSec(int timingAdjust) => timingAdjust * Stage.FrameSeconds;
}
