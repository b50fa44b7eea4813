/*
 * Shows and saves the player's decks. UpdateDeck checks the ids, builds every sent deck anew
 * through Checked, and only then replaces the list, so a refused deck leaves the old list in
 * place. After that it sets the deck in use, lends its leader and counts the deeds. Cards and
 * totals come from the player's own box, not from the request.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>Decks: five places, of which the middle one leads.</summary>
public sealed class DeckRules
{
    private const int DeckNameMaxLength = 9;

    public GetDeckResponse GetDeck(GetDeckRequest request, Player player) => new([.. player.State.Decks]);

    /// <summary>The decks sent are all that hold cards. Who leads the one in use is also lent to others.</summary>
    public UpdateDeckResponse UpdateDeck(UpdateDeckRequest request, Player player)
    {
        int[] ids = [.. request.deck_data.Select(static deck => deck.deck_id)];
        // The selected deck must be in range too, even when it is not among those sent.
        if (ids.Append(request.select_deck_id).Any(static id => id is < 1 or > DeckCount)) throw new GameError();
        if (ids.Distinct().Count() < ids.Length) throw new GameError();

        // Kept for the names, which are compared after the list has been replaced.
        var former = player.State.Decks.ToDictionary(static deck => deck.deck_id);
        var sent = request.deck_data.ToDictionary(static deck => deck.deck_id, deck => Checked(deck, player));
        // Decks that were not sent lose their cards but keep their names. With decks 1, 2 and 3
        // stored and 2 and 4 sent, 1 and 3 are cleared, 2 is replaced and 4 is added, in order of
        // id.
        player.State.Decks = [.. former.Keys.Union(ids).Order().Select(id => sent.GetValueOrDefault(id) ?? Cleared(former[id]))];
        player.Profile.deck_id = request.select_deck_id;
        // When the selected deck was not sent, or has nobody in the middle, the card lent before
        // stays lent.
        if (sent.GetValueOrDefault(request.select_deck_id)?.member_data.FirstOrDefault(IsLeader) is { } leader)
            player.Cards.Lend(player.Cards.Find(leader.user_unit_id));

        player.Deeds.Count(Deed.SaveDecks);
        // A deck that did not exist before counts as named if it comes with a name.
        player.Deeds.Count(Deed.NameDeck, times: sent.Values.Count(deck => former.GetValueOrDefault(deck.deck_id)?.deck_name != deck.deck_name));
        return new();
    }

    /// <summary>
    /// The position decides who leads; member_type is passed on as sent and not consulted.
    /// </summary>
    private static bool IsLeader(DeckStructure.MemberDataDetail member) => member.disp_order == (int)EDispOrder.Center;

    private static DeckStructure Cleared(DeckStructure deck) => new() { deck_id = deck.deck_id, deck_name = deck.deck_name };

    private static DeckStructure Checked(UpdateDeckRequest.DeckDataDetail sent, Player player)
    {
        // One card for each member in the same order, on which the counts and the Zip below
        // depend.
        var cards = sent.member_data.Select(member => player.Cards.Find(member.user_unit_id)).ToArray();
        if (sent.member_data.Any(static member => member.disp_order is < 1 or > FormationMemberCount)) throw new GameError();
        if (sent.member_data.DistinctBy(static member => member.disp_order).Count() < cards.Length) throw new GameError();
        // Two copies have different user_unit_id but the same unit_id, so they cannot share a
        // deck.
        if (cards.DistinctBy(static card => card.unit_id).Count() < cards.Length) throw new GameError("SameCardTwice");
        return new()
        {
            deck_id = sent.deck_id,
            deck_name = ProfileRules.CheckedText(sent.deck_name, DeckNameMaxLength),
            total_hp = cards.Sum(static card => card.hp),
            total_gp = cards.Sum(static card => card.gp),
            member_data = [.. sent.member_data.Zip(cards, static (member, card) => new DeckStructure.MemberDataDetail
            {
                user_unit_id = card.user_unit_id, unit_id = card.unit_id, member_type = member.member_type, disp_order = member.disp_order,
            })],
        };
    }
}
