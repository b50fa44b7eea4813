/*
 * Leads from the stored account to the next scene. Enter asks for a name or makes the account
 * where needed; Login then signs in, sets the game clock, loads the masters and picks one of three
 * ways: tutorial, download, or the player's data followed by the check for a suspended live. Each
 * step waits for the one before, since it uses the account, clock or tables that step has set.
 */
using Larn.Game.Core;
using Larn.Game.Core.Sounds;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Events;
using Larn.Game.Net;
using Larn.Game.Ui.Dialogs;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>From the account to the first scene of the game.</summary>
public sealed partial class TitlePresenter
{
    private async Task Enter()
    {
        // An id below 1 with a UUID means that an account was begun but not finished. That case
        // passes this test, and the next one creates it with the same UUID, without asking for a
        // name here.
        if (!Account.IsExistData || Account is { UserId: < 1, UUID: "" })
        {
            ShowNameRegistDialog(name => Begin(name));
            return;
        }
        if (Account.UserId < 1) await CreateUserData(Account.UUID);
        await Login();
    }

    private async Task Login()
    {
        var login = await Answer(Network.Initialize(DeviceRequests.Initialize(Account)));
        GameClock.Offset = login.timecop;
        var hasMasters = await LoadMasters();
        // Comes before the version check, so the tutorial also starts without masters; it is told
        // whether they are there.
        if (login.tutorial)
        {
            await MoveToTutorial(hasMasters);
            return;
        }
        // Either missing masters or another list version ends the login here. The player confirms,
        // and the scene changes to the download.
        if (!hasMasters || User.SavingUserData.MasterListVersion != login.mstlist_version)
        {
            OutGameDialogUtility.ShowYesOnlyDialog("UpdateData", Download);
            return;
        }
        await LoadPlayer();
        await CheckSuspendData(ESceneType.Home);
    }

    /// <summary>Players whose next scene is still to be built choose a song at once.</summary>
    private static void ToNextScene(ESceneType type)
    {
        // Takes the first registered scene: for Home without a registration that is MusicSelect,
        // then Title. If none of them is registered, First throws.
        ESceneType[] ways = [type, ESceneType.MusicSelect, ESceneType.Title];
        SceneManager.Instance.ChangeScene(ways.First(SceneManager.IsRegistered));
    }

    private static Task<bool> LoadMasters() => Stage.InBackground(LarnGameDataManager.Instance.LoadMasterData);

    /// <summary>That scene comes back here when everything is there.</summary>
    private static void Download() => SceneManager.Instance.ChangeScene(ESceneType.DataDL);

    private async Task LoadPlayer()
    {
        Take(await Answer(Network.GetUserAll(new())));
        // Both wait for Take, as PushGirlId has to come from the new data; of each other they are
        // independent and so load side by side.
        await Task.WhenAll(LoadVoice(User.PushGirlId), LoadEventItems());
    }

    private static void Take(GetUserAllResponse all)
    {
        // Writes the network data only if the public id differs, which spares a save on most
        // logins.
        if (Account.PublicUserId != all.user_game_structure.friend_id)
        {
            Account.PublicUserId = all.user_game_structure.friend_id;
            LarnSaveData.SaveNetworkData();
        }
        User.UserGameStructure = all.user_game_structure;
        // Keyed by the player's own unit id; two units with the same id would make ToDictionary
        // throw.
        User.UnitStructure = all.unit_data.ToDictionary(unit => unit.user_unit_id);
        User.SetDecks(all.deck_data);
        User.EvoMaterialStructure = [.. all.evo_material_data];
        User.MixMaterialStructures = [.. all.mix_material_data];
        User.ItemStructures = [.. all.item_data];
        User.FocusMovieIds = [.. all.focus_movie_data];
        User.RewardMovieIds = [.. all.reward_movie_data];
        User.RewardImgaeIds = [.. all.reward_image_data];
        LarnSaveData.SaveOptionalData();
    }

    /// <summary>Of the member who greets the player at home.</summary>
    private async Task LoadVoice(int girlId)
    {
        // Without an entry in the resource table there is nothing to fetch, and the login goes on
        // without this voice.
        if (LarnGameDataManager.Instance.ResourceMaster.Search(EResourceType.Voice, girlId) == null) return;
        VoiceManager.Instance.AddCueSheet(await Answer(LarnDownloader.Instance.GetVoiceSoundData(girlId)), girlId);
    }

    private async Task LoadEventItems()
    {
        // Asks the server only while an event is running; otherwise the boost data stay as they
        // are.
        if (EventMasterController.GetNowEventMaster() is { } running)
            User.BoostData.SetEventItems((await Answer(Network.GetEventItem(new(running.Id)))).event_item_data);
    }
}
