/*
 * Paints a switch as a pill with a centred word and an optional sign before it. The constructor
 * lays out the parts once. After that ShowState swaps the body's look and the label's style, and
 * ChoiceShape draws the rim and tick from its IsOn value.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>One of several things to have or not to have, with a tick while it is on. 44 high.</summary>
public sealed class Choice : ButtonSwitch
{
    private readonly Painted body = new();
    private readonly Label label;

    /// <param name="sign">Before the word.</param>
    public Choice(string text, Painting? sign = null, float width = 140)
    {
        Size = new(width, 44);
        label = new(text, Skin.Strong) { Align = TextAlign.Centre };
        var room = sign == null ? 0 : 28;
        Content = [body.Fill(), label.Fill(12 + room, 0, 12)];
        // The sign keeps close to the centred word. At width 140 with a word 60 wide, the word
        // spans 54 to 114 and the sign stands at (140 - 28 - 60) / 2 - 4 = 22, ending at 48. Min
        // caps a long word at the label's own room.
        if (sign != null) Add(new Painted(sign)).At((width - room - Math.Min(label.TextSize.X, width - 24 - room)) / 2 - 4, 9, 26, 26);
        ShowState(false);
    }

    protected override void ShowState(bool isOn)
    {
        body.Look = new ChoiceShape(isOn);
        label.Style = isOn ? Skin.Strong.In(Skin.RoseInk) : Skin.Strong.In(Skin.Rgb(0x665C8C));
    }

    private sealed record ChoiceShape(bool IsOn) : Painting
    {
        /// <summary>
        /// The tick's disc, of radius 11 around (Right - 8, Top + 5), reaches 3 past the right edge
        /// and 6 above the top.
        /// </summary>
        public override float Bleed => 10;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Pill(area, Brush.Fill(IsOn ? Skin.RoseVeil : Skin.White));
            canvas.Pill(area.Inset(1), Brush.Stroke(IsOn ? Skin.Rose : Skin.Rim, IsOn ? 3 : 2));
            if (!IsOn) return;
            var (x, y) = (area.Right - 8, area.Top + 5);
            canvas.Disc(x, y, 11, Brush.Fill(Skin.White));
            canvas.Disc(x, y, 9, Brush.Fill(Skin.Rose));
            Icon.Check.Paint(canvas, x, y, 12, Brush.Fill(Skin.White));
        }
    }
}
