using System.Security.Cryptography;
using Larn.Platform;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;

namespace Larn.Game.Data;

/// <summary>Files that only the game reads: their seal tells damaged ones and those that hold something else.</summary>
public static class SealedFile
{
    /// <param name="kind">What the file holds; whoever reads it has to say the same.</param>
    public static void Write(string path, string kind, ReadOnlySpan<byte> content) => SafeFile.Write(path, LocalCipher.Seal(content, kind));

    /// <exception cref="CryptographicException">The file is damaged or of another kind.</exception>
    public static MemoryStream Read(string path, string kind)
    {
        var file = File.ReadAllBytes(path);
        try { return new(LocalCipher.Open(file, kind)); }
        catch (CryptographicException) { return new(Renew(path, kind, FormerLocalCipher.Open(file, kind))); }
    }

    /// <summary>What an older version of the game has written gets today's seal.</summary>
    private static byte[] Renew(string path, string kind, byte[] content)
    {
        try { Write(path, kind, content); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} keeps its old form: {error.Message}");
        }
        return content;
    }
}
