using System.Text;

namespace Larn.Protocol.Ciphers;

/// <summary>
/// Enciphers the tables that ship with the client and the files it keeps on the player's machine. The key travels with the program,
/// so this keeps hands off and no secrets. A release sets its own with <c>-p:LocalFileKey=… -p:LocalFileIv=…</c>, 32 bytes each.
/// </summary>
public static class LocalCipherCore
{
    private static readonly Rijndael256 Cipher = new(Setting("Larn.LocalFileKey", "larn-development-key-0123456789a"));
    private static readonly byte[] Iv = Setting("Larn.LocalFileIv", "larn-development-iv-0123456789ab");

    public static byte[] Encrypt(ReadOnlySpan<byte> data) => Cipher.EncryptCbc(data, Iv);

    /// <summary>The zeros that filled the last block stay at the end.</summary>
    public static byte[] Decrypt(ReadOnlySpan<byte> data) => Cipher.DecryptCbc(data, Iv);

    private static byte[] Setting(string name, string development) =>
        Encoding.UTF8.GetBytes(AppContext.GetData(name) as string is { Length: > 0 } set ? set : development);
}
