using Larn.Protocol;
using static Larn.Game.Data.Player.ConfigDataDefines;

namespace Larn.Game.Data.Player;

public enum eScreenRotateType { Auto, RightTop, LeftTop }

/// <summary>The player's settings.</summary>
public sealed class ConfigData
{
    /// <summary>Files of older clients lack a note size, an icon interval and the count-down, or hold what nobody chose.</summary>
    private const int FirstVersionWithNoteSize = 10300;

    public ConfigData() => ResetAllSettings();

    /// <summary>The client that wrote the settings.</summary>
    public int ConfigVersion { get; set; }

    public float NotesSpeed { get; set; }
    public int NotesDesignId { get; set; }
    public int NotesSeId { get; set; }
    /// <summary>Whole frames by which notes come later against the music.</summary>
    public float JudgeTimingOffset { get; set; }
    /// <summary>From 0, black, to 10.</summary>
    public int BackgroundBrightness { get; set; }
    public bool IsEnableBackgroundBrightness { get; set; }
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
    public bool IsAutoMode { get; set; }

    public float SystemBgmVolume { get; set; }
    public float SystemSeVolume { get; set; }
    public float LiveBgmVolume { get; set; }
    public float LiveSeVolume { get; set; }
    public float VoiceVolume { get; set; }

    public eScreenRotateType ScreenRotationType { get; set; }
    public bool IsEnablePushNotification { get; set; }
    /// <summary>Notices of full LP and of a long absence.</summary>
    public bool IsEnablePushNotificationRecoveredLp { get; set; }
    public bool IsEnablePushNotificationEvent { get; set; }
    public bool IsEnablePushNotificationBonusTime { get; set; }

    public void Clear()
    {
        ResetAllSettings();
        IsMovieModeSaving = false;
    }

    /// <summary>Everything but the two modes of playing.</summary>
    public void ResetAllSettings()
    {
        ConfigVersion = ClientVersion.Number;
        for (var tab = eSettingTabs.Live; tab < eSettingTabs.Max; tab++) ResetSettings(tab);
    }

    public void ResetSettings(eSettingTabs tab)
    {
        switch (tab)
        {
            case eSettingTabs.Live:
                NotesSpeed = 5;
                NotesDesignId = NotesSeId = 0;
                JudgeTimingOffset = 0;
                BackgroundBrightness = MaxFilterStrength;
                IsEnableBackgroundBrightness = IsEnableSkillCutin = IsEnableEffect = IsShowLiveProgressBar = true;
                ResetNoteLayout();
                break;
            case eSettingTabs.Sound:
                SystemBgmVolume = SystemSeVolume = LiveBgmVolume = LiveSeVolume = VoiceVolume = 0.5f;
                break;
            case eSettingTabs.System:
                ScreenRotationType = eScreenRotateType.Auto;
                IsEnablePushNotification = IsEnablePushNotificationRecoveredLp = true;
                IsEnablePushNotificationEvent = IsEnablePushNotificationBonusTime = true;
                break;
        }
    }

    public void Set(ConfigData loaded)
    {
        foreach (var setting in typeof(ConfigData).GetProperties()) setting.SetValue(this, setting.GetValue(loaded));
        if (ConfigVersion < FirstVersionWithNoteSize) ResetNoteLayout();
        ConfigVersion = ClientVersion.Number;
    }

    private void ResetNoteLayout()
    {
        NoteSize = InGameIconInterval = 100;
        IsEnableCountRestart = true;
    }
}
