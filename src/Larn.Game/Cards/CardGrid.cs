using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Cards;

/// <summary>
/// Any number of cards in rows, as wide as its columns need. Only the rows in sight exist, so a full box costs no more than a
/// small one.
/// </summary>
public sealed class CardGrid : Node
{
    /// <summary>Room for the glow of the outermost tiles.</summary>
    public const float Edge = 14;

    private readonly ItemListGroup list;
    private readonly int columns;

    public CardGrid(int columns)
    {
        this.columns = columns;
        Width = WidthOf(columns);
        list = Add(new ItemListGroup(MakeRow) { CellSize = new(0, CardTile.Pitch), Inset = 8 });
        list.Fill();
        list.Bind<Node>(Fill);
    }

    public IReadOnlyList<ListedCard> Cards { get; private set; } = [];
    public ScrollArea Area => list;

    /// <summary>A tap on a faded card does something too.</summary>
    public bool OpensFaded { get; set; }

    public event Action<ListedCard>? Tapped;
    public event Action<ListedCard>? Held;

    public static float WidthOf(int columns) => columns * CardTile.Pitch - (CardTile.Pitch - CardTile.UsualSize) + 2 * Edge;

    /// <param name="keepsPlace">Stays where the player has scrolled to.</param>
    public void Show(IReadOnlyList<ListedCard> cards, bool keepsPlace = false)
    {
        Cards = cards;
        list.Show((cards.Count + columns - 1) / columns, keepsPlace);
    }

    private Node MakeRow()
    {
        var row = new Node();
        for (var i = 0; i < columns; i++)
        {
            var cell = row.Add(new CardCell { OpensFaded = OpensFaded }).At(Edge + i * CardTile.Pitch, 0);
            cell.On(TouchKind.Click, _ => Tapped?.Invoke(cell.Card!));
            cell.Held += () => Held?.Invoke(cell.Card!);
        }
        return row;
    }

    private void Fill(Node row, int item)
    {
        for (var i = 0; i < columns; i++) ((CardCell)row.Children[i]).Card = Cards.ElementAtOrDefault(item * columns + i);
    }
}
