using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <summary>Which event there is, by the game clock. An event is shown for a while after it has ended.</summary>
public static class CurrentEvent
{
    public static EventMaster? GetNowEventMaster_Display()
    {
        var now = Clock.Now;
        foreach (var master in Tables.EventMaster.Masters)
            if (master.IsShown(now)) return master;
        return null;
    }

    /// <summary>The event that can still be played.</summary>
    public static EventMaster? GetNowEventMaster() =>
        GetNowEventMaster_Display() is { } master && master.IsRunning(Clock.Now) ? master : null;

    /// <summary>The card is worth more in the event that runs now.</summary>
    public static bool Favours(int unitId) => GetNowEventMaster()?.SpecialCardsAmong([unitId], Tables).Any() == true;

    public static bool CheckHeldPeriod() => GetNowEventMaster() != null;

    /// <summary>The event is over and its ranking not yet final.</summary>
    public static bool CheckAggregate() =>
        GetNowEventMaster_Display() is { } master && master.EndDate <= Clock.Now && Clock.Now < master.SummedAt(Tables.DefineMaster);

    /// <summary>When one begins, ends, has its final ranking or leaves the show: what tells of events looks anew then.</summary>
    public static int NextChange()
    {
        var (now, defines) = (Clock.Now, Tables.DefineMaster);
        return Tables.EventMaster.Masters.SelectMany(one => (int[])[one.StartDate, one.EndDate, one.SummedAt(defines), one.DisplayEndDate])
            .Where(moment => moment > now).DefaultIfEmpty(int.MaxValue).Min();
    }

    /// <summary>The event whose winners can now say where their prize shall go: from the midnight after the ranking is final.</summary>
    public static EventMaster? GetEventMasterExtensionTime() =>
        Tables.EventMaster.Masters.FirstOrDefault(static master => master.GivesPrizes(Tables.DefineMaster, Clock.Now));
}
