using System.Numerics;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>One stretch of a line in one colour and size.</summary>
internal readonly record struct TextRun(int Start, int Length, float X, float Size, SKColor? Color, bool Bold);

internal readonly record struct TextLine(List<TextRun> Runs, float Width);

/// <summary>
/// Breaks texts into lines where a phrase ends, as far as the letters tell: after a comma or stop, or where kana lead over to the
/// next word. A phrase too long for that breaks behind a particle, or else anywhere but in its last syllables, before closing marks and
/// after opening ones; Latin words stay whole.
/// </summary>
internal static class TextLayout
{
    private const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー”）〕］｝〉》」』】°′″℃％‰ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.:;?!)]}~〜…";
    private const string Stops = "、。！？…　 ";
    private const string Particles = "はがにでとものへて", AfterParticles = "はがにでとものへてねよだ";
    private const char WideSpace = '　';
    private const string NeverLast = "“（〔［｛〈《「『【([{$¥っッ";

    /// <summary>Between two kanji they mostly join a compound, as in 流れ星.</summary>
    private const string Joints = "いきぎしちつびみりえけげせべめれん";

    /// <summary>Kana that look like a particle and the next word, or like two words, but are inside of one.</summary>
    private static readonly string[] Inseparable =
        ["てた", "てる", "てま", "てく", "です", "でし", "でき", "とこ", "とき", "まし", "ます", "ませ", "した", "して", "しょ", "もう"];

    /// <summary>Lines of a marked text, each no wider than the box; without a width only line breaks count.</summary>
    /// <param name="byPhrases">Rather after a comma than in a full line: centred texts look bad with a last word alone.</param>
    public static List<TextLine> Lines(Markup markup, TextStyle style, float width, Fonts fonts, bool byPhrases)
    {
        var lines = new List<TextLine>();
        var text = markup.Text;
        var advances = Advances(markup, style, fonts);
        for (var start = 0; start <= text.Length;)
        {
            var end = End(text, advances, start, width, byPhrases);
            lines.Add(Line(markup, style, advances, start, end));
            start = end < text.Length && text[end] is '\n' or ' ' or WideSpace ? end + 1 : end;
            if (end >= text.Length) break;
        }
        return lines;
    }

    /// <summary>How many UTF-16 units of the text fit the box.</summary>
    public static int Fitting(string text, TextStyle style, Vector2 box, float pitch, Fonts fonts)
    {
        var room = Math.Max(1, (int)(box.Y / (style.Size * pitch)));
        var markup = Markup.Plain(text);
        var advances = Advances(markup, style, fonts);
        var start = 0;
        for (var line = 0; line < room && start < text.Length; line++)
        {
            // The last line is cut anyway, between any two letters.
            start = line < room - 1 ? End(text, advances, start, box.X) : Fill(text, advances, start, box.X);
            if (start < text.Length && text[start] is '\n' or ' ' or WideSpace) start++;
        }
        return start;
    }

    private static float[] Advances(Markup markup, TextStyle style, Fonts fonts)
    {
        var advances = new float[markup.Text.Length];
        foreach (var span in markup.Spans)
        {
            using var font = fonts.Make(span.Size ?? style.Size, span.Bold ?? style.Bold);
            var i = span.Start;
            foreach (var width in font.GetGlyphWidths(markup.Text.AsSpan(span.Start, span.Length)))
            {
                advances[i] = markup.Text[i] == '\n' ? 0 : width;
                i += char.IsHighSurrogate(markup.Text[i]) && i + 1 < markup.Text.Length ? 2 : 1;
            }
        }
        return advances;
    }

    private static int End(string text, float[] advances, int start, float width, bool byPhrases = false)
    {
        var full = Fill(text, advances, start, width);
        if (full == text.Length || text[full] == '\n') return full;
        var comma = byPhrases ? text.LastIndexOf('、', full - 1, (full - start) * 3 / 4) : -1;
        if (comma >= 0) return comma + 1;
        return LastPhrase(text, start, full) ?? LastBreak(text, start, full, EndsWord) ?? LastBreak(text, start, full, MayEndWord)
            ?? LastBreak(text, start, full, static (_, _) => true) ?? full;
    }

    /// <summary>As many letters as the width takes, and at least one.</summary>
    private static int Fill(string text, float[] advances, int start, float width)
    {
        var used = 0f;
        for (var i = start; i < text.Length; i++)
        {
            if (text[i] == '\n') return i;
            used += advances[i];
            if (width > 0 && used > width + 0.01f && i > start) return i;
        }
        return text.Length;
    }

    /// <summary>A stop may leave more of the line empty than the mere end of a phrase.</summary>
    private static int? LastPhrase(string text, int start, int end)
    {
        var (best, weight) = (default(int?), 0);
        for (var at = end; at > start + (end - start) / 4; at--)
        {
            if (!MayBreak(text, at) || !EndsPhrase(text, at)) continue;
            var found = at + (Stops.Contains(text[at - 1]) ? (end - start) / 4 : 0);
            if (found > weight) (best, weight) = (at, found);
        }
        return best;
    }

    private static int? LastBreak(string text, int start, int end, Func<string, int, bool> isGood)
    {
        for (var at = end; at > start; at--)
            if (MayBreak(text, at) && isGood(text, at)) return at;
        return null;
    }

    /// <summary>Behind a particle in a phrase that is kana alone, or between katakana and kanji.</summary>
    private static bool EndsWord(string text, int at)
    {
        if (at < 2 || !MayEndWord(text, at)) return false;
        var (before, after) = (text[at - 1], text[at]);
        return IsHiragana(after) ? Particles.Contains(before) && !AfterParticles.Contains(after) : before is >= 'ァ' and <= 'ー' && after >= '一';
    }

    /// <summary>The last syllables of a phrase are an ending, and stay with their word.</summary>
    private static bool MayEndWord(string text, int at)
    {
        const int ending = 3;
        for (var i = at; i < at + ending; i++)
            if (i >= text.Length || Stops.Contains(text[i]) || text[i] == '\n') return false;
        return text[at] is not ('う' or 'ん') && !Inseparable.Any(pair => text[at - 1] == pair[0] && text[at] == pair[1]);
    }

    private static bool EndsPhrase(string text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (Stops.Contains(before) || after == ' ' || NeverLast.Contains(after) || before == 'を') return true;
        if (before == 'て' && "いおみあしひ".Contains(after)) return true;
        if (before == 'も' && at > 1 && text[at - 2] == 'て') return true;
        // The polite "o" and "go" belong to the word behind them.
        if (!IsHiragana(before) || IsHiragana(after) || before is 'お' or 'ご') return false;
        return !(IsKanji(after) && Joints.Contains(before) && at > 1 && IsKanji(text[at - 2]));
    }

    private static bool IsKanji(char letter) => letter is >= '一' and <= '龠';

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ん';

    private static bool MayBreak(string text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        // Dots that begin a sentence stay with it.
        if (after == '…' && OpensSentence(text, at)) return true;
        if (before == '…' && OpensSentence(text, text.AsSpan(0, at).TrimEnd('…').Length)) return false;
        if (char.IsLowSurrogate(after) || NeverFirst.Contains(after) || NeverLast.Contains(before)) return false;
        return after == ' ' || before == ' ' || !IsLatin(before) || !IsLatin(after);
    }

    private static bool OpensSentence(string text, int at) => at == 0 || text[at - 1] is '。' or '！' or '？' or WideSpace or '\n';

    private static bool IsLatin(char c) => c < 0x250 && c != ' ';

    private static TextLine Line(Markup markup, TextStyle style, float[] advances, int start, int end)
    {
        var (runs, x) = (new List<TextRun>(), 0f);
        foreach (var span in markup.Spans)
        {
            var (from, to) = (Math.Max(span.Start, start), Math.Min(span.Start + span.Length, end));
            if (from >= to) continue;
            runs.Add(new(from, to - from, x, span.Size ?? style.Size, span.Color, span.Bold ?? style.Bold));
            for (var i = from; i < to; i++) x += advances[i];
        }
        return new(runs, x);
    }
}
