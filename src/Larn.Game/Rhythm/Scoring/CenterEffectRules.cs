/*
 * Decides whether a centre effect works for a party and which cards it then raises.
 * CenterEffectUtility first keeps the effects that IsMetBy accepts for the cards present, then
 * asks Targets card by card as it sums bonuses. The Multiple terms want an exact count: three
 * attributes fail a WorkValue of 2.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm.Scoring;

internal static class CenterEffectRules
{
    /// <summary>Whether the party is made up as the effect asks.</summary>
    public static bool IsMetBy(this CenterEffectMaster effect, UnitMaster[] party) => effect.WorkTerms switch
    {
        ECenterEffectWorkTerms.None => true,
        ECenterEffectWorkTerms.OnlyAttribute => party.All(card => (int)card.Attribute == effect.WorkValue),
        ECenterEffectWorkTerms.MultipleAttribute => party.DistinctBy(static card => card.Attribute).Count() == effect.WorkValue,
        ECenterEffectWorkTerms.OnlyLineage => party.All(card => (int)card.Lineage == effect.WorkValue),
        ECenterEffectWorkTerms.MultipleLineage => party.DistinctBy(static card => card.Lineage).Count() == effect.WorkValue,
        _ => false,
    };

    public static bool Targets(this CenterEffectMaster effect, UnitMaster card) =>
        CardTargets.Include(effect.TargetAttributeData, effect.TargetLineageData, card);
}
