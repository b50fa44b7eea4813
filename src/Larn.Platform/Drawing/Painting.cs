using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>
/// A shape drawn by code, as a value: equal ones of one size share their pixels. So its members must compare by value.
/// Shadows and gradients cost nothing after the first frame.
/// </summary>
public abstract record Painting
{
    /// <summary>How far shadows and rims reach beyond the rectangle.</summary>
    public virtual float Bleed => 24;

    /// <summary>Covers its rectangle wholly and nothing else, so that it can be copied instead of blended.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>Draws into the rectangle, in units, y down.</summary>
    public abstract void Paint(SKCanvas canvas, SKRect area);
}
