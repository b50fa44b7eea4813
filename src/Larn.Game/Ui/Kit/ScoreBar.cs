using Larn.Platform;

namespace Larn.Game.Ui.Kit;

/// <summary>A score on its way through the ranks: each medal lights up as the bar passes it.</summary>
public sealed class ScoreBar : Node
{
    private readonly Progress bar;
    private readonly Rank[] ranks;

    /// <param name="isDark">For the play field's glass.</param>
    public ScoreBar(bool isDark = false, float medalSize = 40)
    {
        Size = new(416, medalSize);
        bar = Add(isDark ? new Progress(Skin.Rose, Skin.GoldLight, 16, isDark: true) : new Progress());
        bar.AnchorMin = Anchors.Left;
        bar.AnchorMax = Anchors.Right;
        bar.Height = 16;
        ranks = [.. Rank.OnBar.Select(rank => Add(new Rank(rank.Letter, medalSize, isReached: false, isDark) { Anchor = new(rank.Place, 0.5f) }))];
    }

    /// <summary>Between two medals the bar goes evenly with the score, so that it lights each one at its rank.</summary>
    /// <param name="rankScores">Those of the medals; none when there are no ranks.</param>
    public static float AmountOf(int score, int[] rankScores)
    {
        var (fromScore, fromPlace) = (0, 0f);
        for (var i = 0; i < rankScores.Length; i++)
        {
            var place = Rank.OnBar[i].Place;
            if (score < rankScores[i]) return fromPlace + (place - fromPlace) * Math.Max(0, score - fromScore) / (rankScores[i] - fromScore);
            (fromScore, fromPlace) = (rankScores[i], place);
        }
        return 1;
    }

    /// <summary>The part of the whole bar, medals included: they stand where <see cref="Rank.OnBar"/> says.</summary>
    public float Amount
    {
        get => bar.Amount;
        set
        {
            bar.Amount = value;
            for (var i = 0; i < ranks.Length; i++) ranks[i].IsReached = value >= Rank.OnBar[i].Place;
        }
    }
}
