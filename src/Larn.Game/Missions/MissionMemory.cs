using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Missions;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class MissionMemory : FeatureMemory
{
    /// <summary>The first steps are done, and nobody has to ask for them any more.</summary>
    public bool KnowsTheGame { get; set; }
}
