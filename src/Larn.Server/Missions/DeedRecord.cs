namespace Larn.Server.Missions;

/// <summary>A player's deeds as they are stored, with the day and week that the latest counts belong to.</summary>
public sealed class DeedRecord
{
    public int Day { get; set; }
    public int Week { get; set; }

    /// <summary>Days in a row, today included.</summary>
    public int DaysInRow { get; set; }

    public List<DeedCount> Counts { get; set; } = [];
}
