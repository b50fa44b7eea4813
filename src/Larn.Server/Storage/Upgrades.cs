/*
 * Brings a SQLite store to the newest shape, with the number of steps it has had kept in its
 * user_version. Apply reads that number, runs the remaining steps in order and writes the new
 * label, in one transaction. Steps that alter tables run SQL directly, while GatherGoods rewrites
 * each player's JSON through Change and Gather. TryApply is for a store whose label may be wrong:
 * it runs Apply and then compares the columns with those of a fresh store built by the same steps.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Storage;

/// <summary>Brings older stores up to date, one step a version.</summary>
internal static class Upgrades
{
    /// <summary>
    /// The place in this array is the version: the step at index n takes a store from version n to
    /// n + 1. New steps go at the end, since inserting, removing or reordering one would make
    /// existing stores skip a step or run one twice.
    /// </summary>
    private static readonly Action<Database>[] Steps = [MakeTables, GatherGoods, CountEventPoints, RankInLeagues, SealPlayers, FindCodes];

    public static int Newest => Steps.Length;

    public static void Apply(Database database) => database.InTransaction(() =>
    {
        var version = VersionOf(database);
        // Must come before the steps: for a store labelled above Newest, Skip would leave nothing
        // to run and Relabel would then lower its label.
        if (version > Newest) throw new NewerStoreException(version);
        // A store at version 4 skips the first four steps and runs SealPlayers and FindCodes; one
        // at 0 runs all six, one at 6 none.
        foreach (var step in Steps.Skip((int)version)) step(database);
        return Relabel(database);
    });

    /// <summary>
    /// SQLite gives 0 for a database whose user_version was never set, so a new file starts at the
    /// first step.
    /// </summary>
    public static long VersionOf(Database database) => database.Scalar<long>("PRAGMA user_version");

    /// <summary>Claims another version, though today's was the last to save a player.</summary>
    public static bool IsMislabelled(Database database) =>
        VersionOf(database) != Newest && database.Scalar<long>("SELECT max(version) FROM seal") == Newest;

    public static bool Relabel(Database database)
    {
        database.Execute($"PRAGMA user_version = {Newest}");
        return true;
    }

    /// <summary>False when the store doesn't have today's shape then. A damaged schema may still be a valid one, of tables with other names.</summary>
    public static bool TryApply(Database database)
    {
        using var sound = new Database();
        // Stands outside the try, so a failure in building the model store surfaces instead of
        // counting against the store under test.
        Apply(sound);
        try { Apply(database); }
        // A step stumbles over what isn't of the version that the file claims.
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException) { return false; }
        // Catches a store on which every step ran but whose tables differ. Apply has already
        // returned by now, relabelling included.
        return Columns(database) == Columns(sound);
    }

    /// <summary>
    /// Describes the tables as one sorted string, with entries such as "event_point.user_id
    /// INTEGER2", where the last digit is the column's place in the primary key and 0 means none.
    /// Sorting makes the order of creation irrelevant. Indexes, NOT NULL and UNIQUE don't show in
    /// it, so stores that differ only there compare as equal.
    /// </summary>
    private static string? Columns(Database database) => database.Scalar<string>("""
        SELECT group_concat(name) FROM (
            SELECT t.name || '.' || c.name || ' ' || c.type || c.pk AS name
            FROM sqlite_schema t JOIN pragma_table_info(t.name) c WHERE t.type = 'table' ORDER BY 1)
        """);

    /// <summary>
    /// IF NOT EXISTS lets this run over tables that are already there, whose columns it then leaves
    /// as they are. The UNIQUE columns that may be null, such as device, can be null in many rows,
    /// since SQLite treats nulls as distinct.
    /// </summary>
    private static void MakeTables(Database database) => database.Execute("""
        CREATE TABLE IF NOT EXISTS player (user_id INTEGER PRIMARY KEY, friend_id TEXT UNIQUE NOT NULL, device TEXT UNIQUE, state TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS face (user_id INTEGER PRIMARY KEY, friend_id TEXT UNIQUE NOT NULL, seen INTEGER NOT NULL, lends INTEGER NOT NULL,
            data TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS score (live_id INTEGER, stage_id INTEGER, user_id INTEGER, score INTEGER NOT NULL,
            PRIMARY KEY (live_id, stage_id, user_id)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS best_score ON score (live_id, stage_id, score DESC);
        CREATE TABLE IF NOT EXISTS link (orvik_id INTEGER PRIMARY KEY, browser TEXT UNIQUE NOT NULL, user_id INTEGER UNIQUE,
            scene TEXT, credentials TEXT, expires INTEGER NOT NULL);
        """);

    /// <summary>Each kind of goods had a list of its own, and there were two sheets of login bonuses.</summary>
    private static void GatherGoods(Database database)
    {
        (string Old, EDataType Type)[] stock =
        [
            ("Items", EDataType.Item), ("MixMaterials", EDataType.MixMaterial), ("EvoMaterials", EDataType.EvoMaterial),
            ("ExceedMaterials", EDataType.ExceedMaterial),
        ];
        (string Old, EDataType Type)[] collections =
        [
            ("FocusMovies", EDataType.FocusMovie), ("RewardMovies", EDataType.RewardMovie), ("RewardImages", EDataType.RewardImage),
            ("Titles", EDataType.Title),
        ];
        Change(database, player =>
        {
            player["Stock"] = Gather(player, stock);
            player["Collections"] = Gather(player, collections);
            // A missing count becomes 0. A count of 12 turns into 12 for sheet "1" and 7 for sheet
            // "2". If the value is already an object, the conversion throws
            // InvalidOperationException, which TryApply reports as false.
            var days = (int?)player["LoginBonuses"] ?? 0;
            player["LoginBonuses"] = new JsonObject { ["1"] = days, ["2"] = Math.Min(days, 7) };
            player.Remove("LastAnswer");
        });
    }

    /// <summary>
    /// New stores pass through this shape too, and RankInLeagues copies its rows by these column
    /// names, so it has to stay as it is even though the next step replaces the table.
    /// </summary>
    private static void CountEventPoints(Database database) => database.Execute("""
        CREATE TABLE IF NOT EXISTS event_point (event_id INTEGER, user_id INTEGER, points INTEGER NOT NULL,
            PRIMARY KEY (event_id, user_id)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS best_event_point ON event_point (event_id, points DESC);
        """);

    /// <summary>Points of invented players are no longer kept: they follow from the time.</summary>
    private static void RankInLeagues(Database database) => database.Execute($"""
        ALTER TABLE event_point RENAME TO old_event_point;
        CREATE TABLE event_point (event_id INTEGER, user_id INTEGER, league INTEGER NOT NULL, points INTEGER NOT NULL,
            PRIMARY KEY (event_id, user_id)) WITHOUT ROWID;
        INSERT INTO event_point SELECT event_id, user_id, 0, points FROM old_event_point WHERE user_id < {PlayerStore.FirstInventedId};
        DROP TABLE old_event_point;
        CREATE INDEX best_event_point ON event_point (event_id, league, points);
        CREATE TABLE IF NOT EXISTS event_entry (event_id INTEGER, prize_id INTEGER, user_id INTEGER, number INTEGER NOT NULL, wins INTEGER NOT NULL,
            PRIMARY KEY (event_id, prize_id, user_id)) WITHOUT ROWID;
        """);

    /// <summary>Seals of an older version say nothing, so that later steps may change players without them.</summary>
    private static void SealPlayers(Database database) =>
        database.Execute("CREATE TABLE IF NOT EXISTS seal (user_id INTEGER PRIMARY KEY, version INTEGER NOT NULL, hash BLOB NOT NULL)");

    /// <summary>A code for a move leads to its link by its digest alone.</summary>
    private static void FindCodes(Database database) => database.Execute("CREATE INDEX IF NOT EXISTS link_credentials ON link (credentials)");

    /// <summary>
    /// Moves the lists into one object, keyed by the name of their EDataType: "MixMaterials" ends
    /// up under "MixMaterial". The enum names thereby become part of the stored data. A list that
    /// the player lacks gets no entry.
    /// </summary>
    private static JsonObject Gather(JsonObject player, (string Old, EDataType Type)[] lists)
    {
        var all = new JsonObject();
        foreach (var (old, type) in lists)
        {
            // Removing comes first because a JsonNode that still has a parent can't be added to
            // another object.
            if (player.Remove(old, out var list)) all[type.ToString()] = list;
        }
        return all;
    }

    /// <summary>
    /// Rewrites every player's state as JSON nodes rather than through the player's class, so a
    /// step doesn't depend on how that class looks later. Text that is no JSON, or no object,
    /// throws an exception that TryApply turns into false.
    /// </summary>
    private static void Change(Database database, Action<JsonObject> change)
    {
        // ToList reads all rows before the first UPDATE, so that the table isn't written while a
        // query on it is still open.
        foreach (var (id, state) in database.Rows("SELECT user_id, state FROM player", static row => (row.GetInt32(0), row.GetString(1))).ToList())
        {
            var player = JsonNode.Parse(state)!.AsObject();
            change(player);
            database.Execute("UPDATE player SET state = $1 WHERE user_id = $0", id, player.ToJsonString());
        }
    }
}
