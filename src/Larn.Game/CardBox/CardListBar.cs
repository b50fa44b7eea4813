/*
 * Shows a list's order and filter on three buttons and changes them. The buttons alter the list's
 * own options and call Arrange; the Arranged event then leads back to Refresh, so the labels also
 * follow changes made elsewhere.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.CardBox;

/// <summary>What a card list is ordered by, which way, and what it leaves out; each to be changed by a tap.</summary>
public sealed class CardListBar : Row
{
    private readonly CardList list;
    private readonly Button key, way, filter;

    /// <param name="head">Stands at the left.</param>
    public CardListBar(CardList list, Node? head = null)
    {
        this.list = list;
        Spacing = 12;
        key = new Button("", ButtonKind.Secondary, Icon.Sort) { Size = new(176, 44), Clicked = OpenDialog };
        way = new Button("", ButtonKind.Secondary) { Size = new(116, 44), Clicked = Turn };
        filter = new Button(Texts["FilterCards"], ButtonKind.Secondary, Icon.Filter) { Size = new(176, 44), Clicked = OpenDialog };
        var gap = new Node { Grow = 1 };
        // The gap takes the spare width: without a head it pushes the filter to the right edge,
        // with one all three buttons.
        Content = head == null ? [key, way, gap, filter] : [head, gap, key, way, filter];
        list.Arranged += _ => Refresh();
        Refresh();
    }

    private void Refresh()
    {
        var order = list.Options.SortConfig;
        key.Text = Texts[$"SortBy{order.Type}"];
        way.Text = Texts[order.IsDescending ? "SortDown" : "SortUp"];
        filter.Kind = list.Options.FilterConfig.Narrows() ? ButtonKind.Primary : ButtonKind.Secondary;
    }

    private async void OpenDialog()
    {
        // The dialog gets the list's own options, not a copy made here; only a Yes arranges the
        // list anew.
        if (await Dialogs.Show(list.AskOptions(list.Options)) == Ui.Dialog.EAnswer.Yes) list.Arrange();
    }

    private void Turn()
    {
        // Flips the direction in place; Arrange then reorders the cards and renames this button.
        list.Options.SortConfig.IsDescending ^= true;
        list.Arrange();
        Memory.Save();
    }
}
