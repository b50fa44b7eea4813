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
        public int ImageNumber { get; init; }
        public string Text { get; init; } = "";

        public bool IsAvailable(int playerLevel, int unitLevel, long now)
            => PlayerLevel <= playerLevel && UnitLevel <= unitLevel && StartDate <= now && now <= EndDate;
    }
}
