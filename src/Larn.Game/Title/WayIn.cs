using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Download;
using Larn.Game.Home;
using Larn.Game.Live;
using Larn.Game.LoginBonus;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Story;
using Larn.Game.Story.Members;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>
/// The way into the game: hosts, account, login, tables, player. It has no picture, so that any scene can hold one, and ends
/// with its scene, wherever it stands. Nothing is tried again by itself: the player starts anew.
/// </summary>
public sealed class WayIn : Node
{
    private CancellationTokenSource way = new();

    /// <summary>What ended the way. The player has already been told of a request that was refused or lost.</summary>
    public event Action<Exception>? Failed;

    /// <summary>The tables have just been fetched by the scene that holds this one.</summary>
    public bool HasFreshTables { get; set; }

    /// <summary>Asks for what the title can do without; the player's tap asks again.</summary>
    public void Prepare() => _ = Follow(async _ =>
    {
        try { await HostList.Load(); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Info($"The title opens without the server: {error.Message}");
            return;
        }
        await LoadRemoteAppConfig();
    });

    /// <summary>The player tapped the title.</summary>
    public void Start() => Lead(async cancel =>
    {
        if (await Manages(HostList.Load, "Error", cancel) && await Manages(Pictures.LoadCatalogue, "SignalError", cancel))
        {
            await Wait(LoadRemoteAppConfig(), cancel, 1);
            await Enter(cancel);
        }
    });

    /// <summary>Goes on from the account on this device, or from the player's name when there is none.</summary>
    public void GoOn() => Lead(Enter);

    /// <summary>From a scene that ends the tutorial, as if the player had just come over the title.</summary>
    public static void GoOnFrom(SceneBase scene)
    {
        var way = scene.Add(new WayIn { HasFreshTables = true });
        way.Failed += ReturnToTitle;
        way.GoOn();
    }

    /// <summary>For ways that are not followed at the title. Of a request that failed the player knows already.</summary>
    public static async void ReturnToTitle(Exception error)
    {
        Log.Error(error.Message);
        if (error is not RequestException) await Dialogs.TellOnce("ErrorReturnTitle");
        if (!Scenes.IsChanging) TitleScene.Open();
    }

    /// <summary>Straight to one place, without questions or scenes on the way.</summary>
    public void LeadTo(Func<Task> goal) => Lead(async cancel =>
    {
        await HostList.Load();
        await Pictures.LoadCatalogue();
        await LoadRemoteAppConfig();
        if (Account.IsDamaged) throw new InvalidDataException("The account on this device can't be read.");
        if (!Account.IsExistData) await Wait(NewAccount.Create(), cancel);
        var login = await Wait(Network.Send(DeviceRequests.Initialize(Account)), cancel);
        await Wait(TableUpdate.Run(), cancel);
        if (!await LoadTables())
        {
            // A damaged table has been dropped, and comes anew.
            await Wait(TableUpdate.Run(), cancel);
            await LoadTables();
        }
        if (login.tutorial) await Wait(SkipTutorial(), cancel);
        await Wait(PlayerLoading.Run(), cancel);
        if (!await new LeftOpenLive(cancel).SendResult()) await goal();
    });

    private static async Task SkipTutorial()
    {
        await Network.Send(new UpdateTutorialStep1Request("Larn"));
        await Network.Send(new UpdateTutorialStep2Request(Tables.UnitMaster.Masters.First(static card => card.InitialSelect == 1).GirlId));
        await Network.Send(new UpdateTutorialStep6Request());
    }

    /// <summary>Once a run. The game can do without, and asks again at the next chance.</summary>
    private static async Task LoadRemoteAppConfig()
    {
        if (Player.IsLoadedRemoteAppConfig) return;
        try { Player.RemoteAppConfig = ProtocolJson.Read<RemoteAppConfig>(await Downloads.GetRemoteAppConfig()); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Info($"The server's switches did not come: {error.Message}");
            return;
        }
        Player.IsLoadedRemoteAppConfig = true;
    }

    private async Task Enter(CancellationToken cancel)
    {
        if (!Account.IsExistData && Account.UUID == "")
        {
            if (!Account.IsDamaged || await Dialogs.Ask("DamagedAccount", spends: true)) AskName(Begin);
            return;
        }
        if (Account.UserId < 1) await Wait(NewAccount.Create(), cancel);
        await Login(cancel);
    }

    /// <summary>The first start on this device.</summary>
    private async Task Begin(string name, CancellationToken cancel)
    {
        // Once the account is there, a name that did not get through is all that is missing.
        if (!Account.IsExistData) await Wait(NewAccount.Create(), cancel);
        await Register(name, cancel);
    }

    /// <summary>The dialog keeps what the player has entered until the server has it.</summary>
    private static async Task Register(string name, CancellationToken cancel)
    {
        await Wait(NewAccount.Name(name), cancel, 1);
        _ = Dialogs.Close();
        FirstDownloadScene.Open();
    }

