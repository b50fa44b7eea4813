/*
 * Compares a card with its evolved form, lists the materials and gold this takes, and carries the
 * evolution out. Prepare has to hand over the card before the screen opens; ShowLogic then calls
 * Refresh, which derives the evolved card and fills every label from it. Decide checks the decks,
 * asks the player and sends the request, and Celebrate books the result and passes it to the
 * callback that shows it. The step and the price are looked up again from the current card at each
 * use, so that field steers the whole screen.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>What the card would become, and what that takes.</summary>
internal sealed class EvolutionScreen : Screen
{
    private const float CardY = 236;

    private readonly TallCard now = new(224), next = new(288);
    private readonly Halo halo = new(640);
    private readonly Label name = new("", Skin.Headline), title = new("", Skin.Heading.In(Skin.RoseInk));
    private readonly StrengthRow hp = new("HP"), gp = new("GP");
    private readonly Row materials = new() { Spacing = 12 };
    private readonly Label about = new("", Skin.Small.In(Skin.White)) { Pitch = 1.5f };
    private readonly Label price = new("", new TextStyle(36, Skin.White)) { Align = TextAlign.Right };
    private readonly Badge warning = new();
    private readonly Button decide;
    private readonly Action leave;
    private readonly Action<Performance, GrowthResult> grown;
    /// <summary>
    /// The card comes from Prepare or, after a failed request, from the player's cards. The evolved
    /// one is only a forecast, worked out in Refresh; the card really gained arrives with the
    /// server's answer.
    /// </summary>
    private UnitStructure card = new(), evolved = new();

    /// <param name="leave">Back to the choice of the card.</param>
    /// <param name="grown">Shows the player what has come of it.</param>
    public EvolutionScreen(Action leave, Action<Performance, GrowthResult> grown)
    {
        (this.leave, this.grown) = (leave, grown);
        decide = new Button(Texts["Evolve"], icon: Icon.Spark) { Clicked = Decide };
        Content =
        [
            new Panel
            {
                Content =
                [
                    new Node { Clip = true, ClipRadius = Skin.PanelRadius, Content = [halo.Around(494, CardY)] }.Fill(),
                    now.Around(158, CardY + 30), next.Around(494, CardY + 8),
                    new IconDisc(Icon.Next, Skin.Rose, 56, hasRim: true).Around(310, CardY + 30),
                    name.At(824, 24, 376, 48), title.At(824, 72, 376, 32),
                    hp.At(824, 116), gp.At(824, 184),
                    new Heading(Texts["EvolutionMaterials"]).At(824, 268), materials.At(824, 300),
                ],
            }.At(24, 88, 1232, 488),
            new ActionBar
            {
                Content =
                [
                    about.At(32, 16, 400, 72),
                    new Painted(new Plain(Skin.White.Fade(0.18f))).At(456, 24, 2, 56), new Painted(Mark.Gold).At(488, 28, 48, 48),
                    new Label(Texts["GoldNeeded"], Skin.Small.In(Skin.White)).At(548, 28, 112, 48), price.At(660, 28, 136, 48),
                    decide.At(828, 8, 388, 88), warning.Around(1022, 0),
                ],
            }.At(24, 592),
        ];
        now.On(TouchKind.Click, _ => ShowDetails(card, canFavorite: true));
        now.Held += () => ShowDetails(card, canFavorite: true);
        next.On(TouchKind.Click, _ => ShowDetails(evolved, canFavorite: false));
        next.Held += () => ShowDetails(evolved, canFavorite: false);
    }

    /// <summary>
    /// Needs a card that has an evolution: for any other the search finds nothing and the users of
    /// this property fail. CanEvolve does its own search for that reason and answers false.
    /// </summary>
    private UnitEvoMaster Step => Tables.UnitEvolutionMaster.Search(card.unit_id)!;
    /// <summary>
    /// Depends on the time as well as on the card, so two reads may differ. The request sends the
    /// price as it stands after the player has confirmed, not the one drawn earlier.
    /// </summary>
    private int Price => Evolution.PriceOf(Step, Tables, Clock.Now);

    /// <summary>It stands at its last level, and the player has all that it takes.</summary>
    public static bool CanEvolve(UnitStructure card) =>
        Tables.UnitEvolutionMaster.Search(card.unit_id) is { } step && IsGrown(card) && Array.TrueForAll(step.EvoMaterialData, Has);

    /// <summary>Before the screen opens.</summary>
    public void Prepare(UnitStructure chosen) => card = chosen;

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("EvolutionPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace, hasMoney: true);
        BottomBar.Hide();
        Refresh();
        next.Tween("enter", Skin.TurnSeconds, Enter, delay: Skin.InSeconds);
        // The tween waits for its delay first. Without this call the evolved card and its halo
        // would stand there in full until then, and vanish only to grow in again.
        Enter(0);
    }

    private void Refresh()
    {
        evolved = card.Evolved(Tables)!;
        var master = Tables.UnitMaster.Search(evolved.unit_id)!;
        now.Show(card);
        next.Show(evolved);
        (name.Text, title.Text) = (Tables.GirlMaster.Search(master.GirlId)?.GirlName ?? "", master.UnitName);
        hp.Show(card.hp, evolved.hp);
        gp.Show(card.gp, evolved.gp);
        // Refresh runs at each opening and after a failed request; without clearing, the row would
        // gather the wells of earlier runs.
        materials.DestroyChildren();
        foreach (var material in Step.EvoMaterialData) materials.Add(Show(material));
        ShowPrice();
    }

    /// <summary>
    /// A card without a master counts as not grown, since comparing a number with null gives false.
    /// </summary>
    private static bool IsGrown(UnitStructure card) => card.level >= Tables.UnitMaster.Search(card.unit_id)?.MaxLevel;

    private static bool Has(UnitEvoMaster.EvoMaterialDataDetail material) =>
        Player.Goods.Count(EDataType.EvoMaterial, material.EvoMaterialId) >= material.EvoMaterialNum;

    private static Well Show(UnitEvoMaster.EvoMaterialDataDetail material)
    {
        var owned = Player.Goods.Count(EDataType.EvoMaterial, material.EvoMaterialId);
        // Colour and fading both follow from Has: with 3 owned of 5 needed the count reads 3/5 in
        // the danger colour and the icon is faded, while 5/5 looks normal.
        var count = Skin.Heading.In(Has(material) ? Skin.Ink : Skin.Danger);
        return new Well
        {
            Size = new(117, 156),
            Content =
            [
                new RewardIcon(EDataType.EvoMaterial, material.EvoMaterialId, 96) { Alpha = Has(material) ? 1 : 0.4f }.At(10, 12),
                new Label($"{owned:N0}/{material.EvoMaterialNum:N0}", count) { Align = TextAlign.Centre }.At(4, 114, 109, 32),
            ],
        };
    }

    /// <summary>One warning at a time.</summary>
    private void ShowPrice()
    {
        var isShort = Price > Player.Gold.Value;
        about.Text = Texts.Filled("EvolutionPrice", ("Price", $"{Price:N0}"), ("Name", Tables.UnitMaster.Search(card.unit_id)!.UnitName));
        (price.Text, price.Style) = ($"{Price:N0}", new TextStyle(36, isShort ? Skin.RoseLight : Skin.White));
        // Gold is tested apart from CanEvolve, which knows only level and materials. All three
        // must be there before the button works.
        decide.IsEnabled = !isShort && CanEvolve(card);
        // Missing materials raise no badge; the faded icons tell of them while the button stays
        // disabled.
        warning.Active = isShort || !IsGrown(card);
        // Gold goes first: a card below its last level whose price is also too high shows
        // GoldShort, and LevelShort only once the gold suffices.
        warning.Text = Texts[isShort ? "GoldShort" : "LevelShort"];
    }

    /// <summary>The old card is there first.</summary>
    private void Enter(float part)
    {
        next.Alpha = halo.Alpha = part;
        next.Scale = halo.Scale = new(Ease.Mix(Skin.GrowFrom, 1, part));
    }

    private async void ShowDetails(UnitStructure shown, bool canFavorite) =>
        await Dialogs.Show(new CardDetail(shown) { ShowsGrowth = true, CanFavorite = canFavorite });

    private async void Decide()
    {
        // Tested against the evolved card and all decks before anything is asked or sent, so a
        // clash ends here with a message and costs nothing.
        if (!Evolution.FitsDecks(evolved, Player.DeckStructure.Values))
        {
            await Dialogs.Tell("ErrorSameCard");
            return;
        }
        // Not awaited, so the question appears at once and drawing ahead can use the time the
        // player takes to answer.
        Run(Performance.DrawAhead(this, (EAttribute)card.attribute, EAttribute.None));
        if (await Dialogs.Show(new TextContent("EvolutionCheck") { Buttons = EButtonSet.YesNo, Spends = true }) != EAnswer.Yes) return;
        try { Celebrate(await Network.Change(new EvoUnitRequest(Price, card.user_unit_id))); }
        catch (RequestException)
        {
            // It may have been done all the same.
            card = Player.UnitStructure[card.user_unit_id];
            // The player's own copy decides. If it already has the evolved unit's id, the
            // evolution went through despite the error, and the screen is left; otherwise
            // everything is drawn anew from that copy.
            if (card.unit_id == evolved.unit_id) leave();
            else Refresh();
        }
    }

    private void Celebrate(EvoUnitResponse answer)
    {
        var (before, after) = (card, answer.unit_structure);
        var (old, now) = (Tables.UnitMaster.Search(before.unit_id)!, Tables.UnitMaster.Search(after.unit_id)!);
        // The materials are subtracted here by the step's numbers, whereas the gold is set to the
        // balance in the answer. The field still holds the old card, so Step is the step just
        // taken.
        foreach (var material in Step.EvoMaterialData) Player.Goods.Pay(EDataType.EvoMaterial, material.EvoMaterialNum, material.EvoMaterialId);
        Player.Gold.Value = answer.gold;
        Player.Replace(after);
        grown(new EvolutionShow(old, now), new GrowthResult(before, after));
    }
}
