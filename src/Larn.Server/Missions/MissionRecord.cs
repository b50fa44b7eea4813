namespace Larn.Server.Missions;

/// <summary>What a player has received for missions.</summary>
public sealed class MissionRecord
{
    public ReceivedIds Daily { get; set; } = new();
    public ReceivedIds Weekly { get; set; } = new();
    public ReceivedIds Special { get; set; } = new();

    /// <summary>What had been done already when each special mission began: only what follows counts.</summary>
    public SortedDictionary<int, int> DoneBefore { get; set; } = [];

    /// <summary>The same as each event ended: nothing that follows counts.</summary>
    public SortedDictionary<int, int> DoneByEnd { get; set; } = [];

    /// <summary>The highest star of each general mission.</summary>
    public SortedDictionary<int, int> Stars { get; set; } = [];

    /// <summary>Main missions that are cleared; their reward is a live.</summary>
    public SortedSet<int> Main { get; set; } = [];
}
