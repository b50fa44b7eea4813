/*
 * Lists the supporters on offer and hands the tapped one to the caller's action. Offer stores
 * both, ShowLogic arranges them when the screen appears, and every later change of order or filter
 * goes through Arrange. That method keeps the options, the shown array, the button texts and the
 * list in step.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.MusicSelect;

/// <summary>The players who lend a card for the live. A tap takes one along, a longer press shows the card.</summary>
internal sealed class SupporterScreen : Screen
{
    private readonly ItemListGroup list;
    private readonly Label nobody = new(Texts["SupporterNobody"], Skin.Heading.In(Skin.Mist)) { Align = TextAlign.Centre };
    private readonly Button order, direction;
    private SupporterOptions options = new();
    private OtherUserStructure[] offered = [], shown = [];
    private Action<OtherUserStructure>? chosen;

    public SupporterScreen()
    {
        list = new(MakePlate) { CellSize = new(0, SupporterPlate.PlateHeight), Spacing = 8 };
        // The item is an index into the shown array, read when a plate is bound, so the array must
        // be replaced before the list is told its new length.
        list.Bind<SupporterPlate>((plate, item) => plate.Show(shown[item], options.Order));
        order = new Button("", ButtonKind.Secondary, Icon.Sort) { Clicked = AskOptions };
        direction = new Button("", ButtonKind.Secondary) { Clicked = () => Arrange(options with { IsDescending = !options.IsDescending }) };
        Content =
        [
            new Panel
            {
                Content =
                [
                    order.At(24, 16, 176, 44), direction.At(212, 16, 116, 44), list.At(24, 72, 1164, 520),
                    new ScrollBar(list).At(1200, 72, 12, 520), nobody.Fill(),
                ],
            }.At(24, 88, 1232, 608),
        ];
    }

    /// <summary>
    /// Only stores the two; the list is not redrawn. It has to be called before the screen is
    /// shown.
    /// </summary>
    public void Offer(OtherUserStructure[] supporters, Action<OtherUserStructure> choose) => (offered, chosen) = (supporters, choose);

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("SupportSelectScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace, isLive: true);
        // The options outlast a visit, so new supporters appear in the order chosen last.
        Arrange(options);
    }

    private void Arrange(SupporterOptions next)
    {
        options = next;
        // Starts from all those offered, not from those shown, so loosening a filter brings
        // players back.
        shown = options.Arrange(offered, Tables.UnitMaster);
        order.Text = Texts[$"SortBy{options.Order}"];
        direction.Text = Texts[options.IsDescending ? "SortDown" : "SortUp"];
        // True when nobody was offered and also when the filters leave nobody.
        nobody.Active = shown.Length == 0;
        list.Show(shown.Length);
    }

    private async void AskOptions()
    {
        var dialog = new SupporterSortDialog(options);
        // The dialog works on its own copy of the options, so any answer but Yes leaves the list
        // as it was.
        if (await Dialogs.Show(dialog) == EAnswer.Yes) Arrange(dialog.Options);
    }

    private SupporterPlate MakePlate()
    {
        var plate = new SupporterPlate();
        // Plates are bound again to other items, so both handlers ask the plate for its supporter
        // when they run and don't capture one.
        plate.On(TouchKind.Click, _ => chosen?.Invoke(plate.Supporter));
        plate.Held += () => _ = Dialogs.Show(new CardDetail(plate.Supporter.support_unit_structure!));
        return plate;
    }
}
