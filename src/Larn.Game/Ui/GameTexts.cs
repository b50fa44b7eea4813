using Larn.Game.Core;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui;

/// <summary>Texts that many screens share.</summary>
public static class GameTexts
{
    public static string GetRarityString(ERarity rarity) => rarity switch
    {
        ERarity.N => "N",
        ERarity.R => "R",
        ERarity.Sr => "SR",
        ERarity.SrP => "SR+",
        ERarity.Ssr => "SSR",
        ERarity.SsrP => "SSR+",
        _ => "",
    };

    /// <summary>A reward's name and number.</summary>
    /// <param name="isDetail">With the card's own name behind its member's.</param>
    public static string GetDataTypeItemName(EDataType type, int subId, int num, bool isDetail = false) => $"{GetName(type, subId, isDetail)}×{num}";

    /// <summary>Time left until a moment of the server's clock, in its largest unit; empty once it has passed.</summary>
    public static string GetRemainTimeText(int limitTime)
    {
        var left = TimeSpan.FromSeconds((long)limitTime - Clock.Now);
        return left switch
        {
            { Days: >= 1 } => $"{left.Days}日",
            { Hours: >= 1 } => $"{left.Hours}時間",
            { Minutes: >= 1 } => $"{left.Minutes}分",
            { Seconds: >= 1 } => $"{left.Seconds}秒",
            _ => "",
        };
    }

    /// <summary>A last moment as players read it: "12/31（木）21:00まで".</summary>
    public static string GetUntilText(int endTime)
    {
        var end = UnixTime.UnixTimeToDateTime(endTime);
        return $"{end:M/d}（{"日月火水木金土"[(int)end.DayOfWeek]}）{end:HH:mm}まで";
    }

    private static string GetName(EDataType type, int id, bool isDetail) => type switch
    {
        EDataType.Unit => GetUnitName(id, isDetail),
        EDataType.RewardImage => Tables.RewardImageMaster.Search(id)?.RewardImageName,
        EDataType.Item => Tables.ItemMaster.Search(id)?.ItemName,
        EDataType.MixMaterial => Tables.MixMaterialMaster.Search(id)?.MixMaterialName,
        EDataType.EvoMaterial => Tables.EvoMaterialMaster.Search(id)?.EvoMaterialName,
        EDataType.FocusMovie => Tables.FocusMovieMaster.Search(id)?.FocusMovieName,
        EDataType.RewardMovie => Tables.RewardMovieMaster.Search(id)?.RewardMovieName,
        EDataType.Title => Tables.TitleMaster.Search(id)?.TitleName,
        EDataType.Gold => "ルビー",
        EDataType.Medal => "メダル",
        EDataType.PaidDiamond or EDataType.FreeDiamond => "ダイヤ",
        EDataType.EventMedal => Tables.EventMaster.Search(id)?.TokenName,
        EDataType.CraftPoint => "交換P",
        EDataType.ExchangeTicket => "引換チケット",
        EDataType.EventItem => Tables.EventItemMaster.Search(id)?.ItemName,
        EDataType.RequestTicket => "投票チケット",
        EDataType.EntryTicket => Tables.EventEntryMaster.Search(id)?.EntryTicketName,
        EDataType.RealGoods => Tables.RealGoodsMaster.Search(id)?.RealGoodsName
            .Replace("<girl_name>", Tables.GirlMaster.Search(Player.EventPushGirlId)?.GirlName, StringComparison.Ordinal),
        _ => null,
    } ?? "";

    private static string? GetUnitName(int id, bool isDetail)
    {
        if (Tables.UnitMaster.Search(id) is not { } unit || Tables.GirlMaster.Search(unit.GirlId) is not { } girl) return null;
        var name = $"{GetRarityString(unit.Rarity)} {girl.GirlName}";
        return isDetail ? $"{name} {unit.UnitName}" : name;
    }
}
