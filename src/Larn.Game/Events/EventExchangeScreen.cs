/*
 * Lists what an event's coins can be exchanged for and carries out an exchange when a plate is
 * tapped. The offers come from the master table, joined in ShowOffers with the counts in taken,
 * which the server supplies. Exchange writes the new coin totals into state and the new count into
 * taken, and ShowChange then redraws coins and plates from those two. The state object belongs to
 * the caller as well, so coins spent here also show in other screens that hold it.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Net;
using Larn.Game.Offers;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>What an event's coins can be exchanged for. What can't be had any more comes last.</summary>
internal sealed class EventExchangeScreen : Screen
{
    private readonly EventMaster master;
    private readonly EventDataParameter state;
    /// <summary>
    /// Times each offer has been exchanged, by offer id. An offer without an entry here is not
    /// listed.
    /// </summary>
    private Dictionary<int, int> taken;
    private readonly CoinCount[] coins;
    private readonly PlateSheet goods = new();

    public EventExchangeScreen(EventMaster master, EventDataParameter state, GetEventExchangeResponse.EventExchangeDataDetail[] offers)
    {
        (this.master, this.state, EndsWhenLeft) = (master, state, true);
        // Has to be filled before ShowOffers, which reads it.
        taken = CountsOf(offers);
        coins = CoinCount.Row(state.EventItem);
        for (var i = 0; i < coins.Length; i++) Add(coins[i]).At(840 + i * (CoinCount.UsualWidth + Skin.Gap), 22);
        Add(new Panel { Content = [goods.At(24, 0, 1192, 608)] }).At(24, 88, 1232, 608);
        ShowOffers();
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("EventsTradeScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // The id is stored only after the help has been closed, so help that is interrupted comes
        // again next time.
        if (Memory.Of<EventMemory>().ShownExchangeEventId == master.Id) return;
        var pages = await Pictures.GetOfEvent(EEventPicture.ExchangeItemHelp, master.Id).Blocking().WaitAsync(Life);
        await Dialogs.Show(new HelpPages(pages.SpriteList));
        Memory.Of<EventMemory>().ShownExchangeEventId = master.Id;
        Memory.Save();
    }

    /// <summary>
    /// The filter on taken has to come before Describe, which looks the id up and would throw
    /// without it. False sorts before true, so sold-out offers go last, by id within each group.
    /// </summary>
    private void ShowOffers() => goods.Show(
        from good in Tables.EventExchangeMaster.Search(master.Id)?.EventData ?? []
        where taken.ContainsKey(good.EventExchangeId)
        let offer = Describe(good)
        orderby offer.IsSoldOut, offer.Id
        select new OfferPlate(offer) { Clicked = () => Exchange(offer) });

    /// <summary>
    /// Price i is paired with coin i, whose attribute is i + 1, as the index starts at 0.
    /// </summary>
    private Offer Describe(EventExchangeMaster.EventDataDetail good) => new(
        good.EventExchangeId, good.ProductData[0], good.ExchangeName, taken[good.EventExchangeId], good.PossibleTimes,
        [.. good.Prices.Zip(state.Coins).Select(static (coin, i) => new Cost(CoinCount.SignOf((EAttribute)(i + 1)), coin.First, coin.Second))])
    {
        Term = GameTexts.GetUntilText(master.DisplayEndDate),
    };

    private async void Exchange(Offer offer)
    {
        var dialog = new OfferDialog("EventsTradeDetailDialog", offer);
        if (await Dialogs.Show(dialog) != EAnswer.Yes) return;
        try
        {
            var answer = await Network.Change(new DoEventExchangeRequest(master.Id, offer.Id, dialog.Count)).WaitAsync(Life);
            state.EventItem = new(answer.event_item1, answer.event_item2, answer.event_item3);
            // With 2 taken and a count of 3 this becomes 5; the coins come from the answer
            // instead.
            taken[offer.Id] += dialog.Count;
            ShowChange();
            await Dialogs.Tell("TradeEnd");
        }
        catch (RequestException)
        {
            // After a refusal the numbers on show may be stale, so coins and counts are both asked
            // for anew before redrawing.
            state.EventItem = (await EventDataParameter.Ask(master.Id).Blocking().WaitAsync(Life)).EventItem;
            taken = CountsOf((await Network.Send(new GetEventExchangeRequest(master.Id)).Blocking().WaitAsync(Life)).event_exchange_data);
            ShowChange();
        }
    }

    private void ShowChange()
    {
        foreach (var (coin, left) in coins.Zip(state.Coins)) coin.CountTo(left);
        ShowOffers();
    }

    private static Dictionary<int, int> CountsOf(GetEventExchangeResponse.EventExchangeDataDetail[] offers) =>
        offers.ToDictionary(static offer => offer.event_exchange_id, static offer => offer.exchange_count);
}
