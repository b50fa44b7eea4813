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

    /// <summary>Lets the player change the options.</summary>
    public Func<CardListOptions, CardOptionsDialog> AskOptions { get; init; } = static options => new CardSortDialog(options);

    /// <summary>A choice takes the place of the one before.</summary>
    public bool ChoosesOne { get; init; }

    /// <summary>The most cards that can be chosen together.</summary>
    public int Limit { get; set; } = int.MaxValue;

    /// <summary>Which cards the list leaves out altogether, whatever the player wishes to see.</summary>
    public Func<ListedCard, bool> IsLeftOut { get; set; } = static _ => false;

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

    /// <summary>Takes the player's cards as they are now.</summary>
    /// <param name="chosen">Those of them that are still there and open are chosen then, and no others.</param>
    /// <param name="keepsPlace">Stays where the player has scrolled to.</param>
    public void Load(IEnumerable<ListedCard>? chosen = null, bool keepsPlace = false)
    {
        long[] ids = [.. (chosen ?? []).Select(static card => card.Unit.user_unit_id)];
        var owned = Player.UnitStructure.Values.OrderBy(static unit => unit.unit_id).Select(unit => ListedCard.Of(unit, Marks));
        All = [.. (Source?.Invoke() ?? owned).Where(card => !IsLeftOut(card))];
        if (All.Any(static card => card.Master == null)) LeaveForNewTables();
        Arrange(keepsPlace);
        Choose(ids.Join(All, static id => id, static card => card.Unit.user_unit_id, static (_, card) => card));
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
            card.IsFaded = IsFaded(card);
        }
        Shown = All.Filtered(Options.FilterConfig).Sorted(Options.SortConfig);
        Arranged?.Invoke(keepsPlace);
    }

    /// <summary>Chooses the card, or lets go of it. Beyond the limit nothing happens.</summary>
    public void Toggle(ListedCard card)
    {
        if (card.IsFaded) return;
        if (ChoosesOne) Choose([card]);
        else if (card.IsSelected) Choose([.. selected.Where(other => other != card)]);
        else if (selected.Count < Limit) Choose([.. selected, card]);
    }

    /// <summary>Chooses these cards of the list and no others, as far as they are open and the limit allows.</summary>
    public void Choose(IEnumerable<ListedCard> cards)
    {
        ListedCard[] next = [.. cards.Where(static card => !card.IsFaded).Take(ChoosesOne ? 1 : Limit)];
        foreach (var card in selected.Except(next)) card.Deselect();
        selected.Clear();
        selected.AddRange(next);
        for (var i = 0; i < next.Length; i++) next[i].Select(ChoosesOne ? 0 : i + 1);
        SelectionChanged?.Invoke();
    }

    public void ClearSelection() => Choose([]);

    /// <summary>After something about the card has changed: one that can't be chosen any more is let go.</summary>
    public void Recheck(ListedCard card)
    {
        card.IsFaded = IsFaded(card);
        if (card is { IsFaded: true, IsSelected: true }) Choose([.. selected]);
        card.Refresh();
    }

    private bool IsFaded(ListedCard card) => card.Master == null || IsClosed(card);

    /// <summary>The server knows cards that this client's tables don't.</summary>
    private static async void LeaveForNewTables()
    {
        await Dialogs.TellOnce("UpdateDataToTitle");
        TitleScene.Open();
    }
}
