namespace Larn.Game.Data.Records;

/// <summary>Limits and steps of the settings.</summary>
public static class SettingLimits
{
    public enum ESettingTabs { Live, Sound, System, Max }
    public enum ENoteDesign { Type1, Type2, Type3 }
    public enum ENoteSounds { SE1, SE2, TypeMin = SE1, TypeMax = SE2 }

    public const int MinNoteTimingAdjust = -30, MaxNoteTimingAdjust = 30, NoteAdjustInterval = 1;
    public const float MinNoteSpeed = 0.5f, MaxNoteSpeed = 10, NoteSpeedInterval = 0.1f, NoteSpeedIntervalOne = 1;
    public const int MinFilterStrength = 0, MaxFilterStrength = 10, FilterStrengthInterval = 1;
    /// <summary>Volumes are shown ten times as large as they are.</summary>
    public const int MinDisplaySoundVolume = 0, MaxDisplaySoundVolume = 10, DisplaySoundVolumeInterval = 1;
    public const float DisplayVolumeAdjust = 10;
    public const int MinNoteSize = 60, MaxNoteSize = 120;
    public const int MinIconInterval = 80, MaxIconInterval = 110;
    public const int ChangeValueOne = 1, ChangeValueTen = 10;
}
