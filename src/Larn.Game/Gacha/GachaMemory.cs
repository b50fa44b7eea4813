using Larn.Game.Data.Records;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class GachaMemory : FeatureMemory
{
    /// <summary>Gachas whose tab the player has seen.</summary>
    [Key("GachaTabNewIconInfo")]
    public List<int> SeenTabs { get; set; } = [];
    [Key("EffectSkipFlgDict")]
    public Dictionary<EGachaType, bool> SkipsEffects { get; set; } = [];
}
