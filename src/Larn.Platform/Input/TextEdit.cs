using System.Globalization;
using System.Text;

namespace Larn.Platform.Input;

/// <summary>A line of text being edited: the letters, the caret, and the selection between it and its mark.</summary>
public sealed class TextEdit
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>Where the selection began; at the caret when nothing is selected.</summary>
    public int Mark { get; private set; }

    /// <summary>In UTF-16 units; 0 for any length.</summary>
    public int Limit { get; init; }
    public bool IsInteger { get; init; }

    /// <summary>Other characters are left out.</summary>
    public Func<char, bool> Accepts { get; init; } = static _ => true;

    public (int Start, int End) Selection => (Math.Min(Caret, Mark), Math.Max(Caret, Mark));
    public string Selected => Text[Selection.Start..Selection.End];

    public void Set(string text)
    {
        (Text, Caret, Mark) = ("", 0, 0);
        Insert(text);
    }

    /// <summary>Replaces the selection by as much of the text as is allowed and has room.</summary>
    public void Insert(string text)
    {
        var (start, end) = Selection;
        var added = new StringBuilder(text.Length);
        foreach (var rune in text.EnumerateRunes())
        {
            var letter = IsInteger ? Narrow(rune) : rune;
            if (!Allows(letter, start + added.Length, end)) continue;
            if (Limit > 0 && Text.Length - (end - start) + added.Length + letter.Utf16SequenceLength > Limit) break;
            added.Append(letter);
        }
        Text = string.Concat(Text.AsSpan(0, start), added.ToString(), Text.AsSpan(end));
        MoveTo(start + added.Length);
    }

    private bool Allows(Rune letter, int place, int end) =>
        IsInteger
        ? Rune.IsDigit(letter) && letter.IsAscii || letter.Value == '-' && place == 0 && (end >= Text.Length || Text[end] != '-')
        : !Rune.IsControl(letter) && letter.ToString().All(Accepts);

    /// <summary>Input methods like to write digits as wide as their letters.</summary>
    private static Rune Narrow(Rune letter) => letter.Value switch
    {
        >= '０' and <= '９' => new Rune(letter.Value - '０' + '0'),
        '－' or 'ー' or '−' => new Rune('-'),
        _ => letter,
    };

    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects) Mark = Caret;
    }

    public void SelectAll() => (Mark, Caret) = (0, Text.Length);

    /// <summary>One letter on or back, as a reader counts letters.</summary>
    public void Step(int way, bool selects = false)
    {
        if (!selects && Mark != Caret) MoveTo(way < 0 ? Selection.Start : Selection.End);
        else MoveTo(way < 0 ? Before : After, selects);
    }

    /// <summary>Takes out the selection, or the letter on this side of the caret.</summary>
    public void Delete(int way)
    {
        if (Mark == Caret) MoveTo(way < 0 ? Before : After, selects: true);
        Insert("");
    }

    private int After => Caret + (Caret < Text.Length ? StringInfo.GetNextTextElementLength(Text, Caret) : 0);

    private int Before
    {
        get
        {
            var before = 0;
            for (var next = 0; next < Caret; next += StringInfo.GetNextTextElementLength(Text, next)) before = next;
            return before;
        }
    }
}
