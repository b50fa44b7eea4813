using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>A number set from pictures of its digits, which changes at every hit without making anything new.</summary>
public sealed class NumController : Node
{
    private readonly Picture[] digits;
    private readonly float advance, scale;
    private int num;

    /// <param name="digits">0 to 9.</param>
    /// <param name="height">Of the pictures, in units.</param>
    /// <param name="advance">From one digit to the next.</param>
    public NumController(IEnumerable<Picture> digits, float height, float advance)
    {
        this.digits = [.. digits];
        (this.advance, scale, Touchable) = (advance, height / this.digits[0].Part.Height, false);
    }

    public int MaxNum { get; init; } = int.MaxValue;

    /// <summary>The number ends at the node's place; otherwise it stands in its middle.</summary>
    public bool IsRightAligned { get; init; }
    public SKColor Tint { get; set; } = SKColors.White;

    public int GetNum() => num;
    public void SetNum(int value) => num = Math.Clamp(value, 0, MaxNum);

    protected override void Draw(Painter painter)
    {
        var count = 1;
        for (var rest = num / 10; rest > 0; rest /= 10) count++;
        var (width, height) = (digits[0].Part.Width * scale, digits[0].Part.Height * scale);
        var middle = (IsRightAligned ? 0 : count * advance / 2) - advance / 2;
        for (int i = 0, rest = num; i < count; i++, rest /= 10, middle -= advance)
        {
            var picture = digits[rest % 10];
            painter.Image(picture.Image, picture.Part, SKRect.Create(middle - width / 2, -height / 2, width, height), Tint);
        }
    }
}
