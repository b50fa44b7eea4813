using Larn.Game.Data.Records;
using Larn.Game.Follows;
using Larn.Game.Presents;
using MessagePack;

namespace Larn.Game.Cards.Lists;

/// <summary>How the lists of presents and of other players are ordered and narrowed.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class ListMemory : FeatureMemory
{
    public PresentListFilterConfig PresentListFilterConfig { get; set; } = new();
    public PresentListSortConfig PresentListSortConfig { get; set; } = new();
    public FollowListSortConfig FollowListSortConfig { get; set; } = new();
    public FollowListFilterConfig FollowListFilterConfig { get; set; } = new();
}
