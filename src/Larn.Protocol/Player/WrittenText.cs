using System.Globalization;

namespace Larn.Protocol.Player;

/// <summary>What players write for others to read: their names and comments.</summary>
public static class WrittenText
{
    /// <summary>
    /// Every machine can show it, and it leaves alone what stands beside it: no emoji, combining marks or joiners, no line breaks, no
    /// signs that turn the direction of a text. The voicing marks of half-width kana are letters of their own and pass.
    /// </summary>
    public static bool IsUsable(char unit) => char.GetUnicodeCategory(unit) is not (
        UnicodeCategory.Surrogate or UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark
        or UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
