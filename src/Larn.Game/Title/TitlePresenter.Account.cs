/*
 * Makes the account of a new player and sends the name. The dialog hands the name to Begin, which
 * creates the account if there is none, measures the sound latency, registers the name and goes on
 * to Login. What the server gives is saved step by step, so a break midway loses only the steps
 * still to come.
 */
using Larn.Game.Data.Player;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Platform;
using Larn.Platform.Sound;
using R3;

namespace Larn.Game.Title;

/// <summary>A new account and the player's name.</summary>
public sealed partial class TitlePresenter
{
    /// <summary>Desktops have no push service.</summary>
    private const string DeviceToken = "";

    /// <summary>
    /// What to do with the name comes from the caller. The dialog has no close button and isn't
    /// closed here: RegistName takes it away.
    /// </summary>
    private void ShowNameRegistDialog(Func<string, Task> register)
    {
        var content = new UserNameRegistContent();
        content.OnClickedRegistButton.Subscribe(name => _ = Follow(() => register(name)));
        var builder = RichDialogBuilder.Create("NameRegistDialog");
        (builder.ContentObject, builder.IsShowCloseButton) = (content, false);
        GlobalMenuController.Instance.Add(builder);
    }

    /// <summary>The first start on this device.</summary>
    private async Task Begin(string name)
    {
        // Once the account is there, a name that did not get through is all that is missing.
        if (!Account.IsExistData) await CreateUserData(NetworkData.CreateUuid());
        await RegistName(name);
    }

    private async Task CreateUserData(string uuid)
    {
        var made = await Answer(Network.CreateId(DeviceRequests.CreateId(DeviceToken, uuid)));
        User.UserGameStructure = made.user_game_structure;
        (Account.UUID, Account.UserToken, Account.DeviceToken) = (uuid, made.user_token, DeviceToken);
        (Account.UserId, Account.PublicUserId) = (made.user_id, made.user_game_structure.friend_id);
        // Saved before the latency is measured, so that trouble there can't cost the player the
        // new account.
        LarnSaveData.SaveNetworkData();
        LarnSaveData.SaveOptionalData();
        Network.SetUserId(made.user_id);
        await EstimateLatency();
    }

    private async Task EstimateLatency()
    {
        var estimator = new LatencyEstimator(Stage.Sounds);
        estimator.Start();
        // Looks at the estimator once a frame. An error ends the wait as well, so a failed
        // measurement doesn't hold up the start.
        await Answer(Observable.EveryUpdate().Where(_ => estimator.Status is LatencyStatus.Done or LatencyStatus.Error));
        // Milliseconds to seconds: 85 is kept as 0.085.
        User.SavingUserData.EstimatedLatencySec = estimator.Milliseconds / 1000f;
        estimator.Stop();
        LarnSaveData.SaveOptionalData();
    }

    private async Task RegistName(string name)
    {
        // The dialog goes whether or not the server took the name. After a failure the exception
        // passes on, so the name isn't stored and Login doesn't run.
        try { await Answer(Network.UpdateTutorialStep1(new(name)), 1); }
        finally { GlobalMenuController.Instance.PopDialog(); }
        User.SavingUserData.UserName = User.UserGameStructure.nickname = name;
        LarnSaveData.SaveOptionalData();
        await Login();
    }
}
