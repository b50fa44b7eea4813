using Larn.Platform;
using Larn.Platform.Sound;
using Larn.Protocol;

namespace Larn.Game.Core.Audio;

/// <summary>Music and effects of every screen outside the lives.</summary>
public sealed partial class SoundManager : Node
{
    private const string BgmSheet = "Sounds/MenuBgm", SeSheet = "Sounds/se";
    private const int SeDelayMilliSeconds = 50;

    /// <summary>Breaking an effect off is not to be heard as a sound of its own.</summary>
    private const float SeFadeSeconds = 0.1f;

    /// <summary>Menus stand back behind the quiet first bars of the songs.</summary>
    private const float MenuLevel = 0.7f;

    // Music fades out on one voice while the next piece begins on the other.
    private readonly SoundSource bgm = Stage.Sounds.AddSource("menu music", voices: 2);
    private readonly SoundSource se = Stage.Sounds.AddSource("menu effects", voices: 16);
    private readonly Dictionary<ESeTable, Playback> playingSeList = [];
    private EBgmTable current;
    private Playback playing;
    private bool isNonStop, hasToldOfSilence;

    public SoundManager()
    {
        AddSheet(BgmSheet);
        AddSheet(SeSheet);
        (bgm.Sheet, bgm.FadeOutSeconds) = (BgmSheet, 0.3f);
        (se.Sheet, se.FadeOutSeconds) = (SeSheet, SeFadeSeconds);
    }

    public EBgmTable GetCurrentBgm() => current;
    public void SetBgmVolume(float volume) => bgm.Volume = volume * MenuLevel;
    public void SetSeVolume(float volume) => se.Volume = volume;
    public void PauseBgm() => bgm.Pause();
    public void ResumeBgm() => bgm.Resume();

    /// <summary>What plays already plays on, unless it is forced to begin again.</summary>
    public Playback PlayBgm(EBgmTable type, bool force = false)
    {
        if (type == EBgmTable.None || type == current && !force) return playing;
        bgm.Stop();
        current = type;
        return playing = bgm.Play(type.ToString());
    }

    public void StopBgm()
    {
        current = EBgmTable.None;
        bgm.Stop();
    }

    /// <summary>The same effect twice at almost the same time only sounds louder, so the second is left out.</summary>
    public Playback PlaySe(ESeTable type)
    {
        if (Stage.Sounds.IsInterrupted || playingSeList.GetValueOrDefault(type).Milliseconds is >= 0 and < SeDelayMilliSeconds) return default;
        return playingSeList[type] = se.Play(type.ToString());
    }

    /// <summary>Tells a player without a sound device, once, that there is nothing to be heard. Ends when it was read.</summary>
    public Task TellOfSilence()
    {
        if (hasToldOfSilence || !Stage.Sounds.IsMute) return Task.CompletedTask;
        hasToldOfSilence = true;
        return Dialogs.Tell("NoSound");
    }

    /// <summary>The music plays on through the next change of scenes, whatever the scene's own is.</summary>
    public void IsNonStopBGM() => isNonStop = true;

    /// <summary>Starts nothing: the next scene does that itself.</summary>
    public void StopSceneBgm(ESceneType next)
    {
        if (SceneBgm(next) != current && !isNonStop) StopBgm();
        isNonStop = false;
    }

    /// <summary>Sounds that ship with the program; their folder is the sheet's name.</summary>
    internal static void AddSheet(string folder) => Stage.Sounds.AddSheet(folder, Path.Combine(ContentFolder.App, folder));
}
