/*
 * Tests which master tables an update fetches, against a TestApi that answers from memory. The
 * field list is what the server says it has, and Publish supplies the files to go with it; Update
 * runs one round and returns the files that were asked for. What is fetched depends on the list
 * and files kept from the round before, so the order of the steps within a test matters.
 */
using System.Text;
using Larn.Game.Data;
using Larn.Game.Tests.Net;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Tests.Data;

public sealed class TableUpdateTests : IDisposable
{
    private const int ListVersion = 9;

    private readonly TestGame game = new();
    private readonly TestApi api;
    /// <summary>
    /// Names are matched whatever their case, unit standing for UNIT. SystemText and SCENARIO are
    /// expected in none of the fetches, and no files are published for them.
    /// </summary>
    private MstlistDetail[] list =
    [
        new("unit", "unit", 3, ""), new("GIRL", "girl", 1, ""), new("SystemText", "text", 1, ""), new("SCENARIO", "scenario", 1, ""),
    ];

    public TableUpdateTests()
    {
        api = new(game);
        // The list is looked at when a request comes in, so a test that changes an entry changes
        // the next answer. Requests by other names get null.
        api.Reply = name => Task.FromResult<ResponseBase?>(
            name == "get_mstlist" ? new GetMstlistResponse(list) { success = true, mstlist_version = ListVersion } : null);
        Publish(EGameDataType.UNIT, new UnitMaster { Id = 5 });
        Publish(EGameDataType.GIRL);
    }

    public void Dispose()
    {
        api.Dispose();
        game.Dispose();
    }

    [Fact]
    public void OnlyWhatIsNewOrMissingIsFetched()
    {
        Assert.Equal(["girl?ver=1", "unit?ver=3"], Update());
        Assert.True(Tables.Load(EGameDataType.UNIT));
        Assert.Equal((ListVersion, ListVersion), (Network.MslistVersion, Memory.Of<TableMemory>().ListVersion));
        Assert.Empty(Update());

        // The version and the file are raised together; only the higher version makes the update
        // fetch unit again.
        list[0] = list[0] with { version = 4 };
        Publish(EGameDataType.UNIT, new UnitMaster { Id = 6 });
        Assert.Equal(["unit?ver=4"], Update());
        Assert.NotNull(Tables.UnitMaster.Search(6));

        // The version kept for girl still agrees with the server's, so it is the missing file
        // alone that causes this fetch.
        File.Delete(Folders.Masters + "GirlMaster");
        Assert.Equal(["girl?ver=1"], Update());
    }

    [Fact]
    public void AFailureLeavesTheOldList()
    {
        // Only girl is bad, but the list is kept only after a whole update has succeeded. The next
        // round therefore fetches unit again as well.
        api.Files["/resource/mst/girl"] = "rubbish"u8.ToArray();
        Assert.ThrowsAny<Exception>(() => Update());
        Assert.Empty(Memory.Of<TableMemory>().List);
        Publish(EGameDataType.GIRL);
        Assert.Equal(["girl?ver=1", "unit?ver=3"], Update());
    }

    private IEnumerable<string> Update()
    {
        api.Calls.Clear();
        game.Run(TableUpdate.Run());
        const string Folder = "/resource/mst/";
        // Sorted, so the tests do not depend on the order of the fetches. The query is lazy and
        // must be read before the next Update clears the calls.
        return api.Calls.Where(static call => call.StartsWith(Folder, StringComparison.Ordinal)).Select(static call => call[Folder.Length..]).Order();
    }

    private void Publish(EGameDataType type, params IMasterData[] rows)
    {
        var table = MasterCatalogue.Tables.First(table => table.Type == type);
        var json = Encoding.UTF8.GetString(table.Write(rows));
        // Encrypted with the key that belongs to the table, so the update has to decrypt the file
        // before it can read any rows.
        api.Files[$"/resource/mst/{table.FileName}"] = Encoding.UTF8.GetBytes(TextCipher.EncryptEcb(json, Tables.CryptKey.Search(table.KeyName)!));
    }
}
