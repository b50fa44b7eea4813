/*
 * Picks two rows from the skill's levels, the present one and the one to compare with, and lays
 * out the present one's name, description, gauge and length. Fact and Reached build the small rows
 * and turn rose where the two differ. Without a present row, only a notice that there is no skill
 * appears.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Cards.Details;

/// <summary>What a card's skill does at its level. 148 high.</summary>
internal sealed class SkillWell : Node
{
    /// <param name="before">The level that the skill had; what has changed since is rose.</param>
    /// <param name="hasTopic">Says what this is, where other wells stand beside it.</param>
    public SkillWell(UnitMaster card, int level, int? before = null, bool hasTopic = false, float width = 728)
    {
        Size = new(width, 148);
        // An unknown skill becomes an empty list, so both searches below find nothing.
        var levels = Tables.ActiveSkillMaster.Search(card.ActiveSkillId)?.LevelData ?? [];
        // A level of 0 reads as 1 and shows the first row. A level beyond the table finds none.
        var now = Array.Find(levels, row => row.Level == Math.Max(1, level));
        // Without an earlier level this is the same row as now, and nothing turns rose. With 2
        // before and 3 now, rows 2 and 3 are compared value by value.
        var old = Array.Find(levels, row => row.Level == Math.Max(1, before ?? level));
        // The topic ends at 72 + 108 = 180, and the name follows 8 further on.
        var nameLeft = hasTopic ? 188 : 72;
        Content =
        [
            new Well().Fill(),
            new IconDisc(Icon.Note, Skin.Violet, 40).At(20, 14),
        ];
        if (hasTopic) Add(new Label(Texts["ActiveSkill"], Skin.Note with { Bold = true })).At(72, 18, 108, 32);
        if (now == null)
        {
            Add(new Label(Texts["NoSkill"], Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Centre }).At(24, 58, width - 48, 48);
            return;
        }
        // Max would throw on an empty list, but a row has been found by now, so there is at least
        // one. If the earlier row is missing, its values count as null and differ from the present
        // ones.
        Content =
        [
            new Label(card.ActiveSkillName, Skin.Heading with { Size = 24 }).At(nameLeft, 17, width - 200 - nameLeft, 32),
            new Label(now.Description, Skin.Body with { Size = 20 }).At(24, 58, width - 48, 32),
            Fact("SkillGauge", $"{now.Gauge}", now.Gauge != old?.Gauge).At(24, 98, 200, 36),
            Fact("SkillLength", LengthOf(now), now.ProcCount != old?.ProcCount).At(236, 98, 200, 36),
            Reached(now.Level, levels.Max(static row => row.Level), now != old).At(width - 204, 12, 180, 44),
        ];
    }

    private static string LengthOf(ActiveSkillMaster.LevelDataDetail skill) =>
        skill.ProcCount > 0 ? Texts.Filled("NoteCount", ("Count", skill.ProcCount)) : "---";

    private static Row Reached(int level, int last, bool isNew) => new()
    {
        Spacing = 4,
        Align = Anchors.Right,
        Content =
        [
            new Label("Lv.", Skin.Small.In(Skin.Mist)),
            new Label($"{level}", Skin.Title.In(isNew ? Skin.RoseInk : Skin.Ink)),
            new Label($"/{last}", Skin.Strong.In(Skin.Mist)),
        ],
    };

    /// <summary>
    /// The name takes up the spare width, which pushes the amount to the right end.
    /// </summary>
    private static Row Fact(string textId, string amount, bool isNew) => new()
    {
        Padding = (16, 0),
        Content =
        [
            new Painted(new Plain(Skin.White, 18)).Fill(),
            new Label(Texts[textId], Skin.Note with { Bold = true }) { Grow = 1 },
            new Label(amount, Skin.Strong.In(isNew ? Skin.RoseInk : Skin.Ink)),
        ],
    };
}
