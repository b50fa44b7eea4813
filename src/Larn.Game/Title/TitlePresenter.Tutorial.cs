/*
 * Asks the server how far a new player has come, then opens name entry, starts the download, or
 * loads the player and checks for a suspended live.
 */
using Larn.Game.Core;
using Larn.Game.Ui.Dialogs;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>A new player's way, which the server remembers.</summary>
public sealed partial class TitlePresenter
{
    private async Task MoveToTutorial(bool hasMasters)
    {
        var tutorial = await Answer(Network.GetTutorial(new()), 1);
        if (tutorial.tutorial_id == (int)ETutorial.Start)
        {
            Network.SetResponseMasterVersion();
            ShowNameRegistDialog(RegistName);
            return;
        }
        if (tutorial.tutorial_id == (int)ETutorial.Nickname && !IsLoadedInitData)
        {
            Download();
            return;
        }
        // Missing tables and a differing list version both end here, so the player is loaded only
        // with tables the server currently names.
        if (!hasMasters || User.SavingUserData.MasterListVersion != tutorial.mstlist_version)
        {
            OutGameDialogUtility.ShowYesOnlyDialog("UpdateData", Download);
            return;
        }
        await LoadPlayer();
        await CheckSuspendData(ESceneType.EventPushSelect);
    }
}
