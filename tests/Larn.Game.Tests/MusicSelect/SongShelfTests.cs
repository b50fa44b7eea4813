/*
 * Checks which songs the shelf offers and which of their stages are open. Shelf builds one from
 * mission texts and songs with two known schedules, and Fill then joins it with the player's
 * records. Songs come from TestSongs, whose default schedule is the open one here.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.MusicSelect;

public class SongShelfTests
{
    /// <summary>
    /// These are schedule ids. Always must stay 1, the default of TestSongs.Live, or songs made
    /// without a schedule would close.
    /// </summary>
    private const int Always = 1, Never = 2;

    [Theory]
    [InlineData("1 2 3*", "PlayerLevel 5:3")]
    [InlineData("1 2 3*", "LiveClear 0@1:3")]
    [InlineData("1 2 3*", "LiveClear 2@1:3")]
    [InlineData("1 2 4*", "PlayerLevel 5:4")]
    [InlineData("1 2", "LiveClear 1@1:4", "PlayerLevel 5:3")]
    [InlineData("1 2 3*", "LiveClear 3@1:4", "PlayerLevel 5:3")]
    [InlineData("1 2 3*", "PlayerLevel 5:2", "PlayerLevel 9:3")]
    [InlineData("1 2 3*", "PlayerLevel x:4", "PlayerLevel 9:3")]
    [InlineData("1 2", "PlayerLevel 5:0")]
    [InlineData("1 2", "PlayerLevel 5:99")]
    public void TheSongThatOpensNextComesLast(string expected, params string[] missions)
    {
        // Songs 1 and 2 are open from the start; 3 and 4 need a mission, and 4 may be shown locked
        // even with a closed schedule. A mission for a song that is open already, like 2, or whose
        // parameter is no number, like "x", is passed over for the next one. Song 99 does not
        // exist, so nothing locked is added for it.
        var shelf = Shelf(missions, TestSongs.Live(0), TestSongs.Live(1), TestSongs.Live(2),
            TestSongs.Live(3) with { Unconditional = 0 }, TestSongs.Live(4, schedule: Never) with { Unconditional = 0 });
        Assert.Equal(expected,
            string.Join(" ", shelf.Fill([]).Where(static song => song.Id > 0).Select(static song => $"{song.Id}{(song.IsLocked ? "*" : "")}")));
    }

    [Fact]
    public void ARecordOpensASongButNoClosedSchedule()
    {
        // Song 1 is open only through its record. Song 2 has a schedule without times and song 3
        // one that is not in the table.
        var (kept, closed, unscheduled) = (TestSongs.Live(1) with { Unconditional = 0 }, TestSongs.Live(2, schedule: Never),
            TestSongs.Live(3, schedule: 99));
        // Of two records for one song the first counts, hence 7 clears and not 8. The clear of
        // song 2 does not get past its schedule, and the record of song 50 has no song to go with.
        var songs = Shelf([], kept, closed, unscheduled).Fill([TestSongs.Record(1, clears: 7), TestSongs.Record(1, clears: 8),
            TestSongs.Record(2, clears: 1), TestSongs.Record(50, clears: 1)]);
        Assert.Equal(("1", 7), (songs.Ids(), songs[0].StageOf(SongTab.Hard)!.Record.clear_num));
    }

    [Fact]
    public void ClearsOpenExpertAndTheMovie()
    {
        var (untouched, cleared) = (new Song(TestSongs.Live(1)), new Song(TestSongs.Live(1), TestSongs.Record(1, clears: 1)));
        var running = new EventMaster { LiveData = [new() { LiveId = 1 }] };
        // Expert opens by a clear of Hard or by a running event that has the song; LiveView stays
        // closed after that one clear.
        Assert.Equal([true, false, true, true, false],
            [untouched.IsOpen(SongTab.Hard, null), untouched.IsOpen(SongTab.Expert, null), untouched.IsOpen(SongTab.Expert, running),
                cleared.IsOpen(SongTab.Expert, null), cleared.IsOpen(SongTab.LiveView, null)]);
        // A closed stage is not new, so Expert becomes new only once the clear has opened it.
        Assert.Equal([true, false, true], [untouched.IsNew(SongTab.Hard), untouched.IsNew(SongTab.Expert), cleared.IsNew(SongTab.Expert)]);
        Assert.Null(untouched.StageOf(SongTab.Hard)!.RankOf(ERankType.Score));
    }

    /// <summary>
    /// The song table and both schedules are rebuilt for each shelf, at the fixed time 1000. Never
    /// has no schedule data, so no moment falls within it.
    /// </summary>
    private static SongShelf Shelf(string[] missions, params LiveMaster[] lives)
    {
        var schedules = new MasterData<ScheduleMaster>(
            new ScheduleMaster
            {
                Id = Always, ScheduleData = [new() { EndDate = int.MaxValue, StartTime = "0:0:0", EndTime = "23:59:59", Week = "1111111" }],
            },
            new ScheduleMaster { Id = Never });
        return new(new(lives), schedules, missions.Select(Mission), now: 1000);
    }

    /// <summary>"KIND PARAMETER:SONG"</summary>
    private static MainMissionMaster Mission(string text)
    {
        // "LiveClear 2@1:3" splits into the kind, "2@1" and song 3; the parameter itself must hold
        // no space or colon.
        var parts = text.Split(' ', ':');
        return new()
        {
            MissionType = Enum.Parse<EMissionType>(parts[0]), MissionParam = parts[1], RewardData = [new() { UnlockLiveId = int.Parse(parts[2]) }],
        };
    }
}
