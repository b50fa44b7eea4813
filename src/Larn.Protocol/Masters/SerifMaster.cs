using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record SerifMaster : IMasterData
{
    [JsonPropertyName("girl_id")]
    public int Id { get; init; }
    public SerifDataDetail[] SerifData { get; init; } = [];

    public sealed record SerifDataDetail
    {
        public int PlayerLevel { get; init; }
        public int UnitLevel { get; init; }
        public int StartDate { get; init; }
        public int EndDate { get; init; }

        /// <summary>The hours of the day in which she says it; both 0 for all of them.</summary>
        public int FromHour { get; init; }
        public int UntilHour { get; init; }
        public int ImageNumber { get; init; }
        public string Text { get; init; } = "";

        /// <summary>Not a line for every hour, but for this one.</summary>
        public bool IsOfTheHour => FromHour != UntilHour;

        public bool IsAvailable(int playerLevel, int unitLevel, long now)
            => PlayerLevel <= playerLevel && UnitLevel <= unitLevel && StartDate <= now && now <= EndDate
            && DayHours.Contain(FromHour, UntilHour, now);
    }
}
