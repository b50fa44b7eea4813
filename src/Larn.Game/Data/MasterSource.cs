/*
 * Keeps one master table in a file of its own, compressed and then sealed, and fills the table's
 * rows from it. Save writes what the server sent, Load reads it back, and HasFile tells the
 * updater whether the table must be fetched regardless of its version.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Larn.Platform;
using Larn.Protocol.Masters;

namespace Larn.Game.Data;

/// <summary>The rows of a master table as the last update left them on this machine.</summary>
public sealed class MasterSource(MasterTable table, MasterData data, GameFolders folders) : GameDataSource
{
    private const int BufferSize = 1 << 15;

    public bool HasFile => File.Exists(FilePath);

    private string FilePath => folders.Masters + table.KeyName;

    public override bool Load()
    {
        try
        {
            return HasFile && Read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{FilePath} cannot be read: {error.Message}");
            return false;
        }
    }

    public override void Clear() => data.Clear();

    public void Save(IMasterData[] rows)
    {
        var format = RowFormat.Of(table.RecordType);
        // The writer must be disposed before ToArray, since the buffer and the compressor hold
        // back bytes until then; a MemoryStream still gives up its bytes after it is closed.
        var packed = new MemoryStream();
        // Smaller files load faster, since the cipher is what takes the time.
        using (var writer = new BinaryWriter(new BufferedStream(new BrotliStream(packed, CompressionLevel.Fastest), BufferSize)))
            format.Write(rows, writer);
        SealedFile.Write(FilePath, KindOf(format), packed.ToArray());
        // Only a table that already has rows is refreshed; an empty one stays empty until Load.
        if (data.IsLoaded) Read();
    }

    /// <summary>Rows of another shape can't be read.</summary>
    private string KindOf(RowFormat format) => $"{table.KeyName}({format.Shape})";

    private bool Read()
    {
        var format = RowFormat.Of(table.RecordType);
        try
        {
            var packed = SealedFile.Read(FilePath, KindOf(format));
            using var reader = new BinaryReader(new BufferedStream(new BrotliStream(packed, CompressionMode.Decompress), BufferSize));
            data.Set((IMasterData[])format.Read(reader));
            return true;
        }
        catch (CryptographicException error)
        {
            Log.Warn($"{FilePath} is fetched again: {error.Message}");
            // Without the file HasFile is false, so the next update fetches the table even if its
            // version is unchanged.
            File.Delete(FilePath);
            return false;
        }
    }
}
