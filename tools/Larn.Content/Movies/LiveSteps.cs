/*
 * Makes the pictures for a live in two rounds. Movies draws a video, a calm loop and a still
 * background for a song and leaves them under parts/; Archives then zips them with the song's
 * sound into the file that clients fetch. The steps of Movies, and those that write the sound,
 * must therefore be complete before the archives are made. FilmSteps uses Calm too, with other
 * dancers.
 */
using Larn.Content.Art;
using Larn.Content.Art.Dance;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Pictures;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>What is seen in a live, packed with the song: its video for those who only watch, and something calm behind the notes.</summary>
public sealed class LiveSteps(string root, Cast cast, Songbook book)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Videos = "content/videos",
        Timing = "tools/Larn.Content/Music/Score.cs";
    private const int Beats = 8;

    private readonly Moves moves = Moves.Read(Path.Combine(root, Videos, "moves.txt"));

    /// <summary>
    /// Scripts are read as the steps are enumerated, the usual one first and then the song's own.
    /// Data holds the dancers, because no source names the cast.
    /// </summary>
    public IEnumerable<Step> Movies() =>
        from id in book.Songs.Keys
        // The halls show it, so a song without one is told of here.
        let cover = Jacket.Of(id)
        let arrangement = book.Songs[id]
        let sections = arrangement.Score.Sections.Select(section => section.Name).ToHashSet()
        let usual = new Script(moves, cast.Members).Add(Path.Combine(root, Videos, "usual.txt"))
        let script = usual.Add(Path.Combine(root, Videos, $"{id}.txt"), sections)
        let members = script.Dancers
        let shots = SongVideo.Cut(arrangement, script, members.Length)
        select new Step($"live-movie/{id}", [Art, Code, Videos, Timing, Songbook.Patterns, Songbook.FileOf(id)], output =>
        {
            var mood = arrangement.Score.Mood;
            using var troupe = new Troupe(members, id, mood, moves);
            output.Write($"parts/live{id}.video", SongVideo.Make(arrangement, shots, troupe));
            var (background, movie) = Calm(arrangement.Score, new Concert(mood, id), troupe.Accompany());
            output.Write($"parts/live{id}.movie", movie);
            output.Write($"parts/live{id}.png", background);
        }) { Long = true, Data = string.Join<Member>(';', members) };

    /// <summary>A concert that moves with the song's beat, and dancers where the notes leave them room.</summary>
    public static (byte[] Background, byte[] Movie) Calm(Score score, Concert concert, Action<Pen, float> dancers)
    {
        // The still is the loop at phase 0, so it looks like the movie's first picture.
        using var background = Studio.Render(1280, 720, canvas => Draw(new Pen(canvas), 0));
        // One round lasts 8 beats, which is 4 seconds at 120 beats a minute, and is repeated for
        // the song's length.
        return (Pack.Png(background), Reel.Loop(Beats * 60 / score.Bpm, score.Seconds, Draw));

        // Serves both sizes in units of 1280 by 720, since Reel scales the canvas for its 800 by
        // 450 pictures by 0.625.
        void Draw(Pen pen, float phase)
        {
            concert.Draw(pen, phase);
            dancers(pen, phase);
        }
    }

    /// <summary>
    /// Parts and entry names are paired by position, so both lists must keep the same order. The
    /// parts are the only files in Sources, so an archive is remade when one of them changes.
    /// </summary>
    public IEnumerable<Step> Archives() =>
        from id in book.Songs.Keys
        let download = new Download(EResourceType.LiveBg, id)
        let parts = (string[])[$"song{id}.ogg", $"live{id}.movie", $"live{id}.video", $"live{id}.png"]
        select new Step($"live/{id}", [.. parts.Select(part => $"artifacts/content/parts/{part}")], output =>
            output.Write(download.File, parts.Zip(["music", "movie", "video", "background"], (part, name) => (name, output.Part(part)))))
        { Serves = [download] };
}
