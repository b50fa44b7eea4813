using System.Numerics;
using Larn.Game.Rhythm.Charts;

namespace Larn.Game.Rhythm.Notes;

/// <summary>
/// A note of the chart on its lane. It never changes: where it is follows from the time, whether it is still there from the
/// judgements.
/// </summary>
public sealed class Note(NoteModel model, int lane, int id, float moveSec, float noteScale, LanePlaces positions)
{
    private readonly NoteMotion motion = new(model, lane, moveSec, noteScale, positions);

    public int Lane => lane;

    /// <summary>Place in the lane's chart.</summary>
    public int Id => id;
    public ENoteGimmickType Kind => model.GimmickType;
    public float JustTimeSec => model.JustTimeSec;

    /// <summary>When it appears on the horizon.</summary>
    public float StartSec { get; } = model.JustTimeSec - moveSec;

    /// <summary>The next of the notes that sound together.</summary>
    public Note? ChordWith { get; internal set; }

    public bool IsChordsNote => model.IsChordsNote;
    public bool IsRelease => PlayHelpers.IsReleaseNote(Kind);

    public (Vector2 Place, float Scale, float Alpha) At(float time) => motion.At(time - StartSec);
}
