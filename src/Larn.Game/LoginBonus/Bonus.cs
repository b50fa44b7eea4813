using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.DailyResponse;

namespace Larn.Game.LoginBonus;

/// <summary>A sheet of rewards, one a day, of which today's has just been given.</summary>
/// <param name="Message">What is said of rewards that don't speak for themselves.</param>
public sealed record Bonus(string Title, DayDataDetail[] Days, DayDataDetail Today, string Message)
{
    /// <summary>The background of a campaign.</summary>
    public int PictureId { get; private init; }

    public string News => (EDataType)Today.data_type is EDataType.Unit or EDataType.FreeDiamond
        ? Texts.Filled("BonusReceived", ("Name", Tables.Describe((EDataType)Today.data_type, Today.data_id).Name), ("Count", $"{Today.data_num:N0}"))
        : Message;

    /// <summary>Null when today's has been given before.</summary>
    public static Bonus? FindDaily(DailyResponse answer) =>
        answer.login_bonus.Select(static sheet => Make(Texts["LoginBonus"], sheet.sheet_data, sheet.message))
            .FirstOrDefault(static bonus => bonus != null);

    /// <summary>Those that have something for today, the most important first.</summary>
    public static Bonus[] FindCampaigns(DailyResponse answer, long now) =>
    [
        .. from campaign in answer.sequential_login_bonus
           where campaign.start_date <= now && now < campaign.end_date
           orderby campaign.priority descending
           let bonus = Make(campaign.name, campaign.day_data, campaign.message)
           where bonus != null
           select bonus with { PictureId = campaign.resource_sub_id },
    ];

    private static Bonus? Make(string title, DayDataDetail[] days, string message) =>
        Array.Find(days, static day => day.status == (int)ELoginBonusStatus.Today) is { } today ? new(title, days, today, message) : null;
}