    private void AskName(Func<string, CancellationToken, Task> register) =>
        _ = Dialogs.Show(new NameRegistration { Registered = name => Lead(cancel => register(name, cancel)) });

    private async Task Login(CancellationToken cancel)
    {
        InitializeResponse login;
        try { login = await Wait(Network.Send(DeviceRequests.Initialize(Account)), cancel); }
        catch (NetworkException error) when (error.HttpError.status_code is ErrorCode.UnknownAccount or ErrorCode.MovedAccount)
        {
            if (!await Dialogs.Ask(error.HttpError.status_code == ErrorCode.MovedAccount ? "BeginAfterMove" : "BeginAnew", spends: true)) throw;
            Account.Forget();
            AskName(Begin);
            return;
        }
        Clock.Offset = login.timecop;
        var hasTables = await LoadTables();
        if (login.tutorial)
        {
            await GoToTutorial(hasTables, cancel);
            return;
        }
        if (!await IsUpToDate(hasTables, login.mstlist_version)) return;
        await Wait(PlayerLoading.Run(), cancel);
        Memory.Of<SpeechMemory>().HasGreeted = false;
        if (await new LeftOpenLive(cancel).TakeUp()) return;
        if (Memory.Of<LoginBonusMemory>().IsDue) LoginBonusScene.Open();
        else HomeScene.Open(EInformationTab.Information);
    }

    /// <summary>A new player goes on where the server saw them last.</summary>
    private async Task GoToTutorial(bool hasTables, CancellationToken cancel)
    {
        var tutorial = await Wait(Network.Send(new GetTutorialRequest()), cancel, 1);
        var done = (ETutorial)tutorial.tutorial_id;
        if (done == ETutorial.Start)
        {
            Network.SetResponseMasterVersion();
            AskName(Register);
        }
        else if (done == ETutorial.Nickname)
        {
            if (HasFreshTables) FirstMemberScene.Open();
            else FirstDownloadScene.Open();
        }
        else if (await IsUpToDate(hasTables, tutorial.mstlist_version))
        {
            await Wait(PlayerLoading.Run(), cancel);
            if (done == ETutorial.Unit) AdventureScene.OpenBeforeFirstLive();
            else if (done == ETutorial.LiveFinish) AdventureScene.OpenAfterFirstLive();
            else if (done == ETutorial.Adv1) MusicSelectScene.OpenTutorial(tutorial.supporter_data[0]);
            else if (await Wait(LiveStart.BeginFirst(tutorial.supporter_data[0]), cancel) is { } play) LiveScene.Open(play);
        }
    }

    /// <summary>Otherwise the player is told and sent to the download, which comes back here when everything is there.</summary>
    private static async Task<bool> IsUpToDate(bool hasTables, int version)
    {
        if (hasTables && Memory.Of<TableMemory>().ListVersion == version) return true;
        await Dialogs.Tell("UpdateData");
        FirstDownloadScene.Open();
        return false;
    }

    private static Task<bool> LoadTables()
    {
        var tables = Tables;
        return Stage.InBackground(tables.LoadMasterData);
    }

    /// <summary>The player can do nothing else until the way has ended, but answer what is asked on it.</summary>
    private void Lead(Func<CancellationToken, Task> steps) => _ = Follow(steps).GuardAllInput();

    /// <summary>A new way takes the place of the one that was being followed.</summary>
    private async Task Follow(Func<CancellationToken, Task> steps)
    {
        way.Cancel();
        way = new();
        var mine = way.Token;
        try { await steps(mine); }
        catch (Exception) when (mine.IsCancellationRequested) { }
        catch (Exception error) { Failed?.Invoke(error); }
    }

    /// <summary>Until the answer is there the player can't touch anything.</summary>
    private static Task<T> Wait<T>(Task<T> answer, CancellationToken cancel, double signAfter = 0) =>
        answer.Blocking(signAfter).WaitAsync(cancel);

    private static Task Wait(Task work, CancellationToken cancel, double signAfter = 0) => work.Blocking(signAfter).WaitAsync(cancel);

    /// <summary>Whether the step succeeded; the player reads why not.</summary>
    private static async Task<bool> Manages(Func<Task> step, string notice, CancellationToken cancel)
    {
        try
        {
            await Wait(step(), cancel, 1);
            return true;
        }
        catch (Exception error) when (!cancel.IsCancellationRequested)
        {
            Log.Warn(error.Message);
            var content = new TextContent(notice) { Priority = EPriority.First, IsOnTop = true };
            if (error is DomainException { Message: not "" }) content.Body = error.Message;
            _ = Dialogs.Show(content);
            return false;
        }
    }

    protected override void OnDestroyed() => way.Cancel();
}
