/*
 * Lays out a card's details from top to bottom, all in the constructor, so a card that has changed
 * needs a new instance. The tables supply the names, rarity and effects, while the player's copy
 * supplies level, HP, GP and skill level. Kind, Strength and Effect each build one band, and a
 * SkillWell closes the column. With experience given, Strength also asks CardGrowth how far the
 * next level is.
 */
using Larn.Game.Events;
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
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Details;

/// <summary>What there is to read about a card: who it is, how strong, and what it does for others.</summary>
internal sealed class CardFacts : Node
{
    public const float UsualWidth = 720, UsualHeight = 528;

    /// <param name="exp">Shows the way to the next level; null where that is nobody's business.</param>
    public CardFacts(UnitStructure card, int? exp)
    {
        Size = new(UsualWidth, UsualHeight);
        var master = Tables.UnitMaster.Search(card.unit_id);
        // The member is found through the card's row, so without that row there is no member
        // either.
        var member = master == null ? null : Tables.GirlMaster.Search(master.GirlId);
        // Added before the check below, so that a card missing from the tables still gets a
        // heading, though nothing else.
        Add(new Label(member?.GirlName ?? Texts["UnknownCard"], Skin.Headline with { Size = 40 })).At(0, 38, 520, 56);
        if (master == null) return;
        Content =
        [
            Kind(master).At(0, 0, 520, 32),
            new Label(master.UnitName, Skin.Heading.In(Skin.RoseInk)).At(0, 92, UsualWidth, 32),
            Strength(master, card, exp).At(0, 140, UsualWidth, 96),
            Effect(master).At(0, 252, UsualWidth, 104),
            new SkillWell(master, card.skill_level, hasTopic: true, width: UsualWidth).At(0, 372),
        ];
    }

    /// <summary>Rarity, attribute, lineage, and whether the running event favours the card.</summary>
    internal static Row Kind(UnitMaster master)
    {
        var row = new Row
        {
            Spacing = 12,
            Content =
            [
                new Painted(new RarityPill(master.Rarity)) { Size = new(RarityPill.WidthOf(master.Rarity) * 1.33f, 32) },
                new Painted(Mark.Of(master.Attribute)) { Size = new(32, 32) },
                new IconView(Icon.Of(master.Lineage), 22, Skin.Mist),
                new Label(GetLineageText(master.Lineage), Skin.Strong.In(Skin.Mist)),
            ],
        };
        // Added after the rest, so the tag stands last and its absence moves nothing.
        if (CurrentEvent.Favours(master.Id)) row.Add(new Tag(Texts["EventBonus"], Skin.GoldDeep, Icon.Bolt));
        return row;
    }

    private static Well Strength(UnitMaster master, UnitStructure card, int? exp)
    {
        var level = new Row
        {
            Spacing = 3,
            Content =
            [
                new Label("Lv.", Skin.Strong.In(Skin.Mist)), new Label($"{card.level}", Skin.Headline),
                new Label($"/{master.MaxLevel}", Skin.Strong.In(Skin.Mist)),
            ],
        };
        // Without the way to the next level below it, it stands in the middle.
        level.At(24, exp == null ? 26 : 10, 160, 44);
        var well = new Well
        {
            Content = [level, .. Value(344, "HP", card.hp, Skin.GoodInk), .. Value(532, "GP", card.gp, Skin.RoseInk)],
        };
        // Only null ends it here; an experience of 0 is a value and still gets its gauge.
        if (exp is not { } gained) return well;
        // If the next level takes 300 in all, 100 of them for that step alone, then 250 gained
        // leaves 50 missing and a part of 0.5. At the last level, or without a curve, both are 0.
        var growth = CardGrowth.Of(card.level, master.MaxLevel, gained, Tables.UnitLevelMaster.CurveOf(master.Rarity));
        var missing = growth.Missing > 0 ? Texts.Filled("NextLevel", ("Exp", growth)) : $"{growth}";
        well.Add(new Label(missing, Skin.Small) { Align = TextAlign.Right }).At(160, 20, 152, 32);
        var gauge = well.Add(new Progress()).At(24, 62, 288, 14);
        // The gauge grows from empty towards its part, quickly at first and slower near the end.
        gauge.Tween("fill", 0.4f, part => gauge.Amount = growth.Part * part, Ease.OutCubic);
        return well;
    }

    /// <summary>
    /// Everything is placed relative to left, so a value moves as one. With 344 the dividing line
    /// is at 336 and the amount ends at 504, clear of the next line at 524.
    /// </summary>
    private static Node[] Value(float left, string name, int amount, SKColor color) =>
    [
        new Painted(new Plain(Skin.Rim, 1)).At(left - 8, 20, 2, 56),
        new Label(name, Skin.Strong.In(color)).At(left + 14, 28, 40, 40),
        new Label($"{amount:N0}", Skin.Headline) { Align = TextAlign.Right }.At(left + 48, 26, 112, 44),
    ];

    private static Well Effect(UnitMaster master)
    {
        var effect = Tables.CenterEffectMaster.Search(master.CenterEffectId);
        // Alone it stands in the middle.
        var top = effect == null ? 32 : 14;
        // The heading's pieces share top and move together. At 32 the disc of 40 has equal room
        // above and below in the 104 that the constructor gives this well.
        return new()
        {
            Content =
            [
                new IconDisc(Icon.Crown, Skin.Gold, 40).At(20, top),
                new Label(Texts["CenterEffect"], Skin.Note with { Bold = true }).At(72, top + 4, 108, 32),
                new Label(effect == null ? Texts["Nothing"] : master.CenterEffectName, Skin.Heading with { Size = 24 }).At(188, top + 3, 370, 32),
                new Label(effect?.Description ?? "", Skin.Body).At(24, 60, 672, 32),
            ],
        };
    }
}
