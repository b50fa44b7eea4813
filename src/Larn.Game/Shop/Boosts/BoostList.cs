/*
 * Shows the event shop's offers as a list under three balances, and runs the deals started from
 * its rows. A row's button goes through Buy or Use to Follow, which awaits the deal and redraws
 * the list when it succeeded. Two alarms work beside that: one sets the daily counts back when the
 * day changes, the other closes the dialog when the event does, but holds off while isDealing is
 * set.
 */
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop.Boosts;

/// <summary>What the event's shop sells, and what the player has of it.</summary>
internal sealed class BoostList : DialogContent
{
    private const float ListTop = 60, Pitch = BoostRow.RowHeight + 8;

    private readonly BoostOffer[] offers;
    private readonly RowList<BoostRow> list;
    private readonly Alarm midnight, end;
    private bool isDealing;

    public BoostList(BoostOffer[] offers) : base("BoostItemListDialog")
    {
        this.offers = offers;
        midnight = new Alarm(BeginDay) { At = JapanTime.NextDay(Clock.Now) };
        end = new Alarm(Close) { At = CurrentEvent.NextChange() };
        // Room for two to four rows: with a pitch of 104 + 8 = 112, one offer still gets 224 and
        // six get 448.
        var height = Math.Clamp(offers.Length, 2, 4) * Pitch;
        Size = new(1072, ListTop + height);
        list = new(BoostRow.RowHeight, () => new BoostRow(Buy, Use), (row, i) => row.Show(offers[i]), Texts["BoostNothing"]);
        Content =
        [
            Purse(Texts["PaidDiamond"], Mark.Diamond, Player.PaidDiamond, Tables.DefineMaster.MaxDiamondNum).At(0, 0),
            Purse(Texts["FreeDiamond"], Mark.Diamond, Player.FreeDiamond, Tables.DefineMaster.MaxDiamondNum).At(374, 0),
            Purse(Tables.Describe(EDataType.Gold).Name, Mark.Gold, Player.Gold, Tables.DefineMaster.MaxGoldNum).At(748, 0),
            list.At(0, ListTop, 1072, height),
            midnight, end,
        ];
    }

    protected internal override void OnShow() => list.Show(offers.Length);

    /// <summary>What is sold by the day can be bought again.</summary>
    private void BeginDay()
    {
        midnight.At = JapanTime.NextDay(Clock.Now);
        // The rows read these same offers, so a product sold out for the day can be bought again
        // once the list is shown anew.
        foreach (var offer in offers)
            if (offer.Product?.ItemShopPurchaseType == EItemShopPurchaseType.Everyday) offer.Bought = 0;
        list.Show(offers.Length, keepsPlace: true);
    }

    /// <summary>The player hears that the event is over, and has answered what was asked before.</summary>
    private void Close()
    {
        if (isDealing)
        {
            // Makes the alarm due at once, so that closing is tried again until Follow has cleared
            // isDealing.
            end.At = Clock.Now;
            return;
        }
        Answer(EAnswer.None);
        _ = BoostShop.Open();
    }

    private static Row Purse(string name, Mark mark, Observable<int> amount, int most)
    {
        var chip = new Chip(mark, 212);
        // Follows the balance as deals change it, but shows no more than the cap. The subscription
        // is tied to the chip.
        amount.Subscribe(now => chip.Text = $"{Math.Clamp(now, 0, most):N0}").AddTo(chip);
        return new Row { Spacing = 12, Size = new(324, 44), Content = [new Label(name, Skin.Small.In(Skin.Mist)) { Size = new(100, 44) }, chip] };
    }

    private void Buy(BoostOffer offer) => Follow(BoostPurchase.Offer(offer));

    /// <summary>
    /// Item is set here, as BoostRow shows the use button only for an offer that has one.
    /// </summary>
    private void Use(BoostOffer offer) => Follow(BoostUse.Offer(offer.Item!));

    private async void Follow(Task<bool> deal)
    {
        isDealing = true;
        try
        {
            // False means that nothing was bought or used, so the list stays as drawn.
            if (await deal) list.Show(offers.Length, keepsPlace: true);
        }
        catch (RequestException error) when (error.MayBeDone)
        {
            // It may have been done all the same, and the list no longer be true.
            Answer(EAnswer.None);
            await RunningBoost.Load().Blocking();
        }
        finally { isDealing = false; }
    }
}
