/*
 * Tells whether a schedule group is open at a given game time. IsOpen turns the time into a
 * Japanese date and clock time once, then looks for one row whose date range, daily hours and
 * weekday all fit. A group without rows is closed.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record ScheduleMaster : IMasterData
{
    [JsonPropertyName("schedule_group_id")]
    public int Id { get; init; }
    public ScheduleDataDetail[] ScheduleData { get; init; } = [];

    public bool IsOpen(long now)
    {
        var time = JapanTime.At(now);
        // Both dates are exclusive, while the clock times in IsOpenAt are inclusive. The dates
        // come first, so the clock texts of a row outside its range aren't parsed.
        return ScheduleData.Any(row => row.StartDate < now && now < row.EndDate && row.IsOpenAt(time));
    }

    public sealed record ScheduleDataDetail
    {
        public int ScheduleId { get; init; }
        public int StartDate { get; init; }
        public int EndDate { get; init; }
        public string StartTime { get; init; } = "";
        public string EndTime { get; init; } = "";

        /// <summary>A digit a weekday from Saturday back to Sunday; 1 is open.</summary>
        public string Week { get; init; } = "";

        /// <summary>
        /// DayOfWeek runs from 0 for Sunday to 6 for Saturday, so Sunday reads the last digit and
        /// Saturday the first: "1000001" is open on weekends only.
        /// </summary>
        internal bool IsOpenAt(DateTime time)
            => Clock(StartTime) <= time.TimeOfDay && time.TimeOfDay <= Clock(EndTime) && Week[6 - (int)time.DayOfWeek] == '1';

        /// <summary>
        /// Needs hours, minutes and seconds, as in "05:30:00"; fewer parts or an empty text throw.
        /// "24:00:00" becomes a whole day, which as an end time includes the day's last moment.
        /// </summary>
        private static TimeSpan Clock(string text)
        {
            var parts = Array.ConvertAll(text.Split(':'), part => int.Parse(part, CultureInfo.InvariantCulture));
            return new(parts[0], parts[1], parts[2]);
        }
    }
}
