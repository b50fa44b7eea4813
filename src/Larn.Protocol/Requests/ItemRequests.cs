/*
 * Lists, uses and buys items, and trades in the general exchange. The exchange_id from
 * GetExchangeResponse is what DoExchangeRequest sends, with num for the amount.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_item.php")]
public sealed record GetItemRequest : RequestBase<GetItemResponse>;

public sealed record GetItemResponse([property: EachUnder("item_structure")] ItemStructure[] item_data) : ResponseBase;

[Endpoint("use_item.php")]
public sealed record UseItemRequest(int item_id) : RequestBase<UseItemResponse>;

/// <summary>
/// Reports LP alone and says nothing of the item, so the caller has to adjust the stock it holds.
/// LP of 5 before and 55 after make a gain of 50.
/// </summary>
public sealed record UseItemResponse(int before_lp, int after_lp, int lp_recover_date) : ResponseBase;

[Endpoint("buy_item.php")]
public sealed record BuyItemRequest(int item_id, int num) : RequestBase<BuyItemResponse>;

/// <summary>
/// Brings the item's whole structure, which can replace the one on hand.
/// </summary>
public sealed record BuyItemResponse(ItemStructure item_structure) : ResponseBase;

[Endpoint("get_exchange.php")]
public sealed record GetExchangeRequest : RequestBase<GetExchangeResponse>;

/// <summary>One entry for each thing on offer.</summary>
public sealed record GetExchangeResponse(GetExchangeResponse.ExchangeDataDetail[] exchange_data) : ResponseBase
{
    public sealed record ExchangeDataDetail(int exchange_id, int exchange_count, int last_exchange_date);
}

[Endpoint("do_exchange.php")]
public sealed record DoExchangeRequest(int exchange_id, int num) : RequestBase<DoExchangeResponse>;

public sealed record DoExchangeResponse(int craft_point, RewardDataDetail[] present_data) : ResponseBase;
