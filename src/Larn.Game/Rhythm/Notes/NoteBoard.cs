/*
 * Builds the notes of all lanes and sorts them into one list by time, in which first and end bound
 * the visible part. MoveTo shifts both bounds; whether a note is judged is read from its lane's
 * target.
 */
using Larn.Game.Rhythm.Charts;

namespace Larn.Game.Rhythm.Notes;

/// <summary>All notes of a play and which of them can be seen.</summary>
public sealed class NoteBoard
{
    private readonly Note[] inOrder;
    private int first, end;

    public NoteBoard(NoteModel[][] chart, PlayContext context, LanePlaces positions)
    {
        var option = context.Options;
        var moveSec = PlayHelpers.GetNoteMoveSec(option.NoteSpeed);
        Lanes = [.. chart.Select((models, lane) =>
            new NoteLane(lane, [.. models.Select((model, id) => new Note(model, lane, id, moveSec, option.NoteScale, positions))], context))];
        inOrder = [.. Lanes.SelectMany(static lane => lane.Notes.ToArray()).OrderBy(static note => note.JustTimeSec)];
        // Each note links only to the next: three at one time make a chain of two links.
        for (var i = 1; i < inOrder.Length; i++)
            if (inOrder[i - 1].IsChordsNote && inOrder[i].IsChordsNote && inOrder[i - 1].JustTimeSec == inOrder[i].JustTimeSec)
                inOrder[i - 1].ChordWith = inOrder[i];
    }

    public NoteLane[] Lanes { get; }

    /// <summary>Seconds of the chart.</summary>
    public float Time { get; private set; }

    /// <summary>From the nearest to the farthest; those already judged are among them.</summary>
    public ReadOnlySpan<Note> Visible => inOrder.AsSpan(first, end - first);

    /// <summary>
    /// Without a target the comparison with null is false, so the whole lane counts as judged.
    /// </summary>
    public bool IsJudged(Note note) => !(Lanes[note.Lane].Target?.Id <= note.Id);

    public void MoveTo(float time)
    {
        Time = time;
        while (end < inOrder.Length && inOrder[end].StartSec <= time) end++;
        while (end > 0 && inOrder[end - 1].StartSec > time) end--;
        // After a jump back end may lie before first, which would give Visible a negative length.
        first = Math.Min(first, end);
        while (first < end && IsJudged(inOrder[first])) first++;
        while (first > 0 && !IsJudged(inOrder[first - 1])) first--;
    }
}
