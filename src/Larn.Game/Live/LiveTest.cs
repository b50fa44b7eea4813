namespace Larn.Game.Live;

/// <summary>Switches for whoever tries out charts.</summary>
public static class LiveTest
{
    /// <summary>Lives play themselves.</summary>
    public static bool IsAutoPlay { get; set; }
}
