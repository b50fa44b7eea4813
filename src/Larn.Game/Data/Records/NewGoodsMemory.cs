using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Records;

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

    /// <summary>The newest card that this device has heard of, by its own id.</summary>
    [Key("LatestUnitId")]
    public long LatestCard { get; set; }

    /// <summary>Cards that came while nobody was told, as when a draw's answer was lost, are new as well.</summary>
    public void Meet(IReadOnlyCollection<UnitStructure> cards)
    {
        var known = cards.Where(card => card.user_unit_id <= LatestCard).Select(static card => card.unit_id).ToHashSet();
        if (LatestCard > 0) Cards.UnionWith(cards.Where(card => known.Add(card.unit_id)).Select(static card => card.user_unit_id));
        LatestCard = cards.Select(static card => card.user_unit_id).DefaultIfEmpty().Max();
    }

    /// <summary>The card's movie or photo.</summary>
    public bool HasRewardOf(UnitMaster card) => Movies.Contains(card.RewardMovie) || Pictures.Contains(card.RewardImage);

    /// <summary>The player has looked at it.</summary>
    public void ForgetReward(EResourceType kind, int id)
    {
        if ((kind == EResourceType.RewardMovie ? Movies : Pictures).Remove(id)) Memory.Save();
    }
}
