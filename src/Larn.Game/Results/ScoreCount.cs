using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Results;

/// <summary>The score of a live on its way up, with the ranks that it passes. 144 high.</summary>
public sealed class ScoreCount : Node
{
    private readonly int score;
    private readonly int[] rankScores;
    private readonly Label number = new("0", new TextStyle(64, Skin.Ink)) { Align = TextAlign.Right };
    private readonly ScoreBar bar = new();
    private readonly Node record;
    private readonly Label highscore;

    /// <param name="best">The player's best here, this score included.</param>
    /// <param name="isRecord">It was never better.</param>
    public ScoreCount(float width, int score, int[] rankScores, int best, bool isRecord)
    {
        (this.score, this.rankScores, Size) = (score, rankScores, new(width, 144));
        record = new Node
        {
            Alpha = 0,
            Active = isRecord,
            Content = [new Painted(new RecordRibbon()).Fill(), new Label("NEW RECORD!", Skin.OnRose(26)).At(64, 0, 220, 44)],
        };
        highscore = new Label($"{Texts["GoalBestScore"]}　{best:N0}", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right, Alpha = 0 };
        Content =
        [
            new Label(Texts["GoalKindScore"], Skin.Small.In(Skin.Mist)).At(0, -2, 120, 28), record.At(-Skin.Padding, 44, 304, 44),
            highscore.At(200, -2, width - 200, 28),
            number.At(280, 26, width - 280, 76), bar.At(0, 104, width, 40),
        ];
    }

    /// <summary>Shows a part of the whole.</summary>
    public void Count(float part)
    {
        var shown = (int)(score * part);
        number.Text = $"{shown:N0}";
        bar.Amount = ScoreBar.AmountOf(shown, rankScores);
    }

    /// <summary>The best score, which would give the end of the count away before; the ribbon slides in from the edge.</summary>
    public void ShowRecord(float part)
    {
        (highscore.Alpha, record.Alpha) = (part, part);
        record.X = record.Width * record.Pivot.X - Skin.Padding - (1 - part) * Skin.SlideIn;
    }

    private sealed record RecordRibbon : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Area(
                Brush.Across(area, Skin.RoseDeep, Skin.Rgb(0xFF7FA3)),
                new(area.Left, area.Top), new(area.Right - 20, area.Top), new(area.Right - 36, area.Bottom), new(area.Left, area.Bottom));
            canvas.Slant(Brush.Fill(Skin.Gold), area.Right - 28, 8, area.Top, area.Bottom, 16);
            canvas.Sparkle(area.Left + 40, area.MidY, 14, Brush.Fill(Skin.GoldLight));
        }
    }
}
