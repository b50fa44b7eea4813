using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Pictures;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Movies;

/// <summary>Films of the gacha, and of the members: a member in front of the song's concert, her own short film, and her photo.</summary>
public sealed class FilmSteps(string root, Cast cast)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Movies", Tables = "content/tables",
        Parts = "artifacts/content/parts";

    public IEnumerable<Step> Gacha() =>
    [
        Gacha(1, () => Reel.Once(Wish.Seconds, Wish.Fall(1))),
        Gacha(2, () => Reel.Once(Wish.Seconds, Wish.Fall(10))),
        Gacha(3, () => Reel.Loop(Wish.RoundSeconds, Wish.RoundSeconds, Wish.Glow)),
    ];

    private static Step Gacha(int id, Func<byte[]> film)
    {
        var download = new Download(EResourceType.GachaMovie, id);
        return new($"gacha-movie/{id}", [Art, Code], output => output.Write(download.File, film())) { Serves = [download] };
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
        .. from row in Rows.Read(Path.Combine(root, Tables, "reward_movie.csv")) select Reward(row),
    ];

    private Step Focus(Row row)
    {
        var (song, member, download) = (int.Parse(row["music_id"]), cast.Dressed(int.Parse(row["unit_data"])),
            new Download(EResourceType.FocusMovie, row.Id));
        var (score, music, background) = (ScoreOf(song), $"song{song}.ogg", $"live{song}.png");
        return new($"focus/{row.Id}", [Art, Code, $"{Parts}/{music}", $"{Parts}/{background}"], output =>
        {
            using var dancer = new Dancer(member);
            var concert = new Concert(Mood.Of(score.Mood), song);
            var film = Reel.Loop(Dancer.Beats * 60 / score.Bpm, score.Seconds, (pen, phase) =>
            {
                concert.Draw(pen, phase);
                dancer.Draw(pen, phase, 640, 900, 1.02f);
            });
            output.Write(download.File, ("music", output.Part(music)), ("movie", film), ("background", output.Part(background)));
        }) { Serves = [download], Long = true, Data = (member, score.Mood) };
    }

    /// <summary>The chorus of her group's song, in the place that her cards know.</summary>
    private Step Reward(Row row)
    {
        var download = new Download(EResourceType.RewardMovie, row.Id);
        var card = cast.Cards[int.Parse(row["unit_data"])];
        var (member, place) = (cast.Dressed(card.Id), cast.Cards[card.Member * 100 + 1].Scene);
        var song = (int)member.Group + 1;
        var score = ScoreOf(song);
        return new($"reward/{row.Id}", [Art, Code, $"{Parts}/chorus{song}.ogg"], output =>
        {
            using var dancer = new Dancer(member);
            using var scene = Studio.Render(1280, 720, canvas => Places.Of(place)(new Pen(canvas)));
            output.Write(download.File, Reel.Loop(Dancer.Beats * 60 / score.Bpm, 8 * score.BarSeconds, (pen, phase) =>
            {
                pen.Canvas.DrawImage(scene, 0, 0, SkiaSharp.SKSamplingOptions.Default);
                dancer.Draw(pen, phase, 640, 860, 0.96f);
                pen.Notes(phase, Palette.Of(member.Group));
            }, output.Part($"chorus{song}.ogg")));
        }) { Serves = [download], Long = true, Data = (member, place) };
    }

    private Score ScoreOf(int song) => Score.Read(Path.Combine(root, $"content/scores/songs/{song}.txt"));
}
