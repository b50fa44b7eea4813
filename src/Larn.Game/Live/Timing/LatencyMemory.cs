using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Live.Timing;

/// <summary>How long this device takes from playing a sound to its being heard.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class LatencyMemory : FeatureMemory
{
    [Key("EstimatedLatencySec")]
    public float Seconds { get; set; }

    protected internal override FeatureMemory ForNextPlayer() => this;
}
