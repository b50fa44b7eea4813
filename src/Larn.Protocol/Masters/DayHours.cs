namespace Larn.Protocol.Masters;

/// <summary>A part of every day, in whole hours of Japan's time. It may run over midnight; from an hour to the same hour is the whole day.</summary>
internal static class DayHours
{
    /// <param name="until">The first hour that no longer counts.</param>
    public static bool Contain(int from, int until, long now)
    {
        var hour = JapanTime.At(now).Hour;
        return from < until ? from <= hour && hour < until : from == until || hour >= from || hour < until;
    }
}
