/*
 * Lets a new player pick a member, sends the pick to the server and rebuilds the local player data
 * from the replies. Prepare fills the choice screen and pushes it; the screen's button calls
 * Decide, which then either opens the story before the first live or leaves through SkipTutorial.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Title;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Story.Members;

/// <summary>A new player's first choice: the member to begin with. She brings the first cards.</summary>
public sealed class FirstMemberScene : SceneBase
{
    private readonly MemberChoiceScreen screen;

    private FirstMemberScene()
    {
        Content = [new DuskScene(new(612, 360))];
        screen = new(MemberRoster.ForBeginners(), Decide);
    }

    public static void Open() => Scenes.Change(ESceneType.EventPushSelect, static () => new FirstMemberScene());

    protected internal override Task Prepare()
    {
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_title01);
        BottomBar.Hide();
        TopBar.SetCurrentPlace("FirstGirlSelectScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlaceDisableBack);
        screen.Begin();
        Push(screen);
        return Task.CompletedTask;
    }

    private async void Decide(GirlMaster girl)
    {
        // A refusal returns before anything is sent, so the player can go on choosing.
        if (!await Dialogs.Ask("TutorialGirlDecideConfirm")) return;
        var gift = await Network.Send(new UpdateTutorialStep2Request(girl.Id)).Blocking(0).WaitAsync(Life);
        // The reply to the choice brings only decks and cards into Player here; the user's own
        // data comes from the separate request below.
        Player.SetDecks(gift.deck_data);
        // Keyed by the card's user_unit_id, so a reply with the same id twice would throw.
        Player.UnitStructure = gift.unit_data.ToDictionary(static card => card.user_unit_id);
        Player.UserGameStructure = (await Network.Send(new GetUserRequest(0)).Blocking(0).WaitAsync(Life)).user_game_structure;
        var answer = await Dialogs.Show(new TextContent("TutorialSkipConfirm") { Buttons = EButtonSet.YesNo, NeedsAnswer = true });
        if (answer == EAnswer.Yes) AdventureScene.OpenBeforeFirstLive();
        else if (answer == EAnswer.No) await SkipTutorial();
    }

    private async Task SkipTutorial()
    {
        // The server must accept the last step before the scene is left; a failed request throws
        // and GoOnFrom isn't reached.
        await Network.Send(new UpdateTutorialStep6Request()).Blocking().WaitAsync(Life);
        WayIn.GoOnFrom(this);
    }
}
