using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Platform;
using Larn.Platform.Sound;
using MessagePack;

namespace Larn.Game.Live.Timing;

/// <summary>How long this device takes from playing a sound to its being heard.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class LatencyMemory : FeatureMemory
{
    /// <summary>No device hides more; a busy computer once seemed to.</summary>
    private const float Most = 0.15f;

    [Key("EstimatedLatencySec")]
    public float Seconds
    {
        get;
        set => field = value is >= 0 and <= Most ? value : 0;
    }

    /// <summary>Asks the device; what doesn't tell counts as none.</summary>
    public static async Task Measure()
    {
        var estimator = new LatencyEstimator(Stage.Current.Sounds);
        estimator.Start();
        await Waiting.Until(() => estimator.Status is LatencyStatus.Done or LatencyStatus.Error);
        Memory.Of<LatencyMemory>().Seconds = estimator.Milliseconds / 1000f;
        estimator.Stop();
        Memory.Save();
    }

    protected internal override FeatureMemory ForNextPlayer() => this;
}
