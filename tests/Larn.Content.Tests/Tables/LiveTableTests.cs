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
    public void OnlyAFullComboBringsTheBestRank()
    {
        foreach (var song in Read<LiveMaster>("live").GroupBy(live => live.MusicId))
        {
            var chart = Chart(song.Key);
            foreach (var (stage, notes) in song.SelectMany(live => live.StageData.Zip(chart.Blocks)))
            {
                var ranks = (stage.ComboRankOf(notes.Count), stage.ComboRankOf(notes.Count - 1));
                Assert.True(ranks == (ELiveRank.S, ELiveRank.A), $"Song {song.Key} has {notes.Count} notes on {stage.Difficulty}");
            }
        }
    }

    [Fact]
    public void SkillsLastForTheLongestSong()
    {
        var notes = Read<LiveMaster>("live").Select(live => live.MusicId).Distinct().Max(song => Chart(song).Blocks.Max(block => block.Count));
        Assert.All(Read<ActiveSkillMaster>("active_skill").SelectMany(skill => skill.LevelData),
            level => Assert.InRange(level.Gauge * level.ValidCount, notes, int.MaxValue));
    }

    private static T[] Read<T>(string table) => JsonSerializer.SerializeToElement(
        new TableReader(Repository.Path($"content/tables/{table}.csv"), typeof(T), new Problems()).Read()).Deserialize<T[]>(MasterTable.Json)!;

    private static Chart Chart(int song) =>
        new ChartMaker(new Arrangement(Score.Read(Repository.Path($"content/scores/songs/{song}.txt")), Patterns)).Make();
}
