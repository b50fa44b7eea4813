using Larn.Game.Cards;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Cards;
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
        var rows = cards.Chunk(Columns).ToArray();
        Size = new(Columns * (CardSize + Gap) - Gap, rows.Length * (CardSize + Gap) + 4 + MoneyWell.UsualHeight);
        foreach (var (row, line) in rows.Index())
        {
            var left = (Columns - line.Length) * (CardSize + Gap) / 2;
            foreach (var (i, card) in line.Index())
                Add(new CardCell(CardSize) { Card = ListedCard.Of(card, ECardMarks.None), Touchable = false }).At(left + i * (CardSize + Gap), row * (CardSize + Gap));
        }
        var (gold, points) = (Player.Gold.Value, Player.CraftPoint.Value);
        Add(new MoneyWell((gold, gold + sale.Gold), (points, points + sale.Points), Width)).At(0, Height - MoneyWell.UsualHeight);
    }
}
