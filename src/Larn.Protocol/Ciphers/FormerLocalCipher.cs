using System.Security.Cryptography;
using System.Text;

namespace Larn.Protocol.Ciphers;

/// <summary>Opens local files as they were until they got today's seal: a digest of the content before it, both enciphered.</summary>
public static class FormerLocalCipher
{
    /// <summary>The content; zeros may follow it, since the cipher filled up its last block.</summary>
    /// <exception cref="CryptographicException">The file is damaged, of another kind or not ours.</exception>
    public static byte[] Open(ReadOnlySpan<byte> file, string kind)
    {
        const int Start = HMACSHA256.HashSizeInBytes;
        var opened = new Rijndael256(LocalCipher.Key).DecryptCbc(file, LocalCipher.Iv);
        if (opened.Length < Start) throw new CryptographicException("The file is too short.");
        var digest = HMACSHA256.HashData(Encoding.UTF8.GetBytes(kind), opened.AsSpan(Start).TrimEnd((byte)0));
        return digest.AsSpan().SequenceEqual(opened.AsSpan(0, Start)) ? opened[Start..] : throw new CryptographicException("The digest is wrong.");
    }
}
