using System.Security.Cryptography;
using System.Text;
using Larn.Platform;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;

namespace Larn.Game.Data;

/// <summary>The rows of a master table as the last update left them on this machine.</summary>
public sealed class MasterSource(MasterTable table, MasterData data) : GameDataSource
{
    public override object Table => data;
    public override bool IsLoaded => data.IsLoaded;
    public bool HasFile => File.Exists(FilePath);

    private string FilePath => FileUtility.MastersFolder + table.KeyName;

    public override bool Load()
    {
        if (!HasFile) return false;
        try
        {
            data.Set(Unpack(LocalCipherCore.Decrypt(File.ReadAllBytes(FilePath))));
            return true;
        }
        catch (CryptographicException)
        {
            // Without the file the next update fetches the table again.
            File.Delete(FilePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{FilePath} cannot be read: {error.Message}");
        }
        return false;
    }

    public override void Clear() => data.Clear();

    public void Save(IMasterData[] rows)
    {
        SafeFile.Write(FilePath, LocalCipherCore.Encrypt(Pack(rows)));
        if (IsLoaded) data.Set(rows);
    }

    private byte[] Pack(IMasterData[] rows)
    {
        var format = RowFormat.Of(table.RecordType);
        var packed = new MemoryStream();
        format.Write(rows, new BinaryWriter(packed));
        var data = packed.ToArray();
        return [.. Digest(format, data), .. data];
    }

    private IMasterData[] Unpack(byte[] file)
    {
        const int start = SHA256.HashSizeInBytes;
        var format = RowFormat.Of(table.RecordType);
        if (file.Length < start || !file.AsSpan(0, start).SequenceEqual(Digest(format, file.AsSpan(start))))
            throw new CryptographicException("The digest is wrong.");
        return (IMasterData[])format.Read(new BinaryReader(new MemoryStream(file, start, file.Length - start)));
    }

    /// <summary>Tells damaged files, and those whose rows had another shape. The zeros that fill up the cipher's last block don't count.</summary>
    private static byte[] Digest(RowFormat format, ReadOnlySpan<byte> rows) =>
        HMACSHA256.HashData(Encoding.UTF8.GetBytes(format.Shape), rows.TrimEnd((byte)0));
}
