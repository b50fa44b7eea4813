namespace Larn.Server.Storage;

/// <summary>
/// What the store says of its own tables. One flipped bit there can make them all unreadable, though it is the same in every store.
/// </summary>
internal static class Schema
{
    private sealed record Entry(string Type, string Name, string Table, string Sql);

    /// <summary>True when one table or index was misdescribed and no longer is.</summary>
    public static bool Correct(Database database)
    {
        // Else SQLite reads nothing at all from a store whose schema it doesn't understand.
        database.Execute("PRAGMA writable_schema = ON");
        if (Upgrades.VersionOf(database) != Upgrades.Newest) return false;
        using var sound = new Database();
        Upgrades.Apply(sound);
        var (known, found) = (Read(sound).ConvertAll(static row => row.Entry), Read(database));
        if (known.Except(found.Select(static row => row.Entry)).ToArray() is not [var right]) return false;
        if (found.FindAll(row => !known.Contains(row.Entry)) is not [var wrong]) return false;
        database.Execute(
            "UPDATE sqlite_schema SET type = $1, name = $2, tbl_name = $3, sql = nullif($4, '') WHERE rowid = $0",
            wrong.Id, right.Type, right.Name, right.Table, right.Sql);
        return true;
    }

    private static List<(long Id, Entry Entry)> Read(Database database) =>
    [
        .. database.Rows("SELECT rowid, coalesce(type, ''), coalesce(name, ''), coalesce(tbl_name, ''), coalesce(sql, '') FROM sqlite_schema",
            static row => (row.GetInt64(0), new Entry(row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4)))),
    ];
}
