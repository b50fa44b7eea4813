using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The score and how far it is on its way through the ranks.</summary>
public sealed class ScoreGauge : Node
{
    private readonly int[] rankScores;
    private readonly DigitCounter number;
    private readonly ScoreBar bar = new(isDark: true, medalSize: 30);
    private int currentScore = -1;

    /// <param name="rankScores">Those of C, B, A and S; none when the stage has no ranks.</param>
    public ScoreGauge(int[] rankScores, Atlas digits)
    {
        this.rankScores = rankScores;
        number = new(digits.SpriteList, 48, 22) { MaxNum = PlayRules.MaxScore, IsRightAligned = true };
        Content =
        [
            new Glass().At(0, 0, 416, 80),
            new Label("SCORE", Skin.OnPicture(20).In(Skin.Rgb(0xD9CBFF))).At(24, 10, 120, 26),
            number.Around(392, 23),
            bar.At(26, 43, 366, 30),
        ];
        Animator.State("Wait").State("Count", 0.12f, t => number.Scale = new(Ease.Mix(1.1f, 1, t)));
    }

    public void SetScore(int score)
    {
        if (score == currentScore) return;
        if (currentScore >= 0) Animator.Play("Count");
        currentScore = score;
        number.SetNum(score);
        bar.Amount = ScoreBar.AmountOf(score, rankScores);
    }
}
