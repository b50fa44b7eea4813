using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Larn.Protocol.Masters;

/// <summary>
/// The version of a file that clients fetch follows from its bytes alone: they fetch it again when it differs from theirs, and can
/// tell whether theirs is still whole.
/// </summary>
public static class FileVersion
{
    public static int Of(string path)
    {
        using var file = File.OpenRead(path);
        return BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(file)) & int.MaxValue;
    }
}
