/*
 * Finds the synergies that girl ids earn, reading both master tables from
 * LarnGameDataManager.Instance at each call.
 */
using Larn.Game.Data;
using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm.Scoring;

public static class SynergyController
{
    public static SynergyMaster[] GetSynergy(int[] girlIds) =>
        LarnGameDataManager.Instance.SynergyMaster.EarnedBy(girlIds, LarnGameDataManager.Instance.GirlMaster);
}
