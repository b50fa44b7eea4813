using Larn.Protocol;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui;

/// <summary>Texts that many screens share.</summary>
public static class GameTexts
{
    /// <summary>A reward's name and number.</summary>
    /// <param name="isDetail">With the card's own name behind its member's.</param>
    public static string GetDataTypeItemName(EDataType type, int subId, int num, bool isDetail = false) => $"{GetName(type, subId, isDetail)}×{num:N0}";

    /// <summary>Time left until a moment of the server's clock, in its largest unit; empty once it has passed.</summary>
    public static string GetRemainTimeText(int limitTime)
    {
        var left = TimeSpan.FromSeconds((long)limitTime - Clock.Now);
        return left switch
        {
            { Days: >= 1 } => Texts.Filled("DaysLeft", ("Count", left.Days)),
            { Hours: >= 1 } => Texts.Filled("HoursLeft", ("Count", left.Hours)),
            { Minutes: >= 1 } => Texts.Filled("MinutesLeft", ("Count", left.Minutes)),
            { Seconds: >= 1 } => Texts.Filled("SecondsLeft", ("Count", left.Seconds)),
            _ => "",
        };
    }

    /// <summary>When that text changes next.</summary>
    public static long GetRemainTimeChange(int limitTime)
    {
        var left = (long)limitTime - Clock.Now;
        var unit = left switch
        {
            >= JapanTime.DaySeconds => JapanTime.DaySeconds,
            >= JapanTime.HourSeconds => JapanTime.HourSeconds,
            >= 60 => 60,
            _ => 1,
        };
        return left < 1 ? long.MaxValue : limitTime - left / unit * unit + 1;
    }

    /// <summary>A last moment as players read it: "12/31（木）21:00まで", with its year where it isn't this one.</summary>
    public static string GetUntilText(int endTime)
    {
        var end = JapanTime.At(endTime);
        var day = end.Year == JapanTime.At(Clock.Now).Year ? $"{end:M/d}" : $"{end:yyyy/M/d}";
        return Texts.Filled("Until", ("Day", day), ("Weekday", Texts["Weekdays"][(int)end.DayOfWeek]), ("Time", $"{end:HH:mm}"));
    }

    /// <summary>From when until when: "12/1(火)15:00～12/31(木)21:00".</summary>
    public static string GetPeriodText(int start, int end)
    {
        return $"{Moment(start)}～{Moment(end)}";

        static string Moment(int seconds) => JapanTime.At(seconds) is var time ? $"{time:M/d}({Texts["Weekdays"][(int)time.DayOfWeek]}){time:HH:mm}" : "";
    }

    private static string GetName(EDataType type, int id, bool isDetail)
    {
        var name = Tables.Describe(type, id).Name;
        return type switch
        {
            EDataType.Unit when isDetail && name != "" => $"{name} {Tables.UnitMaster.Search(id)?.UnitName}",
            EDataType.RealGoods => name.Replace(
                "<girl_name>", Tables.GirlMaster.Search(Player.EventPushGirlId)?.GirlName, StringComparison.Ordinal),
            _ => name,
        };
    }
}
