using Larn.Game.Core.Audio;
using Larn.Game.Rhythm;
using Larn.Platform;
using Larn.Platform.Sound;

namespace Larn.Game.Live;

/// <summary>All that sounds during a live: the song, the notes, skills and jingles.</summary>
public sealed class LiveSounds : IDisposable
{
    // Each member is the name of its cue.
    public enum ENoteSeTable { Tap, TapGreat, Flick, HoldLoop, ComboLoss }

    public enum ESeTable { Blank, Skill }

    public enum EMeTable { Opening, LiveFailed, LiveClear, FullCombo, FullExcellent }

    private const string EffectSheet = "Sounds/live", TimingSheet = "Sounds/TimingAdjustMusic";

    private const double ChordSeconds = 0.03;

    private readonly SoundSystem sounds = Stage.Current.Sounds;
    private readonly SoundSource music, noteSe, holdLoop, se, me;
    private readonly List<int> loopLanes = [];
    private readonly Dictionary<string, double> lastPlayed = [];

    public LiveSounds()
    {
        music = sounds.AddSource("live");
        noteSe = sounds.AddSource("live", voices: 12);
        // Apart from the taps, so that no burst of them can take its voice.
        holdLoop = sounds.AddSource("live");
        se = sounds.AddSource("live", voices: 4);
        me = sounds.AddSource("live", voices: 2);
        SoundManager.AddSheet(EffectSheet);
        se.Sheet = me.Sheet = EffectSheet;
        holdLoop.Loop = true;
        SetNoteSeIndex(0);
    }

    public SoundStatus MusicStatus => music.Status;
    public float MusicSeconds => music.CueMilliseconds / 1000f;

    public void SetVolume(float musicVolume, float seVolume)
    {
        music.Volume = me.Volume = musicVolume;
        noteSe.Volume = holdLoop.Volume = se.Volume = seVolume;
    }

    public void SetNoteSeIndex(int index)
    {
        var sheet = $"Sounds/InGameNoteSe{index + 1:D2}";
        SoundManager.AddSheet(sheet);
        noteSe.Sheet = holdLoop.Sheet = sheet;
    }

    /// <summary>Selects the song of a live. False when it can't be played.</summary>
    public bool SetMusic(byte[] file, int liveId)
    {
        var sheet = $"Sounds/Id{liveId}";
        sounds.RemoveSheet(sheet);
        if (!sounds.AddSheet(sheet, file)) return false;
        (music.Sheet, music.Cue) = (sheet, "music");
        return music.HasCue("music");
    }

    public void SetTimingAdjustMusicCueSheet()
    {
        SoundManager.AddSheet(TimingSheet);
        music.Sheet = TimingSheet;
        music.Cue = "Music";
        music.Loop = true;
    }

    /// <param name="fromSeconds">Below 0 the song begins after so much silence; its clock runs all the while.</param>
    public Playback PlayMusic(double fromSeconds = 0, bool paused = false)
    {
        music.StartSeconds = fromSeconds;
        return music.Play(paused);
    }

    public void StopMusic() => music.Stop();

    /// <summary>Holds the effects; the song belongs to whoever plays it.</summary>
    public void SetPause(bool pause)
    {
        foreach (var source in (SoundSource[])[noteSe, holdLoop, se])
        {
            if (pause) source.Pause();
            else source.Resume();
        }
    }

    public void PlayNoteSe(ENoteSeTable sound) => PlayOnce(noteSe, sound.ToString());
    public void PlaySe(ESeTable sound) => PlayOnce(se, sound.ToString());
    public void PlayMe(EMeTable sound) => me.Play(sound.ToString());

    /// <summary>The notes of a chord sound as one, and so do their skills: twice the same would only be twice as loud.</summary>
    private void PlayOnce(SoundSource source, string cue)
    {
        var now = Stage.Current.Time.Now;
        if (now - lastPlayed.GetValueOrDefault(cue, double.NegativeInfinity) < ChordSeconds) return;
        lastPlayed[cue] = now;
        source.Play(cue);
    }

    /// <summary>What is heard when a note is judged, or when a press met none.</summary>
    public void PlayNoteSe(EJudgeRating rating, ENoteGimmickType kind, int lane)
    {
        if (rating == EJudgeRating.None) PlaySe(ESeTable.Blank);
        if (rating < EJudgeRating.Perfect) return;
        if (PlayHelpers.IsReleaseNote(kind)) StopLoopSe(lane);
        if (rating == EJudgeRating.Miss) return;
        if (kind == ENoteGimmickType.Hold) PlayHoldLoopSe(lane);
        PlayNoteSe(
            rating > EJudgeRating.Great ? ENoteSeTable.ComboLoss
            : PlayHelpers.IsFlickNote(kind) ? ENoteSeTable.Flick
            : rating == EJudgeRating.Perfect ? ENoteSeTable.Tap : ENoteSeTable.TapGreat);
    }

    /// <summary>One sound for all lanes that are held.</summary>
    public void PlayHoldLoopSe(int lane)
    {
        if (loopLanes.Count == 0) holdLoop.Play(nameof(ENoteSeTable.HoldLoop));
        loopLanes.Add(lane);
    }

    public void StopLoopSe(int lane)
    {
        if (loopLanes.Remove(lane) && loopLanes.Count == 0) holdLoop.Stop();
    }

    public void Dispose()
    {
        if (music.Sheet != "") sounds.RemoveSheet(music.Sheet);
        foreach (var source in (SoundSource[])[music, noteSe, holdLoop, se, me]) source.Dispose();
    }
}
