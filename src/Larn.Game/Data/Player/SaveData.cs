using System.Buffers;
using System.Security.Cryptography;
using Larn.Platform;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;
using MessagePack;
using MessagePack.Resolvers;

namespace Larn.Game.Data.Player;

/// <summary>One record a file: a MessagePack map of its properties and a digest, enciphered.</summary>
public static class SaveData
{
    private static readonly MessagePackSerializerOptions Format = ContractlessStandardResolver.Options;

    /// <summary>False, with a line in the log, when the disk does not take it; what was there before is then still there.</summary>
    public static bool Save<T>(string path, T record, bool needCreateBackup = false) =>
        Write(path, MessagePackSerializer.Serialize(record, Format), needCreateBackup);

    /// <summary>The record may change as soon as this returns.</summary>
    public static Task SaveInBackground<T>(string path, T record)
    {
        var map = MessagePackSerializer.Serialize(record, Format);
        var busy = Stage.Current.Busy();
        return Task.Run(() =>
        {
            using (busy) Write(path, map, needCreateBackup: false);
        });
    }

    private static bool Write(string path, byte[] map, bool needCreateBackup)
    {
        try
        {
            var file = LocalCipherCore.Encrypt([.. map, .. SHA256.HashData(map)]);
            SafeFile.Write(path, file);
            if (needCreateBackup) SafeFile.Write(GetBackupPath(path), file);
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
            try { return Unpack<T>(File.ReadAllBytes(path)); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or MessagePackSerializationException)
            {
                Log.Warn($"{path} cannot be read: {error.Message}");
            }
        }
        return isExistBackup ? Load<T>(GetBackupPath(path)) : null;
    }

    public static string GetBackupPath(string path) => path + ".bck";

    private static T Unpack<T>(byte[] file)
    {
        var data = LocalCipherCore.Decrypt(file);
        var reader = new MessagePackReader(data);
        reader.Skip();
        var map = data.AsSpan(0, (int)reader.Consumed);
        var digest = data.AsSpan(map.Length);
        // A file may do without a digest: then only the zeros of the last block follow.
        if (digest.ContainsAnyExcept((byte)0) && !digest.StartsWith(SHA256.HashData(map))) throw new CryptographicException("The digest is wrong.");
        return MessagePackSerializer.Deserialize<T>(new ReadOnlySequence<byte>(data, 0, map.Length), Format);
    }
}
