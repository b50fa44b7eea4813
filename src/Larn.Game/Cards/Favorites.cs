using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Cards;

public static class Favorites
{
    /// <summary>Nothing happens to a favourite card by mistake. What the server doesn't take stays as it was.</summary>
    public static async Task Set(UnitStructure card, bool isFavorite)
    {
        var next = isFavorite ? 1 : 0;
        await Network.Change(new FavoriteUnitRequest([new(card.user_unit_id, next)]));
        card.favorite = next;
    }
}
