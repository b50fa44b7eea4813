using System.Globalization;
using System.Text.RegularExpressions;

namespace Larn.Content.Music;

/// <summary>One syllable: how it begins, its vowel (or n), its pitch above the speaking voice, its length in syllables.</summary>
public readonly record struct Syllable(string Onset, char Vowel, int Step, double Length);

/// <summary>A spoken line, written as syllables with a melody.</summary>
/// <param name="Bearing">The temper of those who say it, or nothing.</param>
public sealed record Phrase(string Name, string Bearing, IReadOnlyList<Syllable> Syllables)
{
    public static List<Phrase> ReadAll(string path) =>
    [
        .. from line in Score.Lines(path)
           let colon = Array.IndexOf(line.Words, ":")
           select new Phrase(line.Words[0], colon > 1 ? line.Words[1] : "", [.. line.Words[(colon + 1)..].Select(Read)]),
    ];

    private static Syllable Read(string word)
    {
        if (word == ".") return new("", ' ', 0, 1.2);
        if (word == "'") return new("", ' ', 0, 0.5);
        var match = Regex.Match(word, "^([a-z]*?)([aiueon])(\\d+)(~?)$");
        if (!match.Success) throw new FormatException($"Cannot say '{word}'");
        var step = int.Parse(match.Groups[3].Value, CultureInfo.InvariantCulture);
        return new(match.Groups[1].Value, match.Groups[2].Value[0], step, match.Groups[4].Length > 0 ? 1.9 : 1);
    }
}
