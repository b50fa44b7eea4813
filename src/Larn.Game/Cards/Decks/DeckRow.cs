/*
 * Builds the places of a deck once, and Show then refills the same ones with the cards and the
 * song's attribute.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Decks;

/// <summary>The five places of a deck on one middle line, the leader's larger than the others.</summary>
internal sealed class DeckRow : Node
{
    public DeckRow(float width, float leaderWidth, float gap)
    {
        var (left, height) = (0f, TallCard.HeightOf(leaderWidth));
        for (var i = 0; i < FormationMemberCount; i++)
        {
            var place = new DeckPlace(i, i == Deck.Centre ? leaderWidth : width);
            // The row is as high as the leader's card, so half the difference centres a smaller
            // one.
            Places[i] = Add(place).At(left, (height - place.Height) / 2);
            left += place.Width + gap;
        }
        // The loop adds a gap after the last place too, which is taken off again here.
        Size = new(left - gap, height);
    }

    public DeckPlace[] Places { get; } = new DeckPlace[FormationMemberCount];

    public void Show(Deck deck, EAttribute song)
    {
        foreach (var place in Places)
        {
            place.Card = deck.Cards[place.Index];
            place.View.Song = song;
        }
    }
}
