/*
 * Lays out a subtitle above a body as the content of a dialog. The constructor looks both up by
 * text id and a caller may replace them, but only until DialogView's constructor calls Build,
 * which copies the texts into labels and fixes Size. A Body set after that changes nothing on the
 * stage.
 */
using Larn.Game.Data;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Dialog;

/// <summary>A dialog of texts alone. It ends with an answer.</summary>
public sealed class TextContent : DialogContent
{
    private const float UsualWidth = 480, LongWidth = 720, MostUsualHeight = 280, LeastHeight = 72, MostHeight = 440;

    public TextContent(string textId) : base(textId)
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        SubTitle = Texts.Of(textId, TextTable.SubTitle);
        Body = Texts.Of(textId, TextTable.Body);
    }

    public string SubTitle { get; init; }
    public string Body { get; set; }

    /// <summary>A long text takes a wider dialog before it takes a higher one, and one longer than the stage is scrolled.</summary>
    internal void Build()
    {
        var texts = Column(UsualWidth);
        // The height depends on the width, so the text is measured at 480 first. A column 300 high
        // there is laid out anew at 720; if it is still 500 high, the dialog stops at 440 and
        // scrolls.
        if (texts.Height > MostUsualHeight) texts = Column(LongWidth);
        Size = new(texts.Width, Math.Min(texts.Height, MostHeight));
        if (texts.Height <= MostHeight) Add(texts).Fill();
        else
        {
            var area = Add(new ScrollArea());
            area.Fill(right: Skin.Gap);
            area.Sheet.Size = texts.Size;
            area.Sheet.Add(texts).At(0, 0);
            Add(new ScrollBar(area) { AnchorMin = Anchors.BottomRight, AnchorMax = Anchors.TopRight, Pivot = Anchors.Right });
        }
    }

    private Node Column(float width)
    {
        var column = new Node();
        var lines = new List<Label>();
        if (SubTitle != "") lines.Add(Line(Words.Replace(SubTitle), Skin.Heading.In(Skin.RoseInk)));
        if (Body != "") lines.Add(Line(Words.Replace(Body), Skin.Body));
        // Gaps lie only between lines, and with no lines at all Max keeps the count from becoming
        // -1.
        var height = lines.Sum(static line => line.TextSize.Y) + Skin.Gap * Math.Max(0, lines.Count - 1);
        column.Size = new(width, Math.Max(LeastHeight, height));
        // Centres a short text: one 40 high stands in a column of 72 and starts at 16.
        var top = (column.Height - height) / 2;
        foreach (var line in lines)
        {
            column.Add(line).At(0, top, width, line.TextSize.Y);
            top += line.Height + Skin.Gap;
        }
        return column;

        Label Line(string text, TextStyle style) => new(text, style)
        {
            Align = width == UsualWidth ? TextAlign.Centre : TextAlign.Left, Wraps = true, Size = new(width, 0),
        };
    }
}
