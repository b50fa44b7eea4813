namespace Larn.Content.Music;

/// <summary>
/// What a difficulty asks of the player: notes a second at 140 beats a minute, the finest place in a bar (in sixteenths; slow
/// songs use all that keep the gap), the shortest time between notes and between notes of one hand, the shortest hold, the accent
/// from which a note is doubled to a chord, and whether one hand plays on while the other holds. Times in seconds.
/// </summary>
public sealed record Difficulty(string Name, double Density, int Step, double Gap, double HandGap, double HoldFrom, double ChordFrom,
    bool BothHandsInHolds)
{
    /// <summary>A slow song has fewer notes a second, though not as few as its beats.</summary>
    public double DensityAt(double bpm) => Density * Math.Pow(bpm / 140, 0.75);
}
