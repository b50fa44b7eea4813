using Larn.Protocol.Requests;

namespace Larn.Game.Rhythm;

/// <summary>What the server is told of a live that has ended.</summary>
/// <param name="Time">Seconds played.</param>
/// <param name="BadTimeDatas">Chart time of each Bad in milliseconds; likewise the misses.</param>
public sealed record ResultRequestParameter(
    int ContinueNum, int Score, int Time, int RemainingHp,
    int ExcellentCount, int GreatCount, int GoodCount, int BadCount, int MissCount,
    int Combo, bool FullCombo, bool FullExcellent,
    int[] BadTimeDatas, int[] MissTimeDatas, ResultRequestParameter.ActiveSkillDataDetail[] ActiveSkillDatas)
{
    /// <summary>One time that a card's skill came into force, in milliseconds of the chart.</summary>
    public sealed record ActiveSkillDataDetail(int ActiveSkillId, long UserUnitId, int Time);

    /// <summary>Of telling the server. It is saved with the result, so that one sent again after a restart counts once.</summary>
    public long ActionNumber { get; init; } = RequestBase.NewActionNumber();
}
