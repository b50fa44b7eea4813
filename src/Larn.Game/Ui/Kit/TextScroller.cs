using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>A line that moves through its window when it is wider, so that all of it can be read.</summary>
public sealed class TextScroller : Node
{
    private readonly Label label;
    private readonly bool isCentred;
    private double begun;

    public TextScroller(TextStyle style, bool isCentred = false)
    {
        Clip = true;
        this.isCentred = isCentred;
        label = Add(new Label("", style) { Anchor = Anchors.Left, Pivot = Anchors.Left });
    }

    /// <summary>Seconds before the text moves, and at its end before it jumps back.</summary>
    public float StartDelay { get; init; } = 1.5f;
    public float ResetDelay { get; init; } = 1;

    /// <summary>Units a second.</summary>
    public float ScrollSpeed { get; init; } = 100;

    /// <summary>The same text again goes on where it is.</summary>
    public void SetText(string text)
    {
        if (label.Text == text) return;
        label.Text = text;
        begun = Stage.Time.Now;
    }

    protected override void LateUpdate()
    {
        var over = label.TextSize.X - Width;
        if (over <= 0)
        {
            label.X = isCentred ? -over / 2 : 0;
            return;
        }
        var way = over / ScrollSpeed;
        var time = (Stage.Time.Now - begun) % (StartDelay + way + ResetDelay);
        label.X = -over * (float)Math.Clamp((time - StartDelay) / way, 0, 1);
    }
}
