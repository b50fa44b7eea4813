namespace Larn.Game.Cards.Details;

/// <summary>What becomes of a card's movie and photo where its details are shown.</summary>
public enum ERewards
{
    Hidden,
    Playable,
    /// <summary>Elsewhere the player can see them.</summary>
    NotHere,
    /// <summary>The player would need the card.</summary>
    NotOwned,
}
