/*
 * Checks how the song list is ordered and narrowed by the player's options. Arrange runs a sorter
 * on one fixed set of songs and returns the ids as text, so that order and selection are compared
 * at once.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.MusicSelect;

public class SongSorterTests
{
    /// <summary>
    /// Song 6 is of the Main category but belongs to this event, so the usual list leaves it out.
    /// Song 5 is an event song of no running event and shows in neither list.
    /// </summary>
    private static readonly EventMaster Shown = new() { LiveData = [new() { LiveId = 7 }, new() { LiveId = 6 }] };

    /// <summary>
    /// Songs 1 and 3 share a score of 50, but their display order is the reverse of their ids. The
    /// expected lists put 1 before 3 in both directions by score, so a tie does not turn round.
    /// </summary>
    private static readonly Song[] Songs =
    [
        TestSongs.Played(1, order: 3, highscore: 50), TestSongs.Played(2, order: 1, highscore: 90), TestSongs.Played(3, order: 2, highscore: 50),
        new(TestSongs.Live(4, order: 4, attribute: EAttribute.Moon), TestSongs.Record(4, 1, 70, 4, 4, 4)),
        new(TestSongs.Live(5, category: ELiveCategory.Event)),
        new(TestSongs.Live(6)), new(TestSongs.Live(7, category: ELiveCategory.Event)),
    ];

    [Theory]
    [InlineData(SongOrder.Default, false, "2 3 1 4")]
    [InlineData(SongOrder.Default, true, "4 1 3 2")]
    [InlineData(SongOrder.HighScore, true, "2 4 1 3")]
    [InlineData(SongOrder.HighScore, false, "1 3 4 2")]
    [InlineData(SongOrder.Name, false, "1 2 3 4")]
    public void Ordered(SongOrder order, bool isDescending, string expected) =>
        Assert.Equal(expected, Arrange(new() { Order = order, IsDescending = isDescending }));

    /// <summary>
    /// No song has an Easy stage, so that list is empty. LiveView keeps all four in display order.
    /// </summary>
    [Fact]
    public void WithoutTheStageASongLeavesItsOrder() =>
        Assert.Equal(("", "2 3 1 4"),
            (Arrange(new() { Order = SongOrder.Level }, SongTab.Easy), Arrange(new() { Order = SongOrder.Level }, SongTab.LiveView)));

    [Fact]
    public void Narrowed()
    {
        Assert.Equal("4", Arrange(new() { Attributes = [EAttribute.Moon] }));
        // Song 4 has reached rank 4 in each goal and drops out; the others have rank 0.
        Assert.Equal("2 3 1", Arrange(new() { OpenGoals = [ERankType.Score, ERankType.Clear] }));
        // The event list ignores attribute, order and direction.
        Assert.Equal("6 7", Arrange(new() { IsEvent = true, Attributes = [EAttribute.Moon], Order = SongOrder.Name, IsDescending = true }));
    }

    private static string Arrange(SongListOptions options, SongTab tab = SongTab.Hard) =>
        new SongSorter(new(), Shown).Arrange(Songs, options, tab).Ids();
}
