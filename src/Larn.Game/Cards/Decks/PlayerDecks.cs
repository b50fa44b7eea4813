using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Cards.Decks;

/// <summary>
/// The player's seven decks, of which the main one goes to lives. Every change is sent at once; one that the server refuses
/// is taken back, and the player has been told why.
/// </summary>
public static class PlayerDecks
{
    /// <summary>From 1.</summary>
    public static int MainId => Player.UserGameStructure.deck_id;

    public static Deck Get(int id)
    {
        var saved = Player.DeckStructure.GetValueOrDefault(id) ?? new() { deck_id = id, deck_name = Texts.Filled("DeckName", ("Id", id)) };
        return Deck.Of(saved, Player.UnitStructure);
    }

    /// <summary>False when the server refused it.</summary>
    public static Task<bool> Save(Deck deck) => Change(() => Player.SetDeck(deck.ToStructure()));

    public static Task<bool> MakeMain(int id) => Change(() => Player.UserGameStructure.deck_id = id);

    private static async Task<bool> Change(Action change)
    {
        var (decks, main) = (new Dictionary<int, DeckStructure>(Player.DeckStructure), MainId);
        change();
        try
        {
            await Network.Send(new UpdateDeckRequest(MainId, [.. Player.DeckStructure.Values.Select(Pack)])).Blocking();
            // Others may now take along who leads the main deck.
            if (Get(MainId).Leader is { } leader) Player.Lend(leader);
            return true;
        }
        catch (Exception error)
        {
            Player.DeckStructure = decks;
            Player.UserGameStructure.deck_id = main;
            if (error is not RequestException refusal) throw;
            if (refusal.MayBeDone) await Network.Recall();
            return false;
        }
    }

    private static UpdateDeckRequest.DeckDataDetail Pack(DeckStructure deck) => new(deck.deck_id, deck.deck_name,
        [.. deck.member_data.Select(static member =>
            new UpdateDeckRequest.MemberDataDetail(member.user_unit_id, member.member_type, member.disp_order))]);
}
