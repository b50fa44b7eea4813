/*
 * Checks the game's tables against real files in a temporary folder that is made anew for each
 * test. The constructor puts a sealed text table into the app's content and then builds the tables
 * over both folders; Dispose deletes everything. The tests write rows with SaveMaster, read them
 * with Load or LoadMasterData, and look at the table that results.
 */
using Larn.Game.Data;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Data;

public sealed class GameTablesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-masters").FullName;
    private readonly GameTables tables;

    public GameTablesTests()
    {
        var content = Path.Combine(folder, "app");
        // Written before the tables are made, so the text is there whether they read it at once or
        // when first asked.
        SafeFile.Write(Path.Combine(content, "Common", "system_text"), LocalCipher.Seal("\"Greeting\",1,\"やあ\"\n"u8));
        tables = new(new GameFolders(folder), new AssetFolder(content));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void BuiltInTextsAreThereBeforeAnyMaster()
    {
        Assert.Equal("やあ", tables.SystemText.Of("Greeting", TextTable.Body));
        // With no master file a search finds nothing, yet MaxGoldNum still has a value to fall
        // back on, 9999999.
        Assert.Null(tables.UnitMaster.Search(1));
        Assert.Equal(9999999, tables.DefineMaster.MaxGoldNum);
        Assert.False(tables.LoadMasterData());
    }

    [Fact]
    public void AllMastersLoadFromTheFilesOfAnUpdate()
    {
        // Each table of the catalogue gets a file, if only with an empty list, so that none is
        // missing when LoadMasterData is asked for all of them.
        foreach (var table in MasterCatalogue.Tables) tables.SaveMaster(table.Type, table.Read("[]"u8));
        // Replaces the empty list just saved. A limit of 5 instead of 9999999 shows that the file
        // was really read.
        tables.SaveMaster(EGameDataType.DEFINE, [new DefineMaster { Id = (int)EDefine.MaxGold, DefineValue = "5" }]);
        // Taken before anything is loaded. The search at the end goes through this reference, so
        // loading has to fill the table that callers already hold, not put another in its place.
        var costumes = tables.CostumeMaster;

        Assert.True(tables.LoadMasterData());
        Assert.Equal(5, tables.DefineMaster.MaxGoldNum);

        tables.Load(EGameDataType.COSTUME);
        tables.SaveMaster(EGameDataType.COSTUME, [new CostumeMaster { Id = 3, CostumeName = "浴衣" }]);
        tables.Load(EGameDataType.COSTUME);
        Assert.Equal("浴衣", costumes.Search(3)?.CostumeName);
    }

    [Fact]
    public void EveryKindOfValueIsKept()
    {
        var item = new EventItemMaster
        {
            Id = -1,
            ItemName = "うちわ<br />（大）",
            ExchangeDataType = EDataType.RealGoods,
            ExchangeRate = 0.1f,
            ProcData = [new() { ProcTime = int.MaxValue, ProcParam = "3000" }, new()],
        };
        tables.SaveMaster(EGameDataType.EVENT_ITEM, [item]);
        Assert.True(tables.Load(EGameDataType.EVENT_ITEM));

        var read = tables.EventItemMaster.Search(-1)!;
        Assert.Equal(item.ProcData, read.ProcData);
        // Record equality compares a collection by reference, so the saved ProcData is put into
        // the copy; its entries were compared just before. The one difference expected is that <br
        // /> comes back as a line break.
        Assert.Equal(item with { ItemName = "うちわ\n（大）" }, read with { ProcData = item.ProcData });
    }

    [Fact]
    public void ADamagedFileCountsAsMissing()
    {
        tables.SaveMaster(EGameDataType.UNIT, [new UnitMaster { Id = 1 }]);
        // The name is joined to the folder without a separator, so this hits the saved file only
        // because Masters ends in one.
        File.WriteAllText(new GameFolders(folder).Masters + "UnitMaster", "no table");
        Assert.False(tables.Load(EGameDataType.UNIT));
        Assert.False(tables.HasMasterFile(EGameDataType.UNIT));
    }

    [Fact]
    public void TheResourceIndexFollowsItsTable()
    {
        tables.SaveMaster(EGameDataType.RESOURCE, [Card(1, 7), Card(2, 7), Card(3, 8)]);
        tables.Load(EGameDataType.RESOURCE);
        // Rows 1 and 2 share the key (Card, 7), and the first of them wins.
        Assert.Equal(1, tables.ResourceMasterKeyDictionary[(EResourceType.Card, 7)]);

        // No Load follows: saving alone must be enough for key 7 to vanish from the index.
        tables.SaveMaster(EGameDataType.RESOURCE, [Card(3, 8)]);
        Assert.Equal([(EResourceType.Card, 8)], tables.ResourceMasterKeyDictionary.Keys);

        static ResourceMaster Card(int id, int card) => new() { Id = id, ResourceType = EResourceType.Card, SubId = card };
    }
}
