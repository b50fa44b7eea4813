/*
 * Checks the tables of MasterCatalogue and the lookups of MasterData. One test sends a default row
 * of every table through Write and Read; the others read a few JSON rows with the private Read
 * helper and look them up with Search.
 */
using System.Text;
using System.Text.Json;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Masters;

public class MasterCatalogueTests
{
    [Fact]
    public void EveryTableReadsWhatItWrites() => Assert.All(MasterCatalogue.Tables, table =>
    {
        // The row type is known only at run time, so the array is created with that element type
        // and passed to Write as IMasterData[] through array covariance.
        var row = (IMasterData)Activator.CreateInstance(table.RecordType)!;
        var rows = Array.CreateInstance(table.RecordType, 1);
        rows.SetValue(row, 0);
        var json = table.Write((IMasterData[])rows);
        Assert.Equal(json, table.Write(table.Read(json)));
        Assert.All(JsonDocument.Parse(json).RootElement[0].EnumerateObject(), key => Assert.Matches("^[a-z0-9_]+$", key.Name));
    });

    [Fact]
    public void RowsAreReadByTheirKeys()
    {
        var rows = Read<EventExchangeMaster>("""
            [{"event_id":4,"event_data":[{"event_item1":7,"new_key":1,"product_data":[{"data_type":98,"data_num":2}]}]}]
            """);
        var goods = rows.Search(4)!.EventData[0];
        Assert.Equal((7, ""), (goods.EventItem1, goods.ExchangeName));
        Assert.Equal((EDataType.EntryTicket, 2), (goods.ProductData[0].DataType, goods.ProductData[0].DataNum));
    }

    /// <summary>
    /// Of two rows with key 2 the later one is dropped, also from Masters, and the rest keep the
    /// order of the text: 2, then 1.
    /// </summary>
    [Fact]
    public void TheFirstRowOfAKeyCounts()
    {
        var costumes = Read<CostumeMaster>("""[{"costume_id":2,"costume_name":"a"},{"costume_id":1},{"costume_id":2,"costume_name":"b"}]""");
        Assert.Equal("a", costumes.Search(2)!.CostumeName);
        Assert.Equal([2, 1], costumes.Masters.Select(row => row.Id));
        Assert.Null(costumes.Search(3));
    }

    /// <summary>
    /// Search takes the difficulty here, so 2 finds the row whose id is 9.
    /// </summary>
    [Fact]
    public void RankRewardsAreFoundByDifficulty()
        => Assert.Equal(9, Read<RankRewardMaster>("""[{"id":9,"difficulty":2}]""").Search(2)!.Id);

    private static MasterData<T> Read<T>(string json) where T : class, IMasterData
        => new(MasterCatalogue.Tables.OfType<MasterTable<T>>().Single().Read(Encoding.UTF8.GetBytes(json)));
}
