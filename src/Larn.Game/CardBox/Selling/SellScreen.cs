/*
 * Sells chosen cards for gold and points. Taps, ClearSelection and ChooseMany change the selection
 * of the list, and its SelectionChanged has ShowSale work out the sum in the bar again. Sell takes
 * the selection as it stands, has it confirmed and sends the request. Finish then brings the
 * player's data and the list in line with the server's answer before SoldDialog shows the result.
 */
using Larn.Game.Cards;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox.Selling;

/// <summary>Cards to part with, for gold and points.</summary>
internal sealed class SellScreen : Screen
{
    private readonly CardList list = new(EScreenType.Sell)
    {
        Limit = Sale.MostCards,
        IsClosed = static card => !card.Unit.CanBeSold(Tables, Player.DeckStructure.Values),
    };

    private readonly Label count = new("", Skin.Small.In(Skin.White));
    private readonly Label gold = new("", Skin.Headline.In(Skin.White)), points = new("", Skin.Headline.In(Skin.White));
    private readonly Button clear, sell;

    public SellScreen()
    {
        clear = new Button(Texts["ClearDeck"], ButtonKind.Secondary) { Clicked = list.ClearSelection };
        sell = new Button(Texts["SellCards"], icon: Icon.Leaf) { Clicked = Sell };
        Content =
        [
            new Panel
            {
                Content = [new CardListView(list, 1232, 488, columns: 8, new CardCount(list)) { Tapped = list.Toggle }],
            }.At(24, 88, 1232, 488),
            new ActionBar
            {
                Content =
                [
                    count.At(32, 12, 360, 28),
                    new Painted(Mark.Gold).At(32, 46, 36, 36), gold.At(80, 42, 140, 44),
                    new Painted(Mark.Point).At(232, 46, 36, 36), points.At(280, 42, 140, 44),
                    clear.At(440, 20, 140, 64),
                    new Button(Texts["SellMany"], ButtonKind.Secondary) { Clicked = ChooseMany }.At(596, 20, 236, 64),
                    sell.At(848, 8, 368, 88),
                ],
            }.At(24, 592),
        ];
        list.SelectionChanged += ShowSale;
    }

    /// <summary>
    /// Makes a new array at each call. Sell keeps one through its dialogs and the request, so the
    /// cards agreed to, sent and removed are the same, whatever happens to the selection meanwhile.
    /// </summary>
    private UnitStructure[] Chosen => [.. list.Selected.Select(static card => card.Unit)];

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("CardSellPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace, hasMoney: true);
        BottomBar.Hide();
        // Comes before the wait for the help page, so the cards don't have to wait until that is
        // done.
        list.Load();
        await HelpPages.Explain(EHelpPages.OutGameSell);
    }

    private void ShowSale()
    {
        var sale = Sale.Of(Chosen, Tables);
        count.Text = Texts.Filled("CardsToSell", ("Count", list.Selected.Count), ("Most", Sale.MostCards));
        (gold.Text, points.Text) = ($"{sale.Gold:N0}", $"{sale.Points:N0}");
        sell.IsEnabled = clear.IsEnabled = list.Selected.Count > 0;
    }

    /// <summary>As many as may go at once, in the order of the list.</summary>
    private async void ChooseMany()
    {
        var dialog = new BulkChoiceDialog();
        if (await Dialogs.Show(dialog) != EAnswer.Yes) return;
        // The filter sees only what the list shows at the moment and what isn't faded, so a filter
        // set on the list itself narrows this choice too.
        list.Choose(list.Shown.Where(static card => !card.IsFaded).Filtered(dialog.Filter));
        if (list.Selected.Count > 0) Sell();
        else await Dialogs.Tell("NotFound", new TextReplacer().Add("Id", Texts["NavCard"]));
    }

    private async void Sell()
    {
        var cards = Chosen;
        var sale = Sale.Of(cards, Tables);
        // A no to the second question leads back to the first dialog, and a no there ends the
        // sale. Without a card above rarity R the second question is skipped, and one yes is
        // enough.
        do
        {
            if (await Dialogs.Show(new SaleDialog(cards, sale)) != EAnswer.Yes) return;
        }
        while (Array.Exists(cards, static card => card.rarity > (int)ERarity.R) && !await Dialogs.Ask("SellReaCheck", spends: true));

        await Finish(cards, await Network.Change(new SellUnitRequest(sale.Gold, Array.ConvertAll(cards, static card => card.user_unit_id))));
    }

    private async Task Finish(UnitStructure[] cards, SellUnitResponse answer)
    {
        // Must be read before the next line overwrites them: SoldDialog takes the new amounts from
        // Player itself and needs the old ones handed over.
        var (goldBefore, pointsBefore) = (Player.Gold.Value, Player.CraftPoint.Value);
        (Player.Gold.Value, Player.CraftPoint.Value) = (answer.gold, answer.craft_point);
        // The cards have to be gone from the player's data before the list loads again, or it
        // could still show them.
        Player.Remove(cards);
        list.Load(keepsPlace: true);
        // The gold counts as waiting only if the server says that it went to the presents; 0
        // leaves the note out of the MoneyWell.
        await Dialogs.Show(new SoldDialog(goldBefore, pointsBefore, answer.present_flag ? answer.sell_price : 0));
    }
}
