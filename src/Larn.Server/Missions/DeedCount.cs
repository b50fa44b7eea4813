namespace Larn.Server.Missions;

/// <summary>How often a player did one thing.</summary>
/// <param name="Of">The id of what it was done to; 0 when that makes no difference.</param>
/// <param name="Grade">The difficulty of a live.</param>
public sealed record DeedCount(Deed Deed, int Of, int Grade)
{
    public int Ever { get; set; }
    public int Day { get; set; }
    public int Week { get; set; }

    public int In(Period period) => period switch
    {
        Period.Day => Day,
        Period.Week => Week,
        _ => Ever,
    };
}
