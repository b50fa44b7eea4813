using Larn.Game.Cards;

namespace Larn.Game.CardBox.Selling;

/// <summary>Which of the listed cards are to go. The question begins anew each time.</summary>
internal sealed class BulkChoiceDialog : CardOptionsDialog
{
    private readonly CardListOptions wish;

    public BulkChoiceDialog() : this(new CardListOptions()) { }

    private BulkChoiceDialog(CardListOptions wish) : base("BulkSellCard", wish, keys: []) => this.wish = wish;

    public UnitListFilterConfig Filter => wish.FilterConfig;
}
