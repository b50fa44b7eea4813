using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>What a card shows around its member, 640 x 900 units: behind her, in front of her, and the light that falls on her.</summary>
public sealed record Vision(Action<Pen, Random> Behind)
{
    public const float Width = 640, Height = 900;

    public static readonly SKRect Area = new(0, 0, Width, Height);

    public Action<Pen, Random>? Front { get; init; }

    /// <summary>The colour that the air gives to everything, and that of the light from behind.</summary>
    public SKColor Air { get; init; } = Palette.White;
    public SKColor Rim { get; init; } = Palette.White;
    /// <summary>The side from which the light comes: -1 left, 1 right.</summary>
    public float From { get; init; } = 1;
}
