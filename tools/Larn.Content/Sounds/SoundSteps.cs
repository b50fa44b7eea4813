using Larn.Content.Build;
using Larn.Content.Music;

namespace Larn.Content.Sounds;

/// <summary>Songs with their charts, menu music, effects and note sounds, all made from the scores.</summary>
public sealed class SoundSteps(string root)
{
    private const string Code = "tools/Larn.Content/Music", Scores = "content/scores", Patterns = Scores + "/patterns.txt", Effects = Scores + "/effects.txt";

    public IEnumerable<Step> All() => [.. Songs(), .. Charts(), .. Loops(), .. Sheets()];

    private IEnumerable<Step> Songs() =>
        from file in Files("songs")
        let id = int.Parse(Path.GetFileNameWithoutExtension(file))
        select new Step($"song/{id}", [Code, Patterns, file], output =>
        {
            var song = Arrange(file);
            var sound = Mixer.Render(song, -14);
            output.Write($"parts/song{id}.ogg", OggFile.Encode(sound, song.Score.Title));
            var chorus = song.Sections.First(section => section.Section.Name == "chorus").FirstBar * song.Score.BarSeconds;
            var preview = Mixer.Excerpt(sound, chorus, 8 * song.Score.BarSeconds);
            output.Write($"host/resource/preview/{id}.zip", ("music.ogg", OggFile.Encode(preview, song.Score.Title)));
        }) { Long = true };

    /// <summary>A live has the number of its song; live 0, the tutorial, borrows the second one.</summary>
    private IEnumerable<Step> Charts() =>
        from live in Enumerable.Range(0, Files("songs").Count() + 1)
        let file = $"{Scores}/songs/{(live == 0 ? 2 : live)}.txt"
        select new Step($"chart/{live}", [Code, Patterns, file], output =>
            output.Write($"host/resource/live/{live:D8}/notes.bin", new ChartMaker(Arrange(file)).Make().ToBytes()));

    private IEnumerable<Step> Loops() =>
        from file in Files("loops")
        let cue = Path.GetFileNameWithoutExtension(file)
        select new Step($"loop/{cue}", [Code, Patterns, file], output =>
        {
            var loop = Arrange(file);
            output.Write($"app/Sounds/MenuBgm/{cue}.ogg", OggFile.Encode(Mixer.Render(loop, -16), loop.Score.Title, loop: true));
        }) { Long = true };

    private IEnumerable<Step> Sheets() =>
        from effect in Effect.ReadAll(Path.Combine(root, Effects))
        select new Step($"effect/{effect.Name}", [Code, Effects], output =>
        {
            output.Write($"app/Sounds/{effect.Name}.ogg", OggFile.Encode(Mixer.Render(effect.Notes, effect.Loudness, effect.Room, effect.Loop), effect.Name, effect.Loop > 0));
        });

    private Arrangement Arrange(string file) => new(Score.Read(Path.Combine(root, file)), Music.Patterns.Read(Path.Combine(root, Patterns)));

    private IEnumerable<string> Files(string kind) =>
        Directory.GetFiles(Path.Combine(root, Scores, kind), "*.txt").Order(StringComparer.Ordinal).Select(file => $"{Scores}/{kind}/{Path.GetFileName(file)}");
}
