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
            // The rim makes the white ones stand out from cream too.
            Pill(1, Skin.Ink.Fade(0.28f));
            Pill(0, Skin.White.Mix(Skin.Rose, part));
            left += width + Gap;

            void Pill(float rim, SKColor color) =>
                painter.Canvas.DrawRoundRect(left - rim, -rim, width + 2 * rim, Dot + 2 * rim, Dot / 2 + rim, Dot / 2 + rim, painter.Tinted(color));
        }
    }
}
