/*
 * Hands out the login bonus through the present box and describes the sheets for the client. Daily
 * lets one call a day through, counts it, and has Stamp give the reward at the place which that
 * count points to. The same count drives both sheets: the regular one by its remainder, the first
 * week's directly until it runs out.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Presents;

/// <summary>
/// One login bonus a day. A sheet of ten days comes round again and again; the first seven days bring something more. All of it
/// goes to the present box.
/// </summary>
public sealed class DailyRules
{
    /// <summary>Gives back a few LP.</summary>
    private const int Sweet = 1;

    /// <summary>
    /// The index is the day, and the length is the period of the remainder in Daily, so a longer or
    /// shorter sheet also moves the place where present players stand.
    /// </summary>
    private static readonly (EDataType Type, int Id, int Num)[] Sheet =
    [
        (EDataType.Gold, 0, 3000), (EDataType.Item, Sweet, 1), (EDataType.Medal, 0, 100), (EDataType.Gold, 0, 5000), (EDataType.FreeDiamond, 0, 10),
        (EDataType.Gold, 0, 5000), (EDataType.Item, Sweet, 2), (EDataType.Medal, 0, 200), (EDataType.Gold, 0, 10000), (EDataType.FreeDiamond, 0, 30),
    ];

    /// <summary>
    /// Given on top of the regular sheet; its length decides for how many bonuses that lasts.
    /// </summary>
    private static readonly (EDataType Type, int Id, int Num)[] FirstWeek =
    [
        (EDataType.FreeDiamond, 0, 50), (EDataType.Medal, 0, 300), (EDataType.FreeDiamond, 0, 50), (EDataType.Gold, 0, 10000), (EDataType.FreeDiamond, 0, 50),
        (EDataType.Item, Sweet, 3), (EDataType.FreeDiamond, 0, 100),
    ];

    public DailyResponse Daily(DailyRequest request, Player player)
    {
        if (player.State.LoginBonusDay == player.Today) return new([], [], [], [], false);
        player.State.LoginBonusDay = player.Today;
        // Holds the bonuses given before today's, so a day without a login skips nothing. A count
        // of 12 means place 2 of the regular sheet, 100 medals, and nothing from the first week.
        var count = player.State.LoginBonuses++;

        var (days, message) = Stamp(Sheet, count % Sheet.Length, "ログインボーナス", player);
        DailyResponse.LoginBonusDetail daily = new(1, message, days);
        if (count >= FirstWeek.Length) return new([daily], [], [], [], false);

        (days, message) = Stamp(FirstWeek, count, "はじめての7日間", player);
        return new([daily], [], [new("はじめての7日間", player.Now - Player.SecondsOfDay, player.Now + Player.SecondsOfDay, message, 1, 1, days)], [], false);
    }

    /// <summary>Gives the reward of today's place, counted from 0.</summary>
    private static (DailyResponse.DayDataDetail[] Days, string Message) Stamp((EDataType Type, int Id, int Num)[] sheet, int today, string name, Player player)
    {
        // The place must lie within the sheet; Daily sees to it with the remainder and the length
        // check.
        var (type, id, num) = sheet[today];
        player.Give($"{name}です", type, id, num);
        // For place 2, places 0 and 1 are done, 2 is today and the rest are yet to come; the
        // client gets them numbered from 1.
        var days = sheet.Select((day, place) => new DailyResponse.DayDataDetail(
            place + 1, (int)(place < today ? ELoginBonusStatus.Done : place == today ? ELoginBonusStatus.Today : ELoginBonusStatus.Yet), (int)day.Type, day.Id, day.Num));
        return ([.. days], $"{NameOf(type, id, player.Tables)}×{num}を獲得しました！");
    }

    /// <summary>
    /// Whatever has no arm here is looked up as an item, which suits the kinds now in the sheets;
    /// another kind needs its own arm.
    /// </summary>
    private static string? NameOf(EDataType type, int id, Tables tables) => type switch
    {
        EDataType.Gold => "ゴールド",
        EDataType.Medal => "メダル",
        EDataType.FreeDiamond => "ダイヤ",
        _ => tables.Of<ItemMaster>().Search(id)?.ItemName,
    };
}
