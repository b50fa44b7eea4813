using System.Security.Cryptography;
using System.Text;

namespace Larn.Protocol.Ciphers;

/// <summary>Enciphers texts into Base64. A text that ends in NUL characters loses them: the cipher fills up with zeros.</summary>
public static class TextCipher
{
    private const string IvCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static string NewIv() => RandomNumberGenerator.GetString(IvCharacters, Rijndael256.BlockSize);

    /// <summary>For requests and answers; the IV travels beside the text.</summary>
    public static string Encrypt(string text, string key, string iv) =>
        Convert.ToBase64String(Cipher(key).EncryptCbc(Encoding.UTF8.GetBytes(text), IvBytes(iv)));

    public static string Decrypt(string text, string key, string iv) =>
        Read(Cipher(key).DecryptCbc(Convert.FromBase64String(text), IvBytes(iv)));

    /// <summary>For files that are the same for everybody, and for the host list.</summary>
    public static string EncryptEcb(string text, string key) => Convert.ToBase64String(Cipher(key).EncryptEcb(Encoding.UTF8.GetBytes(text)));

    public static string DecryptEcb(string text, string key) => Read(Cipher(key).DecryptEcb(Convert.FromBase64String(text)));

    private static Rijndael256 Cipher(string key) => new(Encoding.UTF8.GetBytes(key));

    private static byte[] IvBytes(string iv)
    {
        var bytes = Encoding.UTF8.GetBytes(iv);
        return bytes.Length == Rijndael256.BlockSize
            ? bytes
            : throw new CryptographicException($"An IV has {Rijndael256.BlockSize} bytes, not {bytes.Length}.");
    }

    private static string Read(byte[] data) => Encoding.UTF8.GetString(data.AsSpan().TrimEnd((byte)0));
}
