/*
 * Lists the presents of the box and lets the player filter, turn and receive them. The field
 * presents holds the whole box, and shown the part that the filter lets through, in the order of
 * the rows. Arrange derives shown, the button texts and the row count from presents and memory, so
 * it must run after a change to either. Receive asks the server; Unwrap books the answer, takes
 * what was received out of presents and tells what was refused.
 */
using Larn.Game.Cards;
using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Protocol.Requests;
using static Larn.Protocol.Requests.GetPresentboxResponse;

namespace Larn.Game.Presents;

/// <summary>What waits for the player, to be taken one by one or all that the list shows.</summary>
internal sealed class PresentScreen : Screen
{
    private readonly PresentMemory memory = Memory.Of<PresentMemory>();
    private readonly RowList<PresentRow> list;
    private readonly Button way, filter;
    private List<PresentDataDetail> presents, shown = [];

    public PresentScreen(GetPresentboxResponse box)
    {
        presents = box.present_data.Sorted(memory.Order);
        list = new(PresentRow.RowHeight, () => new PresentRow(present => Receive([present])), (row, item) => row.Show(shown[item]), "");
        filter = new Button("", ButtonKind.Secondary, Icon.Filter) { Clicked = AskFilter };
        way = new Button("", ButtonKind.Secondary) { Clicked = Turn };
        Content =
        [
            new Panel { Content = [filter.At(24, 18, 148, 44), way.At(184, 18, 116, 44), list.At(24, 76, 1192, 376)] }.At(24, 88, 1232, 464),
            new Button(Texts["ReceiveAll"], icon: Icon.Gift) { Clicked = () => Receive(shown) }.At(912, 560, 344, 64),
        ];
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("PresentScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Show();
        // A filter that stands for no kind would leave Arrange without a name for the filter
        // button; once reset, it counts as All.
        if (PresentKinds.KindOf(memory.Filter) == null) memory.Filter.Reset();
        Arrange();
    }

    private void Arrange()
    {
        shown = presents.Filtered(memory.Filter, Tables.ItemMaster).Sorted(memory.Order);
        filter.Text = Texts[$"Present{PresentKinds.KindOf(memory.Filter)}"];
        way.Text = Texts[memory.Order.IsDescending ? "SortDown" : "SortUp"];
        // An empty box and a filter that matches nothing get different words.
        list.WhenEmpty = Texts[presents.Count == 0 ? "PresentNone" : "ListNoMatch"];
        list.Show(shown.Count);
    }

    private async void AskFilter()
    {
        // The dialog writes the choice into memory.Filter itself, so a yes leaves only saving and
        // redrawing. WaitAsync throws once Life is cancelled, and then nothing after it runs.
        if (await Dialogs.Show(new PresentFilterDialog(memory.Filter)).WaitAsync(Life) != EAnswer.Yes) return;
        Memory.Save();
        Arrange();
    }

    private void Turn()
    {
        memory.Order.IsDescending ^= true;
        Memory.Save();
        Arrange();
    }

    private async void Receive(IReadOnlyCollection<PresentDataDetail> wanted)
    {
        if (wanted.Count == 0)
        {
            await Dialogs.Tell("PresentReceiveEmpty");
            return;
        }
        try { await Unwrap(await Network.Change(new ReceivePresentboxRequest([.. wanted.Select(static present => present.id)]))); }
        catch (RequestException error) when (error.MayBeDone)
        {
            // Whether they were received the box itself tells.
            presents = (await Network.Send(new GetPresentboxRequest()).Blocking().WaitAsync(Life)).present_data.Sorted(memory.Order);
            Arrange();
        }
    }

    private async Task Unwrap(ReceivePresentboxResponse answer)
    {
        // Comes before the check of Life: the server has already handed the goods over, so they
        // must count even when the player has left the screen.
        Player.Goods.Add(answer.present_data);
        BottomBar.UpdateNewBadge();
        Life.ThrowIfCancellationRequested();
        var taken = answer.present_data.Select(static present => present.present_id).ToHashSet();
        // Collected before the removal, since the answer names the box's entries by present_id and
        // the dialog shows those entries themselves.
        var given = presents.FindAll(present => taken.Contains(present.id));
        presents.RemoveAll(given.Contains);
        Arrange();
        await RewardsDialog.Tell("PresentReceiveSuccess", given.Select(RewardOf));
        // Refused presents stay in the list. Those whose time is up are told apart from the
        // others, in a dialog of their own.
        var refused = presents.FindAll(present => answer.failure_present_data.Contains(present.id));
        await RewardsDialog.Tell("ReceiveNGMax", refused.Where(static present => !IsOver(present)).Select(RewardOf), isGlad: false);
        await RewardsDialog.Tell("PresentExpired", refused.Where(IsOver).Select(RewardOf), isGlad: false);
    }

    /// <summary>
    /// Over from the very second of expire: with 1000 it is at 1000, but not yet at 999. An expire
    /// of 0 never runs out.
    /// </summary>
    private static bool IsOver(PresentDataDetail present) => present.expire != 0 && present.expire <= Clock.Now;

    private static RewardDataDetail RewardOf(PresentDataDetail present) => new(present.data_type, present.data_id, present.data_num);
}
