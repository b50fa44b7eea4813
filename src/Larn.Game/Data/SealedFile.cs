using System.Security.Cryptography;
using System.Text;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;

namespace Larn.Game.Data;

/// <summary>Files that only the game reads: enciphered, and with a digest that tells damaged ones and those that hold something else.</summary>
public static class SealedFile
{
    /// <param name="kind">What the file holds; whoever reads it has to say the same.</param>
    public static void Write(string path, string kind, ReadOnlySpan<byte> content) =>
        SafeFile.Write(path, LocalCipherCore.Encrypt([.. Digest(kind, content), .. content]));

    /// <summary>The content; zeros may follow it, since the cipher fills up its last block.</summary>
    /// <exception cref="CryptographicException">The file is damaged or of another kind.</exception>
    public static MemoryStream Read(string path, string kind)
    {
        const int start = HMACSHA256.HashSizeInBytes;
        var file = LocalCipherCore.Decrypt(File.ReadAllBytes(path));
        if (file.Length < start || !file.AsSpan(0, start).SequenceEqual(Digest(kind, file.AsSpan(start)))) throw new CryptographicException("The digest is wrong.");
        return new(file, start, file.Length - start);
    }

    private static byte[] Digest(string kind, ReadOnlySpan<byte> content) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(kind), content.TrimEnd((byte)0));
}
