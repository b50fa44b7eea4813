using System.Security.Cryptography;

namespace Larn.Server.Accounts;

/// <summary>A secret that players read on one screen and type on another: 80 bits, beyond guessing even from its digest.</summary>
internal static class MoveCode
{
    /// <summary>Without letters that look like others.</summary>
    private const string Signs = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
    private const int Length = 16, Group = 4;

    public static string New() => RandomNumberGenerator.GetString(Signs, Length);

    public static string Show(string code) => string.Join('-', code.Chunk(Group).Select(static part => new string(part)));

    /// <summary>As the player typed it: in groups or not, small, mistaken for a look-alike, or in the wide letters of Japanese keyboards.</summary>
    public static string Read(string typed) => string.Concat(typed.Select(Narrow).Where(char.IsAsciiLetterOrDigit).Select(static sign => sign switch
    {
        'O' => '0',
        'I' or 'L' => '1',
        _ => sign,
    }));

    private static char Narrow(char sign) => char.ToUpperInvariant(sign is >= '！' and <= '～' ? (char)(sign - '！' + '!') : sign);
}
