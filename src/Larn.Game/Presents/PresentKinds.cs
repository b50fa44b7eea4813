/*
 * Translates between the kinds a player can choose and the data and item types by which presents
 * are filtered. Choose writes a kind's types into a filter, and KindOf finds the kind again by
 * comparing the filter with the same table.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Presents;

public enum PresentKind { Card, LpRecover, Material, Others, All }

/// <summary>What the player can narrow the presents down to.</summary>
public static class PresentKinds
{
    private static readonly EDataType[] Materials = [EDataType.MixMaterial, EDataType.EvoMaterial, EDataType.ExceedMaterial, EDataType.Item];

    /// <summary>
    /// Item types narrow only presents of type Item: Material lets the three other material types
    /// through whole, but of known items only the SkillLevelup ones. Empty arrays narrow nothing.
    /// </summary>
    private static readonly Dictionary<PresentKind, (EDataType[] Types, EItemType[] Items)> Kinds = new()
    {
        [PresentKind.Card] = ([EDataType.Unit], []),
        [PresentKind.LpRecover] = ([EDataType.Item], [EItemType.Recover]),
        [PresentKind.Material] = (Materials, [EItemType.SkillLevelup]),
        [PresentKind.Others] = ([.. Enum.GetValues<EDataType>().Except([EDataType.Unit, .. Materials])], []),
        [PresentKind.All] = ([], []),
    };

    /// <summary>Null for a choice that no kind stands for.</summary>
    public static PresentKind? KindOf(PresentListFilterConfig filter)
    {
        // Order counts here: the same types in another sequence match no kind.
        foreach (var (kind, (types, items)) in Kinds)
            if (filter.EnableDataTypes.SequenceEqual(types) && filter.EnableItemTypes.SequenceEqual(items)) return kind;
        return null;
    }

    /// <summary>
    /// Gives the filter lists of its own, so changing them leaves the table as it is.
    /// </summary>
    public static void Choose(this PresentListFilterConfig filter, PresentKind kind) =>
        (filter.EnableDataTypes, filter.EnableItemTypes) = ([.. Kinds[kind].Types], [.. Kinds[kind].Items]);
}
