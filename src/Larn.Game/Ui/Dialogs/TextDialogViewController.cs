/*
 * Lays out a text dialog's subtitle and body as one column of wrapped labels, measured at the
 * usual width first and built anew at the larger width if that comes out too high.
 */
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Dialogs;

public sealed class TextDialogViewController(TextDialogBuilder builder) : DialogViewControllerBase(builder, Texts(builder))
{
    private const float UsualWidth = 480, LongWidth = 720, MostUsualHeight = 280, LeastHeight = 72;

    /// <summary>A long text takes a wider dialog before it takes a higher one.</summary>
    private static Node Texts(TextDialogBuilder builder)
    {
        var texts = Column(builder, UsualWidth);
        // A column exactly 280 high stays narrow; at 281 it is thrown away and made again 720
        // wide.
        return texts.Height <= MostUsualHeight ? texts : Column(builder, LongWidth);
    }

    private static Node Column(TextDialogBuilder builder, float width)
    {
        var column = new Node();
        var lines = new List<Label>();
        if (builder.SubTitleText != "") lines.Add(Line(Filled(builder.SubTitleText, builder.SubTitleTextReplacer), Skin.Heading.In(Skin.RoseInk)));
        if (builder.BodyText != "") lines.Add(Line(Filled(builder.BodyText, builder.BodyTextReplacer), Skin.Body));
        // Gaps lie between lines, so two lines have one; the Max keeps a dialog without texts from
        // getting a negative height.
        var height = lines.Sum(static line => line.TextSize.Y) + Skin.Gap * Math.Max(0, lines.Count - 1);
        column.Size = new(width, Math.Max(LeastHeight, height));
        // Centres short texts in the least height: 30 of text in 72 starts at 21.
        var top = (column.Height - height) / 2;
        foreach (var line in lines)
        {
            column.Add(line).At(0, top, width, line.TextSize.Y);
            top += line.Height + Skin.Gap;
        }
        return column;

        Label Line(string text, TextStyle style) => new(text, style) { Align = width == UsualWidth ? TextAlign.Centre : TextAlign.Left, Wraps = true, Size = new(width, 0) };
    }
}
