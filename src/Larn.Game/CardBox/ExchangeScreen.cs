/*
 * Shows exchange offers as plates and carries out the one the player confirms. Prepare must run
 * before the screen opens; it stores the fetched counts, from which ShowOffers builds all plates
 * by joining them with the master table. After an exchange, Finish updates the points and the
 * stored count and builds the plates again. A failed request leads to a fresh fetch instead.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Net;
using Larn.Game.Offers;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Protocol;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox;

/// <summary>What the points can be exchanged for that rare cards bring. What can't be had any more comes last.</summary>
internal sealed class ExchangeScreen : Screen
{
    private const float CountSeconds = 0.4f;

    private readonly Chip points = new(Mark.Point, 200);
    private readonly PlateSheet goods = new();
    /// <summary>
    /// The fetched offers with their counts. The plates hold copies, so a change here shows only
    /// after ShowOffers.
    /// </summary>
    private readonly List<GetExchangeResponse.ExchangeDataDetail> offers = [];

    public ExchangeScreen() => Content = [points.At(1056, 22), new Panel { Content = [goods.At(24, 0, 1192, 608)] }.At(24, 88, 1232, 608)];

    /// <summary>Before the screen opens.</summary>
    public void Prepare(IEnumerable<GetExchangeResponse.ExchangeDataDetail> taken)
    {
        offers.Clear();
        offers.AddRange(taken);
        ShowOffers();
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("ExchangePresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        ShowPoints(Player.CraftPoint.Value);
        await HelpPages.Explain(EHelpPages.OutGameTrade);
    }

    private void ShowPoints(int amount) => points.Text = $"{amount:N0}";

    /// <summary>
    /// Offers without a master entry or without products are left out. False sorts before true,
    /// which puts sold-out offers last, and the sort is stable, so both groups keep their fetched
    /// order.
    /// </summary>
    private void ShowOffers() => goods.Show(
        from taken in offers
        let master = Tables.ExchangeMaster.Search(taken.exchange_id)
        where master is { ProductData.Length: > 0 }
        let offer = Describe(master, taken.exchange_count)
        orderby offer.IsSoldOut
        select new OfferPlate(offer) { Clicked = () => Exchange(offer) });

    private static Offer Describe(ExchangeMaster master, int taken)
    {
        var price = new Cost(Tables.Describe(EDataType.CraftPoint).Icon, master.CraftPoint, Player.CraftPoint.Value);
        // Only the first product is described; the query in ShowOffers guarantees that there is
        // one. The term is the weekly text for a period offer, empty for an end date of
        // int.MaxValue, and otherwise the end date as a day in Japan.
        return new(master.Id, master.ProductData[0], master.ExchangeName, taken, master.PossibleTimes, [price])
        {
            Term = master.ExchangePurchaseType == EExchangePurchaseType.Period
                ? Texts["OfferWeekly"]
                : master.EndDate == int.MaxValue ? "" : Texts.Filled("OfferUntil", ("Day", $"{JapanTime.At(master.EndDate):yyyy年MM月dd日}")),
            About = Tables.Describe(master.ProductData[0].DataType, master.ProductData[0].DataId).About,
        };
    }

    private async void Exchange(Offer offer)
    {
        var dialog = new OfferDialog("TradeDetailDialog", offer);
        if (await Dialogs.Show(dialog) != EAnswer.Yes) return;
        try { await Finish(offer, dialog.Count, await Network.Change(new DoExchangeRequest(offer.Id, dialog.Count))); }
        catch (RequestException)
        {
            // The stored counts may no longer hold after a failure, so all offers are fetched and
            // their plates rebuilt.
            Prepare((await Network.Send(new GetExchangeRequest()).Blocking().WaitAsync(Life)).exchange_data);
            ShowPoints(Player.CraftPoint.Value);
        }
    }

    private async Task Finish(Offer offer, int count, DoExchangeResponse answer)
    {
        var before = Player.CraftPoint.Value;
        // Set before ShowOffers, because Describe puts the player's current points into each
        // price.
        Player.CraftPoint.Value = answer.craft_point;
        var place = offers.FindIndex(taken => taken.exchange_id == offer.Id);
        // The count goes up from what the plate was built with: 2 taken and 3 more give 5.
        offers[place] = offers[place] with { exchange_count = offer.Taken + count };
        ShowOffers();
        // Only the number on the chip runs down; the player's points have already changed.
        // Rounding keeps it whole on the way.
        this.Tween("pay", CountSeconds, part => ShowPoints((int)MathF.Round(Ease.Mix(before, answer.craft_point, part))), Ease.OutCubic);
        await Dialogs.Tell("TradeEnd");
    }
}
