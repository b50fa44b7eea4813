using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>The cards that the player has, and the decks made of them.</summary>
public sealed class DeckRules
{
    private const int DeckNameMaxLength = 9, Centre = 3;

    public GetUnitResponse GetUnit(GetUnitRequest request, Player player) => new([.. player.State.Cards]);

    public GetUnitDictionaryResponse GetUnitDictionary(GetUnitDictionaryRequest request, Player player) => new([.. player.State.Dictionary]);

    public GetDeckResponse GetDeck(GetDeckRequest request, Player player) => new([.. player.State.Decks]);

    /// <summary>The decks sent are all there are. Who stands in the middle of the one in use is also lent to others.</summary>
    public UpdateDeckResponse UpdateDeck(UpdateDeckRequest request, Player player)
    {
        var decks = request.deck_data.Select(sent => Checked(sent, player)).ToList();
        int[] ids = [request.select_deck_id, .. decks.Select(deck => deck.deck_id)];
        if (ids.Any(id => id is < 1 or > DeckCount) || ids.Skip(1).Distinct().Count() < decks.Count) throw new GameError();
        (player.State.Decks, player.Profile.deck_id) = (decks, request.select_deck_id);
        var centre = decks.Find(deck => deck.deck_id == request.select_deck_id)?.member_data.FirstOrDefault(member => member.disp_order == Centre);
        if (centre != null) player.Lend(player.Card(centre.user_unit_id));
        return new();
    }

    private static DeckStructure Checked(UpdateDeckRequest.DeckDataDetail sent, Player player)
    {
        if (sent.deck_name.Length > DeckNameMaxLength) throw new GameError($"デッキ名は{DeckNameMaxLength}文字までです。");
        var members = sent.member_data;
        var isSound = members.All(member => member.disp_order is >= 1 and <= FormationMemberCount)
            && members.DistinctBy(member => member.disp_order).Count() == members.Length
            && members.DistinctBy(member => member.user_unit_id).Count() == members.Length;
        if (!isSound) throw new GameError("同じカードは編成できません。");
        return new()
        {
            deck_id = sent.deck_id,
            deck_name = sent.deck_name,
            member_data = [.. members.Select(member => new DeckStructure.MemberDataDetail
            {
                user_unit_id = member.user_unit_id,
                unit_id = player.Card(member.user_unit_id).unit_id,
                member_type = member.member_type,
                disp_order = member.disp_order,
            })],
        };
    }

    public FavoriteUnitResponse FavoriteUnit(FavoriteUnitRequest request, Player player)
    {
        foreach (var sent in request.unit_data) player.Card(sent.user_unit_id).favorite = sent.favorite == 0 ? 0 : 1;
        return new();
    }

    public PushUnitResponse PushUnit(PushUnitRequest request, Player player)
    {
        var former = player.Profile.push_user_unit_id;
        player.Push(player.Card(request.push_user_unit_id));
        return new(former);
    }
}
