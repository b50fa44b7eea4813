using System.Security.Cryptography;
using System.Text;

namespace Larn.Protocol.Ciphers;

/// <summary>
/// Seals the tables that ship with the client and the files it keeps on the player's machine. The key travels with the program,
/// so this keeps hands off and no secrets. A release sets its own with <c>-p:LocalFileKey=… -p:LocalFileIv=…</c>, 32 bytes each.
/// </summary>
public static class LocalCipher
{
    private const int NonceSize = 12, TagSize = 16, Start = NonceSize + TagSize;

    internal static byte[] Key { get; } = Setting("Larn.LocalFileKey", "larn-development-key-0123456789a");
    internal static byte[] Iv { get; } = Setting("Larn.LocalFileIv", "larn-development-iv-0123456789ab");

    /// <summary>The same content is always sealed alike, so that builds can be compared.</summary>
    /// <param name="kind">What the content is; whoever opens it has to say the same.</param>
    public static byte[] Seal(ReadOnlySpan<byte> content, string kind = "")
    {
        var (file, about) = (new byte[Start + content.Length], Encoding.UTF8.GetBytes(kind));
        Nonce(content, about).CopyTo(file, 0);
        using var cipher = new AesGcm(Key, TagSize);
        cipher.Encrypt(file.AsSpan(0, NonceSize), content, file.AsSpan(Start), file.AsSpan(NonceSize, TagSize), about);
        return file;
    }

    /// <exception cref="CryptographicException">The file is damaged, of another kind or not ours.</exception>
    public static byte[] Open(ReadOnlySpan<byte> file, string kind = "")
    {
        if (file.Length < Start) throw new CryptographicException("The file is too short.");
        var content = new byte[file.Length - Start];
        using var cipher = new AesGcm(Key, TagSize);
        cipher.Decrypt(file[..NonceSize], file[Start..], file.Slice(NonceSize, TagSize), content, Encoding.UTF8.GetBytes(kind));
        return content;
    }

    private static byte[] Nonce(ReadOnlySpan<byte> content, byte[] about)
    {
        using var hash = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA256, Iv);
        hash.AppendData(SHA256.HashData(about));
        hash.AppendData(content);
        return hash.GetHashAndReset()[..NonceSize];
    }

    private static byte[] Setting(string name, string development) =>
        Encoding.UTF8.GetBytes(AppContext.GetData(name) as string is { Length: > 0 } set ? set : development);
}
