using Larn.Game.Ui;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Each family of skill effects has a colour; the second digit of an effect's icon names it.</summary>
public static class SkillColors
{
    private static readonly SKColor[] Colors = [Skin.Gold, Skin.Rose, Skin.Rgb(0xA77BFF), Skin.Good, Skin.Blue];

    public static SKColor Of(string icon) => Colors[icon[1] - '1'];
}
