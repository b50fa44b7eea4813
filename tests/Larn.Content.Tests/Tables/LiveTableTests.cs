using System.Text.Json;
using Larn.Content.Music;
using Larn.Content.Tables;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tests.Tables;

public class LiveTableTests
{
    /// <summary>Whoever changes a song finds here what the table has to say now.</summary>
    [Fact]
    public void OnlyAFullComboBringsTheBestRank()
    {
        var rows = new TableReader(Repository.Path("content/tables/live.csv"), typeof(LiveMaster), new Problems()).Read();
        var patterns = Patterns.Read(Repository.Path("content/scores/patterns.txt"));
        foreach (var song in JsonSerializer.SerializeToElement(rows).Deserialize<LiveMaster[]>(MasterTable.Json)!.GroupBy(live => live.MusicId))
        {
            var chart = new ChartMaker(new Arrangement(Score.Read(Repository.Path($"content/scores/songs/{song.Key}.txt")), patterns)).Make();
            foreach (var (stage, notes) in song.SelectMany(live => live.StageData.Zip(chart.Blocks)))
            {
                Assert.Equal(ELiveRank.S, stage.ComboRankOf(notes.Count));
                Assert.Equal(ELiveRank.A, stage.ComboRankOf(notes.Count - 1));
            }
        }
    }
}
