using System.Globalization;

namespace Larn.Game.Core;

public static class StringChecker
{
    /// <summary>
    /// Whether a typed text holds what not every player's machine can show: emoji and other characters outside the basic plane,
    /// combining marks, joiners. The voicing marks of half-width kana are letters of their own and pass.
    /// </summary>
    public static bool IsExistSurrogateChar(string text) => text.Any(IsUnusable);

    private static bool IsUnusable(char unit) => unit == '\u200D' || char.GetUnicodeCategory(unit) is
        UnicodeCategory.Surrogate or UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;
}
