/*
 * Draws a switch tile that offers a multiple, with its gain and its price. The constructor lays
 * out the parts, and ShowState swaps the painted face and recolours the two upper labels whenever
 * the switch turns on or off. Face does the painting and holds nothing but that one state.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Events;

/// <summary>How many times over, and what that costs.</summary>
public sealed class MultipleTile : ButtonSwitch
{
    public const float UsualWidth = 144, UsualHeight = 160;

    private readonly Painted face = new(new Face(false));
    /// <summary>
    /// Kept because their colour follows the state. The price isn't, as it lies on a white plate
    /// either way.
    /// </summary>
    private readonly Label factor, gain;

    public MultipleTile(string factor, string gain, string price, Node sign)
    {
        Size = new(UsualWidth, UsualHeight);
        this.factor = new(factor, Skin.Headline) { Align = TextAlign.Centre };
        this.gain = new(gain, Skin.Small) { Align = TextAlign.Centre };
        Content =
        [
            face.Fill(), this.factor.At(0, 16, UsualWidth, 48), this.gain.At(8, 62, UsualWidth - 16, 24),
            new Painted(new Plain(Skin.White, 20)).At(12, 104, UsualWidth - 24, 40),
            sign.At(20, 108, 32, 32), new Label(price, Skin.Heading) { Align = TextAlign.Right }.At(56, 104, UsualWidth - 80, 40),
        ];
    }

    protected override void ShowState(bool isOn)
    {
        // A face can't be changed once made, so each state gets a new one.
        face.Look = new Face(isOn);
        factor.Style = Skin.Headline.In(isOn ? Skin.White : Skin.Ink);
        gain.Style = Skin.Small.In(isOn ? Skin.White : Skin.Ink);
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        // The face is tinted here as well, so that the background follows the press.
        face.Tint = shade;
    }

    private sealed record Face(bool IsOn) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // The order matters: the shadow lies beneath the fill, and the beams go over it last.
            // The rim is 2 wide and drawn 1 inside the edge, so it stays within the tile.
            if (IsOn) canvas.Shadow(area, Skin.TileRadius, 4, 10, 0.25f);
            canvas.Round(area, Skin.TileRadius, IsOn ? Brush.Down(area, Skin.RoseLight, Skin.RoseFoot) : Brush.Fill(Skin.Well));
            canvas.Round(area.Inset(1), Skin.TileRadius - 1, Brush.Stroke(IsOn ? Skin.White : Skin.Rim, 2));
            if (IsOn) canvas.Beams(area, Skin.TileRadius, area.Left + 12, Skin.White.Fade(0.15f));
        }
    }
}
