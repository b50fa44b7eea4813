using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;

namespace Larn.Protocol.Ciphers;

/// <summary>
/// Rijndael with a block of 256 bits, which the standard AES classes cannot do, and a key of 24 or 32 bytes.
/// Data is filled up with zeros to whole blocks; a full last block gets nothing added.
/// </summary>
public sealed class Rijndael256
{
    public const int BlockSize = 32;

    private const int Columns = BlockSize / 4;
    private const int Rounds = 14;

    private static readonly RijndaelTables Tables = new();

    private readonly uint[] encryptKeys;
    private readonly uint[] decryptKeys;

    public Rijndael256(ReadOnlySpan<byte> key)
    {
        if (key.Length is not (24 or 32)) throw new ArgumentException($"A key has 24 or 32 bytes, not {key.Length}.", nameof(key));
        encryptKeys = Expand(key);
        decryptKeys = Invert(encryptKeys);
    }

    public byte[] EncryptEcb(ReadOnlySpan<byte> data)
    {
        var result = Fill(data);
        for (var at = 0; at < result.Length; at += BlockSize) EncryptBlock(result.AsSpan(at, BlockSize));
        return result;
    }

    public byte[] DecryptEcb(ReadOnlySpan<byte> data)
    {
        var result = Whole(data);
        for (var at = 0; at < result.Length; at += BlockSize) DecryptBlock(result.AsSpan(at, BlockSize));
        return result;
    }

    public byte[] EncryptCbc(ReadOnlySpan<byte> data, ReadOnlySpan<byte> iv)
    {
        var result = Fill(data);
        var previous = iv[..BlockSize];
        for (var at = 0; at < result.Length; at += BlockSize)
        {
            var block = result.AsSpan(at, BlockSize);
            Xor(block, previous);
            EncryptBlock(block);
            previous = block;
        }
        return result;
    }

    public byte[] DecryptCbc(ReadOnlySpan<byte> data, ReadOnlySpan<byte> iv)
    {
        var result = Whole(data);
        for (var at = 0; at < result.Length; at += BlockSize)
        {
            var block = result.AsSpan(at, BlockSize);
            DecryptBlock(block);
            Xor(block, at == 0 ? iv[..BlockSize] : data.Slice(at - BlockSize, BlockSize));
        }
        return result;
    }

    private static byte[] Fill(ReadOnlySpan<byte> data)
    {
        var result = new byte[(data.Length + BlockSize - 1) / BlockSize * BlockSize];
        data.CopyTo(result);
        return result;
    }

    private static byte[] Whole(ReadOnlySpan<byte> data) =>
        data.Length % BlockSize == 0 ? data.ToArray() : throw new CryptographicException($"{data.Length} bytes are not whole blocks.");

    private static void Xor(Span<byte> block, ReadOnlySpan<byte> with)
    {
        for (var i = 0; i < BlockSize; i++) block[i] ^= with[i];
    }

    private void EncryptBlock(Span<byte> block) => Transform(block, encryptKeys, Tables.Mix, Tables.Box, 1);

    /// <summary>Deciphering moves the rows the other way, which is the same as taking the columns in reverse.</summary>
    private void DecryptBlock(Span<byte> block) => Transform(block, decryptKeys, Tables.InverseMix, Tables.InverseBox, Columns - 1);

    // The columns are single variables so that they stay in registers: twice as fast as an array.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Transform(Span<byte> block, uint[] keys, uint[] mix, byte[] box, int step)
    {
        Span<uint> columns = stackalloc uint[Columns];
        for (var i = 0; i < Columns; i++) columns[i] = keys[i] ^ BinaryPrimitives.ReadUInt32BigEndian(block[(i * step % Columns * 4)..]);

        var (a, b, c, d) = (columns[0], columns[1], columns[2], columns[3]);
        var (e, f, g, h) = (columns[4], columns[5], columns[6], columns[7]);
        for (var k = Columns; k < Rounds * Columns; k += Columns)
            (a, b, c, d, e, f, g, h) = (
                keys[k] ^ Mixed(mix, a, b, d, e), keys[k + 1] ^ Mixed(mix, b, c, e, f),
                keys[k + 2] ^ Mixed(mix, c, d, f, g), keys[k + 3] ^ Mixed(mix, d, e, g, h),
                keys[k + 4] ^ Mixed(mix, e, f, h, a), keys[k + 5] ^ Mixed(mix, f, g, a, b),
                keys[k + 6] ^ Mixed(mix, g, h, b, c), keys[k + 7] ^ Mixed(mix, h, a, c, d));

        columns = [
            Substituted(box, a, b, d, e), Substituted(box, b, c, e, f), Substituted(box, c, d, f, g), Substituted(box, d, e, g, h),
            Substituted(box, e, f, h, a), Substituted(box, f, g, a, b), Substituted(box, g, h, b, c), Substituted(box, h, a, c, d)];
        for (var i = 0; i < Columns; i++)
            BinaryPrimitives.WriteUInt32BigEndian(block[(i * step % Columns * 4)..], keys[Rounds * Columns + i] ^ columns[i]);
    }

    private static uint Mixed(uint[] mix, uint a, uint b, uint c, uint d) =>
        mix[a >> 24] ^ mix[256 + (byte)(b >> 16)] ^ mix[512 + (byte)(c >> 8)] ^ mix[768 + (byte)d];

    private static uint Substituted(byte[] box, uint a, uint b, uint c, uint d) =>
        (uint)(box[a >> 24] << 24 | box[(byte)(b >> 16)] << 16 | box[(byte)(c >> 8)] << 8 | box[(byte)d]);

    private static uint[] Expand(ReadOnlySpan<byte> key)
    {
        var length = key.Length / 4;
        var keys = new uint[(Rounds + 1) * Columns];
        for (var i = 0; i < length; i++) keys[i] = BinaryPrimitives.ReadUInt32BigEndian(key[(i * 4)..]);
        byte constant = 1;
        for (var i = length; i < keys.Length; i++)
        {
            var word = keys[i - 1];
            if (i % length == 0)
            {
                word = uint.RotateLeft(Substituted(Tables.Box, word, word, word, word), 8) ^ (uint)constant << 24;
                constant = RijndaelTables.Double(constant);
            }
            else if (length == 8 && i % length == 4) word = Substituted(Tables.Box, word, word, word, word);
            keys[i] = keys[i - length] ^ word;
        }
        return keys;
    }

    /// <summary>The round keys in reverse, columns too, the inner ones unmixed, so that deciphering runs through the same steps as enciphering.</summary>
    private static uint[] Invert(uint[] keys)
    {
        var inverse = new uint[keys.Length];
        for (var round = 0; round <= Rounds; round++)
            for (var i = 0; i < Columns; i++)
            {
                var word = keys[(Rounds - round) * Columns + (Columns - i) % Columns];
                var boxed = Substituted(Tables.Box, word, word, word, word);
                inverse[round * Columns + i] = round is 0 or Rounds ? word : Mixed(Tables.InverseMix, boxed, boxed, boxed, boxed);
            }
        return inverse;
    }
}
