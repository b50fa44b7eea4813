using Larn.Content.Art;
using Larn.Content.Art.Dance;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Pictures;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>What plays behind the notes: a concert in the song's colours that moves with its beat, packed with the song itself.</summary>
public sealed class LiveSteps(string root, Cast cast)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Songs = "content/scores/songs",
        Patterns = "content/scores/patterns.txt", Videos = "content/videos";
    private const int Beats = 8;

    private IEnumerable<int> Ids => Enumerable.Range(1, Directory.GetFiles(Path.Combine(root, Songs), "*.txt").Length);

    /// <summary>The video of the song for those who only watch; behind the notes a calm concert, with the dancers to both sides.</summary>
    public IEnumerable<Step> Movies() =>
        from id in Ids
        let song = $"{Songs}/{id}.txt"
        let script = Script.Read(Path.Combine(root, Videos, "usual.txt"), Path.Combine(root, Videos, $"{id}.txt"))
        let members = script.Cast.Select(member => cast.Members[member] with { Outfit = script.Outfit, Detail = script.Detail }).ToArray()
        select new Step($"live-movie/{id}", [Art, Code, Videos, Patterns, song], output =>
        {
            var arrangement = new Arrangement(Score.Read(Path.Combine(root, song)), Music.Patterns.Read(Path.Combine(root, Patterns)));
            var (score, mood) = (arrangement.Score, Mood.Of(arrangement.Score.Mood));
            using var troupe = new Troupe(members, mood, Moves.Read(Path.Combine(root, Videos, "moves.txt")));
            output.Write($"parts/live{id}.video", SongVideo.Make(arrangement, script, troupe));

            var (concert, dancers) = (new Concert(mood, id), troupe.Accompany());
            output.Write($"parts/live{id}.movie", Reel.Loop(Beats * 60 / score.Bpm, score.Seconds, Draw));
            output.Write($"parts/live{id}.png", Studio.Render(1280, 720, canvas => Draw(new Pen(canvas), 0)));

            void Draw(Pen pen, float phase)
            {
                concert.Draw(pen, phase);
                dancers(pen, phase);
            }
        }) { Long = true, Data = string.Join<Member>(';', members) };

    public IEnumerable<Step> Archives() =>
        from id in Ids
        let download = new Download(EResourceType.LiveBg, id)
        let parts = (string[])[$"song{id}.ogg", $"live{id}.movie", $"live{id}.video", $"live{id}.png"]
        select new Step($"live/{id}", [.. parts.Select(part => $"artifacts/content/parts/{part}")], output =>
            output.Write(download.File, parts.Zip(["music", "movie", "video", "background"], (part, name) => (name, output.Part(part)))))
        { Serves = [download] };
}
