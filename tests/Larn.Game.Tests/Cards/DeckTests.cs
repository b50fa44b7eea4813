/*
 * Checks how a Deck places, refuses, saves and fills in cards. Of and Letters turn a five-letter
 * string into a deck and back, so a case reads as before and after. The cards come from the static
 * Owned, which the tests share, so a test that changes one must put it back.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Cards;

/// <summary>
/// A deck is written as five letters, a space for an empty place. The first letters are the best cards; capitals are weak
/// second copies.
/// </summary>
public sealed class DeckTests
{
    private static readonly Dictionary<char, UnitStructure> Owned = "abcdefgABC".ToDictionary(static letter => letter, Card);

    /// <summary>
    /// A capital shares the unit_id of its small letter but not the user_unit_id, which makes it a
    /// second copy of the same card. Hp falls from 25 for a to 19 for g, and a capital has 1.
    /// </summary>
    private static UnitStructure Card(char letter) =>
        new() { user_unit_id = letter, unit_id = char.ToLowerInvariant(letter), hp = char.IsUpper(letter) ? 1 : 'z' - letter };

    private static Deck Of(string letters) => new(1, "", [.. letters.Select(static letter => Owned.GetValueOrDefault(letter))]);
    private static string Letters(Deck deck) => string.Concat(deck.Cards.Select(static card => (char)(card?.user_unit_id ?? ' ')));

    /// <summary>
    /// Places count from zero. A card from outside replaces the one there, while a card already in
    /// the deck swaps: b moves to place 3 and d takes place 1, or an empty place is left behind.
    /// </summary>
    [Theory]
    [InlineData("abcde", 3, 'f', "abcfe")]
    [InlineData("abcde", 3, 'b', "adcbe")]
    [InlineData("ab   ", 3, 'b', "a  b ")]
    [InlineData("     ", 0, 'a', "a    ")]
    public void ACardOfTheDeckChangesPlaces(string before, int place, char card, string after) =>
        Assert.Equal(after, Letters(Of(before).With(place, Owned[card])));

    /// <summary>
    /// A copy is refused when its twin sits at another place, but may replace the twin itself: with
    /// a at place 0, A is accepted there and B is not. Cards of the deck are accepted elsewhere
    /// because they would swap.
    /// </summary>
    [Theory]
    [InlineData("abcde", 0, "bcdefgA")]
    [InlineData("ab   ", 2, "abcdefgC")]
    [InlineData("     ", 2, "abcdefgABC")]
    public void NoDeckHasACardTwice(string deck, int place, string accepted) =>
        Assert.Equal(accepted, string.Concat(Owned.Keys.Where(letter => Of(deck).Accepts(place, Owned[letter]))));

    [Fact]
    public void ADeckIsSavedAsItStands()
    {
        // Saved places count from one, the middle one is the leader, and empty places are not
        // written.
        var saved = Of("a c e").ToStructure();
        Assert.Equal([(1, EDeckMemberType.Member), (3, EDeckMemberType.Leader), (5, EDeckMemberType.Member)],
            saved.member_data.Select(static member => (member.disp_order, (EDeckMemberType)member.member_type)));
        // A card that was sold meanwhile leaves its place empty.
        var left = Owned.Values.Where(static card => card.unit_id != 'c').ToDictionary(static card => card.user_unit_id);
        Assert.Equal("a   e", Letters(Deck.Of(saved, left)));
    }

    /// <summary>
    /// Places fill from the middle outwards, in the order 2, 1, 3, 0, 4, so the best card leads.
    /// Cards that pass the filter come first, then the others by hp. In "bgCad" the kept leader C
    /// shuts out c, and g comes before the stronger a.
    /// </summary>
    [Theory]
    [InlineData("fg   ", "", false, "dbace")]
    [InlineData("fgGfg", "dg", false, "bgdac")]
    [InlineData("  c  ", "", true, "dacbe")]
    [InlineData("  C  ", "g", true, "bgCad")]
    [InlineData("     ", "", true, "dbace")]
    public void ADeckFillsItself(string before, string wanted, bool keepsLeader, string after)
    {
        var cards = Owned.Values.Select(static unit => new ListedCard(unit, new() { Id = unit.unit_id, GirlId = unit.unit_id }, null)).ToList();
        // The listed cards hold these same objects, so the filter sees the change.
        foreach (var letter in wanted) Owned[letter].attribute = (int)EAttribute.Moon;
        var filter = new UnitListFilterConfig { EnableAttributes = wanted == "" ? [] : [EAttribute.Moon] };
        var filled = Of(before).Filled(cards, new() { Type = EUnitSortType.Hp }, filter, keepsLeader);
        // Put back before the assertion, so that a failed case does not spoil the next.
        foreach (var letter in wanted) Owned[letter].attribute = 0;
        Assert.Equal(after, Letters(filled));
    }

    [Fact]
    public void FewCardsLeavePlacesEmpty()
    {
        // Without masters, a and A can be known as the same card only by unit_id. A is left out
        // although places stay empty.
        ListedCard[] cards = [.. "aAb".Select(static letter => new ListedCard(Owned[letter], null, null))];
        Assert.Equal(" ba  ", Letters(Of("     ").Filled(cards, new() { Type = EUnitSortType.Hp }, new(), keepsLeader: false)));
    }
}
