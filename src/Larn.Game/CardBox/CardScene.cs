/*
 * Holds the stack of card screens and opens them from a menu. Prepare pushes the menu and gives it
 * the methods that open the other screens. Each screen is created on its first visit and kept in a
 * field, so those that depend on a deck or on fetched data are prepared again before each push.
 */
using Larn.Game.CardBox.Menu;
using Larn.Game.CardBox.Organize;
using Larn.Game.CardBox.Selling;
using Larn.Game.Cards.Decks;
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.LoginBonus;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.CardBox;

/// <summary>All that one does with one's cards, from a menu.</summary>
public sealed partial class CardScene : SceneBase
{
    private CardBoxScreen? box;
    private DeckScreen? decks;
    private DeckChangeScreen? change;
    private PushChangeScreen? push;
    private SellScreen? selling;
    private ExchangeScreen? exchange;

    private CardScene() => Content = [new DuskScene()];

    public static void Open() => Scenes.Change(ESceneType.Card, static () => new CardScene());

    protected internal override async Task Prepare()
    {
        // On a new day the scene stops here, without music, back button or menu.
        if (await NewDay.HasBegun()) return;
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_card01);
        TopBar.OnPressedBack.Subscribe(_ => GoBack()).AddTo(this);
        // The keys must match the place ids that CardMenu looks up while it is built; a missing
        // one would throw there.
        Push(new CardMenu(OpenBox, OpenDecks, ChangePush, new()
        {
            ["PowerUpBaseCardSelectPresenter"] = OpenPowerUp,
            ["SkillUpBaseCardSelectPresenter"] = OpenSkillUp,
            ["EvolutionBaseCardSelectPresenter"] = OpenEvolution,
            ["CardSellPresenter"] = OpenSelling,
            ["ExchangePresenter"] = OpenExchange,
        }));
    }

    private void GoBack()
    {
        // The current screen may handle the step back itself by returning true; otherwise it is
        // popped.
        if (Screens.Current is not Screen screen || !screen.GoBack()) Pop();
    }

    private void OpenBox() => Push(box ??= new());
    private void OpenSelling() => Push(selling ??= new());

    private async void OpenExchange()
    {
        // Fetched at every visit, so the kept screen doesn't show old counts.
        var taken = (await Network.Send(new GetExchangeRequest()).Blocking().WaitAsync(Life)).exchange_data;
        exchange ??= new();
        exchange.Prepare(taken);
        Push(exchange);
    }

    private void OpenDecks() => Push(decks ??= new(ChangeCard));

    private void ChangePush() => Push(push ??= new(() => Pop()));

    private void ChangeCard(Deck deck, int place)
    {
        change ??= new(() => Pop());
        // The screen loads its list when shown and needs the deck and place by then.
        change.Prepare(deck, place);
        Push(change);
    }
}
