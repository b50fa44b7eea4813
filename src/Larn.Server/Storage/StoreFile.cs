using System.Globalization;
using Larn.Platform.Files;
using Microsoft.Data.Sqlite;

namespace Larn.Server.Storage;

/// <summary>
/// The file that holds all players, and a copy of it beside it. A file that is damaged is put aside, and the copy takes its place.
/// One that is whole but for a player's record stays as long as there is nothing better.
/// </summary>
internal sealed class StoreFile(string folder)
{
    private const int NotADatabase = 26, Corrupt = 11;

    private readonly Lock copying = new();
    private readonly string path = Path.Combine(folder, "server.db"), copy = Path.Combine(folder, "server-copy.db");

    public Database Open()
    {
        Directory.CreateDirectory(folder);
        if (!IsWhole(path) || !IsReadable(path) && IsWhole(copy) && IsReadable(copy))
        {
            PutAside();
            if (IsWhole(copy)) File.Copy(copy, path);
        }
        var database = new Database(path);
        database.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
        return database;
    }

    /// <summary>Replaces the copy once the new one is whole. Players are served meanwhile.</summary>
    /// <exception cref="InvalidDataException">A record can't be read; the copy from before is worth more.</exception>
    public void Copy()
    {
        lock (copying)
        {
            var unfinished = copy + ".new";
            File.Delete(unfinished);
            using (var database = new Database(path)) database.Execute("VACUUM INTO $0", unfinished);
            if (!IsReadable(unfinished)) throw new InvalidDataException("A player's record is damaged.");
            Replacement.Move(unfinished, copy);
        }
    }

    private static bool IsWhole(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 }) return false;
        try
        {
            using var database = new Database(path);
            return database.Scalar<string>("PRAGMA quick_check(1)") == "ok";
        }
        catch (SqliteException error) when (error.SqliteErrorCode is NotADatabase or Corrupt)
        {
            return false;
        }
    }

    private static bool IsReadable(string path)
    {
        using var database = new Database(path);
        return PlayerStore.IsReadable(database);
    }

    /// <summary>With the journals that belong to it: they would spoil another file.</summary>
    private void PutAside()
    {
        var name = $"server-damaged-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}.db";
        foreach (var part in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(path + part)) Replacement.Move(path + part, Path.Combine(folder, name + part));
        }
    }
}
