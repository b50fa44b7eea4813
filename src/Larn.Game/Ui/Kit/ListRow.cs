using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A row of a list, 72 high: a sign, a title, a line below it, and at the right whatever the owner adds.</summary>
public class ListRow : Node
{
    public const float UsualHeight = 72;

    private readonly Label title, note;

    public ListRow(Icon icon, SKColor tint, string title = "", string note = "")
    {
        Height = UsualHeight;
        Add(new Painted(new RowLine())).Fill();
        Add(new IconDisc(icon, tint)).At(4, 12);
        this.title = Add(new Label(title, Skin.Strong) { Anchor = Anchors.Left, Pivot = Anchors.Left });
        this.note = Add(new Label(note, Skin.Note) { Anchor = Anchors.Left, Pivot = Anchors.Left, Position = new(68, -15) });
        Title = title;
        Note = note;
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    public string Note
    {
        get => note.Text;
        set
        {
            note.Text = value;
            title.Position = new(68, value == "" ? 0 : 13);
        }
    }
}

/// <summary>The line that ends a row.</summary>
public sealed record RowLine : Painting
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas, SKRect area) =>
        canvas.Box(new(area.Left, area.Bottom - 1, area.Right, area.Bottom + 1), Brush.Fill(Skin.Line));
}
