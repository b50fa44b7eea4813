using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>
/// How much the player has of something: its mark at the left, the number at the right, a plus to get more. 44 high; 56 on the
/// home screen.
/// </summary>
public sealed class Chip : Node
{
    private readonly Label label;

    public Chip(Mark mark, float width, float height = 44, Action? more = null)
    {
        Size = new(width, height);
        var half = height / 2;
        Add(new Painted(new ChipShape())).Fill();
        Add(new Painted(mark) { Size = new(height * 0.75f, height * 0.75f) }).Around(half, half);
        var end = more == null ? half : height + 4;
        label = Add(new Label("", new TextStyle(half + 1, Skin.Ink)) { Align = TextAlign.Right });
        label.Fill(height, 0, end, 0);
        if (more != null) Add(new PlusButton(height - 12) { Clicked = more }).Around(width - half, half);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }
}

/// <summary>The rose disc for more of something.</summary>
public sealed class PlusButton : Pressable
{
    private readonly Painted face;

    public PlusButton(float size)
    {
        Size = new(size, size);
        face = Add(new Painted(new PlusShape()));
        face.Fill();
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        face.Tint = shade;
    }

    private sealed record PlusShape : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Pill(area, Brush.Down(area, Skin.RoseLight, Skin.RoseFoot));
            Icon.Plus.Paint(canvas, area.MidX, area.MidY, area.Width * 0.575f, Brush.Fill(Skin.White));
        }
    }
}

/// <summary>The white pill under what the player owns.</summary>
public sealed record ChipShape : Painting
{
    public override float Bleed => 12;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Shadow(area, area.Height / 2, 4, 12, 0.28f);
        canvas.Pill(area, Brush.Down(area, Skin.White, Skin.Cream));
    }
}
