/*
 * Gives the daily login rewards and reports them to the client. Daily lets the first request of a
 * day through, Stamp advances one sheet and builds its list of days, and MessageOf reads today's
 * reward back out of that list. The count in State.LoginBonuses is the only progress kept per
 * sheet, so the next place follows from it alone.
 */
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Daily;

/// <summary>Once a day each sheet in force gives the reward of its next place. All of it goes to the present box.</summary>
public sealed class LoginBonusRules(Texts texts)
{
    public DailyResponse Daily(DailyRequest request, Player player)
    {
        if (player.State.LoginBonusDay == player.Today) return new([], [], [], [], false);
        player.State.LoginBonusDay = player.Today;
        var sheets = player.Tables.Of<LoginBonusMaster>().Masters
            .Where(sheet => sheet.IsInForce(player.Now))
            .ToLookup(static sheet => sheet.LoginBonusType);
        // Stamp changes state, so each sheet must pass through it exactly once; the spreads run
        // these queries a single time. Normal sheets start over after their last place, while a
        // Sequential sheet is filtered out before Stamp once its count reaches its length.
        return new(
            [.. from sheet in sheets[ELoginBonusType.Normal]
                let days = Stamp(sheet, player)
                select new DailyResponse.LoginBonusDetail(sheet.Id, MessageOf(days, player), days)],
            [],
            [.. from sheet in sheets[ELoginBonusType.Sequential]
                where player.State.LoginBonuses.GetValueOrDefault(sheet.Id) < sheet.RewardData.Length
                let days = Stamp(sheet, player)
                select new DailyResponse.SequentialLoginBonusDetail(
                    sheet.LoginBonusName, sheet.StartDate, sheet.EndDate, MessageOf(days, player), sheet.Priority, sheet.ResourceSubId, days)],
            [], false);
    }

    private static DailyResponse.DayDataDetail[] Stamp(LoginBonusMaster sheet, Player player)
    {
        var given = player.State.LoginBonuses.GetValueOrDefault(sheet.Id);
        // With 7 rewards, a count of 6 gives place 6 and a count of 7 gives place 0 again. The
        // sheet needs at least one reward, as a remainder by zero throws.
        var today = given % sheet.RewardData.Length;
        player.State.LoginBonuses[sheet.Id] = given + 1;
        player.Goods.Present(sheet.RewardData[today], sheet.LoginBonusName);
        return [.. sheet.RewardData.Select((reward, place) => new DailyResponse.DayDataDetail(
            place + 1, (int)StatusOf(place, today), (int)reward.DataType, reward.DataId, reward.DataNum))];
    }

    private static ELoginBonusStatus StatusOf(int place, int today) =>
        place < today ? ELoginBonusStatus.Done : place == today ? ELoginBonusStatus.Today : ELoginBonusStatus.Yet;

    private string MessageOf(DailyResponse.DayDataDetail[] days, Player player)
    {
        // Finds a day without fail, since Stamp's remainder lies within the sheet and so marks
        // exactly one place as Today.
        var today = days.First(static day => day.status == (int)ELoginBonusStatus.Today);
        return texts.Fill("LoginBonusGot", ("Name", player.Tables.Describe((EDataType)today.data_type, today.data_id).Name), ("Num", $"{today.data_num:N0}"));
    }
}
