/*
 * Shows a row of switches with a marker at the chosen one. The switches themselves hold which tab
 * is chosen; Selected only reads and sets their IsOn. The group is given Choose as its action,
 * which moves the marker and then raises Chosen. Setting Size lays out marker and tabs anew, so
 * the constructor has to create both before it sets a size.
 */
using System.Numerics;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Segments on a sunk track; the marker slides to the chosen one. 48 high.</summary>
public class Tabs : Node
{
    private const float Inset = 4;

    private readonly Painted marker;
    private readonly Tab[] tabs;

    public Tabs(IEnumerable<string> names, SKColor? tint = null)
    {
        var color = tint ?? Skin.Rose;
        Add(new Painted(new TrackShape())).Fill();
        marker = Add(new Painted(new MarkerShape(color)) { Anchor = Anchors.Left, Touchable = false });
        tabs = [.. names.Select(name => Add(new Tab(name, color) { Anchor = Anchors.Left }))];
        Group = new ButtonSwitchGroup(tabs) { TabActionEvent = Choose };
        Size = new(160 * tabs.Length, 48);
        // Needs at least one name, as it indexes the tabs. It comes after the size, so that the
        // marker goes to a tab that already has its place.
        Selected = 0;
    }

    /// <summary>The tabs as switches, for owners that care about more than the chosen one.</summary>
    public ButtonSwitchGroup Group { get; }

    /// <summary>After a tap, or a choice made by code.</summary>
    public event Action<int>? Chosen;

    public int Selected
    {
        // This is -1 while no tab is on, and Arrange then leaves the marker where it is.
        get => Array.FindIndex(tabs, static tab => tab.IsOn);
        set => tabs[value].IsOn = true;
    }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = value;
            Arrange();
        }
    }

    private void Arrange()
    {
        // Three tabs on 480 by 48: each is 472 / 3 = 157.3 wide and 40 high, with X at 82.7, 240
        // and 397.3.
        var size = marker.Size = new Vector2((Width - 2 * Inset) / Math.Max(1, tabs.Length), Height - 2 * Inset);
        for (var i = 0; i < tabs.Length; i++) (tabs[i].Size, tabs[i].X) = (size, Inset + (i + 0.5f) * size.X);
        if (Selected >= 0) marker.X = tabs[Selected].X;
    }

    private void Choose(ButtonSwitch tab)
    {
        // Only a row that is active in the tree slides its marker; otherwise the marker is put in
        // place at once.
        if (ActiveInTree) marker.MoveTo(tab.Position, Skin.SlideSeconds);
        else marker.X = tab.X;
        Chosen?.Invoke(Group.GetIndex(tab));
    }

    private sealed class Tab : ButtonSwitch
    {
        private readonly Label label;
        private readonly TextStyle off = new(20, Skin.Rgb(0x665C8C)), on;

        public Tab(string name, SKColor color)
        {
            // Set here and not at the field, because the shadow under the white letters is a
            // darkened form of the tab colour.
            on = off with { Color = Skin.White, Shadow = color.Mix(Skin.Ink, 0.45f).Fade(0.7f), ShadowDrop = 1.5f };
            label = Add(new Label(name, off) { Align = TextAlign.Centre });
            label.Fill(8, 0, 8, 0);
        }

        protected override void ShowState(bool isOn) => label.Style = isOn ? on : off;
    }

    private sealed record TrackShape : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Pill(area, Brush.Fill(Skin.Well));
            canvas.Pill(area.Inset(1), Brush.Stroke(Skin.Rgb(0xDCCDE6), 2));
        }
    }

    private sealed record MarkerShape(SKColor Color) : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Height / 2, 2, 6, 0.25f);
            canvas.Pill(area, Brush.Down(area, Color.Mix(Skin.White, 0.18f), Color));
            canvas.Beams(area, area.Height / 2, area.Left + area.Height * 0.4f, Skin.White.Fade(0.15f));
        }
    }
}
