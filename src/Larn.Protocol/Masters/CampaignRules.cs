/*
 * Finds the campaign now in force and applies it to LP recovery, where its value is a factor: 300
 * seconds at 0.5 become 150.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public static class CampaignRules
{
    /// <summary>
    /// If several of a type overlap, the first in table order wins; null when none runs.
    /// </summary>
    public static CampaignMaster? GetCampaign(this MasterData<CampaignMaster> campaigns, ECampaignType type, int now)
    {
        foreach (var campaign in campaigns.Masters)
            if (campaign.CampaignType == type && campaign.IsInForce(now)) return campaign;
        return null;
    }

    /// <summary>Seconds in which one LP comes back; 0 without the tables.</summary>
    public static int LpRecoverySeconds(this MasterData<CampaignMaster> campaigns, MasterData<DefineMaster> defines, int now) =>
        (int)(defines.GetValue(EDefine.LpRecoverTime) * (campaigns.GetCampaign(ECampaignType.LpRecoverTime, now)?.CampaignValue ?? 1));
}
