/*
 * Takes one deed book through five turns on four days in two weeks, and checks its sums for ever,
 * for the day and for the week.
 */
using Larn.Server.Missions;

namespace Larn.Server.Tests.Missions;

public sealed class DeedBookTests
{
    [Fact]
    public void DaysAndWeeksBeginAnew()
    {
        var record = new DeedRecord();
        var deeds = new DeedBook(record);
        foreach (var (day, week) in ((int, int)[])[(10, 1), (11, 1), (11, 1), (12, 2), (14, 2)])
        {
            deeds.Turn(day, week);
            deeds.Count(Deed.ClearLive, of: 7, grade: day % 2);
        }
        Assert.Equal((5, 1, 2), Sums(Deed.ClearLive));
        // Day 11 is turned to twice but gives one log-in, hence 4 and not 5.
        Assert.Equal((4, 1, 2), Sums(Deed.LogIn));
        // Day 13 is missing, so the row begins again at 1.
        Assert.Equal((2, 1), (deeds.Sum(Deed.ClearLive, counts: static count => count.Grade == 1), deeds.DaysInRow));

        (int, int, int) Sums(Deed deed) => (deeds.Sum(deed), deeds.Sum(deed, Period.Day), deeds.Sum(deed, Period.Week));
    }
}
