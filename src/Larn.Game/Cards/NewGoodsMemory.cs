using Larn.Game.Data.Records;
using Larn.Protocol.Masters;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;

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

    /// <summary>The card's movie or photo.</summary>
    public bool HasRewardOf(UnitMaster card) => Movies.Contains(card.RewardMovie) || Pictures.Contains(card.RewardImage);

    /// <summary>The player has looked at it.</summary>
    public void ForgetReward(EResourceType kind, int id)
    {
        if ((kind == EResourceType.RewardMovie ? Movies : Pictures).Remove(id)) Memory.Save();
    }
}
