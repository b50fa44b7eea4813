namespace Larn.Game.Cards;

/// <summary>What a tile may say about its card, where it is true.</summary>
[Flags]
public enum ECardMarks
{
    None = 0,
    /// <summary>Stands in a deck.</summary>
    Deck = 1,
    /// <summary>The card of the player's favourite member.</summary>
    Push = 2,
    Favorite = 4,
    New = 8,
    EventBonus = 16,
    Lineage = 32,
    /// <summary>Its movie, and its photo.</summary>
    Rewards = 64,
    /// <summary>One of them hasn't been looked at.</summary>
    NewReward = 128,
    Usual = Deck | Push | Favorite | New | EventBonus | Lineage,
}
