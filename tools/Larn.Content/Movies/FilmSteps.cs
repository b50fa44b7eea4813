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
public sealed class FilmSteps(string root, Cast cast)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Tables = "content/tables",
        Parts = "artifacts/content/parts", Videos = "content/videos", Songs = "content/scores/songs", Patterns = "content/scores/patterns.txt",
        Timing = "tools/Larn.Content/Music/Score.cs";

    public IEnumerable<Step> Gacha() =>
    [
        Gacha(1, () => Draw("single", stars: 1)),
        Gacha(2, () => Draw("multiple", stars: 10)),
        Gacha(3, static () => Reel.Loop(Wish.RoundSeconds, Wish.RoundSeconds, Wish.Glow)),
    ];

    private static Step Gacha(int id, Func<byte[]> film)
    {
        var download = new Download(EResourceType.GachaMovie, id);
        return new($"gacha-movie/{id}", [Art, Code, Videos], output => output.Write(download.File, film())) { Serves = [download] };
    }

    /// <summary>Stars fall on those who come, and where they meet there is only light.</summary>
    private byte[] Draw(string part, int stars)
    {
        const float bpm = 150;
        var script = Script.Read(Path.Combine(root, Videos, "draw.txt"));
        using var troupe = new Troupe(script.Dress(cast.Members), script.Song, Mood.Rose, Moves.Read(Path.Combine(root, Videos, "moves.txt")));
        var shots = script.Of(part);
        var beats = Wish.Seconds * bpm / 60 / shots.Count;
        Action<Pen, float>[] films = [.. shots.Select(shot => troupe.Film(shot, beats, bpm, static _ => null))];
        return Reel.Once(Wish.Seconds, (pen, time) =>
        {
            var beat = time * bpm / 60;
            var shot = Math.Min((int)(beat / beats), films.Length - 1);
            films[shot](pen, beat - shot * beats);
            Wish.Fall(pen, stars, time);
        });
    }

    public IEnumerable<Step> Photos() =>
        from row in Rows.Read(Path.Combine(root, Tables, "reward_image.csv"))
        let download = new Download(EResourceType.RewardImage, row.Id)
        let card = cast.Cards[int.Parse(row["unit_data"])]
        select new Step($"photo/{row.Id}", [Art, Code], output => output.Write(download.File, Reel.Still(pen => Photo.Draw(pen, cast, card))))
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
        var (id, download) = (int.Parse(row["music_id"]), new Download(EResourceType.FocusMovie, row.Id));
        var card = cast.Cards[int.Parse(row["unit_data"])];
        var (song, focus) = ($"{Songs}/{id}.txt", Script.Read(Path.Combine(root, Videos, "focus.txt")));
        var script = Script.Read(Path.Combine(root, Videos, $"{id}.txt"));
        var members = script.Dress(cast.Members).OrderByDescending(member => member.Id == card.Member).ToArray();
        return new($"focus/{row.Id}", [Art, Code, Videos, Timing, song, Patterns, $"{Parts}/song{id}.ogg"], output =>
        {
            var arrangement = new Arrangement(Score.Read(Path.Combine(root, song)), Music.Patterns.Read(Path.Combine(root, Patterns)));
            var mood = Mood.Of(arrangement.Score.Mood);
            using var troupe = new Troupe(members, id, mood, Moves.Read(Path.Combine(root, Videos, "moves.txt")));
            var (background, movie) = LiveSteps.Calm(arrangement.Score, new Concert(mood, id), troupe.Follow());
            var video = SongVideo.Make(arrangement, focus, troupe);
            output.Write(download.File, ("music", output.Part($"song{id}.ogg")), ("movie", movie), ("video", video), ("background", background));
        }) { Serves = [download], Long = true, Data = string.Join<Member>(';', members) };
    }

    /// <summary>What a member does on a day off, to the chorus of a song.</summary>
    private Step Scene(Row row)
    {
        const int bars = 8;
        var (id, download) = (cast.Cards[int.Parse(row["unit_data"])].Member, new Download(EResourceType.RewardMovie, row.Id));
        var file = $"{Videos}/scenes/{id}.txt";
        var script = Script.Read(Path.Combine(root, file));
        // Her first card shows her on a day off.
        var member = cast.Dressed(id * 100 + 1);
        if (script.Thing is { } thing) member = member with { Thing = thing };
        return new($"reward/{row.Id}", [Art, Code, file, $"{Videos}/moves.txt", $"{Parts}/chorus{script.Song}.ogg"], output =>
        {
            var score = Score.Read(Path.Combine(root, $"{Songs}/{script.Song}.txt"));
            using var troupe = new Troupe([member], script.Song, Mood.Of(score.Mood), Moves.Read(Path.Combine(root, Videos, "moves.txt")))
            {
                ChangesClothes = false,
            };
            var video = new SongVideo(score, bars, bars * score.BarSeconds, troupe);
            video.Add(script.Of("scene"), 0, bars);
            output.Write(download.File, video.ToBytes(output.Part($"chorus{script.Song}.ogg")));
        }) { Serves = [download], Long = true, Data = member };
    }
}
