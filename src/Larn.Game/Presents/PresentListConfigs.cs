/*
 * Holds how the present list is sorted and filtered, for PresentList to read. An empty list in the
 * filter means no restriction, so a new or reset filter shows everything.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Presents;

public sealed class PresentListSortConfig
{
    public bool IsDescending { get; set; } = true;

    public void Reset() => IsDescending = true;
}

/// <summary>Presents that run out, and presents that stay.</summary>
public enum ELimitTimeFilterType { Limited, UnLimited }

public sealed class PresentListFilterConfig
{
    public List<EDataType> EnableDataTypes { get; set; } = [];
    public List<ELimitTimeFilterType> EnableLimitTypes { get; set; } = [];
    /// <summary>
    /// Matters only while EnableDataTypes contains Item.
    /// </summary>
    public List<EItemType> EnableItemTypes { get; set; } = [];

    public void Reset()
    {
        EnableDataTypes.Clear();
        EnableLimitTypes.Clear();
        EnableItemTypes.Clear();
    }
}
