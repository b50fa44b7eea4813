/*
 * Turns HTML into a flat list of blocks in one pass over the pieces that a regex cuts. Read hands
 * tags to Take and gathers text in a buffer; a tag that parts the text calls Close, which cleans
 * the buffer and adds it as a block of the current kind and target. Nothing is nested: the end tag
 * of a parting element puts the kind back to plain text, whatever was open around it.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Larn.Platform.Views.Pages;

/// <summary>Reads the few tags that simple pages are made of; others only part the text, and scripts and styles don't show at all.</summary>
public sealed partial class PageReader
{
    private readonly List<PageBlock> blocks = [];
    private readonly StringBuilder text = new();
    private PageBlockKind kind = PageBlockKind.Text;
    private string target = "";
    /// <summary>
    /// Name of the element whose content is being skipped; empty while text counts.
    /// </summary>
    private string hidden = "";

    private PageReader() { }

    public static IReadOnlyList<PageBlock> Read(string html)
    {
        var reader = new PageReader();
        foreach (Match piece in Pieces().Matches(html))
        {
            if (piece.Groups["name"] is { Success: true } name)
                reader.Take(name.Value.ToLowerInvariant(), piece.Groups["end"].Length > 0, piece.Value);
            else if (reader.hidden == "" && piece.Groups["text"].Success) reader.text.Append(piece.ValueSpan);
        }
        // Text after the last parting tag is still in the buffer.
        reader.Close();
        return reader.blocks;
    }

    private void Take(string name, bool isEnd, string tag)
    {
        if (hidden != "")
        {
            if (isEnd && name == hidden) hidden = "";
            return;
        }
        switch (name)
        {
            case "script" or "style" or "title" when !isEnd:
                hidden = name;
                break;
            case "br":
                // Spaces leaves a vertical tab alone, so the break outlives the shrinking of white
                // space in Close and becomes a newline there.
                text.Append('\v');
                break;
            case "b" or "strong" or "em" or "i" or "span":
                break;
            default:
                // Comes before the kind changes, as the buffered text belongs to the former one. A
                // picture leaves kind and target alone, so link text after it stays a link.
                Close();
                if (name == "img") blocks.Add(new(PageBlockKind.Picture, Attribute(tag, "alt"), Attribute(tag, "src")));
                else (kind, target) = isEnd ? (PageBlockKind.Text, "") : (KindOf(name), name == "a" ? Attribute(tag, "href") : "");
                break;
        }
    }

    private static PageBlockKind KindOf(string name) => name switch
    {
        "h1" => PageBlockKind.Title,
        "h2" or "h3" or "h4" => PageBlockKind.Heading,
        "li" => PageBlockKind.Item,
        "a" => PageBlockKind.Link,
        _ => PageBlockKind.Text,
    };

    private void Close()
    {
        // Decoding waits until the tags are cut out, so an escaped bracket shows as text and never
        // acts as a tag.
        var line = LineBreak().Replace(Spaces().Replace(WebUtility.HtmlDecode(text.ToString()), " "), "\n").Trim();
        text.Clear();
        if (line != "") blocks.Add(new(kind, line, target));
    }

    private static string Attribute(string tag, string name)
    {
        foreach (Match match in Attributes().Matches(tag))
            if (match.Groups["name"].ValueSpan.Equals(name, StringComparison.OrdinalIgnoreCase))
                return WebUtility.HtmlDecode(match.Groups["value"].Value.Trim('"', '\''));
        return "";
    }

    /// <summary>
    /// A comment without an end runs to the end of the page, and a bracket that opens no tag counts
    /// as text.
    /// </summary>
    [GeneratedRegex("<!--.*?(-->|$)|<(?<end>/?)(?<name>[a-zA-Z][a-zA-Z0-9]*)[^<>]*>|<![^<>]*>|(?<text>[^<]+|<)", RegexOptions.Singleline)]
    private static partial Regex Pieces();

    [GeneratedRegex("""(?<name>[a-zA-Z]+)\s*=\s*(?<value>"[^"]*"|'[^']*'|[^\s>"']+)""")]
    private static partial Regex Attributes();

    [GeneratedRegex("[ \t\r\n]+")]
    private static partial Regex Spaces();

    [GeneratedRegex(" ?\v ?")]
    private static partial Regex LineBreak();
}
