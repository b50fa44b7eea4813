/*
 * Draws an on/off switch from a grey track, a rose one that fades in over it, a knob and a word.
 * Place sets the moving parts from one number, 0 for off and 1 for on. The constructor calls it
 * directly, ShowState through a tween while the switch is in the tree.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The switch of the settings, 76 x 40.</summary>
public sealed class Toggle : ButtonSwitch
{
    private readonly Painted on, knob;
    private readonly Label word;

    public Toggle(bool isOn = false) : base(isOn)
    {
        Size = new(76, 40);
        Add(new Painted(new TrackShape(Skin.Rgb(0xBDB3CE), Skin.Rgb(0xCFC7DC)))).Fill();
        on = Add(new Painted(new TrackShape(Skin.RoseDeep, Skin.Rose)));
        on.Fill();
        word = Add(new Label("", new TextStyle(14, Skin.White)) { Align = TextAlign.Centre });
        knob = Add(new Painted(new KnobShape()) { Size = new(32, 32) });
        Place(isOn ? 1 : 0);
    }

    protected override void ShowState(bool isOn)
    {
        // The rose track's alpha doubles as the memory of how far the slide has come, so a switch
        // turned off at 0.4 starts from 0.4, not from 1.
        var (from, to) = (on.Alpha, isOn ? 1 : 0);
        if (ActiveInTree) this.Tween("knob", Skin.SlideSeconds, t => Place(Ease.Mix(from, to, t)));
        else Place(to);
    }

    private void Place(float part)
    {
        on.Alpha = part;
        // At 18 from the middle the knob, 32 wide, reaches 34 of the 38 to the edge, which leaves
        // 4.
        knob.Position = new(Ease.Mix(-18, 18, part), 0);
        word.Text = part > 0.5f ? "ON" : "OFF";
        word.Position = new(part > 0.5f ? -14 : 16, 0);
    }

    private sealed record TrackShape(SKColor Top, SKColor Foot) : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Pill(area, Brush.Down(area, Top, Foot));
    }
}

/// <summary>The white disc that a finger moves; with a core in a colour when it has one.</summary>
internal sealed record KnobShape(SKColor Core = default) : Painting
{
    public override float Bleed => 10;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Shadow(area, area.Width / 2, 2, 6, 0.35f);
        canvas.Pill(area, Brush.Fill(Skin.White));
        // A default colour has alpha 0, so without a given core the disc stays plain.
        if (Core.Alpha > 0) canvas.Pill(area.Inset(area.Width / 4), Brush.Fill(Core));
    }
}
