using Larn.Game.Results;
using Larn.Game.Rhythm;

namespace Larn.Game.Live;

/// <summary>
/// Writes a live down so that it outlives the program: first how far it is, then, once the last note is judged, its result,
/// which nothing of the same live replaces. Only lives that cost something are written.
/// </summary>
public sealed class LiveRecorder(PlayContext context)
{
    private bool IsWanted => context is { LiveMode: ELiveMode.Normal, IsTrial: false } && OpenLive.DataType != ESuspendedDataType.Result;

    public void SaveSuspendData()
    {
        if (TakeDown()) OpenLive.Save();
    }

    /// <summary>For a program that ends without a word.</summary>
    public void Autosave()
    {
        if (TakeDown()) OpenLive.Autosave();
    }

    public void SaveResultData()
    {
        if (!IsWanted) return;
        OpenLive.DataType = ESuspendedDataType.Result;
        OpenLive.Result = CreateResult();
        OpenLive.Save();
    }

    public FinishedLive CreateResult() => new(
        context.LiveMaster, context.MusicMaster, context.SupportMember, context.Difficulty, CreateResultRequestParameter(), context.EventParameter);

    public ResultRequestParameter CreateResultRequestParameter() => new(
        context.ContinueNum, (int)context.Score, (int)context.ElapsedGameTime, (int)decimal.Ceiling(context.HP),
        context.JudgeCount[0], context.JudgeCount[1], context.JudgeCount[2], context.JudgeCount[3], context.JudgeCount[4],
        context.MaxCombo, context.IsFullCombo(), context.IsFullExcellent(),
        [.. context.BadMilliSecList], [.. context.MissMilliSecList], [.. context.ActiveSkillDataDetailList]);

    private bool TakeDown()
    {
        if (!IsWanted) return false;
        context.DiamondNum = Player.Goods.Diamonds;
        OpenLive.DataType = ESuspendedDataType.Suspend;
        OpenLive.Play = context;
        return true;
    }
}
