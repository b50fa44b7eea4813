using Larn.Game.Cards.Details;
using Larn.Game.Core.Audio;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Decks;

/// <summary>The player's decks, side by side without an end. A swipe turns them.</summary>
public sealed class DeckPager : Node
{
    private readonly PageControl pages = new();
    private readonly ItemListGroup list;
    private readonly (float Width, float Leader, float Gap) sizes;
    private EAttribute song;

    /// <param name="width">Of a card.</param>
    /// <param name="leader">Of the one in the middle.</param>
    public DeckPager(float pageWidth, float width, float leader, float gap)
    {
        sizes = (width, leader, gap);
        list = new ItemListGroup(MakePage) { IsHorizontal = true, Ends = ScrollEnds.Open, CellSize = new(pageWidth, 0), PageControl = pages };
        list.Bind<Node>((page, index) => RowOf(page).Show(PlayerDecks.Get(index + 1), song));
        Add(list).Fill();
        pages.OnScrollStartAsObservable.Subscribe(_ => Turn()).AddTo(this);
    }

    public Deck Current => PlayerDecks.Get(Index + 1);

    /// <summary>Of the live that the deck is for.</summary>
    public EAttribute Song
    {
        set
        {
            song = value;
            Refresh();
        }
    }

    /// <summary>Another deck is coming into sight.</summary>
    public event Action? Turned;

    /// <summary>On a place, from 0, with or without a card.</summary>
    public event Action<int>? Tapped;

    /// <summary>A card was dragged from one place to another. Without a listener, fingers on cards turn the pages too.</summary>
    public event Action<int, int>? Moved;

    private int Index => (pages.Page % DeckCount + DeckCount) % DeckCount;

    public bool IsOpen => list.ItemDataList.Count > 0;

    public void Open(int deckId)
    {
        list.Show(DeckCount);
        pages.StartAt(deckId - 1);
        list.SetScrollPoint(deckId - 1);
        Turned?.Invoke();
    }

    /// <summary>Shows the decks as they are now.</summary>
    public void Refresh()
    {
        if (IsOpen) list.ResetItemList(pages.Page);
    }

    /// <summary>The shorter way round.</summary>
    public void TurnTo(int deckId)
    {
        var steps = deckId - 1 - Index;
        if (Math.Abs(steps) > DeckCount / 2) steps -= Math.Sign(steps) * DeckCount;
        if (steps != 0) pages.JumpSetPage(pages.Page + steps);
    }

    public void TurnBy(int pagesOn) => pages.JumpSetPage(pages.Page + pagesOn);

    private void Turn()
    {
        Sounds.PlaySe(SoundManager.ESeTable.se_menu_button_slide01);
        Turned?.Invoke();
    }

    private Node MakePage()
    {
        var row = new DeckRow(sizes.Width, sizes.Leader, sizes.Gap);
        foreach (var place in row.Places)
        {
            place.View.On(TouchKind.Click, _ => Tapped?.Invoke(place.Index));
            place.View.Held += () => ShowDetails(place.Card);
            if (Moved != null) _ = new CardCarrier(place, row, list) { Dropped = Moved };
        }
        return new Node { Content = [row] };
    }

    private async void ShowDetails(UnitStructure? card)
    {
        if (card != null) await Dialogs.Show(new CardDetail(card) { ShowsGrowth = true, CanFavorite = true });
    }

    private static DeckRow RowOf(Node page) => (DeckRow)page.Children[0];
}
