/*
 * Lists the steps that make gacha films, reward photos and the films of members, and names the
 * Download that each serves. Scripts and table rows are read while the steps are listed, so their
 * mistakes show before those films are drawn; the lambda in a step does the drawing later. Photos
 * and members' films carry their members in Data, because Sources do not name the cast. Steps from
 * Members read songs with output.Part, so the steps that write those parts must be complete first.
 */
using Larn.Content.Art;
using Larn.Content.Art.Dance;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Pictures;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>Films of the gacha, and of the members: a song that follows one of them, a little scene of her days, and her photo.</summary>
public sealed class FilmSteps(string root, Cast cast, Songbook book)
{
    /// <summary>
    /// Parts is where StepOutput.Part finds its files, written from the repository's root as
    /// Sources need it. Timing is named on its own because Score.cs lies outside Art and Code, yet
    /// a change in it must remake the films cut to a song.
    /// </summary>
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Tables = "content/tables",
        Parts = "artifacts/content/parts", Videos = "content/videos", Timing = "tools/Larn.Content/Music/Score.cs";

    private readonly Moves moves = Moves.Read(Path.Combine(root, Videos, "moves.txt"));

    private Script ScriptOf(string name, IReadOnlyCollection<string>? parts = null) =>
        new Script(moves, cast.Members).Add(Path.Combine(root, Videos, name), parts);

    public IEnumerable<Step> Gacha() =>
    [
        Gacha(1, Draw("single", stars: 1)),
        Gacha(2, Draw("multiple", stars: 10)),
        Gacha(3, static () => Reel.Loop(Wish.RoundSeconds, Wish.RoundSeconds, Wish.Glow, Reel.Large())),
    ];

    private static Step Gacha(int id, Func<byte[]> film)
    {
        var download = new Download(EResourceType.GachaMovie, id);
        return new($"gacha-movie/{id}", [Art, Code, Videos], output => output.Write(download.File, film())) { Serves = [download] };
    }

    /// <summary>Stars fall on those who come, and where they meet there is only light.</summary>
    private Func<byte[]> Draw(string part, int stars)
    {
        const float bpm = 150;
        var script = ScriptOf("draw.txt", ["single", "multiple"]);
        var (dancers, song) = (script.Dancers, script.Song.Whole);
        var shots = script.Of(part, dancers.Length);
        // Shots share the film evenly, counted in beats. At 150 beats a minute, 8 seconds hold 20
        // beats, so 4 shots would get 5 each.
        var beats = Wish.Seconds * bpm / 60 / shots.Count;
        return () =>
        {
            // Made only when the step runs, and disposed after Reel.Once has drawn all pictures
            // and returned their bytes.
            using var troupe = new Troupe(dancers, song, Mood.Rose, moves);
            // A shot counts beats from its own start, but the shine runs through the whole film,
            // so the beats of earlier shots are added again. With 5 beats a shot, beat 2 of the
            // second shot is beat 7, or 2.8 seconds.
            Action<Pen, float>[] films = [.. shots.Select((shot, number) =>
                troupe.Film(shot, beats, bpm, static _ => null, (pen, beat) => Wish.Shine(pen, (number * beats + beat) * 60 / bpm)))];
            // Reel calls this from several threads and in no fixed order, so a picture must depend
            // on its time alone and not on the one before.
            return Reel.Once(Wish.Seconds, (pen, time) =>
            {
                var beat = time * bpm / 60;
                // Min keeps a time that rounds up to the film's very end in the last shot instead
                // of past the array.
                var shot = Math.Min((int)(beat / beats), films.Length - 1);
                films[shot](pen, beat - shot * beats);
                Wish.Fall(pen, stars, time);
            });
        };
    }

