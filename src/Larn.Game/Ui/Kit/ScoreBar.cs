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
        (bar.AnchorMin, bar.AnchorMax, bar.Height) = (Anchors.Left, Anchors.Right, 16);
        ranks = [.. Rank.OnBar.Select(rank => Add(new Rank(rank.Letter, medalSize, isReached: false, isDark) { Anchor = new(rank.Place, 0.5f) }))];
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
