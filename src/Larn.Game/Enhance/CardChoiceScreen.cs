using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Core.Resources;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Player;

namespace Larn.Game.Enhance;

/// <summary>The player's cards, to choose the one that is to grow.</summary>
internal sealed class CardChoiceScreen : Screen
{
    private readonly CardList list;
    private readonly string placeId;
    private readonly EHelpPages help;
    private bool keepsPlace;

    /// <param name="help">For those who are here for the first time.</param>
    /// <param name="chosen">A faded card opens only with <paramref name="opensFaded"/>.</param>
    public CardChoiceScreen(
        EScreenType type, string placeId, EHelpPages help, Func<UnitStructure, bool> isOpen, Action<UnitStructure> chosen,
        Func<UnitStructure, bool>? isListed = null, bool opensFaded = false, string? whenEmpty = null)
    {
        (this.placeId, this.help) = (placeId, help);
        list = new CardList(type) { IsClosed = card => !isOpen(card.Unit), IsLeftOut = card => isListed?.Invoke(card.Unit) == false };
        var view = new CardListView(list, 1232, 608, columns: 8, new CardCount(list))
        {
            Tapped = Choose, Grid = { OpensFaded = opensFaded }, WhenEmpty = whenEmpty ?? Texts["NoCards"],
        };
        Content = [new Panel { Content = [view.Fill()] }.At(24, 88, 1232, 608)];

        void Choose(ListedCard card)
        {
            if (card.Master == null || card.IsFaded && !opensFaded) return;
            keepsPlace = true;
            chosen(card.Unit);
        }
    }

    /// <summary>The next time the list begins at its top again.</summary>
    public void Rewind() => keepsPlace = false;

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace(placeId);
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        list.Load(keepsPlace: keepsPlace);
        keepsPlace = false;
        await HelpPages.Explain(help);
    }
}
