using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;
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
            data.Set(table.Read(Unpack(File.ReadAllBytes(FilePath))));
            return true;
        }
        catch (Exception damage) when (damage is CryptographicException or InvalidDataException or JsonException)
        {
            // Without the file the next update fetches the table again.
            File.Delete(FilePath);
            return false;
        }
        catch (IOException)
        {
            return false;
        }
    }

    public override void Clear() => data.Clear();

    public void Save(IMasterData[] rows)
    {
        SafeFile.Write(FilePath, Pack(table.Write(rows)));
        if (IsLoaded) data.Set(rows);
    }

    // Unpacking is several times faster than deciphering, so the less there is to decipher the sooner the game starts.
    private static byte[] Pack(byte[] json)
    {
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest)) deflate.Write(json);
        return LocalCipherCore.Encrypt(packed.ToArray());
    }

    private static ReadOnlySpan<byte> Unpack(byte[] file)
    {
        var json = new MemoryStream();
        using (var deflate = new DeflateStream(new MemoryStream(LocalCipherCore.Decrypt(file)), CompressionMode.Decompress)) deflate.CopyTo(json);
        return json.GetBuffer().AsSpan(0, (int)json.Length);
    }
}
