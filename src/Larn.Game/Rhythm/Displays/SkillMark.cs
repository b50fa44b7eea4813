using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The sign and colour of a family of skill effects, which the second digit of an effect's icon names.</summary>
public readonly record struct SkillMark(Icon Icon, SKColor Color)
{
    private static readonly SkillMark[] Families =
    [
        new(Icon.Star, Skin.Gold), new(Icon.Spark, Skin.Rose), new(Icon.Check, Skin.Rgb(0xA77BFF)), new(Icon.Heart, Skin.Good), new(Icon.Gem, Skin.Blue),
    ];

    public static SkillMark Of(string icon) => Families[icon[1] - '1'];
}
