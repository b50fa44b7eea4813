using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Server;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App;

/// <summary>Runs ahead of the real time by as much as it takes to be on a certain day of an event.</summary>
internal sealed class EventTime(TimeSpan ahead) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;

    /// <summary>The next time that an event of this kind comes to that day; its first day is 1.</summary>
    public static EventTime Of(EEventType type, int day)
    {
        var now = System.GetUtcNow().ToUnixTimeSeconds();
        var moments = from one in Tables.Read(ContentFolder.Host, CryptKeys.Read(ContentFolder.Host)).Of<EventMaster>().Masters
                      where one.EventType == type
                      select one.StartDate + (day - 1) * JapanTime.DaySeconds;
        return new(TimeSpan.FromSeconds(moments.First(moment => moment >= now) - now));
    }
}
