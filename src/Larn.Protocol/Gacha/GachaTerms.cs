using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Gacha;

/// <summary>What draws cost, how often they are allowed and what they bring besides cards; the server decides by what the client shows.</summary>
public static class GachaTerms
{
    /// <summary>The result has room for so many.</summary>
    public const int MostCards = 10;

    /// <summary>Tickets of all gachas are one purse, kept under this id.</summary>
    public const int TicketId = 1;

    /// <param name="isPaid">For paid diamonds alone: the draw of the day, or the special one.</param>
    public static bool Allows(this GachaMaster gacha, int number, bool isPaid) => (gacha.GachaType, isPaid) switch
    {
        (EGachaType.Paid10, _) => isPaid && number == MostCards,
        (_, true) => number == 1 && gacha is { PaidAmount: > 0, PaidRestriction: EPaidRestriction.EverydayN },
        (EGachaType.Medal, _) => number is > 0 and <= MostCards,
        _ => number is 1 or MostCards,
    };

    /// <summary>How often the draw for paid diamonds is still open, today or for as long as the gacha is.</summary>
    /// <param name="count">Of such draws; with a daily limit those of the last day.</param>
    public static int PaidDrawsLeft(this GachaMaster gacha, int count, int lastDate, long now) => gacha.PaidRestriction switch
    {
        EPaidRestriction.EverydayN when JapanTime.DayOf(lastDate) != JapanTime.DayOf(now) => gacha.RestrictionValue,
        0 => 0,
        _ => Math.Max(0, gacha.RestrictionValue - count),
    };

    public static int RoundOf(this GachaBonusMaster bonus) => bonus.BonusData.Select(static one => one.BonusCount).DefaultIfEmpty().Max();

    /// <summary>What the draw of this number, counted from 1, brings besides its card. The counts begin again after the highest.</summary>
    public static IEnumerable<GachaBonusMaster.BonusDataDetail> At(this GachaBonusMaster bonus, int draw)
    {
        if (bonus.RoundOf() is not (> 0 and var length)) return [];
        var (round, before) = Math.DivRem(draw - 1, length);
        return bonus.BonusData.Where(one => one.BonusCount == before + 1 && (one.ReceiveNum == 0 || round < one.ReceiveNum));
    }

    /// <summary>Draws until the next tickets; 0 when none are to come.</summary>
    public static int UntilTickets(this GachaBonusMaster bonus, int drawn) => Enumerable.Range(1, 2 * bonus.RoundOf())
        .FirstOrDefault(more => bonus.At(drawn + more).Any(static one => one.DataType == EDataType.ExchangeTicket));
}
