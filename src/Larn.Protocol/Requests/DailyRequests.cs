/*
 * Fetches the day's login bonuses and, apart from that, refills the player's LP. The bonus answer
 * sorts its entries into separate lists by kind; login and sequential bonuses share DayDataDetail,
 * while the other two kinds carry their reward inline. Neither answer is kept for later requests.
 */
namespace Larn.Protocol.Requests;

/// <summary>The login bonuses of the day.</summary>
[Endpoint("daily.php")]
public sealed record DailyRequest : RequestBase<DailyResponse>;

public sealed record DailyResponse(
    DailyResponse.LoginBonusDetail[] login_bonus,
    DailyResponse.CampaignLoginBonusDetail[] campaign_login_bonus,
    DailyResponse.SequentialLoginBonusDetail[] sequential_login_bonus,
    DailyResponse.ExchangeEventItemDataDetail[] exchange_event_item_data,
    bool event_ranking_reward) : ResponseBase
{
    public sealed record LoginBonusDetail(int sheet, string message, DayDataDetail[] sheet_data);

    /// <summary>
    /// Used by LoginBonusDetail and SequentialLoginBonusDetail alike, so a change here alters both.
    /// The reward is told by data_type, data_id and data_num together; an id means little without
    /// its type.
    /// </summary>
    public sealed record DayDataDetail(int day, int status, int data_type, int data_id, int data_num);

    /// <param name="priority">The highest is shown first.</param>
    /// <param name="resource_sub_id">The background picture.</param>
    public sealed record SequentialLoginBonusDetail(
        string name,
        int start_date,
        int end_date,
        string message,
        int priority,
        int resource_sub_id,
        DayDataDetail[] day_data);

    public sealed record CampaignLoginBonusDetail(int campaign_id, string message, int data_type, int data_id, int data_num);

    public sealed record ExchangeEventItemDataDetail(int event_item_id, int event_item_num, int data_type, int data_id, int data_num);
}

[Endpoint("recover_lp.php")]
public sealed record RecoverLpRequest : RequestBase<RecoverLpResponse>;

/// <summary>
/// The gain is after_lp less before_lp: 12 and 80 make 68.
/// </summary>
public sealed record RecoverLpResponse(
    int before_lp,
    int after_lp,
    int max_lp,
    int lp_recover_date,
    int paid_diamond,
    int free_diamond) : ResponseBase;
