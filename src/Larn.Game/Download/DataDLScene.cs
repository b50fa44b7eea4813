using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.Net.LarnDownloader;

namespace Larn.Game.Download;

/// <summary>Fetches the tables and the films that the game can't start without, and then goes on from where the title stopped.</summary>
public sealed class DataDLScene : SceneBase
{
    private const int LoadImageCount = 5;

    private readonly TitlePresenter title = new();
    private readonly PictureCarousel pictures = new(896, 504) { AutoScrollSecond = 5 };
    private readonly DataDLView view = new();
    private CancellationTokenSource run = new();

    public DataDLScene()
    {
        Content = [new DuskScene(), title, pictures.Around(640, 288), view.Around(640, 640)];
        title.OnErrorObservable.Subscribe(OnErrorEvent);
        ChangeSameScnene.Subscribe(_ => Load());
    }

    /// <summary>By the tables at hand; before the first update that is all of them.</summary>
    private static eGachaMovieType[] MissingMovies => Array.FindAll(Enum.GetValues<eGachaMovieType>(), movie => !LarnDownloader.Instance.GachaMovieExist(movie));

    public override void OnCreateScene(SceneContext? context)
    {
        base.OnCreateScene(context);
        TopUIPresenter.Instance.Hide();
        GlobalNavigationPresenter.Instance.Hide();
        // The server may have new pictures too. Without its list those known so far will do.
        LarnResourceManager.Instance.Initialize();
        IsPrepare = false;
        ShowPictures();
    }

    public override void OnFinishedFadeIn() => Load();

    private async void ShowPictures()
    {
        var order = Enumerable.Range(1, LoadImageCount).ToArray();
        Random.Shared.Shuffle(order);
        var loads = order.Select(static number => LarnResourceManager.Instance.LoadResource($"Images/first_dl_{number:D2}", eResGroup.Common).FirstAsync());
        try { pictures.SetPictures(await Task.WhenAll(loads)); }
        finally { IsPrepare = true; }
    }

    /// <summary>A new run takes the place of the one before: the server has changed again meanwhile.</summary>
    private async void Load()
    {
        run.Cancel();
        run = new();
        var mine = run.Token;
        try { await Fetch(mine); }
        catch (Exception) when (mine.IsCancellationRequested) { }
        catch (Exception error) { OnErrorEvent(error); }
    }

    private async Task Fetch(CancellationToken cancel)
    {
        var progress = new Progress<float>(part =>
        {
            if (!cancel.IsCancellationRequested) view.SetData(part);
        });
        view.SetData(0);
        view.SetCount(0, 1 + MissingMovies.Length);
        await LarnMasterDownLoader.LoadMasterData(progress).FirstAsync(cancel);
        if (!await Stage.InBackground(LarnGameDataManager.Instance.LoadMasterData)) throw new InvalidDataException("Tables are missing after their update.");
        var movies = MissingMovies;
        for (var i = 0; i < movies.Length; i++)
        {
            view.SetCount(1 + i, 1 + movies.Length);
            await LarnDownloader.Instance.GetGachaMovie(movies[i], progress: progress).FirstAsync(cancel);
        }
        view.SetCount(1 + movies.Length, 1 + movies.Length);
        view.SetData(1);
        title.IsLoadedInitData = true;
        title.OnPressedStartButton();
    }

    /// <summary>Of a refusal that leads elsewhere the player has been told already.</summary>
    private static void OnErrorEvent(Exception error)
    {
        if (error is MaintenanceException or VersionMisMatchException || error is NetworkException refused && refused.Is(EErrorType.mstlist_versionup)) return;
        Log.Warn(error.ToString());
        OutGameDialogUtility.ShowYesOnlyDialog("DownloadMiss", static () => SceneManager.Instance.ChangeScene(ESceneType.Title));
    }

    protected override void OnDestroyed() => run.Cancel();
}
