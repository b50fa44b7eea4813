namespace Larn.Protocol.Requests;

[Endpoint("get_payment.php")]
public sealed record GetPaymentRequest : RequestBase<GetPaymentResponse>;

public sealed record GetPaymentResponse(GetPaymentResponse.PaymentDataDetail[] payment_data) : ResponseBase
{
    /// <summary>A pack of diamonds on sale.</summary>
    public sealed record PaymentDataDetail
    {
        public int article_id { get; init; }
        public string article_name { get; init; } = "";
        /// <summary>1 always on sale, 2 from <c>start_date</c> to <c>end_date</c>.</summary>
        public int category { get; init; }
        public int price { get; init; }
        public int paid_num { get; init; }
        public int free_num { get; init; }
        public string product_code { get; init; } = "";
        /// <summary>The name that the store knows it by.</summary>
        public string product_id { get; init; } = "";
        public int restriction_type { get; init; }
        public int restriction_value { get; init; }
        /// <summary>How often a player may buy it; <c>user_count</c> says how often this one did.</summary>
        public int restriction_count { get; init; }
        public int user_count { get; init; }
        public bool purchasable { get; init; }
        public int start_date { get; init; }
        public int end_date { get; init; }
        public int resource_sub_id { get; init; }
        public string description { get; init; } = "";
    }
}

/// <param name="unconfirmed">The products that the player has paid for and not got yet.</param>
[Endpoint("check_payment.php")]
public sealed record CheckPaymentRequest(string product_id, string[] unconfirmed) : RequestBase<CheckPaymentResponse>;

public sealed record CheckPaymentResponse(bool buyable, int error_code) : ResponseBase;

/// <summary>Hands in the store's receipt.</summary>
[Endpoint("do_payment.php")]
public sealed record DoPaymentRequest(string receipt) : RequestBase<DoPaymentResponse>;

public sealed record DoPaymentResponse(
    int paid_diamond,
    int free_diamond,
    DoPaymentResponse.SuccessDataDetail[] success_data,
    DoPaymentResponse.FailureDataDetail[] failure_data) : ResponseBase
{
    public sealed record SuccessDataDetail(string transaction_id, string product_id);

    public sealed record FailureDataDetail(string transaction_id, int error_code);
}

[Endpoint("get_item_shop.php")]
public sealed record GetItemShopRequest(int event_id) : RequestBase<GetItemShopResponse>;

public sealed record GetItemShopResponse(GetItemShopResponse.ProductDataDetail[] product_data) : ResponseBase
{
    public sealed record ProductDataDetail(int product_id, int purchase_count, int last_purchase_date);
}

[Endpoint("buy_item_shop.php")]
public sealed record BuyItemShopRequest(int product_id, int num) : RequestBase<BuyItemShopResponse>;

public sealed record BuyItemShopResponse(int paid_diamond, int free_diamond, int gold, StockRewardDetail[] product_data) : ResponseBase;
