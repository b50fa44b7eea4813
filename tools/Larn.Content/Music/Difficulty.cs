namespace Larn.Content.Music;

/// <summary>
/// What a difficulty asks of the player: records a second, the finest place in a bar (in sixteenths), the shortest time between
/// notes and between notes of one hand, the shortest hold, the accent from which a note is doubled to a chord, and whether one
/// hand plays on while the other holds. Times in seconds.
/// </summary>
public sealed record Difficulty(string Name, double Density, int Step, double Gap, double HandGap, double HoldFrom, double ChordFrom,
    bool BothHandsInHolds);
