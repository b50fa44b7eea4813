using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm;

internal static class CardTargets
{
    /// <summary>An effect reaches every card whose attribute or lineage it doesn't switch off.</summary>
    public static bool Include(TargetAttributeDataDetail[] attributes, TargetLineageDataDetail[] lineages, UnitMaster card) =>
        attributes.All(target => target.Attribute != card.Attribute || target.Enable != 0)
        && lineages.All(target => target.Lineage != card.Lineage || target.Enable != 0);
}
