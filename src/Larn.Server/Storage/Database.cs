using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Larn.Server.Storage;

/// <summary>One SQLite connection, used by one transaction at a time.</summary>
public sealed class Database : IDisposable
{
    private readonly Lock gate = new();
    private readonly SqliteConnection connection;

    /// <param name="path">Left out for one that lives in memory.</param>
    public Database(string path = ":memory:")
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try { connection.Open(); }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Runs the work as one transaction; an error undoes it all.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (gate)
        {
            Execute("BEGIN IMMEDIATE");
            try
            {
                var result = work();
                Execute("COMMIT");
                return result;
            }
            catch
            {
                // After some errors, such as a full disk, SQLite has undone it all by itself.
                if (raw.sqlite3_get_autocommit(connection.Handle) == 0) Execute("ROLLBACK");
                throw;
            }
        }
    }

    public void Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    public T? Scalar<T>(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() is T value ? value : default;
    }

    public IEnumerable<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        using var command = Command(sql, values);
        using var row = command.ExecuteReader();
        while (row.Read()) yield return read(row);
    }

    private SqliteCommand Command(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i] ?? DBNull.Value);
        return command;
    }

    public void Dispose() => connection.Dispose();
}
