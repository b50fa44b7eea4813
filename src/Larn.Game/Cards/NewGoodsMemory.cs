using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Cards;

/// <summary>What the player has won and not looked at yet.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class NewGoodsMemory : FeatureMemory
{
    [Key("NewUnitIds")]
    public HashSet<long> Cards { get; set; } = [];
    [Key("NewRewardMovieIds")]
    public List<int> Movies { get; set; } = [];
    [Key("NewRewardImageIds")]
    public List<int> Pictures { get; set; } = [];
}
