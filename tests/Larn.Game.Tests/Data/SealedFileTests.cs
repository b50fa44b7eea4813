/*
 * Checks that a file with a former seal can still be read, and that reading it replaces that seal
 * with the one LocalCipher opens. The test builds such a file by hand: an HMAC-SHA256 of the
 * content, keyed with the name of its kind, goes before the content, and both are encrypted with
 * Rijndael256 in CBC mode.
 */
using System.Security.Cryptography;
using System.Text;
using Larn.Game.Data;
using Larn.Protocol.Ciphers;

namespace Larn.Game.Tests.Data;

public class SealedFileTests
{
    [Fact]
    public void AFileOfAnOlderGameIsReadAndGetsTodaysSeal()
    {
        var path = Path.Combine(Directory.CreateTempSubdirectory("larn").FullName, "record");
        byte[] content = [.. Enumerable.Range(1, 64).Select(static i => (byte)i)];
        var former = new Rijndael256("larn-development-key-0123456789a"u8.ToArray());
        var digest = HMACSHA256.HashData(Encoding.UTF8.GetBytes("record"), content);
        File.WriteAllBytes(path, former.EncryptCbc([.. digest, .. content], "larn-development-iv-0123456789ab"u8.ToArray()));

        // The wrong kind is tried first, because a successful read rewrites the file. A refused
        // one must leave it untouched, or the next line would fail.
        Assert.Throws<CryptographicException>(() => SealedFile.Read(path, "another kind"));
        Assert.Equal(content, SealedFile.Read(path, "record").ToArray());
        Assert.Equal(content, LocalCipher.Open(File.ReadAllBytes(path), "record"));
    }
}
