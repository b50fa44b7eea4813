using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Records;

/// <summary>LP come back one by one, counted from a date that the server sets.</summary>
public sealed partial class PlayerData
{
    private int recovered;
    private int countedWith;
    private bool isLpNoticeDue;

    /// <summary>Game time from which recovery counts.</summary>
    public ReactiveProperty<int> LpRecoverDate { get; } = new();
    /// <summary>Seconds until the next LP; 0 when they are full.</summary>
    public ReactiveProperty<int> RecoveryRemainTime { get; } = new();

    /// <summary>Off while a live runs.</summary>
    public bool IsEnableCalcLp { get; set; } = true;

    public int NowLpForView => Math.Clamp(NowLp.Value, 0, ViewMaxLp);

    /// <summary>Tells in how many seconds LP will be full, so that a notice can be set for then; 0 takes it back.</summary>
    public event Action<int>? LpFullExpected;

    /// <summary>Seconds for one LP at this time; 0 while the masters are not there.</summary>
    public int LpRecoverySec => Tables.CampaignMaster.LpRecoverySeconds(Tables.DefineMaster, Clock.Now);

    /// <summary>Lets the clock run with every frame.</summary>
    public IDisposable RunLpClock() => Observable.EveryUpdate().Subscribe(_ => Tick());

    /// <summary>Takes over what an answer says: the LP that the player had at the given game time.</summary>
    public void SetLp(int now, int max, int recoverDate)
    {
        MaxLp.Value = max;
        NowLp.Value = now;
        // The count starts again even from the same date.
        LpRecoverDate.OnNext(recoverDate);
    }

    public void CalcLp()
    {
        var (missing, interval) = (MaxLp.Value - NowLp.Value, LpRecoverySec);
        // What came back before a campaign began or ended stays as it is.
        if (interval != countedWith && recovered > 0) LpRecoverDate.OnNext(LpRecoverDate.Value + recovered * countedWith);
        countedWith = interval;
        if (missing <= 0 || interval < 1)
        {
            RecoveryRemainTime.Value = 0;
            return;
        }
        var (points, seconds) = Math.DivRem(Clock.Now - LpRecoverDate.Value, interval);
        RecoveryRemainTime.Value = interval - seconds;

        var gain = Math.Min(points - recovered, missing);
        if (gain < 1) return;
        recovered += gain;
        NowLp.Value += gain;
        if (gain == missing) LpFullExpected?.Invoke(0);
    }

    /// <summary>Hours, minutes and seconds until LP are full.</summary>
    public string GetMaxLpRecoveryTime() => BoostData.GetBoostTime(SecondsUntilFull);

    public void SetLocalPush()
    {
        isLpNoticeDue = false;
        LpFullExpected?.Invoke(SecondsUntilFull);
    }

    private int SecondsUntilFull => NowLp.Value < MaxLp.Value ? RecoveryRemainTime.Value + LpRecoverySec * (MaxLp.Value - NowLp.Value - 1) : 0;

    private void Tick()
    {
        if (!IsEnableCalcLp) return;
        CalcLp();
        if (isLpNoticeDue) SetLocalPush();
    }

    private void SetNowLp(int value)
    {
        // Recovery begins when LP stop being full.
        if (profile.now_lp >= MaxLp.Value && value < MaxLp.Value) LpRecoverDate.OnNext(Clock.Now);
        profile.now_lp = value;
    }

    private void RestartRecovery(int date)
    {
        profile.lp_recover_date = date;
        recovered = 0;
        isLpNoticeDue = true;
    }
}
