/*
 * Lists the player's cards and album, and sets the marks for favourites and for the member who
 * greets. Cards are looked up through CardBox, which refuses an id that the player does not have.
 */
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>The cards that the player has, and the marks on them.</summary>
public sealed class CardRules
{
    public GetUnitResponse GetUnit(GetUnitRequest request, Player player) => new([.. player.State.Cards]);

    public GetUnitDictionaryResponse GetUnitDictionary(GetUnitDictionaryRequest request, Player player) => new([.. player.State.Dictionary]);

    public FavoriteUnitResponse FavoriteUnit(FavoriteUnitRequest request, Player player)
    {
        // Any value but 0 registers the favourite.
        foreach (var sent in request.unit_data)
            player.Cards.Find(sent.user_unit_id).favorite = (int)(sent.favorite == 0 ? EUnitFavorite.Cancel : EUnitFavorite.Register);
        return new();
    }

    public PushUnitResponse PushUnit(PushUnitRequest request, Player player)
    {
        // Read before Push overwrites it: the answer names the former card, and choosing the same
        // one again does not count as a deed.
        var former = player.Profile.push_user_unit_id;
        player.Cards.Push(player.Cards.Find(request.push_user_unit_id));
        if (former != request.push_user_unit_id) player.Deeds.Count(Deed.PushCard);
        return new(former);
    }
}