    /// <summary>
    /// The photo is composed inside To, so a FormatException or ArgumentException from Photo.Of is
    /// told with the row's place in the table.
    /// </summary>
    public IEnumerable<Step> Photos() =>
        from row in Rows.Read(Path.Combine(root, Tables, "reward_image.csv"))
        let download = new Download(EResourceType.RewardImage, row.Id)
        let card = row["unit_data"].In(cast.Cards)
        let photo = row["unit_data"].To(_ => Photo.Of(cast, card))
        select new Step($"photo/{row.Id}", [Art, Code], output => output.Write(download.File, Reel.Still(photo)))
        { Serves = [download], Data = (cast.Members[card.Member], card) };

    /// <summary>Films with music: they are made after the songs.</summary>
    public IEnumerable<Step> Members() =>
    [
        .. from row in Rows.Read(Path.Combine(root, Tables, "focus_movie.csv")) select Focus(row),
        .. from row in Rows.Read(Path.Combine(root, Tables, "reward_movie.csv")) select Scene(row),
    ];

    /// <summary>The whole song, with her in its centre; behind the notes she dances on one side and is seen large on the other.</summary>
    private Step Focus(Row row)
    {
        var (id, download) = (row["music_id"].Whole, new Download(EResourceType.FocusMovie, row.Id));
        var (song, card) = (row["music_id"].In(book.Songs), row["unit_data"].In(cast.Cards));
        // True sorts before false and the sort is stable: dancers 3, 5, 7 with a card of member 5
        // become 5, 3, 7. Without her among the dancers the order stays as it was.
        var members = ScriptOf($"{id}.txt").Dancers.OrderByDescending(member => member.Id == card.Member).ToArray();
        var shots = SongVideo.Cut(song, ScriptOf("focus.txt"), members.Length);
        // The song's sound is a source as well, so a newly made song remakes this film.
        return new($"focus/{row.Id}", [Art, Code, Videos, Timing, Songbook.FileOf(id), Songbook.Patterns, $"{Parts}/song{id}.ogg"], output =>
        {
            var mood = song.Score.Mood;
            using var troupe = new Troupe(members, id, mood, moves);
            var (background, movie) = LiveSteps.Calm(song.Score, new Concert(mood, id), troupe.Follow());
            var video = SongVideo.Make(song, shots, troupe);
            output.Write(download.File, ("music", output.Part($"song{id}.ogg")), ("movie", movie), ("video", video), ("background", background));
        }) { Serves = [download], Long = true, Data = string.Join<Member>(';', members) };
    }

    /// <summary>What a member does on a day off, to the chorus of a song.</summary>
    private Step Scene(Row row)
    {
        const int bars = 8;
        // The row's card only tells which member is meant; her id then chooses the script, and
        // FirstCardOf the card she is dressed by.
        var (id, download) = (row["unit_data"].In(cast.Cards).Member, new Download(EResourceType.RewardMovie, row.Id));
        var script = ScriptOf($"scenes/{id}.txt", ["scene"]);
        // The song's number is needed twice: to name the chorus file and to find the score. A
        // number that the songbook lacks is told as a mistake in the script.
        var (song, score, shots) = (script.Song.Whole, script.Song.In(book.Songs).Score, script.Of("scene", 1));
        var member = cast.Dressed(cast.FirstCardOf(id));
        // The script's thing takes the place of her own, in a copy that serves this film alone.
        if (script.Thing is { } thing) member = member with { Thing = thing };
        return new($"reward/{row.Id}", [Art, Code, $"{Videos}/scenes/{id}.txt", $"{Videos}/moves.txt", $"{Parts}/chorus{song}.ogg"], output =>
        {
            using var troupe = new Troupe([member], song, score.Mood, moves) { ChangesClothes = false };
            // The length follows the song's tempo: with bars of 2 seconds, 8 bars last 16.
            var video = new SongVideo(score, bars, bars * score.BarSeconds, troupe);
            video.Add(shots, 0, bars);
            output.Write(download.File, video.ToBytes(output.Part($"chorus{song}.ogg")));
        }) { Serves = [download], Long = true, Data = member };
    }
}
