namespace Larn.Server.Gacha;

/// <summary>What a player has drawn from one gacha.</summary>
public sealed class GachaRecord
{
    public int GachaId { get; set; }
    public int Cards { get; set; }

    /// <summary>Draws for paid diamonds alone; where they are limited by day, those of the last one.</summary>
    public int PaidDraws { get; set; }
    public int PaidDate { get; set; }
}
