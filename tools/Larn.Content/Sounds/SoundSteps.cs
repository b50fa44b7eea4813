using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Sounds;

/// <summary>Songs with their charts, menu music, effects and note sounds, all made from the scores.</summary>
public sealed class SoundSteps(string root)
{
    private const string Code = "tools/Larn.Content/Music", Scores = "content/scores", Patterns = Scores + "/patterns.txt", Tables = "content/tables";

    public IEnumerable<Step> All() => [.. Songs(), .. Charts(), .. Loops(), .. Effects()];

    private IEnumerable<Step> Songs() =>
        from file in Files("songs")
        let id = int.Parse(Path.GetFileNameWithoutExtension(file))
        select new Step($"song/{id}", [Code, Patterns, file], output =>
        {
            var song = Arrange(file);
            var sound = Mixer.Render(song, -14);
            output.Write($"parts/song{id}.ogg", OggFile.Encode(sound, song.Score.Title));
            var chorus = song.Sections.First(section => section.Section.Name == "chorus").FirstBar * song.Score.BarSeconds;
            var preview = OggFile.Encode(Mixer.Excerpt(sound, chorus, 8 * song.Score.BarSeconds), song.Score.Title);
            output.Write($"parts/chorus{id}.ogg", preview);
            output.Write(new Download(EResourceType.PreviewSound, id).File, ("music.ogg", preview));
        }) { Long = true, Serves = [new(EResourceType.PreviewSound, id)] };

    /// <summary>Every live has a chart of its own file, though several may share a song.</summary>
    private IEnumerable<Step> Charts() =>
        from row in Rows.Read(Path.Combine(root, Tables, "live.csv"))
        let file = $"{Scores}/songs/{row["music_id"]}.txt"
        let download = new Download(EResourceType.LiveData, row.Id)
        select new Step($"chart/{row.Id}", [Code, Patterns, file], output =>
            output.Write(download.File, new ChartMaker(Arrange(file)).Make().ToBytes())) { Serves = [download] };

    private IEnumerable<Step> Loops() =>
        from file in Files("loops")
        let cue = Path.GetFileNameWithoutExtension(file)
        select new Step($"loop/{cue}", [Code, Patterns, file], output =>
        {
            var loop = Arrange(file);
            var sheet = cue == "Music" ? "TimingAdjustMusic" : "MenuBgm";
            output.Write($"app/Sounds/{sheet}/{cue}.ogg", OggFile.Encode(Mixer.Render(loop, -16), loop.Score.Title, loop: true));
        }) { Long = true };

    private IEnumerable<Step> Effects() =>
        from effect in Effect.ReadAll(Path.Combine(root, Scores, "effects.txt"))
        select new Step($"effect/{effect.Name}", [Code], output =>
        {
            var sound = Mixer.Render(effect.Notes, effect.Loudness, effect.Room, effect.Loop);
            output.Write($"app/Sounds/{effect.Name}.ogg", OggFile.Encode(sound, Path.GetFileName(effect.Name), effect.Loop > 0));
        }) { Data = string.Join(';', effect.Notes) + effect };

    private Arrangement Arrange(string file) => new(Score.Read(Path.Combine(root, file)), Music.Patterns.Read(Path.Combine(root, Patterns)));

    private IEnumerable<string> Files(string kind) =>
        Directory.GetFiles(Path.Combine(root, Scores, kind), "*.txt").Order(StringComparer.Ordinal)
            .Select(file => $"{Scores}/{kind}/{Path.GetFileName(file)}");
}
