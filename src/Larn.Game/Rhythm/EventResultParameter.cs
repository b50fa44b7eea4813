namespace Larn.Game.Rhythm;

/// <summary>What the player had in the current event when the live started. The result counts up from here; all 0 outside an event.</summary>
public sealed record EventResultParameter
{
    public int EventId { get; init; }
    public int EventPoint { get; init; }
    public int TokenCount { get; init; }
    public int SunCoin { get; init; }
    public int StarCoin { get; init; }
    public int MoonCoin { get; init; }
    public int RequestTicket { get; init; }
}
