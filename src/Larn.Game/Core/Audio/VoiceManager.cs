using Larn.Platform;
using Larn.Platform.Sound;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Core.Audio;

/// <summary>The members' voices, each from a downloaded sheet, and the calls of the title. One member speaks at a time.</summary>
public sealed class VoiceManager : Node
{
    /// <summary>Each member begins the names of its cues.</summary>
    public enum ETitleCallTable { com, title }

    private const string TitleCallSheetName = "Sounds/TitleCallVoice";

    private readonly SoundSource member = Stage.Sounds.AddSource("voices"), title = Stage.Sounds.AddSource("voices");
    private Playback playing;

    public VoiceManager()
    {
        SoundManager.AddSheet(TitleCallSheetName);
        title.Sheet = TitleCallSheetName;
    }

    public void SetSoundVolume(float volume) => member.Volume = title.Volume = volume;

    public Playback PlayTitleCall(ETitleCallTable table, int id, bool isLoop = false)
    {
        title.Loop = isLoop;
        return title.Play($"{table}_{id:D2}");
    }

    public bool IsSpeaking => playing.IsPlaying;

    /// <summary>Fetches the voice lines of a member, as far as they aren't here yet.</summary>
    public async Task Load(int girlId)
    {
        var path = await Downloads.Get(EResourceType.Voice, girlId);
        Stage.Sounds.AddSheet(SheetOf(girlId), await Stage.InBackground(() => CueSheet.Open(path)));
    }

    /// <summary>Makes the voice lines of a member known, once.</summary>
    public void AddCueSheet(string path, int girlId) => Stage.Sounds.AddSheet(SheetOf(girlId), path);

    /// <summary>Does nothing while another line is being spoken.</summary>
    public void Play(int girlId, int id, bool isLoop = false)
    {
        if (playing.IsPlaying) return;
        (member.Sheet, member.Loop) = (SheetOf(girlId), isLoop);
        playing = member.Play($"vo_{girlId:D4}_{id:D2}");
    }

    public void Stop()
    {
        member.Stop();
        title.Stop();
    }

    private static string SheetOf(int girlId) => $"vo_{girlId}";
}
