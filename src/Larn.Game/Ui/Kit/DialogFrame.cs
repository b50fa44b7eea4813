using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The body of every dialog: a panel with a plum title band, room for the content and, at the foot, a row of buttons.</summary>
public sealed class DialogFrame : Node
{
    public const float UsualWidth = 544, BandHeight = 64;
    private const float ButtonHeight = 64, ButtonGap = 24;

    private readonly Label title;
    private readonly Node answers;

    public DialogFrame(string title, float width = UsualWidth, float height = 416)
    {
        Size = new(width, height);
        Solid = true;
        Add(new Painted(new DialogShape())).Fill();
        this.title = Add(new Label(title, Skin.Title with { Size = 26, Color = Skin.White }) { Align = TextAlign.Centre }).At(120, 1, width - 240, BandHeight);
        Body = Add(new Node());
        answers = Add(new Node());
        Arrange();
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>The room between the title and the buttons.</summary>
    public Node Body { get; }

    /// <summary>From left to right, of one width each; the one that the player most likely wants stands last.</summary>
    public void SetAnswers(params IReadOnlyList<Node> buttons)
    {
        answers.DestroyChildren();
        foreach (var button in buttons) answers.Add(button);
        Arrange(buttons);
    }

    private void Arrange(params IReadOnlyList<Node> buttons)
    {
        var foot = buttons.Count == 0 ? 0 : ButtonHeight + ButtonGap;
        Body.Fill(Skin.Padding, BandHeight + 24, Skin.Padding, Skin.Padding + foot);
        answers.Fill(Skin.Padding, Height - Skin.Padding - ButtonHeight, Skin.Padding, Skin.Padding);
        var room = Width - 2 * Skin.Padding;
        var width = buttons.Count < 2 ? Math.Min(room, 280) : (room - ButtonGap * (buttons.Count - 1)) / buttons.Count;
        var left = (room - width * buttons.Count - ButtonGap * (buttons.Count - 1)) / 2;
        for (var i = 0; i < buttons.Count; i++) buttons[i].At(left + i * (width + ButtonGap), 0, width, ButtonHeight);
    }
}

internal sealed record DialogShape : Painting
{
    public override void Paint(SKCanvas canvas, SKRect area)
    {
        new PanelShape(Skin.PanelRadius, 0.45f).Paint(canvas, area);
        canvas.Save();
        using (var inner = new SKRoundRect(area.Inset(2), Skin.PanelRadius - 2)) canvas.ClipRoundRect(inner, antialias: true);
        var band = area with { Bottom = area.Top + DialogFrame.BandHeight };
        canvas.Box(band, Brush.Across(band, Skin.Plum, Skin.Violet));
        canvas.Beams(band, 0, band.Right - 96, Skin.Rose.Fade(0.9f));
        canvas.Restore();
    }
}
