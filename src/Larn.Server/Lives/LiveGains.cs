using System.Globalization;
using Larn.Protocol.Masters;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>What a live earns, with the parts that rank, synergies and campaigns add.</summary>
internal sealed class LiveGains(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, OpenLive open)
{
    /// <param name="Rank">A fraction of the base, as are the next two.</param>
    public readonly record struct Gain(int Total, int Base, float Rank = 0, float Team = 0, float Campaign = 0);

    public Gain Of(int amount, float rank, EProcType team, ELiveCampaignType campaign)
    {
        var (byTeam, byCampaign) = (SynergyBonus(team), CampaignBonus(campaign));
        var total = (int)MathF.Round(amount * (1 + rank + byTeam + byCampaign));
        return total == amount ? new(total, amount) : new(total, amount, rank, byTeam, byCampaign);
    }

    /// <summary>Effects are given in 10,000ths.</summary>
    private float SynergyBonus(EProcType type) => open.Answer.synergy_data
        .SelectMany(id => player.Tables.Of<SynergyMaster>().Search(id)?.ProcData ?? [])
        .Where(proc => proc.ProcType == type)
        .Sum(proc => int.Parse(proc.ProcParam, CultureInfo.InvariantCulture) / 10000f);

    /// <summary>Of what the player was promised at the start. Values are whole percents.</summary>
    private float CampaignBonus(ELiveCampaignType type) => player.Tables.Of<LiveCampaignMaster>().Masters
        .Where(campaign => campaign.CampaignType == type && campaign.IsInForce(open.Begun ?? player.Now) && campaign.Covers(live, stage.StageId))
        .Sum(campaign => campaign.CampaignValue / 100f);
}
