/*
 * Draws cards for diamonds or for an exchange ticket, and reads the counters kept for each gacha.
 * Both ways of drawing return their cards as CardRewardDetail, so they can be shown by the same
 * code. DoGachaRequest also makes the kept answer to GetFocusMovieRequest outdated, so the list of
 * movies is fetched anew after a draw.
 */
using Larn.Protocol.Json;

namespace Larn.Protocol.Requests;

/// <param name="paid">Drawn for paid diamonds alone.</param>
[Endpoint("do_gacha.php", Outdates = [typeof(GetFocusMovieRequest)])]
public sealed record DoGachaRequest(int gacha_id, int number, [property: IfSet] bool paid = false) : RequestBase<DoGachaResponse>;

public sealed record DoGachaResponse(
    int paid_diamond,
    int free_diamond,
    int medal,
    CardRewardDetail[] unit_data,
    DoGachaResponse.BonusItemDetail[] bonus_item,
    int gacha_total_count) : ResponseBase
{
    /// <summary>
    /// Tells the bonus by data_type, data_id and data_num, the same three values that the login
    /// bonuses use.
    /// </summary>
    public sealed record BonusItemDetail(int bonus_count, int data_type, int data_id, int data_num);
}

[Endpoint("do_gacha_exchange_ticket.php")]
public sealed record DoGachaExchangeTicketRequest(int gacha_id, int exchange_ticket_id) : RequestBase<DoGachaExchangeTicketResponse>;

/// <summary>
/// Returns the ticket count where DoGachaResponse returns diamonds and medals.
/// </summary>
public sealed record DoGachaExchangeTicketResponse(int ticket_num, CardRewardDetail[] unit_data) : ResponseBase;

[Endpoint("get_gacha_status.php")]
public sealed record GetGachaStatusRequest : RequestBase<GetGachaStatusResponse>;

/// <summary>One entry for each gacha.</summary>
public sealed record GetGachaStatusResponse(GetGachaStatusResponse.GachaDataDetail[] gacha_data) : ResponseBase
{
    /// <param name="gacha_total_count">Draws in all.</param>
    /// <param name="gacha_count">Draws towards the next bonus.</param>
    public sealed record GachaDataDetail(
        int gacha_id,
        int gacha_total_count,
        int gacha_count,
        int ticket_num,
        int gacha_paid_count,
        int paid_last_do_date);
}

[Endpoint("get_paid_restriction.php")]
public sealed record GetPaidRestrictionRequest : RequestBase<GetPaidRestrictionResponse>;

public sealed record GetPaidRestrictionResponse(GetPaidRestrictionResponse.GachaDataDetail[] gacha_data) : ResponseBase
{
    /// <summary>
    /// A different type from GetGachaStatusResponse.GachaDataDetail in spite of the shared name;
    /// qualify it when both are in use.
    /// </summary>
    public sealed record GachaDataDetail(int gacha_id, int gacha_count, int last_do_date);
}
