/*
 * Sends texts through TextCipher and back, and checks that unusable input ends in one of two known
 * exceptions.
 */
using System.Security.Cryptography;
using Larn.Protocol.Ciphers;

namespace Larn.Protocol.Tests.Ciphers;

public class TextCipherTests
{
    private const string Key = "0123456789abcdef0123456789abcdef";
    private const string ShortKey = "0123456789abcdef01234567";

    /// <summary>
    /// The lengths are those of Base64: one block of 32 bytes makes 44 characters, two make 88. The
    /// Japanese text has ten letters but 30 bytes in UTF-8, so it still fits one block. Unlike the
    /// bare cipher, TextCipher gives the text back without its fill.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("exactly one block of 32 bytes :)", 44)]
    [InlineData("a little more than one block of it", 88)]
    [InlineData("歌は六つの道を流れる", 44)]
    public void TextsComeBack(string text, int length)
    {
        var iv = TextCipher.NewIv();
        var secret = TextCipher.Encrypt(text, Key, iv);

        Assert.Equal(length, secret.Length);
        Assert.Equal(text, TextCipher.Decrypt(secret, Key, iv));
        Assert.Equal(text, TextCipher.DecryptEcb(TextCipher.EncryptEcb(text, ShortKey), ShortKey));
    }

    [Theory]
    [InlineData("not Base64", "32 characters make one whole IV.")]
    [InlineData("QUJD", "32 characters make one whole IV.")]
    [InlineData("", "too short")]
    public void RubbishIsRefused(string text, string iv) =>
        Assert.True(Record.Exception(() => TextCipher.Decrypt(text, Key, iv)) is FormatException or CryptographicException);
}
