using MessagePack;

namespace Larn.Game.Live;

/// <summary>The player's settings as one live uses them, taken when its context is built.</summary>
public sealed class PlayOptions
{
    public const float DefaultNoteSetInterval = 200;

    [SerializationConstructor]
    public PlayOptions() { }

    /// <param name="staticMode">A still picture instead of the movie behind the notes.</param>
    /// <param name="mvMode">The movie is what the player came for, so a brightness of 0 does not stop it.</param>
    public PlayOptions(bool staticMode, bool mvMode)
    {
        var config = Settings;
        NoteSpeed = config.NotesSpeed;
        NoteDesignType = config.NotesDesignId;
        NoteSeId = config.NotesSeId;
        NoteScale = config.NoteSize / 100f;
        NoteSetInterval = config.InGameIconInterval / 100f * DefaultNoteSetInterval;
        InGameMusicVolume = config.LiveBgmVolume;
        InGameSeVolume = config.LiveSeVolume;
        TimingAdjust = (int)config.JudgeTimingOffset;
        FilterStrength = 10 - config.BackgroundBrightness;
        IsInGameStaticMode = staticMode || config.BackgroundBrightness == 0 && !mvMode;
        IsEnableEffect = config.IsEnableEffect;
        IsEnableSkillCutin = config.IsEnableSkillCutin;
        IsEnableMusicProgressBar = config.IsShowLiveProgressBar;
        IsEnablePauseCount = config.IsEnableCountRestart;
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
