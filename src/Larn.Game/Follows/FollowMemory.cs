/*
 * Keeps the order and filter of the follow list under fixed names.
 */
using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Follows;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class FollowMemory : FeatureMemory
{
    /// <summary>
    /// Stored data uses this name, so changing it would lose the saved order.
    /// </summary>
    [Key("FollowListSortConfig")]
    public FollowListSortConfig Order { get; set; } = new();
    [Key("FollowListFilterConfig")]
    public FollowListFilterConfig Filter { get; set; } = new();
}
