/*
 * Drives the player store and the SQLite wrapper beneath it through damage, a full disk and
 * changes of version, on real files in a temporary folder. The tests share one pattern: fill a
 * store and close it, spoil the file by raw bytes or over a second connection, then open the store
 * again and look at what survived. Bytes are edited only while the store is closed, whereas the
 * test of damaged records writes SQL beside an open store. What an opening had to mend is read
 * from the news and from the set-aside files in the folder.
 */
using System.Text;
using Larn.Server.Players;
using Larn.Server.Storage;
using Microsoft.Data.Sqlite;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Storage;

public sealed class PlayerStoreTests : IDisposable
{
    /// <summary>In the file's header: whether it may be written, and the first and last byte of the version.</summary>
    private const int LockPlace = 18, SignPlace = 60, VersionPlace = 63;

    /// <summary>
    /// xUnit builds a new instance for each test case, so every row of the theory starts with an
    /// empty folder.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("larn-store").FullName;

    /// <summary>
    /// Hides System.IO.File inside this class, which is why the calls to that type are written out
    /// in full.
    /// </summary>
    private string File => Path.Combine(folder, "server.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>One who signed up since the last copy stays as well, unless the tables have suffered.</summary>
    [Theory]
    [InlineData("gone", false)]
    [InlineData("empty", false)]
    [InlineData("rubbish", false)]
    [InlineData("torn", false)]
    [InlineData("column", true)]
    [InlineData("bracket", true)]
    [InlineData("digit", true)]
    [InlineData("face", true)]
    [InlineData("version", true)]
    [InlineData("older version", true)]
    [InlineData("lock", true)]
    [InlineData("index", true)]
    public void ADamagedStoreLosesNoPlayer(string fault, bool keepsAll)
    {
        using (var store = PlayerStore.Open(folder))
        {
            // The nickname takes at least 15,000 bytes in UTF-8, so checking its length of 5000
            // later shows that a long text came back whole.
            store.Add(new PlayerState { Profile = { user_id = 7, friend_id = "7", nickname = new string('あ', 5000) } }, "device 7");
            store.Copy();
            // Added after the copy, so player 8 exists in the main file alone; whether he is found
            // later tells a repair of that file from a return to the copy.
            store.Add(new PlayerState { Profile = { user_id = 8, friend_id = "8" } }, null);
        }
        var content = System.IO.File.ReadAllBytes(File);
        System.IO.File.Delete(File);
        // For "gone" nothing is written back. "torn", the last arm, keeps the first half of the
        // bytes and fills the rest with zeros, so the length is still plausible. "older version"
        // sets the top bit of a big-endian number, which makes the version negative.
        if (fault != "gone") System.IO.File.WriteAllBytes(File, fault switch
        {
            "empty" => [],
            // The file is whole for these, and one letter in it is wrong.
            "bracket" => Spoil("{\"Profile\":{\"user_id\":7", "[\"Profile\":{\"user_id\":7"),
            "digit" => Spoil("{\"Profile\":{\"user_id\":7", "{\"Profile\":{\"user_id\":3"),
            "face" => Spoil("{\"user_id\":7", "[\"user_id\":7"),
            "version" => Put(VersionPlace, 99),
            "older version" => Put(SignPlace, 0x80),
            "lock" => Put(LockPlace, 3),
            "column" => Spoil("device TEXT", "dewice TEXT"),
            "index" => Spoil("device 7", "device 3"),
            "rubbish" => [.. Enumerable.Repeat((byte)'x', 5000)],
            _ => [.. content[..(content.Length / 2)], .. new byte[content.Length / 2]],
        });
        // A store that has lost no more than an index needs no copy.
        if (fault == "index") System.IO.File.Delete(Path.Combine(folder, "server-copy.db"));
        using var later = PlayerStore.Open(folder);
        Assert.Equal((7, 5000), (later.FindByDevice("device 7")?.Profile.user_id, later.Find(7)?.Profile.nickname.Length));
        Assert.Equal((5000, keepsAll), (later.Face(7)?.nickname.Length, later.Find(8) != null));
        // A spoilt face is the one fault that is mended without any news.
        Assert.Equal(fault != "face", later.TakeNews().Any());
        // && binds before ||, so a damaged file is set aside for "index", "lock", "empty",
        // "rubbish" and "torn". "gone" leaves nothing to set aside, and the other faults are
        // mended without it.
        Assert.Equal(fault is "index" or "lock" || fault != "gone" && !keepsAll, Directory.GetFiles(folder, "server-damaged-*").Length > 0);

        byte[] Put(int place, byte value) => [.. content[..place], value, .. content[(place + 1)..]];

        // Both texts must be equally long, or the bytes behind them would be overwritten. Latin1
        // turns each byte into one character, so the index in the string is also the place in the
        // file; a text that isn't found gives -1 and CopyTo throws.
        byte[] Spoil(string text, string other)
        {
            // Indexes lie behind their tables.
            var (all, place) = ((byte[])content.Clone(), Encoding.Latin1.GetString(content).LastIndexOf(text, StringComparison.Ordinal));
            Encoding.Latin1.GetBytes(other).CopyTo(all, place);
            return all;
        }
    }

    [Fact]
    public void ADamagedRecordComesBackFromTheCopyWhileOthersPlayOn()
    {
        using (var store = PlayerStore.Open(folder))
        {
            store.Add(new PlayerState { Profile = { user_id = 7, friend_id = "7" } }, null);
            store.Copy();
            using var database = new Database(File);
            // Has no WHERE, but player 7 is the only row yet; 8 is added afterwards and stays
            // whole.
            database.Execute("UPDATE player SET state = '{'");
            store.Add(new PlayerState { Profile = { user_id = 8, friend_id = "8" } }, null);
            store.Copy();
            Assert.Equal(7, store.Find(7)?.Profile.user_id);
            // TakeNews also empties the list: the later Assert.Single calls would fail if this
            // entry were still there.
            Assert.Contains("7", Assert.Single(store.TakeNews()));
            // Without a copy of it, this one is lost; the others are copied all the same.
            store.Add(new PlayerState { Profile = { user_id = 9, friend_id = "9" } }, null);
            database.Execute("UPDATE player SET state = '{' WHERE user_id = 9");
            store.Copy();
            Assert.Contains("9", Assert.Single(store.TakeNews()));
            store.Add(new PlayerState { Profile = { user_id = 10, friend_id = "10" } }, null);
            // Changes only the stored text of the schema, through the second connection, while the
            // store stays open.
            database.Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET sql = replace(sql, 'device TEXT', 'dewice TEXT')");
            store.Copy();
            Assert.Contains("schema", Assert.Single(store.TakeNews()));
        }
        System.IO.File.Delete(File);
        using var later = PlayerStore.Open(folder);
        // With the main file deleted, all three can come only from the copy; 10, added just before
        // the schema was spoilt, must have reached it too.
        Assert.Equal((true, true, true), (later.Find(7) != null, later.Find(8) != null, later.Find(10) != null));
    }

    /// <summary>SQLite gives up the whole work by itself, and there is nothing left to undo.</summary>
    [Fact]
    public void AFullDiskIsCalledSo()
    {
        const int Full = 13;
        using var database = new Database(File);
        // At the usual 4096 bytes a page, ten pages hold 40,960 bytes, while the 100 rows need
        // more than 100,000. The tiny cache makes SQLite write pages out before the commit.
        database.Execute("CREATE TABLE page (text TEXT); PRAGMA max_page_count = 10; PRAGMA cache_size = 1");
        var error = Assert.Throws<SqliteException>(() => database.InTransaction(() =>
        {
            for (var i = 0; i < 100; i++) database.Execute("INSERT INTO page VALUES ($0)", new string('x', 1000));
            return true;
        }));
        // An attempt to roll back what SQLite has already rolled back would raise an error of its
        // own and hide this code.
        Assert.Equal(Full, error.SqliteErrorCode);
        Assert.Equal(0, database.InTransaction(() => database.Scalar<long>("SELECT count(*) FROM page")));
    }

    [Fact]
    public void AnOlderStoreIsBroughtUpToDateAndANewerOneLeftAlone()
    {
        using (PlayerStore.Open(folder)) { }
        using (var database = new Database(File))
        {
            // Version 0 makes the next opening convert the row, whose JSON has the older form:
            // plain Items and Titles, and a single number for LoginBonuses.
            database.Execute("""
                PRAGMA user_version = 0;
                INSERT INTO player VALUES (7, '7', NULL, '{"Profile":{"user_id":7},"Items":{"3":2},"Titles":[4],"LoginBonuses":9,
                    "OpenLive":{"Start":{"live_id":1},"Answer":{"hp":5}}}');
                """);
        }
        using (var store = PlayerStore.Open(folder))
        {
            var player = store.Find(7)!;
            Assert.Equal((2, 4), (player.Stock[EDataType.Item][3], player.Collections[EDataType.Title].Single()));
            Assert.Equal((9, 7), (player.LoginBonuses[1], player.LoginBonuses[2]));
            // The stored answer holds only hp, so the list it lacks must come back empty and not
            // null.
            Assert.Empty(player.OpenLive!.Answer.synergy_data);
        }
        using (var database = new Database(File)) database.Execute("PRAGMA user_version = 99");
        Assert.Throws<NewerStoreException>(() => PlayerStore.Open(folder));
        // The refused opening must not have written its own version over the 99.
        using (var database = new Database(File)) Assert.Equal(99, database.Scalar<long>("PRAGMA user_version"));
    }
}
