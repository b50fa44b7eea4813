/*
 * Checks Rijndael with blocks of 32 bytes, first against fixed results and then by encrypting and
 * decrypting again. Both ways of chaining are covered, ECB and CBC, with keys of 24 and 32 bytes.
 * Data that does not end on a whole block is filled up with zeros, and decrypting leaves that fill
 * in place.
 */
using System.Text;
using Larn.Protocol.Ciphers;

namespace Larn.Protocol.Tests.Ciphers;

public class Rijndael256Tests
{
    private const string Key = "0123456789abcdef0123456789abcdef";
    /// <summary>
    /// As long as a block, 32 bytes, whatever the length of the key.
    /// </summary>
    private const string Iv = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdef";

    [Fact]
    public void KnownBlock()
    {
        var cipher = new Rijndael256(Convert.FromHexString("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe"));
        var block = Convert.FromHexString("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");
        Assert.Equal("a49406115dfb30a40418aafa4869b7c6a886ff31602a7dd19c889dc64f7e4e7a", Convert.ToHexStringLower(cipher.EncryptEcb(block)));
    }

    [Theory]
    [InlineData(32, true, "{\"success\":true}", "w/+iTvv2CoGuMLTfSpNz1v+OtSCHBvz/FyVS696BeAU=")]
    [InlineData(24, false, "{\"error\":false}", "CR/npild13nteXKfxN00MNY5fxOBuJKRddxR1Svkk+Y=")]
    public void KnownText(int keyLength, bool chained, string text, string expected)
    {
        var cipher = new Rijndael256(Bytes(Key[..keyLength]));
        var result = chained ? cipher.EncryptCbc(Bytes(text), Bytes(Iv)) : cipher.EncryptEcb(Bytes(text));
        Assert.Equal(expected, Convert.ToBase64String(result));
    }

    /// <summary>
    /// 33 bytes take two blocks and come back as 64, the last 31 of them zero. Data that fills its
    /// blocks exactly gets no further block.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 32)]
    [InlineData(32, 32)]
    [InlineData(33, 64)]
    [InlineData(1000, 1024)]
    public void ComesBackWithItsFill(int length, int filledLength)
    {
        // None of the tested lengths ends with a zero byte, so the data can be told from the fill.
        var data = Enumerable.Range(1, length).Select(i => (byte)(i * 7)).ToArray();
        var filled = data.Concat(new byte[filledLength - length]);
        var cipher = new Rijndael256(Bytes(Key));
        Assert.Equal(filled, cipher.DecryptCbc(cipher.EncryptCbc(data, Bytes(Iv)), Bytes(Iv)));
        Assert.Equal(filled, cipher.DecryptEcb(cipher.EncryptEcb(data)));
    }

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
