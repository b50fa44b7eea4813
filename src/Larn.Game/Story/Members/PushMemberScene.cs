/*
 * Lets the player pick the member to cheer for in an event, while a preview of the event's first
 * song loops. Prepare loads the help pages and the song before it pushes the choice screen, and
 * OnRevealed then shows the help. Decide sends the choice, stores it in Player and calls the next
 * action given to Open. Close decides whether the song goes on.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story.Members;

/// <summary>
/// Before an event in which every player cheers for one member: whom? Its first song is heard meanwhile, and plays on into the
/// event.
/// </summary>
public sealed class PushMemberScene : SceneBase
{
    private readonly EventMaster master;
    private readonly Action next;
    private readonly MemberChoiceScreen screen;
    /// <summary>
    /// Stays null until Prepare has loaded the pages, which is how OnRevealed knows whether there
    /// is help to show.
    /// </summary>
    private IReadOnlyList<Picture>? rules;

    private PushMemberScene(EventMaster master, Action next)
    {
        (this.master, this.next) = (master, next);
        Content = [new DuskScene(new(612, 360))];
        screen = new(MemberRoster.ForEvent(master.Id), Decide);
    }

    /// <param name="next">Where the choice leads.</param>
    public static void Open(EventMaster master, Action next) =>
        Scenes.Change(ESceneType.EventPushSelect, () => new PushMemberScene(master, next));

    protected internal override async Task Prepare()
    {
        BottomBar.Hide();
        TopBar.SetCurrentPlace("PushGirlSelectScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlaceDisableBack);
        try
        {
            rules = (await Pictures.GetOfEvent(EEventPicture.PushGirlHelp, master.Id)).SpriteList;
            // An event without any live throws here and ends in the catch below, while a live
            // missing from the table only means silence.
            if (Tables.LiveMaster.Search(master.LiveData[0].LiveId) is { } live) await Play(live.PreviewId);
        }
        catch (Exception error) when (error is not (NetworkException or OperationCanceledException))
        {
            // Network errors and cancellation pass through the filter to the caller; other errors
            // are logged and told, and lead back to the title without the choice screen.
            Log.Warn(error.Message);
            await Dialogs.Tell("DownloadMiss");
            TitleScene.Open();
            return;
        }
        screen.Begin();
        Push(screen);
    }

    protected internal override void OnRevealed()
    {
        if (rules != null) _ = Dialogs.Show(new HelpPages(rules));
    }

    private static async Task Play(int previewId)
    {
        var file = "";
        // The path is assigned inside the callback, so the progress display must be awaited before
        // Play can use it.
        await Waiting.ShowProgress(async progress => file = await Downloads.Get(EResourceType.PreviewSound, previewId, progress));
        Previews.SetSoundVolume(Settings.SystemBgmVolume);
        Previews.Play(file, previewId, isLoop: true);
    }

    private async void Decide(GirlMaster girl)
    {
        if (!await Dialogs.Ask("SelectPushMember_Dialog", new TextReplacer().Add("Name", girl.GirlName), spends: true)) return;
        await Network.Send(new SetEventPushUnitRequest(master.Id, girl.Id)).Blocking().WaitAsync(Life);
        // Set only after the request has succeeded, so a failed one leaves the former choice in
        // place.
        Player.EventPushGirlId = girl.Id;
        // Not awaited: moving on doesn't wait for her voice.
        _ = Voices.Load(girl.Id);
        next();
    }

    protected internal override Task Close()
    {
        // The preview is left running only on the way to the event; any other scene stops it and
        // removes its cue sheets.
        if (Scenes.NextSceneType == ESceneType.Event) return Task.CompletedTask;
        Previews.Stop();
        Previews.AllRemoveCueSheet();
        return Task.CompletedTask;
    }
}
