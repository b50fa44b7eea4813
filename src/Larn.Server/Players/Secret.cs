using System.Security.Cryptography;
using System.Text;

namespace Larn.Server.Players;

/// <summary>Tokens that are handed out once and kept only as digests. Hexadecimal, as some travel in web addresses.</summary>
internal static class Secret
{
    public static string New() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    public static string Digest(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static bool Fits(string? secret, string digest) =>
        secret != null && CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(Digest(secret)), Encoding.ASCII.GetBytes(digest));
}
