using System.Collections.Frozen;

namespace Larn.Protocol.Player;

/// <summary>What players write for others to read: their names and comments.</summary>
public static class WrittenText
{
    private static readonly FrozenSet<char> Letters = ReadLetters();

    /// <summary>
    /// Every machine can show it, and it leaves alone what stands beside it: only letters that the game's fonts have, so no emoji, and no
    /// combining marks or joiners, no line breaks, no signs that turn the direction of a text. The voicing marks of half-width kana are
    /// letters of their own and pass.
    /// </summary>
    public static bool IsUsable(char unit) => unit is ' ' or '\u3000' || Letters.Contains(unit);

    /// <summary>The list comes from the fonts, which a server doesn't have.</summary>
    private static FrozenSet<char> ReadLetters()
    {
        using var list = new StreamReader(typeof(WrittenText).Assembly.GetManifestResourceStream("letters.txt")!);
        return list.ReadToEnd().Where(static unit => unit != '\n').ToFrozenSet();
    }
}
