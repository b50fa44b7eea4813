using System.Collections.Concurrent;
using System.Globalization;
using Larn.Platform.Files;
using Microsoft.Data.Sqlite;

namespace Larn.Server.Storage;

/// <summary>
/// The file that holds all players, and a copy of it beside it. A damaged file is put aside. What takes its place is made of its own
/// tables when only the indexes have suffered, else of the copy. One that is whole but for some players' records gets those back from
/// the copy, and nobody else loses anything.
/// </summary>
internal sealed class StoreFile(string folder)
{
    /// <summary>What SQLite says of a damaged file; all else is trouble with the disk, of which the player hears.</summary>
    private const int Error = 1, ReadOnly = 8, Corrupt = 11, Constraint = 19, NotADatabase = 26;

    private readonly Lock copying = new();
    private readonly string path = Path.Combine(folder, "server.db"), copy = Path.Combine(folder, "server-copy.db");

    /// <summary>Players whose record can't be had back, so that the log hears of each once.</summary>
    private readonly HashSet<int> lost = [];

    /// <summary>For the log, which isn't there yet when the file is opened.</summary>
    public ConcurrentQueue<string> News { get; } = [];

    /// <exception cref="NewerStoreException"/>
    public Database Open()
    {
        Directory.CreateDirectory(folder);
        CorrectVersion();
        CorrectSchema();
        if (!IsSound(path)) Heal();
        Mend();
        var database = new Database(path);
        database.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
        return database;
    }

    /// <summary>
    /// A single flipped bit makes the file one of a later version, or an older one, whose upgrade would take things away. Which version
    /// has really written it shows in its players' seals, and in the copy if there is one.
    /// </summary>
    private void CorrectVersion()
    {
        if (!Passes(path, Upgrades.IsMislabelled)) return;
        if (File.Exists(copy) && !Passes(copy, static database => Upgrades.VersionOf(database) == Upgrades.Newest)) return;
        Passes(path, Upgrades.Relabel);
        News.Enqueue("The version of the store was damaged and is corrected.");
    }

    private void CorrectSchema()
    {
        if (Passes(path, Schema.Correct)) News.Enqueue("The schema of the store was damaged and is corrected.");
    }

    private void Heal()
    {
        string[] sources = [path, copy];
        var healed = path + ".new";
        // What is left of a torn table still beats an empty store.
        if (sources.Where(HasWholeTables).Concat(sources).FirstOrDefault(source => IsRebuilt(source, healed)) is { } source)
        {
            PutAside(path);
            Replacement.Move(healed, path);
            News.Enqueue($"The store was damaged. It is {(source == path ? "rebuilt from its own tables" : "back as it was last copied")}.");
        }
        else if (!HasWholeTables(path))
        {
            if (sources.Any(File.Exists)) News.Enqueue("The store is damaged beyond repair.");
            PutAside(path);
            if (HasWholeTables(copy)) File.Copy(copy, path);
            else PutAside(copy);
        }
    }

    private void Mend() => Passes(path, database =>
    {
        foreach (var id in PlayerStore.FindDamaged(database))
        {
            var isBack = Passes(copy, former => PlayerStore.Restore(id, database, former));
            if (isBack) News.Enqueue($"The record of player {id} was damaged. It is back as it was last copied.");
            else if (lost.Add(id)) News.Enqueue($"The record of player {id} is damaged, and there is no sound copy of it.");
        }
        PlayerStore.ReplaceDamagedFaces(database);
        return true;
    });

    /// <summary>Replaces the copy once the new one is whole. Players are served meanwhile.</summary>
    /// <exception cref="InvalidDataException">The tables have suffered; the copy from before is worth more.</exception>
    public void Copy()
    {
        lock (copying)
        {
            CorrectVersion();
            CorrectSchema();
            Mend();
            var unfinished = copy + ".new";
            using (var database = new Database(path)) Rebuild(database, unfinished);
            if (!IsSound(unfinished)) throw new InvalidDataException("The store is damaged.");
            Replacement.Move(unfinished, copy);
        }
    }

    /// <summary>Indexes included: one flipped bit there hides a player.</summary>
    private static bool IsSound(string path) =>
        Passes(path, static database => database.Scalar<string>("PRAGMA integrity_check(1)") == "ok" && Upgrades.TryApply(database));

    private static bool HasWholeTables(string path) => Passes(path, static database => database.Scalar<string>("PRAGMA quick_check(1)") == "ok");

    private static bool IsRebuilt(string from, string to) => Passes(from, database => Rebuild(database, to)) && IsSound(to);

    /// <summary>With indexes that are made anew from the tables.</summary>
    private static bool Rebuild(Database database, string to)
    {
        File.Delete(to);
        database.Execute("VACUUM INTO $0", to);
        using var rebuilt = new Database(to);
        rebuilt.Execute("REINDEX");
        return true;
    }

    private static bool Passes(string path, Func<Database, bool> test)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 }) return false;
        try
        {
            using var database = new Database(path);
            return test(database);
        }
        // A damaged header can forbid to write what the disk allows.
        catch (SqliteException error) when (error.SqliteErrorCode is Error or Corrupt or Constraint or NotADatabase
            || error.SqliteErrorCode == ReadOnly && !new FileInfo(path).IsReadOnly)
        {
            return false;
        }
    }

    /// <summary>With the journals that belong to it: they would spoil another file.</summary>
    private static void PutAside(string path)
    {
        var now = DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        var name = Path.Combine(Path.GetDirectoryName(path)!, $"{Path.GetFileNameWithoutExtension(path)}-damaged-{now}.db");
        foreach (var part in (string[])["", "-wal", "-shm"])
        {
            if (File.Exists(path + part)) Replacement.Move(path + part, name + part);
        }
    }
}
