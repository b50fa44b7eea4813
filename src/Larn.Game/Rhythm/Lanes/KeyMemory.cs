using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Rhythm.Lanes;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class KeyMemory : FeatureMemory
{
    private const int Learnt = 12;

    /// <summary>Notes hit by keys, as far as it matters.</summary>
    public int KeyHits { get; set; }

    /// <summary>The player finds the keys without being shown them.</summary>
    [IgnoreMember] public bool IsLearnt => KeyHits >= Learnt;
}
