using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Gacha;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Download;

/// <summary>Fetches the tables and the films that the game can't start without, and then goes on from where the title stopped.</summary>
public sealed class FirstDownloadScene : SceneBase
{
    private const int LoadImageCount = 5;

    private readonly WayIn title = new();
    private readonly PictureCarousel pictures = new(896, 504) { AutoScrollSecond = 5 };
    private readonly DownloadProgress view = new();
    private CancellationTokenSource run = new();

    private FirstDownloadScene()
    {
        Content = [new DuskScene(), title, pictures.Around(640, 288), view.Around(640, 640)];
        title.Failed += Tell;
    }

    public static void Open() => Scenes.Change(ESceneType.DataDL, static () => new FirstDownloadScene());

    /// <summary>By the tables at hand; before the first update that is all of them.</summary>
    private static EGachaMovie[] MissingMovies =>
        Array.FindAll(Enum.GetValues<EGachaMovie>(), static movie => !Downloads.Has(EResourceType.GachaMovie, (int)movie));

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        var order = Enumerable.Range(1, LoadImageCount).ToArray();
        Random.Shared.Shuffle(order);
        pictures.SetPictures(await Task.WhenAll(order.Select(static number => Pictures.Get($"Images/first_dl_{number:D2}"))));
    }

    protected internal override void OnRevealed() => Load();

    protected internal override void OnAskedAgain() => Load();

    /// <summary>A new run takes the place of the one before: the server has changed again meanwhile.</summary>
    private async void Load()
    {
        run.Cancel();
        run = new();
        var mine = run.Token;
        try { await Fetch(mine); }
        catch (Exception) when (mine.IsCancellationRequested) { }
        catch (Exception error) { Tell(error); }
    }

    private async Task Fetch(CancellationToken cancel)
    {
        var progress = new Progress<float>(part =>
        {
            if (!cancel.IsCancellationRequested) view.SetData(part);
        });
        view.SetData(0);
        view.SetCount(0, 1 + MissingMovies.Length);
        // The server may have new pictures too.
        await Pictures.LoadCatalogue();
        await TableUpdate.Run(progress).WaitAsync(cancel);
        var tables = Tables;
        if (!await Stage.InBackground(tables.LoadMasterData)) throw new InvalidDataException("Tables are missing after their update.");
        var movies = MissingMovies;
        for (var i = 0; i < movies.Length; i++)
        {
            view.SetCount(1 + i, 1 + movies.Length);
            await Downloads.Get(EResourceType.GachaMovie, (int)movies[i], progress).WaitAsync(cancel);
        }
        view.SetCount(1 + movies.Length, 1 + movies.Length);
        view.SetData(1);
        title.HasFreshTables = true;
        title.GoOn();
    }

    /// <summary>Of a refusal that leads elsewhere the player has been told already.</summary>
    private static async void Tell(Exception error)
    {
        if (error is MaintenanceException or VersionMismatchException) return;
        if (error is NetworkException refused && refused.Is(EErrorType.mstlist_versionup)) return;
        Log.Warn(error.ToString());
        await Dialogs.Tell("DownloadMiss");
        TitleScene.Open();
    }

    protected override void OnDestroyed() => run.Cancel();
}
