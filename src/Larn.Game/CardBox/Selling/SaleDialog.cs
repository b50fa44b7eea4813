/*
 * Asks for a yes or no to a sale, with small tiles of the cards above the MoneyWell. Nothing is
 * sold here: SellScreen waits for the answer and sends the request itself.
 */
using Larn.Game.Cards;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Game.CardBox.Selling;

/// <summary>The cards that will go and what they bring, to be agreed to.</summary>
internal sealed class SaleDialog : DialogContent
{
    private const int Columns = 7;
    private const float CardSize = 104, Gap = 12;

    public SaleDialog(IReadOnlyList<UnitStructure> cards, Sale sale) : base("CardSellDiaolg")
    {
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        var cells = cards.Select(static card => new CardCell(CardSize) { Card = ListedCard.Of(card, ECardMarks.None), Touchable = false });
        Column rows = new()
        {
            Spacing = Gap, Align = Anchors.Top, Content = cells.Chunk(Columns).Select(static line => new Row { Spacing = Gap, Content = line }),
        };
        // Seven tiles with six gaps between them: 7 * (104 + 12) - 12 = 800.
        var (gold, points, width) = (Player.Gold.Value, Player.CraftPoint.Value, Columns * (CardSize + Gap) - Gap);
        // The gold goes to the presents whole or not at all. With a limit of 1000, 900 in the
        // purse and 200 from the sale, all 200 wait and the purse stays at 900. A sum of exactly
        // 1000 still fits.
        var waiting = gold + sale.Gold > Tables.DefineMaster.MaxGoldNum ? sale.Gold : 0;
        var money = new MoneyWell((gold, gold + sale.Gold - waiting), (points, points + sale.Points), waiting, width);
        Size = new(width, rows.Height + Gap + 4 + money.Height);
        Add(rows).At(0, 0, Width, rows.Height);
        Add(money).At(0, Height - money.Height);
    }
}
