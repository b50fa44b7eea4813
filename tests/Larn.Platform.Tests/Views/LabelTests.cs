using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Platform.Tests.Views;

public sealed class LabelTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Ten letters fit a line. Expected: the length of the longest line, and the number of lines.</summary>
    [Theory]
    [InlineData(TextAlign.Left, "あいう、かきくけこさし", 10, 2)]
    [InlineData(TextAlign.Centre, "あいう、かきくけこさし", 7, 2)]
    [InlineData(TextAlign.Centre, "あ、いうえおかきくけこ", 10, 2)]
    [InlineData(TextAlign.Centre, "あいうえおかきくけ、こ", 10, 2)]
    [InlineData(TextAlign.Centre, "あいう、かきく", 7, 1)]
    public void CentredTextsBreakAfterPhrases(TextAlign align, string text, int longest, int lines)
    {
        var label = stage.Add(new Label(text, new TextStyle(20, SKColors.Black)) { Align = align, Wraps = true, Size = new(200, 0), Pitch = 1 });
        Assert.Equal((longest * 20, lines * 20), ((int)MathF.Round(label.TextSize.X), (int)label.TextSize.Y));
    }

    [Theory]
    [InlineData("あいうえおかきくけこ", "あいうえおかきくけこ")]
    [InlineData("あいうえおかきくけこさ", "あいうえおかき...")]
    public void EllipsesStandForWhatDoesNotFit(string text, string shown)
    {
        var label = stage.Add(new Label("", new TextStyle(20, SKColors.Black)) { Size = new(200, 100) });
        label.SetTextWithEllipsis(text);
        Assert.Equal(shown, label.Text);
    }
}
