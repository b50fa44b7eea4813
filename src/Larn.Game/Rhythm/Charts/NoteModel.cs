namespace Larn.Game.Rhythm.Charts;

/// <summary>One note as it is played.</summary>
/// <param name="FakeIndex">The lane in which a curving note starts; the direction of a flick.</param>
/// <param name="IsChordsNote">It sounds together with another.</param>
public readonly record struct NoteModel(ENoteGimmickType GimmickType, int FakeIndex, float JustTimeSec, bool IsChordsNote);
