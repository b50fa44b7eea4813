using System.Text.Json;
using Larn.Protocol.Player;
using Larn.Server.Players;
using Microsoft.Data.Sqlite;

namespace Larn.Server.Storage;

/// <summary>
/// All players in one file, each as one document, with what others see of them beside it. A change is a transaction: what was
/// answered is on the disk's side of the process, so that a killed server loses none of it.
/// </summary>
public sealed partial class PlayerStore : IDisposable
{
    /// <summary>Ids from here on belong to players of our invention.</summary>
    public const int FirstInventedId = 900000001;

    private const int FirstId = 100000001;

    private readonly Lock gate = new();
    private readonly SqliteConnection connection;

    public PlayerStore(string folder)
    {
        Directory.CreateDirectory(folder);
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = Path.Combine(folder, "server.db"), Pooling = false }.ToString());
        connection.Open();
        Execute($"""
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            CREATE TABLE IF NOT EXISTS player (user_id INTEGER PRIMARY KEY, friend_id TEXT UNIQUE NOT NULL, device TEXT UNIQUE, state TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS face (user_id INTEGER PRIMARY KEY, friend_id TEXT UNIQUE NOT NULL, seen INTEGER NOT NULL, lends INTEGER NOT NULL,
                data TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS score (live_id INTEGER, stage_id INTEGER, user_id INTEGER, score INTEGER NOT NULL,
                PRIMARY KEY (live_id, stage_id, user_id)) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS best_score ON score (live_id, stage_id, score DESC);
            {LinkTable}
            """);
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
                Execute("ROLLBACK");
                throw;
            }
        }
    }

    public PlayerState? Find(int userId) => Parse<PlayerState>(Scalar<string>("SELECT state FROM player WHERE user_id = $0", userId));

    public PlayerState? FindByDevice(string device) => Parse<PlayerState>(Scalar<string>("SELECT state FROM player WHERE device = $0", device));

    public int NextId() => (int)Math.Max(FirstId, Scalar<long>("SELECT coalesce(max(user_id), 0) + 1 FROM player"));

    public void Add(PlayerState player, string? device)
    {
        Execute("INSERT INTO player VALUES ($0, $1, $2, '')", player.Profile.user_id, player.Profile.friend_id, device);
        Save(player);
    }

    public void Save(PlayerState player)
    {
        Execute("UPDATE player SET state = $1 WHERE user_id = $0", player.Profile.user_id, Write(player));
        Show(player.Describe());
    }

    // ---- what players see of each other

    public void Show(OtherUserStructure face) => Execute(
        "REPLACE INTO face VALUES ($0, $1, $2, $3, $4)", face.user_id, face.friend_id, face.login_date, face.support_unit_structure != null, Write(face));

    public OtherUserStructure? Face(int userId) => Parse<OtherUserStructure>(Scalar<string>("SELECT data FROM face WHERE user_id = $0", userId));

    public OtherUserStructure? Face(string friendId) => Parse<OtherUserStructure>(Scalar<string>("SELECT data FROM face WHERE friend_id = $0", friendId));

    /// <summary>Players who lend a card, real ones first, and of those the ones who were there last.</summary>
    public OtherUserStructure[] Lenders(int except, int most) => [.. Rows(
        "SELECT data FROM face WHERE lends AND user_id <> $0 ORDER BY user_id >= $1, seen DESC LIMIT $2",
        static row => Parse<OtherUserStructure>(row.GetString(0))!, except, FirstInventedId, most)];

    public void SaveScore(int liveId, int stageId, int userId, int score) => Execute(
        "INSERT INTO score VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET score = max(score, excluded.score)", liveId, stageId, userId, score);

    public (int Score, OtherUserStructure Player)[] BestScores(int liveId, int stageId, int most) => [.. Rows(
        "SELECT score, data FROM score JOIN face USING (user_id) WHERE live_id = $0 AND stage_id = $1 ORDER BY score DESC LIMIT $2",
        static row => (row.GetInt32(0), Parse<OtherUserStructure>(row.GetString(1))!), liveId, stageId, most)];

    internal static string Write<T>(T record) => JsonSerializer.Serialize(record);

    private static T? Parse<T>(string? text) where T : class => text == null ? null : JsonSerializer.Deserialize<T>(text);

    private SqliteCommand Command(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i}", values[i] ?? DBNull.Value);
        return command;
    }

    private void Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    private T? Scalar<T>(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() is T value ? value : default;
    }

    private IEnumerable<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        using var command = Command(sql, values);
        using var row = command.ExecuteReader();
        while (row.Read()) yield return read(row);
    }

    public void Dispose() => connection.Dispose();
}
