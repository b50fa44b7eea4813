using System.Security.Cryptography;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Parameters;

namespace Larn.Protocol.Ciphers;

/// <summary>
/// Rijndael with a block of 256 bits, which the standard AES classes cannot do, and a key of 24 or 32 bytes.
/// Data is filled up with zeros to whole blocks; a full last block gets nothing added.
/// </summary>
public sealed class Rijndael256(byte[] key)
{
    public const int BlockSize = 32;

    private readonly KeyParameter key = new(key);

    public byte[] EncryptEcb(ReadOnlySpan<byte> data) => Run(new EcbBlockCipher(NewEngine()), isEncrypting: true, key, data);
    public byte[] DecryptEcb(ReadOnlySpan<byte> data) => Run(new EcbBlockCipher(NewEngine()), isEncrypting: false, key, Whole(data));

    public byte[] EncryptCbc(ReadOnlySpan<byte> data, byte[] iv) =>
        Run(new CbcBlockCipher(NewEngine()), isEncrypting: true, new ParametersWithIV(key, iv), data);

    public byte[] DecryptCbc(ReadOnlySpan<byte> data, byte[] iv) =>
        Run(new CbcBlockCipher(NewEngine()), isEncrypting: false, new ParametersWithIV(key, iv), Whole(data));

    private static RijndaelEngine NewEngine() => new(BlockSize * 8);

    private static byte[] Run(IBlockCipherMode cipher, bool isEncrypting, ICipherParameters parameters, ReadOnlySpan<byte> data)
    {
        cipher.Init(isEncrypting, parameters);
        var result = new byte[(data.Length + BlockSize - 1) / BlockSize * BlockSize];
        data.CopyTo(result);
        for (var at = 0; at < result.Length; at += BlockSize) cipher.ProcessBlock(result, at, result, at);
        return result;
    }

    private static ReadOnlySpan<byte> Whole(ReadOnlySpan<byte> data) =>
        data.Length % BlockSize == 0 ? data : throw new CryptographicException($"{data.Length} bytes are not whole blocks.");
}
