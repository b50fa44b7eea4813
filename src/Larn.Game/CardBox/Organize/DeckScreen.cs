/*
 * Edits the player's decks, one page at a time. The pager holds the current deck, and ShowDeck
 * brings name, tabs, status and buttons into line with it. Renaming, moving, clearing and filling
 * each derive a changed deck from the current one and pass it to Save, which redraws at once and
 * again on failure. Choosing a card for a place is left to the action given to the constructor.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;

namespace Larn.Game.CardBox.Organize;

/// <summary>The seven decks to name, fill, arrange and clear, and the choice of the main one.</summary>
internal sealed class DeckScreen : Screen
{
    private const int LongestName = 9;

    private readonly Field name = new(limit: LongestName) { IsRewritten = true };
    private readonly DeckTabs tabs = new();
    private readonly SynergyButton synergies = new();
    private readonly DeckPager pager = new(1232, 164, 190, 20);
    private readonly DeckStatus status = new(926);
    private readonly Button clear, main;
    private readonly Node isMain = new MainMark();

    /// <param name="change">Lets the player choose a card for this place of the deck.</param>
    public DeckScreen(Action<Deck, int> change)
    {
        clear = new Button(Texts["ClearDeck"], ButtonKind.Secondary) { Clicked = Clear };
        main = new Button(Texts["MakeMain"], icon: Icon.Star) { Clicked = MakeMain };
        name.Add(new IconView(Icon.Pen, 22, Skin.Rose)).Around(276, 28);
        Content =
        [
            new Panel
            {
                Content =
                [
                    pager.At(0, 70, 1232, 326),
                    name.At(32, 20, 304, 56),
                    tabs.At(376, 24),
                    synergies.At(1048, 26),
                    new RoundButton(Icon.Back) { Clicked = () => pager.TurnBy(-1) }.Around(68, 232),
                    new RoundButton(Icon.Next) { Clicked = () => pager.TurnBy(1) }.Around(1164, 232),
                    status.At(153, 376),
                ],
            }.At(24, 88, 1232, 488),
            new ActionBar
            {
                Content =
                [
                    clear.At(24, 20, 180, 64),
                    new Button(Texts["RandomOrganizeDialog"], ButtonKind.Secondary, Icon.Spark) { Clicked = Fill }.At(228, 20, 280, 64),
                    main.At(828, 8, 388, 88),
                    isMain.At(828, 8, 388, 88),
                ],
            }.At(24, 592),
        ];
        // Tabs and pager follow each other: a tab turns the pager, and a turned pager selects the
        // tab through ShowDeck. TurnTo can therefore be called for the deck that is already
        // current.
        tabs.Chosen += pager.TurnTo;
        pager.Turned += ShowDeck;
        pager.Tapped += place => change(pager.Current, place);
        pager.Moved += Move;
        name.Input.EditEnded += Rename;
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("FormationOrganizeScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // Only the first showing opens the main deck. Later ones, such as the return from choosing
        // a card, redraw the deck the player was at.
        if (pager.IsOpen) Refresh();
        else pager.Open(PlayerDecks.MainId);
        await HelpPages.Explain(EHelpPages.OutGameFormation);
    }

    private void Refresh()
    {
        pager.Refresh();
        ShowDeck();
    }

    private void ShowDeck()
    {
        var deck = pager.Current;
        tabs.Show(deck.Id);
        name.Text = deck.Name;
        synergies.Show(deck);
        status.Show(deck);
        // Mark and button share one spot, so just one of them is active. The main deck shows the
        // mark and can't be cleared; another deck shows the button, enabled once the deck is full.
        isMain.Active = deck.Id == PlayerDecks.MainId;
        main.Active = !isMain.Active;
        main.IsEnabled = deck.IsFull;
        // Reads main.Active, so it has to come after that is set.
        clear.IsEnabled = main.Active && !deck.IsEmpty;
    }

    private async void Save(Deck deck)
    {
        // The save is started but not awaited until the screen has been redrawn, so the player
        // needn't wait for the answer. If it fails, the second redraw shows the decks as they then
        // stand.
        var saving = PlayerDecks.Save(deck);
        Refresh();
        if (!await saving) Refresh();
    }

    /// <summary>
    /// The place moved from must hold a card, as the exclamation mark takes for granted.
    /// </summary>
    private void Move(int from, int to) => Save(pager.Current.With(to, pager.Current.Cards[from]!));

    private async void Rename(string next)
    {
        // Characters made of two UTF-16 units, as many emoji are, get a message instead of being
        // saved. An unchanged name sends nothing.
        if (StringChecker.IsExistSurrogateChar(next)) await Dialogs.TellOnce("UnusableChar");
        else if (next != pager.Current.Name) Save(pager.Current.Named(next));
        // Puts the deck's own name back in the field, which removes a text that was turned down.
        name.Text = pager.Current.Name;
    }

    private async void Clear()
    {
        // Held before the question, so the deck that is cleared is the one the question named.
        var deck = pager.Current;
        if (await Dialogs.Ask("ClearListDialog", new TextReplacer().Add("Target", deck.Name), spends: true)) Save(deck.Emptied());
    }

    private async void MakeMain()
    {
        var deck = pager.Current;
        // The request is sent only after a yes; a no or a failed request ends here with nothing
        // changed on the screen.
        if (!await Dialogs.Ask("MainSelect", new TextReplacer().Add("Name", deck.Name)) || !await PlayerDecks.MakeMain(deck.Id)) return;
        // The star reads the main deck's id, so it can move only after MakeMain has succeeded.
        tabs.MoveStar();
        Refresh();
        await Dialogs.Tell("MainSelected");
    }

    private async void Fill()
    {
        // The dialog gets the same options object that Filled reads below.
        var options = Memory.Of<CardBoxMemory>().OptionsOf(EScreenType.RandomOrganize);
        var dialog = new RandomOrganizeDialog(options, hasLeader: pager.Current.Leader != null);
        if (await Dialogs.Show(dialog) != EAnswer.Yes) return;
        var owned = Player.UnitStructure.Values.Select(static unit => ListedCard.Of(unit)).ToList();
        // Starts from the current deck, so the dialog's answer can keep its leader. The result is
        // saved like any other change.
        Save(pager.Current.Filled(owned, options.SortConfig, options.FilterConfig, dialog.KeepsLeader));
    }
}
