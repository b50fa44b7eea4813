/*
 * Finds the synergies that a set of girl ids earns, through Tables.
 */
using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm.Scoring;

public static class PartySynergies
{
    public static SynergyMaster[] GetSynergy(int[] girlIds) =>
        Tables.SynergyMaster.EarnedBy(girlIds, Tables.GirlMaster);
}
