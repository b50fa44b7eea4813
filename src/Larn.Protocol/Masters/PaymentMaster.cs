using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>Diamonds that the store sells.</summary>
public sealed record PaymentMaster : IMasterData
{
    [JsonPropertyName("article_id")]
    public int Id { get; init; }

    /// <summary>The name that the store knows it by.</summary>
    public string ProductId { get; init; } = "";
    public string ArticleName { get; init; } = "";
    public string Description { get; init; } = "";
    public EShopCategory Category { get; init; }
    public int Price { get; init; }
    public int PaidNum { get; init; }
    public int FreeNum { get; init; }

    /// <summary>How often each player may buy it; 0 for always.</summary>
    public int RestrictionCount { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    /// <summary>Names the banner of a campaign.</summary>
    public int ResourceSubId { get; init; }

    /// <summary>A date of 0 leaves that side open.</summary>
    public bool IsOffered(int now) => StartDate <= now && (EndDate == 0 || now < EndDate);
}
