/*
 * Lists the sections of an event, each with its attribute and period, in the order of their
 * section numbers. The rows are built once in the constructor, so the mark on the current section
 * shows the state at opening.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <summary>When an event favours which attribute.</summary>
internal sealed class BonusSchedule : DialogContent
{
    private const float RowHeight = 80, Wide = 560;

    public BonusSchedule(EventSectionMaster.EventDataDetail[] sections) : base("Bonus_Schedule_Dialog")
    {
        // There is a gap after each row but the last: 3 sections take 3 * 88 - 8 = 256.
        Size = new(Wide, sections.Length * (RowHeight + 8) - 8);
        foreach (var (i, section) in sections.OrderBy(static section => section.Section).Index())
            Add(RowOf(section)).At(0, i * (RowHeight + 8), Wide, RowHeight);
    }

    private static Painted RowOf(EventSectionMaster.EventDataDetail section) => new(new RowFace(section.IsCurrent(Clock.Now)))
    {
        Content =
        [
            new Painted(Mark.Of(section.Attribute)).At(20, 16, 48, 48), new Label(Texts[$"{section.Attribute}"], Skin.Heading).At(84, 0, 72, RowHeight),
            new Label(GameTexts.GetPeriodText(section.StartDate, section.EndDate), Skin.Strong) { Align = TextAlign.Right }.At(160, 0, 380, RowHeight),
        ],
    };
}
