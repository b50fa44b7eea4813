using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>The cards that the player has, and the decks made of them.</summary>
public sealed class DeckRules
{
    private const int DeckNameMaxLength = 9;

    public GetUnitResponse GetUnit(GetUnitRequest request, Player player) => new([.. player.State.Cards]);

    public GetUnitDictionaryResponse GetUnitDictionary(GetUnitDictionaryRequest request, Player player) => new([.. player.State.Dictionary]);

    public GetDeckResponse GetDeck(GetDeckRequest request, Player player) => new([.. player.State.Decks]);

    public UpdateDeckResponse UpdateDeck(UpdateDeckRequest request, Player player)
    {
        foreach (var sent in request.deck_data)
        {
            var deck = player.Deck(sent.deck_id);
            if (sent.deck_name.Length > DeckNameMaxLength) throw new GameError($"デッキ名は{DeckNameMaxLength}文字までです。");
            var members = sent.member_data;
            var isSound = members.All(member => member.disp_order is >= 1 and <= FormationMemberCount)
                && members.DistinctBy(member => member.disp_order).Count() == members.Length
                && members.DistinctBy(member => member.user_unit_id).Count() == members.Length;
            if (!isSound) throw new GameError("同じカードは編成できません。");
            deck.deck_name = sent.deck_name;
            deck.member_data = [.. members.Select(member => new DeckStructure.MemberDataDetail
            {
                user_unit_id = member.user_unit_id,
                unit_id = player.Card(member.user_unit_id).unit_id,
                member_type = member.member_type,
                disp_order = member.disp_order,
            })];
        }
        player.Profile.deck_id = player.Deck(request.select_deck_id).deck_id;
        return new();
    }

    public FavoriteUnitResponse FavoriteUnit(FavoriteUnitRequest request, Player player)
    {
        foreach (var sent in request.unit_data) player.Card(sent.user_unit_id).favorite = sent.favorite == 0 ? 0 : 1;
        return new();
    }

    public PushUnitResponse PushUnit(PushUnitRequest request, Player player)
    {
        var card = player.Card(request.push_user_unit_id);
        var former = player.Profile.push_user_unit_id;
        foreach (var owned in player.State.Cards) owned.push = owned == card ? 1 : 0;
        (player.Profile.push_user_unit_id, player.Profile.push_unit_id) = (card.user_unit_id, card.unit_id);
        return new(former);
    }
}
