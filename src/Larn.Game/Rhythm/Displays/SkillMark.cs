using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The sign of a skill effect, in the colour of its family.</summary>
public readonly record struct SkillMark(Icon Icon, SKColor Color)
{
    /// <param name="icon">The name of the effect's pictures.</param>
    public static SkillMark Of(string icon) => icon switch
    {
        "0101" => new(Icon.Star, Skin.Gold),
        "0201" => new(Icon.Spark, Skin.Rose),
        "0202" => new(Icon.Bolt, Skin.Rose),
        "0301" => new(Icon.Check, Skin.Rgb(0xA77BFF)),
        "0401" => new(Icon.Heart, Skin.Good),
        "0501" => new(Icon.Gem, Skin.Blue),
        _ => new(Icon.Lock, Skin.Blue),
    };
}
