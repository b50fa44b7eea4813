/*
 * Finds the campaigns that apply to a stage of a live at a moment, and from them the LP that a
 * play costs.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public static class LiveCampaignRules
{
    /// <summary>
    /// Filters lazily: the rows are gone through when the result is enumerated, and again each
    /// time.
    /// </summary>
    public static IEnumerable<LiveCampaignMaster> For(this MasterData<LiveCampaignMaster> campaigns, LiveMaster live, int stageId, long now) =>
        campaigns.Masters.Where(campaign => campaign.IsInForce(now) && campaign.Covers(live, stageId));

    /// <summary>What one play costs: half, rounded down, while a campaign says so.</summary>
    public static int LpFor(this MasterData<LiveCampaignMaster> campaigns, LiveMaster live, LiveMaster.StageDataDetail stage, long now)
    {
        // One such campaign is enough, and several at once still halve only once; CampaignValue is
        // not read.
        var isHalved = campaigns.For(live, stage.StageId, now).Any(static campaign => campaign.CampaignType == ELiveCampaignType.LpDec);
        // A cost of 15 becomes 7, and a cost of 1 becomes 0.
        return isHalved ? stage.DecLp / 2 : stage.DecLp;
    }
}
