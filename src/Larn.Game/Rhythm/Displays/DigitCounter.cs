using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>A number set from pictures of its digits, which changes at every hit without making anything new.</summary>
public sealed class DigitCounter : Node
{
    private const float CommaWidth = 0.5f;

    private readonly Picture[] digits;
    private readonly float advance, scale;
    private int num;

    /// <param name="digits">0 to 9, and perhaps the comma between thousands.</param>
    /// <param name="height">Of the pictures, in units.</param>
    /// <param name="advance">From one digit to the next.</param>
    public DigitCounter(IEnumerable<Picture> digits, float height, float advance)
    {
        this.digits = [.. digits];
        this.advance = advance;
        scale = height / this.digits[0].Part.Height;
        Touchable = false;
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
        var end = IsRightAligned ? 0 : count * advance / 2;
        for (int i = 0, rest = num; i < count; i++, rest /= 10)
        {
            if (i > 0 && i % 3 == 0 && digits.Length > 10) end = Draw(painter, digits[10], end, advance * CommaWidth);
            end = Draw(painter, digits[rest % 10], end, advance);
        }
    }

    /// <summary>Leftwards; returns where the next one ends.</summary>
    private float Draw(Painter painter, Picture picture, float end, float room)
    {
        var (width, height) = (picture.Part.Width * scale, picture.Part.Height * scale);
        painter.Image(picture.Image, picture.Part, SKRect.Create(end - (room + width) / 2, -height / 2, width, height), Tint);
        return end - room;
    }
}
