/*
 * Shows a card beside the experience, price and level that the chosen materials would bring it.
 * Showing a card sets everything at once; showing only a gain lets the numbers run there from
 * those on display. Both ways go through Pose, which draws one state, and Permit, which judges the
 * gold and the button by the final gain. A card must be shown before a gain, because the level is
 * worked out from it.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>
/// The card that is to grow, how far the chosen materials take it, and what that costs. It stays where it is while the materials
/// beside it change. 424 x 608.
/// </summary>
internal sealed class GrowthPanel : Panel
{
    private const float RunSeconds = 0.2f;

    private readonly TallCard view = new(160);
    private readonly Label name = new("", Skin.Title) { FromTop = true };
    private readonly Label title = new("", Skin.Small.In(Skin.RoseInk) with { Bold = true });
    private readonly Label now = new("", Skin.Title), next = new("", Skin.Display);
    private readonly Node arrow = new IconView(Icon.Next, 20, Skin.Rose);
    private readonly Label missing = new("", Skin.Strong) { Align = TextAlign.Right };
    private readonly Label exp = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly Label price = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly Progress gauge = new(height: 16);
    private readonly Badge shortage = new(Texts["GoldShort"]);
    private readonly Button decide;
    private UnitStructure card = new();
    /// <summary>
    /// The gain on display at this moment, which during a run is a value in between. The next run
    /// starts from it, so a quick second choice doesn't make the numbers jump.
    /// </summary>
    private PowerUp shown;
    /// <summary>
    /// The level last drawn, with 0 for none yet.
    /// </summary>
    private int level;

    /// <param name="decided">The rose button; the others are for the card itself.</param>
    public GrowthPanel(Action decided, Action cardTapped, Action cardHeld)
    {
        decide = new Button { Clicked = decided };
        Size = new(424, 608);
        var levels = new Row { Spacing = 8, Content = [new Label("Lv.", Skin.Strong.In(Skin.Mist)), now, arrow, next] };
        Content =
        [
            view.At(24, 24), name.At(204, 24, 196, 36), title.At(204, 60, 196, 28), levels.At(204, 172, 196, 64),
            new Well
            {
                Content = [new Label(Texts["ExpMissing"], Skin.Small).At(20, 8, 160, 32), missing.At(180, 8, 176, 32), gauge.At(20, 44, 336, 16)],
            }.At(24, 264, 376, 76),
            new Well
            {
                Content =
                [
                    new Label(Texts["ExpGain"], Skin.Small).At(20, 4, 160, 48), exp.At(180, 4, 176, 48),
                    new Painted(new Plain(Skin.Rim.Fade(0.6f))).At(20, 53, 336, 2),
                    new Painted(Mark.Gold).At(20, 66, 28, 28), new Label(Texts["GoldNeeded"], Skin.Small).At(56, 56, 140, 48),
                    price.At(196, 56, 160, 48),
                ],
            }.At(24, 356, 376, 108),
            shortage.Around(300, 464), decide.At(32, 488, 360, 88),
        ];
        view.On(TouchKind.Click, _ => cardTapped());
        view.Held += cardHeld;
    }

    /// <summary>What the rose button says.</summary>
    public string Decision
    {
        set => decide.Text = value;
    }

    /// <summary>Another card, or the same after it has grown.</summary>
    public void Show(UnitStructure shownCard, PowerUp gain)
    {
        card = shownCard;
        var master = Tables.UnitMaster.Search(card.unit_id)!;
        view.Show(card);
        (name.Text, title.Text, now.Text) = (Tables.GirlMaster.Search(master.GirlId)?.GirlName ?? "", master.UnitName, $"{card.level}");
        // Forgets the level drawn for the card before. Pose then surely writes the level anew, and
        // without the pop that marks a rise.
        level = 0;
        Pose(gain);
        Permit(gain);
    }

    /// <summary>What all chosen materials give together. Numbers and gauge run there.</summary>
    public void Show(PowerUp gain)
    {
        var before = shown;
        // Experience and price are mixed apart and the level follows from the mixed experience.
        // From 100 to 300 experience, the midpoint of the eased run shows +200 and the level that
        // 200 would reach.
        this.Tween("gain", RunSeconds, part => Pose(new(Mix(before.Exp, gain.Exp, part), Mix(before.Price, gain.Price, part))), Ease.OutCubic);
        // Takes the final gain and doesn't wait for the run, so the button can't be pressed for a
        // price the player lacks while the numbers are still climbing.
        Permit(gain);
    }

    private static int Mix(int from, int to, float part) => (int)MathF.Round(Ease.Mix(from, to, part));

    private void Permit(PowerUp gain)
    {
        shortage.Active = gain.Price > Player.Gold.Value;
        price.Style = Skin.Title.In(shortage.Active ? Skin.Danger : Skin.Ink);
        // With nothing chosen the gain is 0 and the button stays off, even though the price is
        // covered.
        decide.IsEnabled = gain.Exp > 0 && !shortage.Active;
    }

    private void Pose(PowerUp gain)
    {
        shown = gain;
        (exp.Text, price.Text) = ($"+{gain.Exp:N0}", $"{gain.Price:N0}");
        exp.Style = Skin.Title.In(gain.Exp > 0 ? Skin.RoseInk : Skin.Ink);
        // Reckoned from the card itself and not from the last pose, so the steps of a run don't
        // add up and a smaller gain leads back down.
        var (grown, master) = (card.Grown(gain.Exp, Tables), Tables.UnitMaster.Search(card.unit_id)!);
        var growth = CardGrowth.Of(grown.level, master.MaxLevel, grown.exp, Tables.UnitLevelMaster.CurveOf((ERarity)card.rarity));
        (missing.Text, gauge.Amount) = ($"{growth}", growth.Part);
        // What follows depends on the level alone. Skipping it while the level holds keeps the
        // number from popping at every step of a run.
        if (grown.level == level) return;
        if (level > 0) next.Pop(from: 1.15f);
        level = grown.level;
        // Without a rise only the large number remains. A card at level 10 shows just 10; once the
        // gain reaches level 12 it shows 10, the arrow and 12.
        now.Active = arrow.Active = level > card.level;
        (next.Text, next.Style) = ($"{level}", Skin.Display.In(level > card.level ? Skin.RoseInk : Skin.Ink));
    }
}
