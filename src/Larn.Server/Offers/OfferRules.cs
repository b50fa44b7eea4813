using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Offers;

/// <summary>What is on offer, and how often the player took it: nothing can be taken yet.</summary>
public sealed class OfferRules
{
    public GetGachaStatusResponse GetGachaStatus(GetGachaStatusRequest request, Player player) =>
        new([.. player.Tables.Of<GachaMaster>().Masters.Select(gacha => new GetGachaStatusResponse.GachaDataDetail(gacha.Id, 0, 0, 0, 0, 0))]);

    public GetPaidRestrictionResponse GetPaidRestriction(GetPaidRestrictionRequest request, Player player) => new([]);
}
