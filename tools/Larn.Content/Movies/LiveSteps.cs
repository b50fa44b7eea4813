using Larn.Content.Art;
using Larn.Content.Art.Dance;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Pictures;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>What is seen in a live, packed with the song: its video for those who only watch, and something calm behind the notes.</summary>
public sealed class LiveSteps(string root, Cast cast)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Songs = "content/scores/songs",
        Patterns = "content/scores/patterns.txt", Videos = "content/videos", Timing = "tools/Larn.Content/Music/Score.cs";
    private const int Beats = 8;

    private IEnumerable<int> Ids =>
        Directory.GetFiles(Path.Combine(root, Songs), "*.txt").Select(file => int.Parse(Path.GetFileNameWithoutExtension(file))).Order();

    public IEnumerable<Step> Movies() =>
        from id in Ids
        let song = $"{Songs}/{id}.txt"
        let script = Script.Read(Path.Combine(root, Videos, "usual.txt"), Path.Combine(root, Videos, $"{id}.txt"))
        let members = script.Dress(cast.Members)
        select new Step($"live-movie/{id}", [Art, Code, Videos, Timing, Patterns, song], output =>
        {
            var arrangement = new Arrangement(Score.Read(Path.Combine(root, song)), Music.Patterns.Read(Path.Combine(root, Patterns)));
            var mood = Mood.Of(arrangement.Score.Mood);
            using var troupe = new Troupe(members, id, mood, Moves.Read(Path.Combine(root, Videos, "moves.txt")));
            output.Write($"parts/live{id}.video", SongVideo.Make(arrangement, script, troupe));
            var (background, movie) = Calm(arrangement.Score, new Concert(mood, id), troupe.Accompany());
            output.Write($"parts/live{id}.movie", movie);
            output.Write($"parts/live{id}.png", background);
        }) { Long = true, Data = string.Join<Member>(';', members) };

    /// <summary>A concert that moves with the song's beat, and dancers where the notes leave them room.</summary>
    public static (byte[] Background, byte[] Movie) Calm(Score score, Concert concert, Action<Pen, float> dancers)
    {
        using var background = Studio.Render(1280, 720, canvas => Draw(new Pen(canvas), 0));
        return (Pack.Png(background), Reel.Loop(Beats * 60 / score.Bpm, score.Seconds, Draw));

        void Draw(Pen pen, float phase)
        {
            concert.Draw(pen, phase);
            dancers(pen, phase);
        }
    }

    public IEnumerable<Step> Archives() =>
        from id in Ids
        let download = new Download(EResourceType.LiveBg, id)
        let parts = (string[])[$"song{id}.ogg", $"live{id}.movie", $"live{id}.video", $"live{id}.png"]
        select new Step($"live/{id}", [.. parts.Select(part => $"artifacts/content/parts/{part}")], output =>
            output.Write(download.File, parts.Zip(["music", "movie", "video", "background"], (part, name) => (name, output.Part(part)))))
        { Serves = [download] };
}
