using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Movies;
using Larn.Platform.Views;

namespace Larn.Game.Live;

/// <summary>What lies behind the notes: the song's movie, or its picture where there is no movie or the player wants none.</summary>
public sealed class LiveMovie : Node
{
    private readonly LiveArchive archive;
    private readonly Node screen;
    private readonly MoviePlayer? player;

    /// <param name="songTime">The movie keeps to it, through every pause and jump.</param>
    public LiveMovie(PlayContext context, LiveArchive archive, Func<double> songTime)
    {
        this.archive = archive;
        Fill();
        Touchable = false;
        screen = Add(new Node().Fill());
        if (context.LiveMode == ELiveMode.Mv) Add(Filter).Fill();
        else Add(new Painted(new Plain(Skin.Rgb(0))) { Alpha = context.Options.FilterStrength / 10f }).Fill();
        if (context.Options.IsInGameStaticMode || archive.Movie is not { } movie)
        {
            ShowStill();
            return;
        }
        player = Own(new MoviePlayer(Stage.Sounds, Stage.Busy) { Clock = songTime, Size = new((int)Stage.Width, (int)Stage.Height), Volume = 0 });
        player.SetFile(movie);
        player.Play();
        screen.Add(new MovieView(player)).Fill();
    }

    /// <summary>For viewers of the movie alone.</summary>
    public MovieFilter Filter { get; } = new();

    /// <summary>There is something to see, be it only a plain stage.</summary>
    public bool IsReady => player is not { Status: MovieStatus.Preparing };

    protected override void Update()
    {
        if (player is not { Status: not MovieStatus.Error }) return;
        player.Update();
        if (player.Status == MovieStatus.Error) ShowStill();
    }

    private void ShowStill()
    {
        screen.DestroyChildren();
        try
        {
            if (archive.Background is { } picture)
            {
                screen.Add(new Image { Picture = Picture.Decode(picture, "background") }).Fill();
                return;
            }
        }
        catch (InvalidDataException error)
        {
            Log.Warn(error.Message);
        }
        screen.Add(new DuskScene());
    }
}
