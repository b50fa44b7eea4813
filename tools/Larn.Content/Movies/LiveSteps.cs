using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>What plays behind the notes: a concert in the song's colours that moves with its beat, packed with the song itself.</summary>
public sealed class LiveSteps(string root)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Songs = "content/scores/songs";
    private const int Beats = 8;

    private IEnumerable<int> Ids => Enumerable.Range(1, Directory.GetFiles(Path.Combine(root, Songs), "*.txt").Length);

    public IEnumerable<Step> Movies() =>
        from id in Ids
        let file = $"{Songs}/{id}.txt"
        let score = Score.Read(Path.Combine(root, file))
        select new Step($"live-movie/{id}", [Art, Code], output =>
        {
            var concert = new Concert(Mood.Of(score.Mood), id);
            output.Write($"parts/live{id}.movie", Reel.Loop(Beats * 60 / score.Bpm, score.Seconds, concert.Draw));
            output.Write($"parts/live{id}.png", Studio.Render(1280, 720, canvas => concert.Draw(new Pen(canvas))));
        }) { Long = true, Data = (score.Mood, score.Bpm, score.Seconds) };

    public IEnumerable<Step> Archives() =>
        from id in Ids
        let download = new Download(EResourceType.LiveBg, id)
        let parts = (string[])[$"song{id}.ogg", $"live{id}.movie", $"live{id}.png"]
        select new Step($"live/{id}", [.. parts.Select(part => $"artifacts/content/parts/{part}")], output =>
            output.Write(download.File, parts.Zip(["music", "movie", "background"], (part, name) => (name, output.Part(part)))))
        { Serves = [download] };
}
