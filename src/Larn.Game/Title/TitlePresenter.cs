using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Title;

/// <summary>
/// The way into the game: hosts, account, login, tables, player. It has no picture, so that any scene can hold one, and ends
/// with its scene, wherever it stands. Nothing is tried again by itself: the player starts anew.
/// </summary>
public sealed partial class TitlePresenter : Node
{
    private readonly Subject<Exception> errors = new();
    private CancellationTokenSource way = new();

    private static LarnNetworkManager Network => LarnNetworkManager.Instance;
    private static NetworkData Account => LarnPlayData.Instance.NetworkData;
    private static UserData User => LarnPlayData.Instance.UserData;

    /// <summary>What ended the way. The player has already been told of a request that was refused or lost.</summary>
    public Observable<Exception> OnErrorObservable => errors;

    /// <summary>The tables have just been fetched by the scene that holds this one.</summary>
    public bool IsLoadedInitData { get; set; }

    /// <summary>Asks for what the title can do without; the player's tap asks again.</summary>
    public void Prepare() => _ = Follow(async () =>
    {
        try
        {
            await FindHosts();
            if (!User.IsLoadedRemoteAppConfig) await LoadRemoteAppConfig();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Info($"The title opens without the server: {error.Message}");
        }
    });

    /// <summary>The player tapped the title.</summary>
    public void Start() => _ = Follow(async () =>
    {
        if (await Manages(FindHosts, "Error") && await Manages(FindResources, "SignalError")) await Enter();
    });

    /// <summary>Goes on from the account on this device, or from the player's name when there is none.</summary>
    public void OnPressedStartButton() => _ = Follow(Enter);

    /// <summary>Straight to one place, without questions or scenes on the way.</summary>
    public void LeadTo(Action goal) => _ = Follow(async () =>
    {
        await FindHosts();
        await FindResources();
        if (Account.IsExistData) await Answer(Network.Initialize(DeviceRequests.Initialize(Account)));
        else await CreateUserData(NetworkData.CreateUuid());
        await Answer(LarnMasterDownLoader.LoadMasterData());
        await LoadMasters();
        await LoadPlayer();
        goal();
    });

    private static async Task<GetDomainResponse> FindHosts() => NetworkConfiguration.DomainResponse ??= await SimpleApiUtility.GetDomain().FirstAsync();

    private static Task<Unit> FindResources() => LarnResourceManager.Instance.Initialize().FirstAsync();

    private static async Task LoadRemoteAppConfig()
    {
        User.RemoteAppConfig = ProtocolJson.Read<RemoteAppConfig>(await LarnDownloader.Instance.GetRemoteAppConfigDat().FirstAsync());
        User.IsLoadedRemoteAppConfig = true;
    }

    /// <summary>A new way takes the place of the one that was being followed.</summary>
    private async Task Follow(Func<Task> steps)
    {
        way.Cancel();
        way = new();
        var mine = way.Token;
        try { await steps(); }
        catch (Exception) when (mine.IsCancellationRequested) { }
        catch (Exception error) { errors.OnNext(error); }
    }

    /// <summary>The answer; until it is there the player can't touch anything.</summary>
    private Task<T> Answer<T>(Observable<T> answer, double signAfter = 0) => answer.ShowLoading(signAfter).GuardAllInput().FirstAsync(way.Token);

    /// <summary>Whether the step succeeded; the player reads why not.</summary>
    private async Task<bool> Manages<T>(Func<Task<T>> step, string notice)
    {
        try
        {
            await Answer(Kept.Of(step), 1);
            return true;
        }
        catch (Exception error) when (!way.IsCancellationRequested)
        {
            Log.Warn(error.Message);
            var dialog = TextDialogBuilder.Create(notice, GlobalMenuController.EPriority.First);
            dialog.IsShowCloseButton = false;
            if (error is DomainException { Message: not "" }) dialog.BodyText = error.Message;
            GlobalMenuController.Instance.Add(dialog, isTop: true);
            return false;
        }
    }

    protected override void OnDestroyed() => way.Cancel();
}
