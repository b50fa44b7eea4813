using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventMaster : IMasterData
{
    [JsonPropertyName("id")]
    public int Id { get; init; }

    /// <summary>Whose pictures it has: an event that comes again looks the same.</summary>
    public int ResourceId { get; init; }
    public string EventName { get; init; } = "";
    public EEventType EventType { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int DisplayEndDate { get; init; }
    public string TokenName { get; init; } = "";
    public int ScenarioId { get; init; }
    public int SpecialMissionFlag { get; init; }
    public int PreviewId { get; init; }
    public int LpSelectDisplay { get; init; }
    public LiveDataDetail[] LiveData { get; init; } = [];
    public PointRewardDataDetail[] PointRewardData { get; init; } = [];
    public RankingRewardDataDetail[] RankingRewardData { get; init; } = [];
    public SpecialUnitDataDetail[] SpecialUnitData { get; init; } = [];

    /// <summary>There is something to see or to do; its lives may be over.</summary>
    public bool IsShown(long now) => StartDate <= now && now < DisplayEndDate;

    public bool IsRunning(long now) => StartDate <= now && now < EndDate;

    /// <summary>The event runs, and the live is one of its own.</summary>
    public bool Holds(int liveId, long now) => IsRunning(now) && Lists(liveId);

    public bool Lists(int liveId) => LiveData.Any(live => live.LiveId == liveId);

    /// <summary>Whether the live is paid with the event's tokens; all others cost LP.</summary>
    public bool TakesTokensFor(int liveId) => EventType is not (EEventType.ItemExchange or EEventType.Vote) && Lists(liveId);

    /// <summary>The special cards that are among these, as they were or evolved: each counts once.</summary>
    public IEnumerable<SpecialUnitDataDetail> SpecialCardsAmong(int[] unitIds, IMasters tables) => SpecialUnitData.Where(special =>
        unitIds.Contains(special.UnitId) || tables.Of<UnitEvoMaster>().Search(special.UnitId) is { } step && unitIds.Contains(step.EvoUnitId));

    /// <summary>What a place in the ranking is worth.</summary>
    public IEnumerable<Parcel> RewardsOf(int place) =>
        RankingRewardData.Where(row => row.RankFrom <= place && place <= row.RankTo).SelectMany(static row => row.RewardData);

    public StageDataDetail? StageOf(int liveId, int stageId) =>
        LiveData.FirstOrDefault(live => live.LiveId == liveId)?.StageData.FirstOrDefault(stage => stage.StageId == stageId);

    public sealed record LiveDataDetail
    {
        public int LiveId { get; init; }
        public StageDataDetail[] StageData { get; init; } = [];
    }

    public sealed record StageDataDetail
    {
        public int StageId { get; init; }
        public int BasePoint { get; init; }
        public ScoreRankPointDetail[] ScoreRankPoint { get; init; } = [];
        public int BaseToken { get; init; }
        public PlayTokenDataDetail[] PlayTokenData { get; init; } = [];

        /// <summary>What a play at a rate of so many 10,000ths takes.</summary>
        public int TokensFor(int rate) => BaseToken * rate / 10000;
    }

    public sealed record ScoreRankPointDetail
    {
        public ELiveRank RankId { get; init; }
        public int Rate { get; init; }
    }

    public sealed record PlayTokenDataDetail
    {
        public int DecToken { get; init; }
        public int Rate { get; init; }
    }

    public sealed record PointRewardDataDetail
    {
        public int RewardId { get; init; }
        public string RewardName { get; init; } = "";
        public int EventPoint { get; init; }
        public Parcel[] RewardData { get; init; } = [];
    }

    public sealed record RankingRewardDataDetail
    {
        public int RankFrom { get; init; }
        public int RankTo { get; init; }
        public Parcel[] RewardData { get; init; } = [];
    }

    public sealed record SpecialUnitDataDetail
    {
        public int UnitId { get; init; }
        public int BonusPoint { get; init; }
        public int BonusToken { get; init; }
    }
}
