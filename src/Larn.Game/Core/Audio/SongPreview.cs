using Larn.Platform;
using Larn.Platform.Sound;

namespace Larn.Game.Core.Audio;

/// <summary>Plays a part of a song from its downloaded sheet, fading in and out.</summary>
public sealed class SongPreview : Node
{
    private const float FadeSeconds = 0.5f;

    /// <summary>A chorus is the loudest part of its song; here it is as loud as the menus' music, which it takes the place of.</summary>
    private const float Level = 0.5f;

    private readonly SoundSource source = Stage.Sounds.AddSource("previews", voices: 2);
    private readonly HashSet<string> addCueSheetList = [];
    private Playback playing;
    private int playingId;

    public SongPreview() => source.FadeInSeconds = source.FadeOutSeconds = FadeSeconds;

    public void SetSoundVolume(float volume) => source.Volume = volume * Level;

    /// <summary>One that plays already goes on.</summary>
    public Playback Play(string path, int previewId, bool isLoop)
    {
        if (previewId == playingId && playing.IsPlaying && source.Loop == isLoop) return playing;
        playingId = previewId;
        var sheet = $"music{previewId}";
        if (Stage.Sounds.AddSheet(sheet, path)) addCueSheetList.Add(sheet);
        source.Stop();
        (source.Sheet, source.Loop) = (sheet, isLoop);
        return playing = source.Play("music");
    }

    /// <summary>Ends when the preview has faded out.</summary>
    public Task Stop()
    {
        playingId = 0;
        source.Stop();
        var stopped = playing;
        return Waiting.Until(() => !stopped.IsPlaying);
    }

    public void AllRemoveCueSheet()
    {
        foreach (var sheet in addCueSheetList) Stage.Sounds.RemoveSheet(sheet);
        addCueSheetList.Clear();
    }
}
