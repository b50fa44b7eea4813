namespace Larn.Game.Data.Records;

/// <summary>
/// What one feature remembers on this device: marks of new things, orders of lists, last choices. It lives in the feature's
/// folder and is reached by <c>Memory.Of</c>. All of them share one file, in which the names of their properties are the keys.
/// </summary>
public abstract class FeatureMemory
{
    /// <summary>What another account on this device begins with.</summary>
    protected internal virtual FeatureMemory ForNextPlayer() => (FeatureMemory)Activator.CreateInstance(GetType())!;
}
