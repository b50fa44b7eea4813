using Larn.Game.Data;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Dialog;

/// <summary>
/// A sentence, and below it in rows what something costs and brings: before the player agrees, or once it is done. The text's
/// subtitle stands as a note at the foot.
/// </summary>
public sealed class BillDialog : DialogContent
{
    private const float RowsWidth = 480, Edge = 24;

    /// <param name="subject">What it is about, over the sentence.</param>
    public BillDialog(string textId, IReadOnlyList<Node> rows, Node? subject = null) : base(textId)
    {
        (Buttons, Spends) = (EButtonSet.YesNo, true);
        CanClose = false;
        var top = 0f;
        if (subject != null)
        {
            Add(subject).At(0, 0);
            top = subject.Height + Skin.Gap;
        }
        top = Write(Texts.Of(textId, TextTable.Body), Skin.Heading, top);
        Add(new Well()).At(0, top, RowsWidth, rows.Count * ChangeRow.RowHeight);
        foreach (var (i, row) in rows.Index())
        {
            if (i > 0) Add(new Painted(new RowLine())).At(Edge, top + i * ChangeRow.RowHeight - 2, RowsWidth - 2 * Edge, 2);
            Add(row).At(Edge, top + i * ChangeRow.RowHeight);
        }
        top += rows.Count * ChangeRow.RowHeight + 12;
        top = Write(Texts.Of(textId, TextTable.SubTitle), Skin.Small.In(Skin.Mist), top);
        Size = new(RowsWidth, top - 12);
    }

    private float Write(string text, TextStyle style, float top)
    {
        if (text == "") return top;
        var label = new Label(text, style) { Align = TextAlign.Centre, Wraps = true, Size = new(RowsWidth, 0) };
        var height = label.TextSize.Y;
        Add(label).At(0, top, RowsWidth, height);
        return top + height + 12;
    }
}
