/*
 * Groups the order and filter of the present list in one FeatureMemory, which PresentScreen
 * changes in place and then saves.
 */
using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Presents;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class PresentMemory : FeatureMemory
{
    [Key("PresentListSortConfig")]
    public PresentListSortConfig Order { get; set; } = new();
    [Key("PresentListFilterConfig")]
    public PresentListFilterConfig Filter { get; set; } = new();
}
