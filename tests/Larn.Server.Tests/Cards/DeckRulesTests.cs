/*
 * Checks how decks are saved and how cards are marked as favourite, push card or card to lend. The
 * cases start from the builder's player, whose first deck holds cards 1 to 5, and list the
 * expected changes with old and new value. Anything that breaks a rule refuses the whole request.
 */
using Larn.Protocol.Requests;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Requests.UpdateDeckRequest;

namespace Larn.Server.Tests.Cards;

public sealed class DeckRulesTests
{
    /// <summary>
    /// Equals the first deck the player already has, so sending it changes nothing and a case shows
    /// only what it adds.
    /// </summary>
    private static readonly DeckDataDetail First = Deck(1, "A", 1, 2, 3, 4, 5);

    public static TheoryData<RuleCase> Cases => new()
    {
        new("a deck that is not sent is cleared", Same, Decks(1, Deck(2, "B")),
            "Decks[0].total_hp 500>0, Decks[0].total_gp 1000>0, -Decks[0].member_data, did SaveDecks"),
        new("a new name and a new place", Same, Decks(1, First, Deck(2, "C", 5)),
            "Decks[1].deck_name B>C, Decks[1].total_hp 0>100, Decks[1].total_gp 0>200, +Decks[1].member_data, did SaveDecks, did NameDeck"),
        new("a copy of the same card", static player => player.Card(101), Decks(1, First with { member_data = Deck(1, "A", 1, 6).member_data }),
            "refused SameCardTwice"),
        new("two cards on one place", Same, Decks(1, First with { member_data = [new(1, 1, 3), new(2, 2, 3)] }), "refused"),
        new("a place that is none", Same, Decks(1, First with { member_data = [new(1, 1, 6)] }), "refused"),
        new("a card of nobody", Same, Decks(1, First, Deck(2, "B", 99)), "refused NoSuchCard"),
        new("one deck twice", Same, Decks(1, First, First), "refused"),
        new("a deck too many", Same, Decks(8, First), "refused"),
        new("a name that turns its neighbours", Same, Decks(1, Deck(1, "A\u202e", 1)), "refused UnusableChar"),
        new("favourites", Same, new FavoriteUnitRequest([new(2, 1), new(4, 1)]), "Cards[1].favorite 0>1, Cards[3].favorite 0>1"),
        new("no favourite of another player", Same, new FavoriteUnitRequest([new(2, 1), new(99, 1)]), "refused NoSuchCard"),
        new("a new push card", Same, new PushUnitRequest(2), "push_user_unit_id 0>2, push_unit_id 0>102, Cards[1].push 0>1, did PushCard"),
        new("a card to lend", Same, new SetSupporterRequest(2),
            "support_user_unit_id 3>2, support_unit_id 103>102, Cards[1].supporter 0>1, Cards[2].supporter 1>0, did LendCard"),
    };

    private static PlayerBuilder Same(PlayerBuilder player) => player;

    private static UpdateDeckRequest Decks(int selected, params DeckDataDetail[] decks) => new(selected, decks);

    /// <summary>
    /// Places count from 1 in the order of the cards. The third card gets 1 as its second value and
    /// the others get 2.
    /// </summary>
    private static DeckDataDetail Deck(int id, string name, params long[] cards) =>
        new(id, name, [.. cards.Select(static (card, i) => new MemberDataDetail(card, i == 2 ? 1 : 2, i + 1))]);

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();
}
