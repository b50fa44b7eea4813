using Larn.Protocol;
using static Larn.Game.Data.Records.SettingLimits;

namespace Larn.Game.Data.Records;

public enum EScreenRotation { Auto, RightTop, LeftTop }

/// <summary>The player's settings.</summary>
public sealed class GameSettings
{
    /// <summary>Files of older clients lack a note size, an icon interval and the count-down, or hold what nobody chose.</summary>
    private const int FirstVersionWithNoteSize = 10300;

    public GameSettings() => ResetAllSettings();

    /// <summary>The client that wrote the settings.</summary>
    public int ConfigVersion { get; set; }

    public float NotesSpeed { get; set; }
    public int NotesDesignId { get; set; }
    public int NotesSeId { get; set; }
    /// <summary>Whole frames by which notes come later against the music.</summary>
    public float JudgeTimingOffset { get; set; }
    /// <summary>From 0, black, to 10.</summary>
    public int BackgroundBrightness { get; set; }
    public bool IsEnableSkillCutin { get; set; }
    public bool IsEnableEffect { get; set; }
    public bool IsShowLiveProgressBar { get; set; }
    /// <summary>Percent, like the interval.</summary>
    public int NoteSize { get; set; }
    public int InGameIconInterval { get; set; }
    /// <summary>Whether a paused live counts down before it goes on.</summary>
    public bool IsEnableCountRestart { get; set; }
    /// <summary>Lives show a still picture in place of a movie.</summary>
    public bool IsMovieModeSaving { get; set; }

    public float SystemBgmVolume { get; set; }
    public float SystemSeVolume { get; set; }
    public float LiveBgmVolume { get; set; }
    public float LiveSeVolume { get; set; }
    public float VoiceVolume { get; set; }

    /// <summary>For clients on devices that one turns.</summary>
    public EScreenRotation ScreenRotationType { get; set; }
    public bool IsEnablePushNotification { get; set; }
    /// <summary>Notices of full LP and of a long absence.</summary>
    public bool IsEnablePushNotificationRecoveredLp { get; set; }
    public bool IsEnablePushNotificationEvent { get; set; }
    public bool IsEnablePushNotificationBonusTime { get; set; }

    /// <summary>Lets the menus sound as loud as is set; lives ask for themselves.</summary>
    public void ApplyVolumes()
    {
        Sounds.SetBgmVolume(SystemBgmVolume);
        Sounds.SetSeVolume(SystemSeVolume);
        Voices.SetSoundVolume(VoiceVolume);
        Previews.SetSoundVolume(SystemBgmVolume);
    }

    public void Clear()
    {
        ResetAllSettings();
        IsMovieModeSaving = false;
    }

    /// <summary>Everything but the two modes of playing.</summary>
    public void ResetAllSettings()
    {
        ConfigVersion = ClientVersion.Number;
        for (var tab = ESettingTabs.Live; tab < ESettingTabs.Max; tab++) ResetSettings(tab);
    }

    public void ResetSettings(ESettingTabs tab)
    {
        switch (tab)
        {
            case ESettingTabs.Live:
                NotesSpeed = 5;
                NotesDesignId = NotesSeId = 0;
                JudgeTimingOffset = 0;
                BackgroundBrightness = MaxFilterStrength;
                IsEnableSkillCutin = IsEnableEffect = IsShowLiveProgressBar = true;
                ResetNoteLayout();
                break;
            case ESettingTabs.Sound:
                SystemBgmVolume = SystemSeVolume = LiveBgmVolume = LiveSeVolume = VoiceVolume = 0.5f;
                break;
            case ESettingTabs.System:
                ScreenRotationType = EScreenRotation.Auto;
                IsEnablePushNotification = IsEnablePushNotificationRecoveredLp = true;
                IsEnablePushNotificationEvent = IsEnablePushNotificationBonusTime = true;
                break;
        }
    }

    public void Set(GameSettings loaded)
    {
        foreach (var setting in typeof(GameSettings).GetProperties()) setting.SetValue(this, setting.GetValue(loaded));
        if (ConfigVersion < FirstVersionWithNoteSize) ResetNoteLayout();
        ConfigVersion = ClientVersion.Number;
    }

    public GameSettings Copy()
    {
        var copy = new GameSettings();
        copy.Set(this);
        return copy;
    }

    private void ResetNoteLayout()
    {
        NoteSize = InGameIconInterval = 100;
        IsEnableCountRestart = true;
    }
}
