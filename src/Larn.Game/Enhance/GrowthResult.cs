/*
 * Shows what a power-up, an evolution or a better skill has done: the card's picture beside a
 * panel with level, experience, HP, GP and skill. The constructor lays everything out and sets the
 * first values, and Tell then plays the count. Values reach the screen through
 * Show(UnitStructure), which writes gauge, HP, GP and level together. During the count its card is
 * worked out from the old one and an experience value; Finish hands it the real new card. An
 * evolution has no count, and its final values stand from the start.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Results;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>
/// A card as it was and as it is now, after a power-up, an evolution or a better skill. Experience fills the gauge once for each
/// level; what has grown is rose.
/// </summary>
internal sealed class GrowthResult : ResultScreen
{
    /// <summary>
    /// LevelsSeconds is shared by all levels gained, so four levels take half a second each;
    /// RestSeconds is for what comes after the last of them.
    /// </summary>
    private const float LevelsSeconds = 2, RestSeconds = 0.9f, Wide = 728;

    private readonly UnitStructure before, after;
    private readonly UnitMaster master;
    private readonly UnitLevelMaster? curve;
    private readonly Label level = new("", Skin.Display), missing = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly Progress gauge = new();
    private readonly Change hp, gp;
    private readonly Node levelArrow = new IconView(Icon.Next, 22, Skin.Rose);
    private readonly Label levelBefore;

    /// <param name="exp">What the card was given.</param>
    public GrowthResult(UnitStructure before, UnitStructure after, int exp = 0)
    {
        (this.before, this.after, master) = (before, after, Tables.UnitMaster.Search(after.unit_id)!);
        // Needs master, so after.unit_id must be in UnitMaster: a missing row would fail here. The
        // curve is that of the new card's rarity.
        curve = Tables.UnitLevelMaster.CurveOf(master.Rarity);
        (hp, gp) = (new Change("HP", before.hp), new Change("GP", before.gp));
        levelBefore = new Label($"{before.level}", Skin.Headline);
        // The panel's top rises by half of what its height gains, so its centre stays at 344: with
        // 132 it runs from 88 to 600, with 64 from 122 to 566.
        var growth = HasGrown ? 132 : 64;
        Content =
        [
            Sky(), HaloOf(master.Attribute).Around(232, 372),
            new TallCard(352, hasMarks: false) { Card = master, Touchable = false }.Around(232, 372),
            new Panel
            {
                Content =
                [
                    CardFacts.Kind(master).At(32, 24, 700, 32),
                    new Label(Tables.GirlMaster.Search(master.GirlId)?.GirlName ?? "", Skin.Headline).At(32, 60, 320, 48),
                    new Label(master.UnitName, Skin.Heading.In(Skin.RoseInk)) { Align = TextAlign.Right }.At(360, 64, 400, 40),
                    new Well { Content = [Levels().At(24, HasGrown ? 12 : -4, 340, 72), .. Experience(exp)] }.At(32, 120, Wide, growth),
                    hp.At(32, 132 + growth), gp.At(404, 132 + growth),
                    new SkillWell(master, after.skill_level, before.skill_level).At(32, 208 + growth),
                ],
            }.At(464, 154 - growth / 2, 792, 380 + growth),
        ];
        // Comes last, since both ways write into the labels and the gauge built above. Adding
        // experience to the old card can't make it another one, so an evolution gets its final
        // values at once.
        if (IsAnother) Finish();
        else Show(before.exp);
    }

    /// <summary>It has become another card.</summary>
    private bool IsAnother => before.unit_id != after.unit_id;

    /// <summary>Not only its skill.</summary>
    private bool HasGrown => IsAnother || after.exp > before.exp;

    /// <summary>Where the player is, as the top bar has it.</summary>
    public string PlaceId => "CardResultPresenter_" + (IsAnother ? "Evolution" : after.exp > before.exp ? "PowerUp" : "SkillUp");

    /// <summary>What there is to say to a card that has nothing more to reach here.</summary>
    public string? LastWord =>
        IsAnother ? null
        : after.level > before.level && after.level >= master.MaxLevel ? "LevelMax"
        : after.skill_level > before.skill_level && after.skill_level >= after.LastSkillLevel(Tables) ? "SkillLevelMax"
        : null;

    public static DuskScene Sky() => new(new(232, 380));
    public static Halo HaloOf(EAttribute attribute) => new(760, Skin.ColorOf(attribute));

    public override bool GoBack()
    {
        Leave();
        return true;
    }

    /// <summary>
    /// From level 3 to 5 the gauge fills twice, one second each, and then runs on to after.exp. An
    /// evolution or a mere gain in skill returns before the count.
    /// </summary>
    protected override async Task Tell()
    {
        if (IsAnother) await Dialogs.Tell("EvolutionEnd");
        if (after.skill_level > before.skill_level) Sounds.PlaySe(ESeTable.se_menu_levelup01);
        if (IsAnother || after.exp == before.exp) return;
        IsCounting = true;
        var (from, levels) = (before.exp, after.level - before.level);
        for (var reached = before.level + 1; reached <= after.level; reached++)
        {
            // The end of one round is the start of the next. From 50 to a threshold of 100 the
            // frames show at most 99, and only the Show after them turns the level. Dividing by
            // levels can't meet zero, as the loop runs only when a level was gained.
            var (start, end) = (from, curve!.ExpAt(reached));
            // Just short of its end, where the gauge is full and the level not yet reached.
            await Step(LevelsSeconds / levels, part => Show(Math.Min(end - 1, (int)Ease.Mix(start, end, part))));
            Show(from = end);
        }
        if (levels > 0) Sounds.PlaySe(ESeTable.se_menu_levelup01);
        // Left out when the experience ends exactly on a threshold, which the last round has
        // already shown.
        if (after.exp > from) await Step(RestSeconds, part => Show((int)Ease.Mix(from, after.exp, Ease.OutQuint(part))));
        IsCounting = false;
        Finish();
    }

    /// <summary>The card with so much experience, on its way from what it was.</summary>
    private void Show(int exp) => Show(before.Grown(exp - before.exp, Tables));

    private void Finish() => Show(after);

    private void Show(UnitStructure card)
    {
        var growth = CardGrowth.Of(card.level, master.MaxLevel, card.exp, curve);
        (missing.Text, gauge.Amount) = ($"{growth}", growth.Part);
        hp.Show(card.hp);
        gp.Show(card.gp);
        // The gauge and the amounts are written on each call, the level only when its text
        // changes, so that it pops once for a level and not on every frame. The label starts
        // empty, so the first call gets past this and sets the arrow.
        if (level.Text == $"{card.level}") return;
        var isHigher = card.level > before.level;
        levelArrow.Active = levelBefore.Active = isHigher;
        (level.Text, level.Style) = ($"{card.level}", Skin.Display.In(isHigher ? Skin.RoseInk : Skin.Ink));
        if (isHigher) level.Pop(from: 1.3f);
    }

    private Row Levels() => new()
    {
        Spacing = 10,
        Content =
        [
            new Label("Lv.", Skin.Strong.In(Skin.Mist)), levelBefore, levelArrow, level,
            new Label($"/{master.MaxLevel}", Skin.Heading.In(IsAnother ? Skin.RoseInk : Skin.Mist)),
        ],
    };

    private IEnumerable<Node> Experience(int exp)
    {
        if (!HasGrown) return [];
        // The missing experience moves down when there is a gain to show, whose own line then
        // stands above it at 12.
        var top = exp > 0 ? 50 : 30;
        Node[] way = [new Label(Texts["ExpMissing"], Skin.Small).At(404, top, 140, 36), missing.At(544, top, 160, 36), gauge.At(24, 98, Wide - 48, 16)];
        return exp == 0 ? way :
        [
            new Label(Texts["ExpGained"], Skin.Small).At(404, 12, 140, 36),
            new Label($"+{exp:N0}", Skin.Title.In(Skin.RoseInk)) { Align = TextAlign.Right }.At(544, 12, 160, 36),
            .. way,
        ];
    }

    /// <summary>What an amount was and has become; no arrow stands between equal ones. 356 x 64.</summary>
    private sealed class Change : Node
    {
        private readonly Label was, now = new("", Skin.Headline) { Align = TextAlign.Right };
        private readonly Node arrow = new IconView(Icon.Next, 18, Skin.Mist);
        private readonly int before;
        /// <summary>
        /// Below zero until something is shown: the first amount then gets past the comparison in
        /// Show and appears without a pop.
        /// </summary>
        private int shown = -1;

        public Change(string name, int before)
        {
            this.before = before;
            Size = new(356, 64);
            was = new Label($"{before:N0}", Skin.Title) { Align = TextAlign.Right };
            Content =
            [
                new Well().Fill(), new Label(name, Skin.Strong.In(Skin.Mist)).At(24, 0, 40, 64), was.At(64, 0, 92, 64),
                arrow.Around(182, 32), now.At(204, 0, 128, 64),
            ];
        }

        public void Show(int amount)
        {
            if (shown == amount) return;
            was.Active = arrow.Active = amount != before;
            (now.Text, now.Style) = ($"{amount:N0}", Skin.Headline.In(amount > before ? Skin.RoseInk : Skin.Ink));
            if (shown >= 0) now.Pop(from: 1.15f);
            shown = amount;
        }
    }
}
