/*
 * Puts jacket, attribute mark, song name and difficulty on one line, fitted around the pill's
 * width.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Which song it was, and how hard. 736 x 88.</summary>
internal sealed class SongPlate : Panel
{
    public SongPlate(LiveReport report)
    {
        var jacket = new Image();
        jacket.Show(Downloads.GetPicture(EResourceType.Jacket, report.Master.JacketId));
        // Built before the rest because its width sets the name's: a pill of 100 leaves 448, so
        // the name ends at 584 and the pill starts at 612.
        var pill = new DifficultyPill(report.Stage.Difficulty, 44, report.Stage.Level);
        Content =
        [
            new Node { Clip = true, ClipRadius = 12, Content = [jacket.Fill()] }.At(12, 12, 64, 64),
            new Painted(Mark.Of(report.Master.Attribute)).At(96, 30, 28, 28),
            new Label(report.Master.LiveName, Skin.Title).At(136, 0, 572 - pill.Width - 24, 88),
            pill.At(712 - pill.Width, 22),
        ];
    }
}
