using Larn.Game.Core;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Cards;

public static class Favorites
{
    /// <summary>Nothing happens to a favourite card by mistake. What the server doesn't take stays as it was.</summary>
    public static async Task Set(UnitStructure card, bool isFavorite)
    {
        var before = card.favorite;
        card.favorite = isFavorite ? 1 : 0;
        try { await Network.Send(new FavoriteUnitRequest([new(card.user_unit_id, card.favorite)])).Blocking(); }
        catch
        {
            card.favorite = before;
            throw;
        }
    }
}
