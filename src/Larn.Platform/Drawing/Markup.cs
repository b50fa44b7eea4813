/*
 * Splits a marked text into its bare letters and the spans that style them. Parse walks the source
 * once and asks Read about each tag; a stack holds the look outside of every open tag, so that
 * closing one brings it back. The spans follow each other without gaps and count in the bare text,
 * which TextLayout relies on when it adds up widths.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Larn.Platform.Drawing;

internal readonly record struct MarkupSpan(int Start, int Length, SKColor? Color, float? Size, bool? Bold);

/// <summary>A text with its marks taken out: color=#RRGGBB(AA), size=N and b, in angle brackets, nested and closed by a slash.</summary>
internal sealed record Markup(string Text, List<MarkupSpan> Spans)
{
    public static Markup Plain(string text) => new(text, [new(0, text.Length, null, null, null)]);

    public static Markup Parse(string source)
    {
        if (!source.Contains('<')) return Plain(source);
        var (text, spans) = (new StringBuilder(source.Length), new List<MarkupSpan>());
        var open = new Stack<(string Name, MarkupSpan Outer)>();
        var look = new MarkupSpan();
        var start = 0;
        for (var i = 0; i < source.Length; i++)
        {
            var end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            // What Read refuses, such as an unknown name, a bad value or a closing tag out of
            // order, stays in the text as written, beginning with its bracket.
            if (end < 0 || !Read(source[(i + 1)..end], open, look, out var next))
            {
                text.Append(source[i]);
                continue;
            }
            // Must come before the look changes, since the letters so far belong to the old one:
            // "a<b>c</b>" gives "ac" with a plain span at 0 and a bold one at 1.
            Close();
            look = next;
            i = end;
        }
        Close();
        return new(text.ToString(), spans);

        void Close()
        {
            // Tags side by side leave no letters between them, and so no empty span.
            if (text.Length > start) spans.Add(look with { Start = start, Length = text.Length - start });
            start = text.Length;
        }
    }

    private static bool Read(string tag, Stack<(string Name, MarkupSpan Outer)> open, MarkupSpan look, out MarkupSpan next)
    {
        next = look;
        if (tag.StartsWith('/'))
        {
            if (open.Count == 0 || open.Peek().Name != tag[1..]) return false;
            next = open.Pop().Outer;
            return true;
        }
        var (name, value) = tag.Split('=', 2) is [var first, var second] ? (first, second) : (tag, "");
        if (name == "b") next = look with { Bold = true };
        else if (name == "size" && ReadSize(value) is { } size) next = look with { Size = size };
        else if (name == "color" && ReadColor(value) is { } color) next = look with { Color = color };
        else return false;
        open.Push((name, look));
        return true;
    }

    private static float? ReadSize(string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0 ? size : null;

    /// <summary>Alpha stands last, as on the web.</summary>
    private static SKColor? ReadColor(string value)
    {
        if (value.Length is not (7 or 9) || value[0] != '#') return null;
        if (!uint.TryParse(value.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits)) return null;
        // Skia wants alpha in the top byte: #11223380 becomes 0x80112233, and six digits get full
        // alpha.
        return value.Length == 7 ? new SKColor(bits | 0xFF000000) : new SKColor(bits >> 8 | bits << 24);
    }
}
