using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Lists;

/// <summary>A dot for every page; that of the current one is long and rose.</summary>
public sealed class PageGuides : Node
{
    private const float Dot = 10, LongDot = 24, Gap = 8;

    /// <summary>How far each dot is the current one's, from 0 to 1.</summary>
    private float[] parts = [];

    public int Count
    {
        set
        {
            parts = new float[value];
            Size = new(value * (Dot + Gap) - Gap + LongDot - Dot, Dot);
        }
    }

    public int Current { get; set; }

    protected override void Update()
    {
        var step = Stage.FrameSeconds / Skin.SlideSeconds;
        for (var i = 0; i < parts.Length; i++) parts[i] = Math.Clamp(parts[i] + (i == Current ? step : -step), 0, 1);
    }

    protected override void Draw(Painter painter)
    {
        var left = 0f;
        foreach (var part in parts)
        {
            var width = Dot + (LongDot - Dot) * part;
            Pill(1.5f, Skin.Ink.Fade(0.25f));
            Pill(0, Skin.White.Mix(Skin.Rose, part));
            left += width + Gap;

            void Pill(float drop, SKColor color) => painter.Canvas.DrawRoundRect(left, drop, width, Dot, Dot / 2, Dot / 2, painter.Tinted(color));
        }
    }
}
