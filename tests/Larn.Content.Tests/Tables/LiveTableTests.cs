/*
 * Compares hand-kept table values with the charts that the songs really produce. Both tests read a
 * table as records and make the charts anew from the scores, so a changed song or pattern shows up
 * here. The first looks at levels and combo ranks, the second at how long skills last.
 */
using System.Text.Json;
using Larn.Content.Music;
using Larn.Content.Tables;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tests.Tables;

public class LiveTableTests
{
    private static readonly Patterns Patterns = Patterns.Read(Repository.Path("content/scores/patterns.txt"));

    /// <summary>Whoever changes a song finds here what the table has to say now.</summary>
    [Fact]
    public void StagesSayHowHardTheirChartsAreAndOnlyAFullComboBringsTheBestRank()
    {
        // Grouping by song makes each chart only once. Zip pairs stages and blocks by position, so
        // a live's stages must stand in the order of the chart's difficulties. With 300 notes, a
        // combo of 300 must give S and 299 must give A.
        string[] faults =
        [
            .. from song in Read<LiveMaster>("live").GroupBy(live => live.MusicId)
               let chart = Chart(song.Key)
               from live in song
               from stage in live.StageData.Zip(chart.Blocks, (stage, notes) => (Data: stage, Notes: notes.Count, Level: ChartLevel.Of(notes)))
               where (stage.Data.ComboRankOf(stage.Notes), stage.Data.ComboRankOf(stage.Notes - 1)) != (ELiveRank.S, ELiveRank.A)
                   || stage.Data.Level != stage.Level
               select $"live {live.Id} has {stage.Notes} notes and level {stage.Level} on {stage.Data.Difficulty}",
        ];
        Assert.True(faults.Length == 0, $"The combo ranks or levels in tables/live.csv don't fit: {string.Join("; ", faults)}");
    }

    [Fact]
    public void SkillsLastForTheLongestSong()
    {
        // The longest song is the one with the most notes in any of its blocks, not the one that
        // takes the most time.
        var notes = Read<LiveMaster>("live").Select(live => live.MusicId).Distinct().Max(song => Chart(song).Blocks.Max(block => block.Count));
        Assert.All(Read<ActiveSkillMaster>("active_skill").SelectMany(skill => skill.LevelData),
            level => Assert.InRange(level.Gauge * level.ValidCount, notes, int.MaxValue));
    }

    private static T[] Read<T>(string table) => JsonSerializer.SerializeToElement(
        new TableReader(Repository.Path($"content/tables/{table}.csv"), typeof(T), new Problems()).Read()).Deserialize<T[]>(MasterTable.Json)!;

    private static Chart Chart(int song) =>
        new ChartMaker(new Arrangement(Score.Read(Repository.Path($"content/scores/songs/{song}.txt")), Patterns)).Make();
}
