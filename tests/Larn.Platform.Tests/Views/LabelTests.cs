/*
 * Measures labels to check how they break lines, cut a text short and shrink their letters. The
 * letters used here are as wide as the text size, 20, so a width of 200 holds ten of them and the
 * expected sizes can be counted by hand.
 */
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
    [InlineData(TextAlign.Left, "あ、いうえおかきくけこさし", 10, 2)]
    [InlineData(TextAlign.Left, "あいう、かきくけこさし", 7, 2)]
    [InlineData(TextAlign.Left, "夕方のツインテールは、ちょっと", 8, 3)]
    [InlineData(TextAlign.Left, "お昼のお弁当をお友だちと食べた", 8, 2)]
    [InlineData(TextAlign.Left, "手拍子を毛布にくるんでするの。", 8, 3)]
    [InlineData(TextAlign.Left, "もうかたづけましたからね。", 9, 2)]
    [InlineData(TextAlign.Left, "いま見た流れ星はきれい", 7, 2)]
    [InlineData(TextAlign.Left, "食べちゃった。……ふたつ", 7, 2)]
    [InlineData(TextAlign.Left, "夜の海は真っ黒だけど、", 7, 2)]
    [InlineData(TextAlign.Left, "おにぎりが四つある。　うそ", 10, 2)]
    [InlineData(TextAlign.Centre, "あいう、かきくけこさし", 7, 2)]
    [InlineData(TextAlign.Centre, "あ、いうえおかきくけこ", 8, 2)]
    [InlineData(TextAlign.Centre, "あいうえおかきくけ、こ", 10, 2)]
    [InlineData(TextAlign.Centre, "あいう、かきく", 7, 1)]
    public void LinesEndWithPhrases(TextAlign align, string text, int longest, int lines)
    {
        // Size 0 leaves the height open, and Pitch 1 makes a line as high as its letters.
        // "あいう、かきくけこさし" breaks after the comma into 4 and 7 letters, so the text is 140 wide and
        // 40 high.
        var label = stage.Add(new Label(text, new TextStyle(20, SKColors.Black)) { Align = align, Wraps = true, Size = new(200, 0), Pitch = 1 });
        Assert.Equal((longest * 20, lines * 20), ((int)MathF.Round(label.TextSize.X), (int)label.TextSize.Y));
    }

    [Theory]
    [InlineData("あいうえおかきくけこ", 200)]
    [InlineData("あいうえおかきくけこさ", 7 * 20 + 3 * 5.6)]
    public void EllipsesStandForWhatDoesNotFit(string text, double width)
    {
        var label = stage.Add(new Label(text, new TextStyle(20, SKColors.Black)) { Size = new(200, 100), HasEllipsis = true });
        // Ten letters just fit. Of eleven, seven stay and the ellipsis takes about 16.8; the
        // tolerance allows for the font's own widths.
        Assert.Equal(width, label.TextSize.X, 3.0);
    }

    [Theory]
    [InlineData(200, 40, 20)]
    [InlineData(100, 40, 13)]
    [InlineData(100, 0, 20)]
    public void LinesShrinkUntilTheyFitTheHeight(float width, float height, float letter)
    {
        var label = stage.Add(new Label("あいうえおかきくけこあいうえお", new TextStyle(20, SKColors.Black)) { Wraps = true, Pitch = 1, Size = new(width, height) });
        // Read for its effect: the text has to be measured before LetterSize is looked at.
        _ = label.TextSize;
        // At 100 by 40, fifteen letters of 20 need three lines, 60 high; at 13 seven fit a line
        // and three lines take 39. A height of 0 sets no limit, so nothing shrinks.
        Assert.Equal(letter, label.LetterSize, 0.1f);
    }
}
