/*
 * Hands out the cards that others lend, as Companions picks and orders them, and sets which card
 * the player lends in turn.
 */
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;

namespace Larn.Server.Social;

/// <summary>Cards that players lend each other.</summary>
public sealed class SupporterRules(Companions companions)
{
    public GetSupporterResponse GetSupporter(GetSupporterRequest request, Player player) => new(companions.Supporters(player));

    public SetSupporterResponse SetSupporter(SetSupporterRequest request, Player player)
    {
        // Read before Lend, as both the comparison and the answer need the card lent until now.
        var former = player.Profile.support_user_unit_id;
        player.Cards.Lend(player.Cards.Find(request.user_unit_id));
        // Choosing the same card again counts as no deed.
        if (former != request.user_unit_id) player.Deeds.Count(Deed.LendCard);
        return new(former);
    }
}
