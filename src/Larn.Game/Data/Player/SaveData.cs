using System.Security.Cryptography;
using Larn.Platform;
using MessagePack;
using MessagePack.Resolvers;

namespace Larn.Game.Data.Player;

/// <summary>One record a file, as a MessagePack map of its properties.</summary>
public static class SaveData
{
    private static readonly MessagePackSerializerOptions Format = ContractlessStandardResolver.Options;

    /// <summary>False, with a line in the log, when the disk does not take it; what was there before is then still there.</summary>
    public static bool Save<T>(string path, T record, bool needCreateBackup = false)
    {
        var map = MessagePackSerializer.Serialize(record, Format);
        return Write<T>(path, map) && (!needCreateBackup || Write<T>(GetBackupPath(path), map));
    }

    /// <summary>The record may change as soon as this returns.</summary>
    public static Task SaveInBackground<T>(string path, T record)
    {
        var map = MessagePackSerializer.Serialize(record, Format);
        var busy = Stage.Current.Busy();
        return Task.Run(() =>
        {
            using (busy) Write<T>(path, map);
        });
    }

    private static bool Write<T>(string path, byte[] map)
    {
        try
        {
            SealedFile.Write(path, typeof(T).Name, map);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be written: {error.Message}");
            return false;
        }
    }

    /// <summary>Null when there is no file that can be read. Nothing is written, so a damaged file stays until the next save.</summary>
    public static T? Load<T>(string path, bool isExistBackup = false) where T : class
    {
        if (File.Exists(path))
        {
            try { return MessagePackSerializer.Deserialize<T>(SealedFile.Read(path, typeof(T).Name), Format); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or MessagePackSerializationException)
            {
                Log.Warn($"{path} cannot be read: {error.Message}");
            }
        }
        return isExistBackup ? Load<T>(GetBackupPath(path)) : null;
    }

    public static string GetBackupPath(string path) => path + ".bck";
}
