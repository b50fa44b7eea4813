/*
 * Paints one help page in layers: the ground, a clipped window with the member's figure, the icon
 * as a sticker across the window's edge, then title and text at the right. Later calls cover
 * earlier ones, so their order matters. The text is cut into paragraphs at '|', and Break cuts
 * each of these into lines by the kinds of letters it finds, so it needs no spaces between words.
 */
using Larn.Content.Art.Icons;
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A page of help, 800 x 450 units: a member shows a thing and says what it is for.</summary>
public sealed class HelpPage(Lettering lettering)
{
    public const int Width = 800, Height = 450;
    private const int LineLength = 15;

    public void Draw(Pen pen, Member member, string icon, string title, string text)
    {
        var color = Palette.Of(member.Group);
        pen.Fill(Pen.Rounded(new(0, 0, Width, Height), 0), Pen.Down(0, Height, Palette.White, Palette.Cream, new(0xFFFDEEF0)));
        var window = Pen.Rounded(new(24, 24, 330, 426), 28);
        pen.Fill(window, Pen.Down(24, 426, color.Mix(Palette.White, 0.72f), color.Mix(Palette.White, 0.30f)));
        pen.Inside(window, () =>
        {
            pen.Fill(Pen.Svg("M150,24 h120 L130,426 h-120 Z M300,24 h36 L196,426 h-36 Z"), Palette.White.Fade(0.28f));
            // The title's length seeds the sparkles, so the same title gives the same sparkles at
            // each drawing.
            pen.Sparkles(new Random(title.Length), new(40, 40, 320, 200), 10, 12, 1);
            pen.With(SKMatrix.CreateTranslation(177, 42).PreConcat(SKMatrix.CreateScale(0.84f, 0.84f)), () => new Figure(pen.Canvas, member).Draw());
        });
        using var thing = Sticker.Cut(Named.Of(icon), 256);
        pen.Canvas.DrawImage(thing, new SKRect(232, 304, 368, 440), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        pen.Fill(Pen.Svg("M380,66 h8 l-7,36 h-8 Z M393,66 h4 l-7,36 h-4 Z"), Palette.Rose);
        lettering.Line(pen, title, 410, 84, 34, Palette.Ink, width: 360);
        pen.Stroke("M376,122 H776", new(0xFFE9DFF0), 2);
        var y = 166f;
        foreach (var paragraph in text.Split('|'))
        {
            foreach (var line in Break(paragraph))
            {
                lettering.Line(pen, line, 378, y, 26, Palette.Ink, isBold: false, width: 400);
                y += 42;
            }
            y += 16;
        }
    }

    /// <summary>Breaks after a comma or stop, or else where a new word seems to begin.</summary>
    private static IEnumerable<string> Break(string text)
    {
        while (text.Length > LineLength)
        {
            // Tries cuts after 7 to 15 letters; the loop's condition makes sure that text[15]
            // exists. A mark scores 6 more than its place: after 10 letters it gets 16 and beats a
            // word that begins at 15.
            var length = Enumerable.Range(LineLength / 2, LineLength - LineLength / 2 + 1)
                .MaxBy(at => "、。！".Contains(text[at - 1]) ? at + 6 : BeginsWord(text, at) ? at : 0);
            yield return text[..length];
            text = text[length..].TrimStart();
        }
        if (text != "") yield return text;
    }

    /// <summary>
    /// A mark or 'ー' must not open a line, so neither counts as the start of a word.
    /// </summary>
    private static bool BeginsWord(string text, int at) => IsHiragana(text[at - 1]) && !IsHiragana(text[at]) && !"、。！ー".Contains(text[at]);

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ん';
}
