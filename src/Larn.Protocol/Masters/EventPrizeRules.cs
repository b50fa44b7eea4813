using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>When an event's ranking is final, and when its prizes can be asked for.</summary>
public static class EventPrizeRules
{
    public static int SummedAt(this EventMaster master, MasterData<DefineMaster> defines) =>
        master.EndDate + defines.GetValue(EDefine.EventRankingSummaryTime) * 60;

    /// <summary>The midnight after the ranking is final.</summary>
    public static int PrizesStart(this EventMaster master, MasterData<DefineMaster> defines) =>
        JapanTime.StartOf(JapanTime.DayOf(master.SummedAt(defines)) + 1);

    /// <summary>Until then players enter for prizes; then the winners are drawn.</summary>
    public static int DrawnAt(this EventMaster master, MasterData<DefineMaster> defines) =>
        master.PrizesStart(defines) + (master.PrizesEnd(defines) - master.PrizesStart(defines)) / 2;

    /// <summary>The last moment to ask for them.</summary>
    public static int PrizesEnd(this EventMaster master, MasterData<DefineMaster> defines) =>
        master.PrizesStart(defines) + defines.GetValue(EDefine.EventMailInputTerm) * 60;

    public static bool GivesPrizes(this EventMaster master, MasterData<DefineMaster> defines, long now) =>
        master.EventType is EEventType.RealToken or EEventType.EntryToken && master.PrizesStart(defines) <= now && now <= master.PrizesEnd(defines);
}
