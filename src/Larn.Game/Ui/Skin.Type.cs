using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui;

public static partial class Skin
{
    /// <summary>Texts on cream, from a screen's largest line to its smallest; others are made from these.</summary>
    public static readonly TextStyle
        Display = new(56, Ink), Headline = new(36, Ink), Title = new(28, Ink), Heading = new(22, Ink), Strong = new(20, Ink),
        Body = new(22, Ink, Bold: false), Small = new(18, Ink, Bold: false), Note = new(16, Mist, Bold: false);

    /// <summary>White on a rose face, with the foot that lifts it off.</summary>
    public static TextStyle OnRose(float size) => new(size, White) { Shadow = Rgb(0xA81E50).Fade(0.7f), ShadowDrop = size < 24 ? 1.5f : 2 };

    /// <summary>White on a picture or a scene.</summary>
    public static TextStyle OnPicture(float size) => new(size, White) { Outline = Ink.Fade(0.65f), OutlineWidth = 3 };

    public static TextStyle In(this TextStyle style, SKColor color) => style with { Color = color };
}
