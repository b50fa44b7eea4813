/*
 * Checks JapanTime's days and weeks on both sides of a Monday's midnight in Japan. Days and weeks
 * are compared as distances from that Monday, so their own numbering does not matter.
 */
namespace Larn.Protocol.Tests;

public sealed class JapanTimeTests
{
    /// <summary>21 December 2026 is a Monday; it begins in Japan at 15 o'clock of Greenwich's Sunday.</summary>
    [Theory]
    [InlineData("2026-12-21 00:00:00", 0, 0)]
    [InlineData("2026-12-20 23:59:59", -1, -1)]
    [InlineData("2026-12-21 23:59:59", 0, 0)]
    [InlineData("2026-12-27 12:00:00", 6, 0)]
    [InlineData("2026-12-28 00:00:00", 7, 1)]
    public void DaysAndWeeksBeginAtJapansMidnight(string time, int days, int weeks)
    {
        var monday = (int)new DateTimeOffset(2026, 12, 20, 15, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        var date = DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);
        var seconds = JapanTime.SecondsOf(date);

        Assert.Equal(date, JapanTime.At(seconds));
        Assert.Equal((days, weeks), (JapanTime.DayOf(seconds) - JapanTime.DayOf(monday), JapanTime.WeekOf(seconds) - JapanTime.WeekOf(monday)));
        Assert.Equal(monday, JapanTime.StartOf(JapanTime.DayOf(monday)));
        // At midnight itself the next day is a whole day away, not the same moment. One second
        // before the Monday, the next day and the next week both begin with it.
        Assert.Equal(monday + (days + 1) * JapanTime.DaySeconds, JapanTime.NextDay(seconds));
        Assert.Equal(monday + (weeks + 1) * 7 * JapanTime.DaySeconds, JapanTime.NextWeek(seconds));
    }
}
