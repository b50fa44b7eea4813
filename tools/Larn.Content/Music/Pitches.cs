/*
 * Turns note names into semitones and MIDI numbers, and MIDI numbers into hertz, with 69 as 440
 * Hz.
 */
using System.Text.RegularExpressions;

namespace Larn.Content.Music;

public static partial class Pitches
{
    /// <summary>
    /// The index in the spaced string is the semitone: F is 5, "Bb" is 11 - 1 = 10, "Cb" is -1.
    /// </summary>
    public static int Class(string name) => "C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : name.EndsWith('b') ? -1 : 0);

    /// <summary>"Bb4" to its MIDI number (C4 = 60).</summary>
    public static int Parse(string name) =>
        Name().IsMatch(name) ? Class(name[..^1]) + 12 * (name[^1] - '0' + 1) : throw new FormatException($"\"{name}\" is no note such as C4 or F#5");

    public static double Hertz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);

    [GeneratedRegex("^[A-G][#b]?[0-9]$")]
    private static partial Regex Name();
}
