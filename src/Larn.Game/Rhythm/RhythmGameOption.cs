namespace Larn.Game.Rhythm;

/// <summary>How the player wants the note game.</summary>
public sealed class RhythmGameOption
{
    public float NoteSpeed { get; set; } = 5;
    public float NoteScale { get; set; } = 1;

    /// <summary>Which look of the notes.</summary>
    public int NoteDesignType { get; set; }

    /// <summary>Distance of the lanes in units.</summary>
    public float NoteSetInterval { get; set; } = 200;

    /// <summary>Hit effects and everything else that moves only for show.</summary>
    public bool IsEnableEffect { get; set; } = true;
    public bool IsEnableSkillCutin { get; set; } = true;
    public bool IsShowChordsNotesLine { get; set; } = true;
}
