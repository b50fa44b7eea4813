using Larn.Game.Cards;
using Larn.Game.Title;

namespace Larn.Game.CardBox;

/// <summary>
/// The player's cards as one screen lists them, narrowed and ordered as the player last wished it there, and those chosen
/// among them.
/// </summary>
public sealed class CardList(EScreenType screen)
{
    private readonly List<ListedCard> selected = [];

    public CardListOptions Options { get; } = Memory.Of<CardBoxMemory>().OptionsOf(screen);
    public ECardMarks Marks { get; init; } = ECardMarks.Usual;

    /// <summary>What there is to list; the player's cards unless told otherwise.</summary>
    public Func<IEnumerable<ListedCard>>? Source { get; init; }

    /// <summary>A choice takes the place of the one before.</summary>
    public bool ChoosesOne { get; init; }

    /// <summary>Which cards can't be chosen. They stay in the list, faded.</summary>
    public Func<ListedCard, bool> IsClosed { get; set; } = static _ => false;

    /// <summary>The deck whose members are marked; 0 for any.</summary>
    public int DeckId { get; set; }

    public IReadOnlyList<ListedCard> All { get; private set; } = [];
    public IReadOnlyList<ListedCard> Shown { get; private set; } = [];

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<ListedCard> Selected => selected;

    /// <summary>There is another list to show; true when it should stay where the player has scrolled to.</summary>
    public event Action<bool>? Arranged;
    public event Action? SelectionChanged;

    /// <summary>Takes the player's cards as they are now. Nothing is chosen then.</summary>
    public void Load()
    {
        selected.Clear();
        var owned = Player.UnitStructure.Values.OrderBy(static unit => unit.unit_id).Select(unit => ListedCard.Of(unit, Marks));
        All = [.. Source?.Invoke() ?? owned];
        if (All.Any(static card => card.Master == null)) LeaveForNewTables();
        Arrange();
        SelectionChanged?.Invoke();
    }

    public void Arrange(bool keepsPlace = false)
    {
        var value = Options.SortConfig.Type switch
        {
            EUnitSortType.Hp => ECardValue.Hp,
            EUnitSortType.Gp => ECardValue.Gp,
            >= EUnitSortType.AlbumAllUnit => ECardValue.None,
            _ => ECardValue.Level,
        };
        foreach (var card in All)
        {
            card.Value = value;
            card.DeckId = DeckId;
            card.IsFaded = card.Master == null || IsClosed(card);
        }
        Shown = All.Filtered(Options.FilterConfig).Sorted(Options.SortConfig);
        Arranged?.Invoke(keepsPlace);
    }

    /// <summary>Chooses the card, or lets go of it.</summary>
    public void Toggle(ListedCard card)
    {
        if (card.IsFaded) return;
        if (ChoosesOne) ChooseOnly(card);
        else if (!selected.Remove(card)) selected.Add(card);
        else card.Deselect();
        for (var i = 0; i < selected.Count; i++) selected[i].Select(ChoosesOne ? 0 : i + 1);
        SelectionChanged?.Invoke();
    }

    public void ClearSelection()
    {
        foreach (var card in selected) card.Deselect();
        selected.Clear();
        SelectionChanged?.Invoke();
    }

    private void ChooseOnly(ListedCard card)
    {
        foreach (var other in selected) other.Deselect();
        selected.Clear();
        selected.Add(card);
    }

    /// <summary>The server knows cards that this client's tables don't.</summary>
    private static async void LeaveForNewTables()
    {
        await Dialogs.TellOnce("UpdateDataToTitle");
        TitleScene.Open();
    }
}
