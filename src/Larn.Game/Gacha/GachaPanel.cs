/*
 * Shows one gacha with its featured cards, name, term, draw buttons and extras. The constructor
 * builds the fixed parts once, while the draw buttons are made again whenever medals or diamonds
 * change. What a draw offers comes from DrawOffer, how many paid draws are left from the line-up,
 * and what is certain from the odds. Taps on draw and trade go out through DrawAsked and
 * TradeAsked; the panel itself draws nothing.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>All about one gacha: the cards to hope for, until when, for how much, and what comes on top.</summary>
internal sealed class GachaPanel : Node
{
    private const float Middle = 736, ButtonTop = 612;

    private readonly GachaMaster gacha;
    private readonly GachaLineUp lineUp;
    private readonly GachaOdds odds;
    /// <summary>
    /// A node of its own, so that clearing the buttons leaves the rest of the panel alone.
    /// </summary>
    private readonly Node buttons = new();

    public GachaPanel(GachaMaster gacha, GachaLineUp lineUp)
    {
        (this.gacha, this.lineUp) = (gacha, lineUp);
        odds = new(gacha, Tables);
        Fill();
        Add(new FeaturedCards(gacha, odds) { Clicked = ShowFeatured }).Around(Middle, 296);
        // Long names get smaller letters: 10 characters stay at 56, 20 come down to 620 / 20 = 31.
        Add(new LogoText(gacha.GachaName, Math.Min(56, 620f / gacha.GachaName.Length))).Around(Middle, 506);
        Add(About()).Around(Middle, 574);
        Add(new Button(Texts["GachaRatesButton"], ButtonKind.Secondary) { Clicked = ShowRates }).At(1096, 520, 160, 44);
        Add(buttons).Fill();
        // This subscription is the one caller of ShowButtons, so it also makes the first set. It
        // ends with the panel.
        Player.Medal.CombineLatest(Player.FreeDiamond, Player.PaidDiamond, static (_, _, _) => Unit.Default)
            .Subscribe(_ => ShowButtons()).AddTo(this);
        ShowBonus();
        if (gacha.GachaType == EGachaType.Medal) OfferToSkip();
    }

    /// <summary>
    /// Set only after the constructor, which already makes buttons; these therefore read it inside
    /// a lambda at the tap.
    /// </summary>
    public required Action<EGachaPlay> DrawAsked { get; init; }
    public required Action TradeAsked { get; init; }

    private Node About()
    {
        var end = JapanTime.At(gacha.EndDate);
        // The end is named only when TermDisplay is 1.
        var text = gacha.TermDisplay == 1 ? $"{gacha.Description}　{Texts.Filled("GachaEnd", ("End", $"{end:M/d HH:mm}"))}" : gacha.Description;
        var label = new Label(text, Skin.OnRose(18)) { Align = TextAlign.Centre };
        // The glass grows with its text, so 300 becomes 348, up to 660.
        var width = Math.Min(660, label.TextSize.X + 48);
        return new Glass(18) { Size = new(width, 36), Content = [label.Fill(20, 0, 20, 0)] };
    }

    // ---- drawing

    /// <summary>Made anew whenever the player's money changes.</summary>
    private void ShowButtons()
    {
        buttons.DestroyChildren();
        if (gacha.GachaType == EGachaType.Paid10)
        {
            Offer(EGachaPlay.Special, isMain: true).At(Middle - 176, ButtonTop, 352, 84);
            return;
        }
        // The pair spans 400 to 1072 with a gap of 16, so it is centred on Middle as a whole.
        Offer(EGachaPlay.One).At(Middle - 336, ButtonTop, 304, 84);
        Offer(EGachaPlay.Ten, isMain: true).At(Middle - 16, ButtonTop, 352, 84);
        if (gacha.PaidAmount > 0) Offer(EGachaPlay.Day).At(Skin.Margin, 656, GachaTab.TabWidth, 44);
    }

    private DrawButton Offer(EGachaPlay play, bool isMain = false)
    {
        var offer = new DrawOffer(gacha, play, Player);
        // Diamond draws stay open even when the player has too few, since Draws.Ask then leads to
        // the shop. Medals have no such way: the large button needs enough for two cards, the
        // single one enough for one.
        var isOpen = offer.Money != EDataType.Medal || (play == EGachaPlay.Ten ? offer.Number > 1 : offer.IsAffordable);
        // For paid draws only the number left counts, which is 0 when the server gave no state for
        // this gacha.
        if (offer.IsPaid) isOpen = lineUp.PaidDrawsLeft(gacha) > 0;
        var button = buttons.Add(new DrawButton(offer, isMain) { IsEnabled = isOpen, Clicked = () => DrawAsked(play) });
        // The badge names the lowest rarity among the sure cards, as no more than that is certain.
        if (odds.HasSureCard(offer.Number))
            button.Promise = Texts[$"GachaSure{odds.Sure.Min(static share => share.Card.Rarity)}"];
        return button;
    }

    // ---- what else there is

    private void ShowBonus()
    {
        if (gacha.GachaType == EGachaType.Paid10) Tell("GachaPaidLeft", lineUp.PaidDrawsLeft(gacha));
        if (gacha.GachaBonusId == 0) return;
        // Without a state the player counts as having drawn 0 times; without a table entry left is
        // 0 and the note is omitted.
        var left = Tables.GachaBonusMaster.Search(gacha.GachaBonusId)?.UntilTickets(lineUp.StateOf(gacha)?.gacha_total_count ?? 0) ?? 0;
        if (left > 0) Tell("GachaTickets", left);
        Add(new Button(Texts["GachaTrade"], ButtonKind.Secondary, Icon.Ticket) { Clicked = () => TradeAsked() }).At(1096, 652, 160, 44);
    }

    private void Tell(string textId, int count) => Add(new Glass
    {
        Content =
        [
            new Label(Texts[textId], Skin.OnRose(16)) { Align = TextAlign.Centre }.At(0, 6, 160, 24),
            new Label(Texts.Of(textId, Data.TextTable.Body).Replace("<Count>", $"{count}", StringComparison.Ordinal), new(22, Skin.GoldLight))
            { Align = TextAlign.Centre }.At(0, 28, 160, 30),
        ],
    }).At(1096, 576, 160, 64);

    private void OfferToSkip()
    {
        var memory = Memory.Of<GachaMemory>();
        // Kept by type, so gachas of the same type share the choice.
        var toggle = new Toggle(memory.SkipsEffects.GetValueOrDefault(gacha.GachaType));
        toggle.OnSwitchAsObservable().Subscribe(isOn =>
        {
            memory.SkipsEffects[gacha.GachaType] = isOn;
            Memory.Save();
        }).AddTo(this);
        Add(new Glass
        {
            Content = [new Label(Texts["GachaSkip"], Skin.OnRose(18)) { Align = TextAlign.Centre }.At(0, 8, 160, 28), toggle.Around(80, 60)],
        }).At(1096, 604, 160, 92);
    }

    private void ShowRates() => _ = WebPage.Open($"{WebViewPathGacha}{gacha.Id}", Texts["GachaDetailDialog"]);

    /// <summary>
    /// Lists all featured cards found in the table, not just the three in the fan, the rarest first
    /// and equals by id.
    /// </summary>
    private void ShowFeatured() => _ = Dialogs.Show(new CardLineUp("PickUpCard", gacha.PickupData
        .Select(static pickup => Tables.UnitMaster.Search(pickup.UnitId)).OfType<UnitMaster>()
        .OrderByDescending(static card => card.Rarity).ThenBy(static card => card.Id)));
}
