/*
 * Shows a speaker's words on a face with a tail, and her name on a pill over the upper edge. Say
 * sets both texts first, then takes the height from the measured words and the pill's width from
 * the measured name. A later change of width doesn't bring a new height by itself: Say has to run
 * again.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>What a member says: her name on the upper edge, a tail towards her at the left. It is as high as her words need.</summary>
public sealed class Bubble : Node
{
    private const float Tail = 26, Pitch = 34, Top = 27, Foot = 16;

    private readonly Label words, name;
    private readonly Painted pill;

    public Bubble()
    {
        Pivot = Anchors.TopLeft;
        Add(new Painted(new BubbleShape())).Fill();
        words = Add(new Label("", Skin.Body) { FromTop = true, Wraps = true, IsMarked = true, Pitch = Pitch / Skin.Body.Size });
        words.Fill(22, Top, 12, Foot);
        pill = Add(new Painted(new PillShape()));
        name = Add(new Label("", new TextStyle(18, Skin.White)) { Align = TextAlign.Centre });
    }

    /// <summary>The first of several lines stands out.</summary>
    public void Say(string speaker, string text)
    {
        var end = text.IndexOf('\n', StringComparison.Ordinal);
        (words.Text, name.Text) = (end < 0 ? text : $"<b>{text[..end]}</b>{text[end..]}", speaker);
        // Words 68 high make a bubble of 68 + 27 + 16 = 111.
        Height = MathF.Round(words.TextSize.Y) + Top + Foot;
        var width = MathF.Round(name.TextSize.X) + 52;
        pill.At(16, -16, width, 32);
        name.Around(16 + width / 2, 0);
        // Without a speaker the empty pill would still be 52 wide, so it goes too.
        pill.Active = name.Active = speaker != "";
    }

    private sealed record BubbleShape : Painting
    {
        public override float Bleed => Tail;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, Skin.PanelRadius, alpha: 0.3f);
            var (face, y) = (Skin.Rgb(0xFFFBF9), area.Top + area.Height * 0.72f);
            // The tail's root reaches 16 into the face, which is painted over it and hides the
            // seam.
            canvas.Area(Brush.Fill(face), new(area.Left + 16, y - 38), new(area.Left - Tail, y), new(area.Left + 16, y - 2));
            canvas.Round(area, Skin.PanelRadius, Brush.Fill(face));
        }
    }

    private sealed record PillShape : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Pill(area, Brush.Down(area, Skin.RoseLight, Skin.RoseFoot));
    }
}
