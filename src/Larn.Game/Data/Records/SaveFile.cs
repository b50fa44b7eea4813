using System.Security.Cryptography;
using Larn.Platform;
using Larn.Platform.Files;
using MessagePack;
using MessagePack.Resolvers;

namespace Larn.Game.Data.Records;

/// <summary>One record of the player in a file of its own, written whole after every change, as a MessagePack map of its properties.</summary>
/// <param name="kind">What the file says that it holds.</param>
public sealed class SaveFile(string name, string kind, bool hasBackup = false)
{
    internal static readonly MessagePackSerializerOptions Format =
        new(CompositeResolver.Create(new StrictEnums(), ContractlessStandardResolver.Instance));

    private Task writing = Task.CompletedTask;
    private bool isRefused;

    private string FilePath => Folders.Saves + name;
    private string BackupPath => FilePath + ".bck";

    public bool Exists => File.Exists(FilePath);

    /// <summary>There is a file, but nothing in it can be read. It is kept beside what replaces it.</summary>
    public bool IsDamaged { get; private set; }

    public static byte[] Pack<T>(T record) => MessagePackSerializer.Serialize(record, Format);
    public static T Unpack<T>(ReadOnlyMemory<byte> map) => MessagePackSerializer.Deserialize<T>(map, Format);

    /// <summary>False, and the player is told, when the disk does not take it; what was there before is then still there.</summary>
    public bool Save<T>(T record) => Write(Pack(record));

    public bool Write(byte[] map)
    {
        writing.Wait();
        var fault = Replace(map);
        if (fault != null && !isRefused) DiskNotice.Tell(fault);
        isRefused = fault != null;
        return !isRefused;
    }

    /// <summary>The record as it is now; skipped while the one before is still on its way to the disk.</summary>
    public void SaveInBackground<T>(T record)
    {
        if (!writing.IsCompleted) return;
        var map = Pack(record);
        var busy = Stage.Current.Busy();
        writing = Task.Run(() =>
        {
            using (busy) Replace(map);
        });
    }

    /// <summary>Null when there is no file that can be read. Nothing is written, so a damaged file stays until the next save.</summary>
    public T? Load<T>() where T : class => Read(static map => Unpack<T>(map));

    public T? Read<T>(Func<ReadOnlyMemory<byte>, T> unpack) where T : class
    {
        var record = Read(FilePath, unpack) ?? (hasBackup ? Read(BackupPath, unpack) : null);
        IsDamaged = record == null && (Exists || hasBackup && File.Exists(BackupPath));
        return record;
    }

    public void Delete()
    {
        writing.Wait();
        File.Delete(FilePath);
    }

    private T? Read<T>(string path, Func<ReadOnlyMemory<byte>, T> unpack) where T : class
    {
        if (!File.Exists(path)) return null;
        try { return unpack(SealedFile.Read(path, kind).ToArray()); }
        catch (Exception error)
            when (error is IOException or UnauthorizedAccessException or CryptographicException or MessagePackSerializationException)
        {
            Log.Warn($"{path} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Why it did not work; null when it did.</summary>
    private Exception? Replace(byte[] map)
    {
        try
        {
            if (IsDamaged) KeepDamaged();
            SealedFile.Write(FilePath, kind, map);
            if (hasBackup) SealedFile.Write(BackupPath, kind, map);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath} cannot be written: {error.Message}");
            return error;
        }
    }

    private void KeepDamaged()
    {
        foreach (var path in (string[])[FilePath, BackupPath])
            if (File.Exists(path)) Replacement.Move(path, path + ".damaged");
        IsDamaged = false;
    }
}
