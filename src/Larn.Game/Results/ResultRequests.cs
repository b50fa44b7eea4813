/*
 * Turns a finished play into the request that reports it, taking the stage's id from the live by
 * difficulty; First throws if the live has no stage of that difficulty.
 */
using Larn.Game.Rhythm;
using Larn.Protocol.Definitions;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Results;

/// <summary>
/// Arguments go by position and many neighbours are plain counts, so keep their order in step with
/// the request's.
/// </summary>
public static class ResultRequests
{
    /// <summary>How a live ended, as the server is told.</summary>
    public static FinishLiveRequest ToRequest(
        this ResultRequestParameter play, LiveMaster live, LarnDefines.EDifficulty difficulty, LarnDefines.ELiveResult result) => new(
        live.Id, live.StageData.First(stage => stage.Difficulty == difficulty).StageId, (int)result,
        play.ContinueNum, play.Score, play.Time, play.RemainingHp,
        play.ExcellentCount, play.GreatCount, play.GoodCount, play.BadCount, play.MissCount, play.BadTimeDatas, play.MissTimeDatas,
        play.Combo, play.FullCombo, play.FullExcellent,
        Array.ConvertAll(play.ActiveSkillDatas,
            static skill => new FinishLiveRequest.ActiveSkillDataDetail(skill.ActiveSkillId, skill.UserUnitId, skill.Time)));
}
