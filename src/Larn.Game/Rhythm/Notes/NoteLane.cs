using System.Numerics;
using Larn.Platform.Input;
using static Larn.Game.Rhythm.EJudgeRating;

namespace Larn.Game.Rhythm.Notes;

/// <summary>The notes of one lane, judged one after the other. Fingers are not told apart.</summary>
public sealed class NoteLane(int index, Note[] notes, PlayContext context)
{
    /// <summary>There was a press that no note has used yet; a flick needs one.</summary>
    private bool isTouched;

    public int Index => index;
    public ReadOnlySpan<Note> Notes => notes;

    /// <summary>The note to judge next.</summary>
    public Note? Target => context.NoteJudgeCounts[index] is var next && next < notes.Length ? notes[next] : null;

    /// <summary>The hold that is being held: the one whose end comes next, for a missed one takes its end with it.</summary>
    public Note? Held => Target is { IsRelease: true, Id: > 0 } end && notes[end.Id - 1].Kind == ENoteGimmickType.Hold ? notes[end.Id - 1] : null;

    public void Pass() => context.NoteJudgeCounts[index]++;

    /// <summary>Whether the target can no longer be hit at this time.</summary>
    public bool IsMissed(float time) => Target is { } note && note.JustTimeSec - time < PlayHelpers.GetBackDelaySec(Bad, note.Kind);

    /// <summary>What an event of a finger means for the target: a rating, or below 0 when it judges nothing.</summary>
    /// <param name="time">When it happened, in seconds of the chart.</param>
    /// <param name="way">How far a drag went.</param>
    public EJudgeRating Rate(TouchKind input, float time, Vector2 way)
    {
        if (input == TouchKind.Press) isTouched = true;
        if (Target is not { } note) return None;

        var rating = PlayHelpers.IsEasyRatingGimmick(note.Kind)
            ? PlayHelpers.GetEasyJudgeTimingRating(time, note.JustTimeSec)
            : PlayHelpers.GetJudgeTimingRating(time, note.JustTimeSec);
        if (note.IsRelease && input == TouchKind.Release) return note.Kind == ENoteGimmickType.Release && rating != None ? rating : Miss;
        if (!Fits(note, input, way)) return rating == None ? None : InputFailed;
        if (note.Kind != ENoteGimmickType.Hold && rating is >= Perfect and <= Bad) isTouched = false;
        return rating;
    }

    private bool Fits(Note note, TouchKind input, Vector2 way)
    {
        if (!PlayHelpers.IsFlickNote(note.Kind)) return input == TouchKind.Press && note.Kind != ENoteGimmickType.Release;
        return input == TouchKind.Drag
            && (isTouched || note.IsRelease)
            && way.Length() > PlayRules.ThresholdOfFlickToJudge
            && PlayHelpers.IsAngleInRange(way, PlayHelpers.GetFlickAngle(note.Kind));
    }
}
