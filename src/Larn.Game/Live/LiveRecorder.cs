using Larn.Game.Data.Player;
using Larn.Game.Results;

namespace Larn.Game.Live;

/// <summary>
/// Writes a live down so that it outlives the program: first how far it is, then, once the last note is judged, its result,
/// which nothing of the same live replaces. Only lives that cost something are written.
/// </summary>
public sealed class LiveRecorder(RhythmGameDataContext context)
{
    private static SuspendedData Record => LarnPlayData.Instance.SuspendedData;
    private static UserData User => LarnPlayData.Instance.UserData;

    public static int Diamonds => User.PaidDiamond.Value + User.FreeDiamond.Value;

    private bool IsWanted => context.LiveMode == ELiveMode.Normal && Record.DataType != ESuspendedDataType.Result;

    public void SaveSuspendData()
    {
        if (TakeDown()) LarnSaveData.SaveSuspendedData();
    }

    /// <summary>For a program that ends without a word.</summary>
    public void Autosave()
    {
        if (TakeDown()) LarnSaveData.AutosaveSuspendedData();
    }

    public void SaveResultData()
    {
        if (!IsWanted) return;
        Record.DataType = ESuspendedDataType.Result;
        Record.ResultSceneContext = new(
            context.LiveMaster, context.MusicMaster, context.SupportMember, context.Difficulty, CreateResultRequestParameter(), context.EventParameter);
        LarnSaveData.SaveSuspendedData();
    }

    public ResultRequestParameter CreateResultRequestParameter() => new(
        context.ContinueNum, (int)context.Score, (int)context.ElapsedGameTime, (int)decimal.Ceiling(context.HP),
        context.JudgeCount[0], context.JudgeCount[1], context.JudgeCount[2], context.JudgeCount[3], context.JudgeCount[4],
        context.MaxCombo, context.IsFullCombo(), context.IsFullExcellent(),
        [.. context.BadMilliSecList], [.. context.MissMilliSecList], [.. context.ActiveSkillDataDetailList]);

    private bool TakeDown()
    {
        if (!IsWanted) return false;
        context.DiamondNum = Diamonds;
        (Record.DataType, Record.RhythmGameDataContext) = (ESuspendedDataType.Suspend, context);
        return true;
    }
}
