using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Home;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class SpeechMemory : FeatureMemory
{
    /// <summary>What the player heard last from a member, whenever that was.</summary>
    public string LastLine { get; set; } = "";

    /// <summary>Since the player came into the game.</summary>
    [IgnoreMember]
    public bool HasGreeted { get; set; }
}
