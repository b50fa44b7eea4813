/*
 * Computes its tables in the constructor by arithmetic in Rijndael's field of 256 values, which
 * Multiply and Double carry out. The boxes have to be complete before the mix tables are derived
 * from them.
 */
namespace Larn.Protocol.Ciphers;

/// <summary>The byte substitution of Rijndael and, for each of the four rows, its product with the column mix.</summary>
internal sealed class RijndaelTables
{
    public readonly byte[] Box = new byte[256];
    public readonly byte[] InverseBox = new byte[256];
    public readonly uint[] Mix = new uint[4 * 256];
    public readonly uint[] InverseMix = new uint[4 * 256];

    public RijndaelTables()
    {
        // p runs through all values but 0 as powers of 3, q through their inverses.
        byte p = 1, q = 1;
        do
        {
            p = Multiply(p, 3);
            // 0xf6 is the inverse of 3, so p times q stays 1.
            q = Multiply(q, 0xf6);
            Box[p] = (byte)(q ^ byte.RotateLeft(q, 1) ^ byte.RotateLeft(q, 2) ^ byte.RotateLeft(q, 3) ^ byte.RotateLeft(q, 4) ^ 0x63);
        } while (p != 1);
        // Zero has no inverse and the loop never reaches it.
        Box[0] = 0x63;

        for (var i = 0; i < 256; i++) InverseBox[Box[i]] = (byte)i;
        for (var i = 0; i < 256; i++)
        {
            var mix = Column(Box[i], 2, 1, 1, 3);
            var inverse = Column(InverseBox[i], 14, 9, 13, 11);
            for (var row = 0; row < 4; row++)
            {
                // Each row's table is the first one turned by another byte, so a lookup needs no
                // rotation.
                Mix[row * 256 + i] = uint.RotateRight(mix, row * 8);
                InverseMix[row * 256 + i] = uint.RotateRight(inverse, row * 8);
            }
        }
    }

    /// <summary>
    /// A bit pushed out at the top is folded back: 0x80 becomes 0x1b.
    /// </summary>
    public static byte Double(byte value) => (byte)(value << 1 ^ (value >> 7) * 0x1b);

    private static uint Column(byte value, byte a, byte b, byte c, byte d) =>
        (uint)(Multiply(value, a) << 24 | Multiply(value, b) << 16 | Multiply(value, c) << 8 | Multiply(value, d));

    private static byte Multiply(byte a, byte b)
    {
        byte product = 0;
        for (; b != 0; b >>= 1, a = Double(a))
            if ((b & 1) != 0) product ^= a;
        return product;
    }
}
