using System.Numerics;
using Larn.Game.Rhythm.Charts;
using Larn.Platform.Animation;

namespace Larn.Game.Rhythm.Notes;

/// <summary>
/// The way of a note from the horizon to its target and past it: where it is, how large and how visible depends on the
/// time alone, so that pauses, jumps and a clock that hesitates leave nothing behind.
/// </summary>
public readonly struct NoteMotion
{
    private static readonly Curve Normal = new(new(0, 0, 0, 0.2679492f), new(1, 1, 2.7474773f, 0));
    private static readonly Curve SpeedingUp = new(new(0, 0, 0, 0.15f), new(0.6f, 0.16f, 0.6f, 0.6f), new(1, 1, 4, 0));
    private static readonly Curve SlowingDown = new(new(0, 0, 0, 0.8f), new(0.55f, 0.62f, 1.2f, 1.2f), new(1, 1, 0.7f, 0));

    private readonly Vector2 start, turn, end, pastSpeed;
    private readonly Curve curve;

    /// <summary>The part of the whole way that lies before the turn.</summary>
    private readonly float turnsAt;
    private readonly float moveSec, pastSec, fullScale;
    private readonly bool isHidden;

    public NoteMotion(in NoteModel note, int lane, float moveSec, float noteScale, LanePlaces positions)
    {
        (this.moveSec, fullScale) = (moveSec, noteScale);
        end = positions.GetUnitPosition(lane);
        if (note.GimmickType is ENoteGimmickType.LeftCurve or ENoteGimmickType.RightCurve)
        {
            start = positions.GetNoteCreatePosition(note.FakeIndex);
            turn = Vector2.Lerp(start, positions.GetUnitPosition(note.FakeIndex), Normal.At(PlayRules.CurveTimingRate));
            var before = Vector2.Distance(start, turn);
            turnsAt = before / (before + Vector2.Distance(turn, end));
        }
        else (start, turn, turnsAt) = (positions.GetNoteCreatePosition(lane), end, 1);

        isHidden = note.GimmickType == ENoteGimmickType.Sudden;
        curve = note.GimmickType switch
        {
            ENoteGimmickType.SpeedUp => SpeedingUp,
            ENoteGimmickType.SpeedDown => SlowingDown,
            _ => Normal,
        };
        pastSec = PlayHelpers.GetFrontDelaySec(EJudgeRating.Bad, note.GimmickType);
        pastSpeed = (end - PlaceAt(curve.At(0.99f))) / (moveSec * 0.01f);
    }

    /// <param name="time">Seconds since it set out.</param>
    public (Vector2 Place, float Scale, float Alpha) At(float time)
    {
        var alpha = isHidden ? time >= moveSec * PlayRules.SuddenTimingRate ? 1 : 0 : Math.Clamp(time / (moveSec / 10), 0, 1);
        var way = curve.At(time / moveSec);
        var past = Math.Clamp(time - moveSec, 0, pastSec);
        return (PlaceAt(way) + pastSpeed * past, Ease.Mix(PlayRules.NoteDefaultScale, fullScale, way + past / moveSec), alpha);
    }

    private Vector2 PlaceAt(float way) =>
        way < turnsAt ? Vector2.Lerp(start, turn, way / turnsAt) : turnsAt < 1 ? Vector2.Lerp(turn, end, (way - turnsAt) / (1 - turnsAt)) : end;
}
