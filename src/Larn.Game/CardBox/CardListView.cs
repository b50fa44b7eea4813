using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Data.Records;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.CardBox;

/// <summary>
/// A card list to look through and to choose from, for a panel to be filled with: the bar above, the cards below. A tap is the
/// screen's business; a card that is held shows its details.
/// </summary>
public sealed class CardListView : Node
{
    private const float BarRoom = 36, Top = 72;

    private readonly CardGrid grid;
    private readonly Action<ListedCard>? tapped;
    private readonly Label nothing = new("", Skin.Heading.In(Skin.Mist)) { Align = TextAlign.Centre };

    /// <param name="head">Stands at the left of the bar.</param>
    public CardListView(CardList list, float width, float height, int columns, Node? head = null)
    {
        Size = new(width, height);
        List = list;
        grid = new CardGrid(columns);
        var margin = (width - grid.Width - BarRoom) / 2 + CardGrid.Edge;
        Content =
        [
            new CardListBar(list, head).At(margin, 20, width - 2 * margin, 44),
            grid.At(margin - CardGrid.Edge, Top, grid.Width, height - Top - 8),
            new ScrollBar(grid.Area).At(width - margin - 12, Top + 12, 12, height - Top - 36),
            nothing.Fill(),
        ];
        list.Arranged += Show;
        grid.Tapped += card => (tapped ?? ShowDetails)(card);
        grid.Held += ShowDetails;
        Player.Renewed.Subscribe(_ => Follow()).AddTo(this);
    }

    public CardList List { get; }
    public CardGrid Grid => grid;

    /// <summary>What a tap does; without it one sees the details, as if the card were held.</summary>
    public Action<ListedCard> Tapped
    {
        init => tapped = value;
    }

    /// <summary>What the player can do with a card in its details.</summary>
    public Func<UnitStructure, CardDetail> Details { private get; init; } = static card => new CardDetail(card)
    {
        ShowsGrowth = true, CanFavorite = true, Rewards = ERewards.NotHere,
    };

    /// <summary>What there is to say when the player has no card for this list.</summary>
    public string WhenEmpty { private get; init; } = Texts["NoCards"];

    private void Show(bool keepsPlace)
    {
        nothing.Text = List.All.Count == 0 ? WhenEmpty : Texts["NoCards"];
        nothing.Active = List.Shown.Count == 0;
        grid.Show(List.Shown, keepsPlace);
    }

    /// <summary>A screen out of sight loads its list when it opens.</summary>
    private void Follow()
    {
        if (ActiveInTree) List.Load(List.Selected, keepsPlace: true);
    }

    /// <summary>What the player has seen in a list isn't new any more.</summary>
    protected override void OnDisabled()
    {
        var news = Memory.Of<NewGoodsMemory>();
        if (news.Cards.Count == 0) return;
        news.Cards.Clear();
        Memory.Save();
    }

    /// <summary>Also of a card that is shown elsewhere on the screen: what changes there, the list shows at once.</summary>
    public void ShowDetails(UnitStructure card)
    {
        if (List.All.FirstOrDefault(listed => listed.Unit.user_unit_id == card.user_unit_id) is { } listed) ShowDetails(listed);
    }

    private async void ShowDetails(ListedCard card)
    {
        // The finger that held the card must not scroll the list behind the dialog.
        grid.Area.IsMovable = false;
        var wasFavorite = card.Unit.favorite;
        await Dialogs.Show(Details(card.Unit));
        grid.Area.IsMovable = true;
        // The list may have been loaded anew meanwhile.
        card = List.All.FirstOrDefault(listed => listed.Unit == card.Unit) ?? card;
        List.Recheck(card);
        if (card.Unit.favorite != wasFavorite && List.Options.SortConfig.Type == EUnitSortType.Favorite) List.Arrange(keepsPlace: true);
    }
}
