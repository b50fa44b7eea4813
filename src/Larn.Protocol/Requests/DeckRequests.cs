/*
 * Loads the player's decks as DeckStructure and saves them in a slimmer shape of its own, together
 * with the id of the selected deck.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_deck.php")]
public sealed record GetDeckRequest : RequestBase<GetDeckResponse>;

public sealed record GetDeckResponse([property: EachUnder("deck_structure")] DeckStructure[] deck_data) : ResponseBase;

/// <summary>Saves every deck, each with the members that it has; empty places are left out.</summary>
[Endpoint("update_deck.php")]
public sealed record UpdateDeckRequest(int select_deck_id, UpdateDeckRequest.DeckDataDetail[] deck_data) : RequestBase<UpdateDeckResponse>
{
    public sealed record DeckDataDetail(int deck_id, string deck_name, MemberDataDetail[] member_data);

    /// <summary>
    /// With empty places left out, the array index does not tell where a member stands; member_type
    /// and disp_order have to travel with each id.
    /// </summary>
    public sealed record MemberDataDetail(long user_unit_id, int member_type, int disp_order);
}

public sealed record UpdateDeckResponse : ResponseBase;
