/*
 * Lets the player pick a count from 1 to what is left of the offer and draws the matching total
 * price under the stepper. Each change of the count runs ShowCosts, which rebuilds the costs and
 * locks the yes button while one of them can't be paid. Count gives the chosen number to whoever
 * opened the dialog.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Offers;

/// <summary>Asks how many of an offer, and shows what they cost.</summary>
internal sealed class OfferDialog : DialogContent
{
    private const float Wide = 560, CostPitch = 142;

    private readonly Offer offer;
    private readonly Stepper count;
    private readonly Node costs = new();
    private readonly Label shortage = new(Texts["OfferShort"], Skin.Strong.In(Skin.Danger)) { Align = TextAlign.Centre };
    private readonly Button agree;

    public OfferDialog(string textId, Offer offer) : base(textId)
    {
        (this.offer, CanClose, CanRefuse) = (offer, false, true);
        var icon = new RewardIcon(96) { Marks = ECardMarks.EventBonus };
        icon.Show(offer.Goods);
        count = new((1, offer.Left), 1, 10);
        agree = new(Texts["OfferTake"]) { Clicked = () => Answer(EAnswer.Yes), Spends = true };
        Size = new(Wide, 400);
        Content =
        [
            icon.At(0, 0),
            new Label(offer.Name, Skin.Title).At(116, 4, 444, 44),
            new Label(offer.Most == 0 ? Texts["OfferUnlimited"] : Texts.Filled("OfferLeft", ("Count", offer.Left)), Skin.Small).At(116, 52, 444, 32),
            count.At((Wide - count.Width) / 2, 124), costs.At(0, 196, Wide, 88), shortage.At(0, 290, Wide, 32),
            new Button(Texts["No"], ButtonKind.Secondary) { Clicked = () => Answer(EAnswer.No) }.At(40, 336), agree.At(292, 336),
        ];
        count.Changed += _ => ShowCosts();
        // Comes after the subscription, since ShowCosts is called only through Changed.
        count.Value = 1;
    }

    public int Count => (int)count.Value;

    private void ShowCosts()
    {
        costs.DestroyChildren();
        var total = offer.CostsOf(Count);
        // Centres the row: n costs of 126 at a pitch of 142 are n * 142 - 16 wide. Two take 268,
        // so left is (560 - 268) / 2 = 146.
        var left = (Wide - total.Count * CostPitch + CostPitch - 126) / 2;
        foreach (var (i, cost) in total.Index())
        {
            costs.Add(cost.Draw()).At(left + i * CostPitch, 0);
            costs.Add(new Label(Texts.Filled("OfferOwned", ("Count", $"{cost.Owned:N0}")), Skin.Note) { Align = TextAlign.Centre })
                .At(left + i * CostPitch, 52, 126, 28);
        }
        // One short kind is enough to lock the button. At 30 each with 100 owned, 3 cost 90 and
        // pass, 4 cost 120 and don't.
        shortage.Active = total.Any(static cost => cost.IsShort);
        agree.IsEnabled = !shortage.Active;
    }
}
