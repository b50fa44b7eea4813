/*
 * Ties a bar to a ScrollArea in both directions through the area's Progress. Touches only write
 * the progress; LateUpdate reads it back to size and place the thumb, so the thumb also follows
 * when something else moves the area. Without an area both do nothing.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Shows which part of an area is in sight, and moves it; gone while that is all of it. 12 wide.</summary>
public sealed class ScrollBar : Node
{
    private const float ShortestThumb = 40;

    private readonly Painted thumb;

    public ScrollBar(ScrollArea? area = null)
    {
        Area = area;
        Width = 12;
        Add(new Painted(new Plain(Skin.Track, 6))).Fill();
        thumb = Add(new Painted(new ThumbShape()) { AnchorMin = Anchors.TopLeft, AnchorMax = Anchors.TopRight, Pivot = Anchors.Top });
        On(TouchKind.Press, Follow).On(TouchKind.Drag, Follow);
    }

    /// <summary>Several areas can share a bar, one at a time.</summary>
    public ScrollArea? Area { get; set; }

    private void Follow(Touch touch)
    {
        if (Area == null) return;
        Area.Stop();
        var way = Height - thumb.Height;
        // From the bar's top to the thumb's upper edge, with the thumb's middle at the finger: on
        // a bar of 200 with a thumb of 40, a finger 100 below the top gives 80 of 160, so a
        // progress of 0.5.
        var down = (1 - Pivot.Y) * Height - FromWorld(touch.Position).Y - thumb.Height / 2;
        Area.Progress = way > 0 ? Math.Clamp(down / way, 0, 1) : 0;
    }

    protected override void LateUpdate()
    {
        if (Area == null) return;
        var part = Area.Height / Math.Max(Area.Height, Area.Sheet.Height);
        Alpha = part >= 1 ? 0 : 1;
        // An area of 300 over a sheet of 1200 shows a quarter, so a bar of 300 gets a thumb of 75;
        // for long sheets it stops shrinking at 40.
        thumb.Height = MathF.Round(Math.Max(ShortestThumb, Height * part));
        thumb.Y = -Area.Progress * (Height - thumb.Height);
    }

    private sealed record ThumbShape : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Pill(area, Brush.Down(area, Skin.RoseLight, Skin.Rose));
    }
}
