/*
 * Lays out the labels, score bar and rank marks once, then refills them in Show for each stage.
 * The label for the missing points and the bar work from one score and one set of goals, so they
 * agree. The two buttons only raise events for the owner to handle.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What the player has reached on a stage, and the ways to its goals and to its ranking. 408 x 184.</summary>
internal sealed class StageSummary : Node
{
    private readonly Label highscore = new("", Skin.Headline) { Align = TextAlign.Right }, missing = new("", new TextStyle(16, Skin.RoseInk));
    private readonly ScoreBar bar = new(medalSize: 36);
    private readonly RankMark combo = new("SongCombo"), clear = new("SongClears");

    public StageSummary()
    {
        Size = new(408, 184);
        Content =
        [
            new Well().At(0, 0, 408, 120),
            new Label(Texts["SongHighScore"], Skin.Small.In(Skin.Mist)).At(20, 10, 130, 28), missing.At(20, 40, 180, 24),
            highscore.At(200, 12, 188, 48), bar.At(20, 74, 368, 36), combo.At(0, 136), clear.At(96, 136),
            new Button(Texts["SongGoals"], ButtonKind.Secondary) { Clicked = () => GoalsAsked?.Invoke() }.At(196, 134, 92, 44),
            new Button(Texts["SongRanking"], ButtonKind.Secondary) { Clicked = () => RankingAsked?.Invoke() }.At(296, 134, 112, 44),
        ];
    }

    public event Action? GoalsAsked, RankingAsked;

    public void Show(SongStage stage)
    {
        // A stage that is not cleared counts as 0 for the goals and the bar, but its label reads
        // "--".
        var score = stage.IsCleared ? stage.Record.highscore : 0;
        highscore.Text = stage.IsCleared ? $"{score:N0}" : "--";
        var goals = stage.GoalsOf(ERankType.Score);
        // Find takes the first goal above the score, so the goals must come in rising order. With
        // goals of 1,000, 2,000, 3,000 and 4,000 and a score of 2,500, the next is 3,000 and 500
        // are missing. A score equal to a goal has reached it; past the last goal the text is
        // empty.
        missing.Text = Array.Find(goals, goal => goal.RankValue > score) is { } next
            ? Texts.Filled("SongMissingScore", ("Rank", next.RankName), ("Score", $"{next.RankValue - score:N0}")) : "";
        bar.Amount = ScoreBar.AmountOf(score, [.. goals.Select(static goal => goal.RankValue)]);
        // RankOf gives null before the first clear, which the mark shows as "-".
        combo.Reached = stage.RankOf(ERankType.Combo);
        clear.Reached = stage.RankOf(ERankType.Clear);
    }

    /// <summary>A rank with its name before it.</summary>
    private sealed class RankMark : Node
    {
        private readonly Rank medal = new("-", 32, isReached: false);

        public RankMark(string textId)
        {
            Size = new(88, 40);
            Content = [new Label(Texts[textId], Skin.Note).At(0, 0, 48, 40), medal.Around(68, 20)];
        }

        public ELiveRank? Reached
        {
            set
            {
                // The pattern fails for null as well as for D, so both give an unlit "-".
                medal.Letter = value is > ELiveRank.D ? $"{value}" : "-";
                medal.IsReached = value is > ELiveRank.D;
            }
        }
    }
}
