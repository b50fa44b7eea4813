using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Rhythm;

/// <summary>The player's settings as one live uses them, taken when its context is built.</summary>
public sealed class PlayOptions
{
    public const float DefaultNoteSetInterval = 200;

    [SerializationConstructor]
    public PlayOptions() : this(new GameSettings(), staticMode: false, mvMode: false) { }

    /// <param name="staticMode">A still picture instead of the movie behind the notes.</param>
    /// <param name="mvMode">The movie is what the player came for, so a brightness of 0 does not stop it.</param>
    public PlayOptions(GameSettings settings, bool staticMode, bool mvMode)
    {
        NoteSpeed = settings.NotesSpeed;
        NoteDesignType = settings.NotesDesignId;
        NoteSeId = settings.NotesSeId;
        NoteScale = settings.NoteSize / 100f;
        NoteSetInterval = settings.InGameIconInterval / 100f * DefaultNoteSetInterval;
        InGameMusicVolume = settings.LiveBgmVolume;
        InGameSeVolume = settings.LiveSeVolume;
        TimingAdjust = (int)settings.JudgeTimingOffset;
        FilterStrength = 10 - settings.BackgroundBrightness;
        IsInGameStaticMode = staticMode || settings.BackgroundBrightness == 0 && !mvMode;
        IsEnableEffect = settings.IsEnableEffect;
        IsEnableSkillCutin = settings.IsEnableSkillCutin;
        IsEnableMusicProgressBar = settings.IsShowLiveProgressBar;
        IsEnablePauseCount = settings.IsEnableCountRestart;
    }

    public float NoteSpeed { get; set; }
    public int NoteDesignType { get; set; }
    public int NoteSeId { get; set; }
    public float NoteScale { get; set; }
    /// <summary>Units between two lanes.</summary>
    public float NoteSetInterval { get; set; }
    public float InGameMusicVolume { get; set; }
    public float InGameSeVolume { get; set; }
    /// <summary>Frames by which notes come later against the music.</summary>
    public int TimingAdjust { get; set; }
    /// <summary>Tenths of black over the background.</summary>
    public int FilterStrength { get; set; }
    public bool IsInGameStaticMode { get; set; }
    public bool IsEnableEffect { get; set; }
    public bool IsEnableSkillCutin { get; set; }
    public bool IsEnableMusicProgressBar { get; set; }
    public bool IsEnablePauseCount { get; set; }
}
