namespace Larn.Game.Results;

/// <summary>What adds to a gain, and by which part of it.</summary>
/// <param name="TextId">Its name.</param>
/// <param name="Amount">What that comes to, where the player is told.</param>
public readonly record struct Bonus(string TextId, float Rate, int Amount = 0)
{
    /// <summary>In whole percents; halves round up, as players would count.</summary>
    public int Percent => (int)Math.Round((decimal)Rate * 100, MidpointRounding.AwayFromZero);

    /// <summary>Only those that add something.</summary>
    public static Bonus[] Of(params ReadOnlySpan<Bonus> all)
    {
        var real = new List<Bonus>();
        foreach (var one in all)
            if (one.Rate != 0) real.Add(one);
        return [.. real];
    }
}
