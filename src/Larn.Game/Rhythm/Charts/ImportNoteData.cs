namespace Larn.Game.Rhythm.Charts;

public enum ImportNoteType { Normal, Sudden, SpeedUp, SpeedDown, Curve, Hold, Release, Flick, ReleaseFlick }

/// <summary>A record of a chart file.</summary>
/// <param name="AdditionalData">The start lane of a curve, the degrees of a flick.</param>
public readonly record struct ImportNoteData(int MilliSec, int Lane, ImportNoteType Type, int AdditionalData);
