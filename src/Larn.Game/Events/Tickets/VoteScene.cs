/*
 * Runs the voting of one event, from the choice of a member to the thanks. Prepare fills the
 * screen with the member remembered from the last vote, and OnRevealed asks for a group on the
 * first visit. Choosing a member calls Vote, which gets the current state from the server, goes
 * through TicketDialog and CheckTicketsDialog, and sends the wishes. EventMemory carries the event
 * and the member from one visit to the next.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Story.Members;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events.Tickets;

/// <summary>Votes for the member in the middle, as many as there are tickets for.</summary>
public sealed class VoteScene : SceneBase
{
    private readonly EventMaster master;
    private readonly MemberChoiceScreen screen;

    private VoteScene(EventMaster master, Action back)
    {
        this.master = master;
        Content = [new DuskScene(new(612, 360))];
        screen = new(MemberRoster.ForEvent(master.Id), Vote);
        var until = Texts.Filled("EventVoteOpen", ("Until", GameTexts.GetUntilText(master.DisplayEndDate)));
        screen.Add(new Glass(22) { Content = [new Label(until, Skin.Small.In(Skin.White)) { Align = TextAlign.Centre }.Fill()] }).At(936, 22, 320, 44);
        TopBar.OnPressedBack.Subscribe(_ => back()).AddTo(this);
    }

    public static void Open(EventMaster master, Action back)
    {
        // The scene is built inside the callback, when Scenes asks for it, and not at this call.
        Scenes.Change(ESceneType.EventPushSelect, () => new VoteScene(master, back));
        Sounds.IsNonStopBGM();
    }

    private static EventMemory Marks => Memory.Of<EventMemory>();

    protected internal override Task Prepare()
    {
        // It plays on from home already, but not from the event's page.
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_home01);
        BottomBar.Hide();
        TopBar.SetCurrentPlace("VoteGirlSelectScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        // A member remembered from another event means nothing here, so -1 stands for none.
        // VotedEventId stays old until OnRevealed, which needs the difference to know a first
        // visit.
        if (Marks.VotedEventId != master.Id) Marks.VotedGirlId = -1;
        screen.Begin(Marks.VotedGirlId);
        Push(screen);
        return Task.CompletedTask;
    }

    /// <summary>Whoever comes for the first time looks for her group first.</summary>
    protected internal override void OnRevealed()
    {
        // Setting and saving the id before asking makes this happen once for each event, even if
        // the player picks no group.
        if (Marks.VotedEventId == master.Id) return;
        Marks.VotedEventId = master.Id;
        Memory.Save();
        screen.AskGroup();
    }

    private async void Vote(GirlMaster girl)
    {
        if (Tables.EventVoteMaster.Search(master.Id) is not { } votes) return;
        var offer = TicketOffer.Of(votes, girl, screen.SelectedCard);
        // WaitAsync ends the waiting together with Life, so the dialogs below don't open for a
        // scene that is gone.
        var state = await Network.Send(new GetEventDataRequest(master.Id)).Blocking().WaitAsync(Life);
        // Maps each question's id to the votes this member already has there, 0 if she has none.
        // Target ids must be unique, or ToDictionary throws.
        var made = state.vote_data.ToDictionary(
            static question => question.target_id, question => question.girl_data.FirstOrDefault(vote => vote.girl_id == girl.Id)?.vote_num ?? 0);
        TicketWish[] wishes;
        do
        {
            // Each round starts with fresh wishes, so a No in the check leads back to empty
            // counts. A No in the first dialog leaves the loop and the method with nothing sent.
            wishes = Array.ConvertAll(offer.Targets, question => new TicketWish(question, made.GetValueOrDefault(question.TargetId)));
            if (await Dialogs.Show(new TicketDialog(offer, wishes, state.request_ticket_num)) != EAnswer.Yes) return;
        }
        while (await Dialogs.Show(new CheckTicketsDialog(offer, wishes, state.request_ticket_num)) != EAnswer.Yes);
        // Questions without votes are left out. TicketDialog has refused a total below 1, so at
        // least one remains.
        var given = wishes.Where(static wish => wish.Count > 0).Select(wish => new VoteDataDetail(wish.Target.TargetId, [new(girl.Id, wish.Count)]));
        var answer = await Network.Change(new UseRequestTicketRequest(master.Id, [.. given])).WaitAsync(Life);
        // The number left comes from the server's answer, not from a subtraction here.
        Player.Goods.Set(new(EDataType.RequestTicket, master.Id, answer.request_ticket_num));
        // Remembered only after the votes went through, so that the next Prepare begins with her.
        Marks.VotedGirlId = girl.Id;
        Memory.Save();
        await Dialogs.Show(new VoteThanks(offer, girl, wishes.Sum(static wish => wish.Count)));
    }
}
