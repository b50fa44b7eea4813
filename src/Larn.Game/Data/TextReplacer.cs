using System.Text;

namespace Larn.Game.Data;

/// <summary>The placeholder's tag, and what stood behind it: <c>&lt;Count,3,abc&gt;</c> has two arguments.</summary>
public readonly record struct ReplaceArg(string Tag, CValue[]? Args);

public delegate string ReplaceDelegate(ReplaceArg arg);

/// <summary>Fills placeholders in angle brackets. What it puts in is never looked at again, so a player's name may hold any text.</summary>
public sealed class TextReplacer
{
    private static readonly Dictionary<string, ReplaceDelegate> Common = [];

    private readonly Dictionary<string, ReplaceDelegate> own = [];

    /// <summary>The first registration of a tag stays.</summary>
    public TextReplacer Add(string tag, ReplaceDelegate replace)
    {
        own.TryAdd(tag, replace);
        return this;
    }

    public TextReplacer Add(string tag, string text) => Add(tag, _ => text);
    public TextReplacer Add(string tag, int number) => Add(tag, $"{number:N0}");

    /// <summary>For the tags that every text may use.</summary>
    public static void AddCommon(string tag, ReplaceDelegate replace) => Common.TryAdd(tag, replace);
    public static void AddCommon(string tag, string text) => AddCommon(tag, _ => text);

    public string Replace(string? text)
    {
        if (string.IsNullOrEmpty(text) || !text.Contains('<')) return text ?? "";
        var result = new StringBuilder();
        var found = new Dictionary<string, string>();
        var done = 0;
        while (text.IndexOf('<', done) is >= 0 and var open && text.IndexOf('>', open) is >= 0 and var close)
        {
            var placeholder = text[open..(close + 1)];
            if (!found.TryGetValue(placeholder, out var filled)) found[placeholder] = filled = Fill(placeholder);
            result.Append(text, done, open - done).Append(filled);
            done = close + 1;
        }
        return result.Append(text, done, text.Length - done).ToString();
    }

    private string Fill(string placeholder)
    {
        var parts = placeholder[1..^1].Split(',', 2);
        var replace = own.GetValueOrDefault(parts[0]) ?? Common.GetValueOrDefault(parts[0]);
        return replace?.Invoke(new(parts[0], parts.Length > 1 ? new CSVReader(parts[1]).ReadLine() : null)) ?? placeholder;
    }
}
