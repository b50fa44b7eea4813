using System.Globalization;
using System.Text.RegularExpressions;
using Larn.Content.Art;
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>One syllable: how it begins, its vowel (or n), its pitch above the speaking voice, its length in syllables.</summary>
public readonly record struct Syllable(string Onset, char Vowel, int Step, double Length);

/// <summary>A spoken line, written as syllables with a melody.</summary>
/// <param name="Bearing">The temper of those who say it, or nothing.</param>
public sealed record Phrase(string Name, Bearing? Bearing, IReadOnlyList<Syllable> Syllables)
{
    public static List<Phrase> ReadAll(string path) =>
    [
        .. from line in Line.ReadAll(path)
           select line.Words switch
           {
               [{ Text: ":" }, .. var said] => Speak(line, null, said),
               [var bearing, { Text: ":" }, .. var said] => Speak(line, bearing.Of<Bearing>(), said),
               _ => throw line.Mistake(),
           },
    ];

    private static Phrase Speak(Line line, Bearing? bearing, Word[] said) => new(line.Name, bearing, [.. said.Select(word => word.To(Read))]);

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
