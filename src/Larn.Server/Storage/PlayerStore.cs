using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Larn.Protocol.Json;
using Larn.Protocol.Player;
using Larn.Server.Players;

namespace Larn.Server.Storage;

/// <summary>
/// All players, each as one document, with what others see of them beside it. A change is a transaction: what was answered is on
/// the disk's side of the process, so that a killed server loses none of it.
/// </summary>
public sealed partial class PlayerStore : IDisposable
{
    /// <summary>Ids from here on belong to players of our invention.</summary>
    public const int FirstInventedId = 900000001;

    private const int FirstId = 100000001;

    private static readonly JsonSerializerOptions Json = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ProtocolJson.FillEmpty } },
    };

    private readonly Database database;
    private readonly StoreFile? file;

    /// <summary>Each run makes a copy, as the one from before may have suffered unseen.</summary>
    private volatile bool isCopied;

    private PlayerStore(Database database, StoreFile? file)
    {
        this.database = database;
        this.file = file;
        try { Upgrades.Apply(database); }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <exception cref="NewerStoreException"/>
    public static PlayerStore Open(string folder)
    {
        var file = new StoreFile(folder);
        return new(file.Open(), file);
    }

    public static PlayerStore InMemory() => new(new Database(), null);

    /// <summary>Runs the work as one transaction; an error undoes it all.</summary>
    public T InTransaction<T>(Func<T> work) => database.InTransaction(work);

    /// <summary>What the log has to know of the file, once.</summary>
    public IEnumerable<string> TakeNews()
    {
        while (file != null && file.News.TryDequeue(out var line)) yield return line;
    }

    /// <summary>Copies the file when players have changed since the last time.</summary>
    public void Copy()
    {
        if (isCopied) return;
        isCopied = true;
        try { file?.Copy(); }
        catch
        {
            isCopied = false;
            throw;
        }
    }

    public PlayerState? Find(int userId) => Parse<PlayerState>(database.Scalar<string>("SELECT state FROM player WHERE user_id = $0", userId));

    public PlayerState? FindByDevice(string device) =>
        Parse<PlayerState>(database.Scalar<string>("SELECT state FROM player WHERE device = $0", device));

    public int NextId() => (int)Math.Max(FirstId, database.Scalar<long>("SELECT coalesce(max(user_id), 0) + 1 FROM player"));

    public void Add(PlayerState player, string? device)
    {
        database.Execute("INSERT INTO player VALUES ($0, $1, $2, '')", player.Profile.user_id, player.Profile.friend_id, device);
        Save(player);
    }

    public void Save(PlayerState player)
    {
        var (id, state) = (player.Profile.user_id, Write(player));
        database.Execute("UPDATE player SET state = $1 WHERE user_id = $0", id, state);
        database.Execute("REPLACE INTO seal VALUES ($0, $1, $2)", id, Upgrades.Newest, SealOf(state));
        Show(player.Describe());
        isCopied = false;
    }

    // ---- what players see of each other

    public void Show(OtherUserStructure face) => database.Execute(
        "REPLACE INTO face VALUES ($0, $1, $2, $3, $4)",
        face.user_id, face.friend_id, face.login_date, face.support_unit_structure != null, Write(face));

    public OtherUserStructure? Face(int userId) => Face("user_id", userId);

    public OtherUserStructure? Face(string friendId) => Face("friend_id", friendId);

    private OtherUserStructure? Face(string key, object value) =>
        Parse<OtherUserStructure>(database.Scalar<string>($"SELECT data FROM face WHERE {key} = $0", value));

    /// <summary>Players who lend a card, real ones first, and of those the ones who were there last.</summary>
    public OtherUserStructure[] Lenders(int except, int most) => [.. database.Rows(
        "SELECT data FROM face WHERE lends AND user_id <> $0 ORDER BY user_id >= $1, seen DESC LIMIT $2",
        static row => Parse<OtherUserStructure>(row.GetString(0))!, except, FirstInventedId, most)];

    public void SaveScore(int liveId, int stageId, int userId, int score) => database.Execute(
        "INSERT INTO score VALUES ($0, $1, $2, $3) ON CONFLICT DO UPDATE SET score = max(score, excluded.score)", liveId, stageId, userId, score);

    public (int Score, OtherUserStructure Player)[] BestScores(int liveId, int stageId, int most) => [.. database.Rows(
        "SELECT score, data FROM score JOIN face USING (user_id) WHERE live_id = $0 AND stage_id = $1 ORDER BY score DESC LIMIT $2",
        static row => (row.GetInt32(0), Parse<OtherUserStructure>(row.GetString(1))!), liveId, stageId, most)];

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Json);

    private static T? Parse<T>(string? text) where T : class => text == null ? null : JsonSerializer.Deserialize<T>(text, Json);

    public void Dispose() => database.Dispose();
}
