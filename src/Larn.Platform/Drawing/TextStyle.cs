using SkiaSharp;

namespace Larn.Platform.Drawing;

public enum TextAlign { Left, Centre, Right }

/// <summary>How a text looks; sizes in units.</summary>
public sealed record TextStyle(float Size, SKColor Color, bool Bold = true)
{
    /// <summary>A line round the letters; its width is measured outwards.</summary>
    public SKColor Outline { get; init; }
    public float OutlineWidth { get; init; }

    /// <summary>A copy below the text, without blur.</summary>
    public SKColor Shadow { get; init; }
    public float ShadowDrop { get; init; } = 2;

    /// <summary>When set, the letters run from the colour at their top to this one at their foot.</summary>
    public SKColor? Foot { get; init; }
}
