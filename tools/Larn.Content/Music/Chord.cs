/*
 * Turns a chord symbol into pitch classes: the name is split into root, kind and optional bass,
 * and the kind gives the semitone steps laid on the shifted root.
 */
using System.Text.RegularExpressions;

namespace Larn.Content.Music;

/// <summary>A chord: pitch classes from the root up, and the pitch class of the bass.</summary>
public sealed record Chord(string Name, int[] Tones, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10], ["add9"] = [0, 4, 7, 2], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6], ["m7b5"] = [0, 3, 6, 10], ["aug"] = [0, 4, 8],
    };

    public static Chord Parse(string name, int shift)
    {
        var match = Regex.Match(name, "^([A-G][#b]?)([^/]*)(?:/([A-G][#b]?))?$");
        if (!match.Success || !Kinds.TryGetValue(match.Groups[2].Value, out var kind)) throw new FormatException($"Unknown chord '{name}'");
        var root = Pitches.Class(match.Groups[1].Value) + shift;
        var bass = match.Groups[3].Success ? Pitches.Class(match.Groups[3].Value) + shift : root;
        // The added 12 keeps a downward shift from giving a negative class: a root of -1 with step
        // 0 becomes 11. Name stays as written, unshifted.
        return new Chord(name, [.. kind.Select(step => (root + step + 12) % 12)], (bass + 12) % 12);
    }
}
