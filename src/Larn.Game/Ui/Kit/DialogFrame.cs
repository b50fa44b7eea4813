using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>
/// The body of every dialog: a panel with a plum title band, the content and, at the foot, a row of buttons. It is as large
/// as the content needs; without a title there is no band.
/// </summary>
public sealed class DialogFrame : Node
{
    public const float UsualWidth = 544, BandHeight = 64;
    private const float ButtonHeight = 64, ButtonGap = 24;

    private readonly Label title;

    /// <param name="answers">From left to right; the one that the player most likely wants stands last.</param>
    public DialogFrame(string title, Node content, params IReadOnlyList<Node> answers)
    {
        var top = (title == "" ? 0 : BandHeight) + (title == "" ? Skin.Padding : 24);
        var foot = answers.Count == 0 ? 0 : ButtonHeight + ButtonGap;
        var width = Math.Max(UsualWidth, content.Width + 2 * Skin.Padding);
        Size = new(width, top + content.Height + foot + Skin.Padding);
        Solid = true;
        Add(new Painted(new DialogShape(HasBand: title != ""))).Fill();
        this.title = new Label(title, Skin.Title with { Size = 26, Color = Skin.White }) { Align = TextAlign.Centre };
        Add(this.title).At(120, 1, width - 240, BandHeight);
        Add(content).At((width - content.Width) / 2, top);
        LineUp(answers);
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    private void LineUp(IReadOnlyList<Node> answers)
    {
        var room = Width - 2 * Skin.Padding;
        var width = Math.Min(280, (room - ButtonGap * (answers.Count - 1)) / Math.Max(1, answers.Count));
        var left = (Width - width * answers.Count - ButtonGap * (answers.Count - 1)) / 2;
        for (var i = 0; i < answers.Count; i++)
            Add(answers[i]).At(left + i * (width + ButtonGap), Height - Skin.Padding - ButtonHeight, width, ButtonHeight);
    }
}

internal sealed record DialogShape(bool HasBand) : Painting
{
    public override void Paint(SKCanvas canvas, SKRect area)
    {
        new PanelShape(Skin.PanelRadius, 0.45f).Paint(canvas, area);
        if (!HasBand) return;
        canvas.Save();
        using (var inner = new SKRoundRect(area.Inset(2), Skin.PanelRadius - 2)) canvas.ClipRoundRect(inner, antialias: true);
        var band = area with { Bottom = area.Top + DialogFrame.BandHeight };
        canvas.Box(band, Brush.Across(band, Skin.Plum, Skin.Violet));
        canvas.Beams(band, 0, band.Right - 96, Skin.Rose.Fade(0.9f));
        canvas.Restore();
    }
}
