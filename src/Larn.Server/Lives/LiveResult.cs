using System.Globalization;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>What one finished live brings.</summary>
internal sealed class LiveResult(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, StageRecord record, OpenLive open)
{
    private const string RankMessage = "ライブのランク報酬です";

    /// <summary>How many times the price was paid, and everything is earned.</summary>
    private readonly int times = open.Start.dec_lp_rate / 10000;

    public FinishLiveResponse Settle(FinishLiveRequest play)
    {
        record.Plays++;
        var isClear = play.result == (int)ELiveResult.Success;
        var scoreRank = isClear ? stage.ScoreRankOf(play.score) : ELiveRank.D;
        var rankBonus = 0.1f * (int)scoreRank;
        var exp = Earn(isClear ? stage.PlayerExp : 0, 0, EProcType.ExpIncrease, ELiveCampaignType.ExpUp);
        var gold = Earn(isClear ? stage.Gold : 0, rankBonus, EProcType.GoldIncrease, ELiveCampaignType.GoldUp);
        var medal = Earn(isClear ? stage.Medal : 0, rankBonus, EProcType.MedalIncrease, ELiveCampaignType.MedalUp);
        player.AddGold(gold.Total);
        player.AddMedals(medal.Total);
        var levels = player.AddExp(exp.Total);
        var (isHighscore, isMaxCombo) = (isClear && play.score > record.Highscore, isClear && play.max_combo > record.MaxCombo);
        var ranks = isClear ? Record(play, scoreRank) : ([], [], []);
        var profile = player.Profile;
        return new FinishLiveResponse
        {
            get_player_exp = [new(exp.Total, exp.Base, exp.Team, exp.Campaign)],
            get_gold = [new(gold.Total, gold.Base, rankBonus, gold.Team, gold.Campaign)],
            get_medal = [new(medal.Total, medal.Base, rankBonus, medal.Team, medal.Campaign)],
            highscore = record.Highscore,
            highscore_flag = isHighscore,
            max_combo = record.MaxCombo,
            max_combo_flag = isMaxCombo,
            clear_num = record.Clears,
            dec_lp_rate = open.Start.dec_lp_rate,
            player_data = [new(levels, profile)],
            drop_data = isClear ? LiveDrops.Find(player, live, stage, times) : [],
            score_rank = ranks.Score,
            combo_rank = ranks.Combo,
            clear_rank = ranks.Clear,
            now_lp = profile.now_lp,
            max_lp = profile.max_lp,
            lp_recover_date = profile.lp_recover_date,
        };
    }

    private (int Total, int Base, float Team, float Campaign) Earn(int amount, float rank, EProcType team, ELiveCampaignType campaign)
    {
        var (paid, byTeam, byCampaign) = (amount * times, Synergy(team), Campaign(campaign));
        return ((int)MathF.Round(paid * (1 + rank + byTeam + byCampaign)), paid, byTeam, byCampaign);
    }

    /// <summary>The part added by the synergies that the deck had at the start; theirs are 10,000ths.</summary>
    private float Synergy(EProcType type) => open.Answer.synergy_data
        .SelectMany(id => player.Tables.Of<SynergyMaster>().Search(id)?.ProcData ?? [])
        .Where(proc => proc.ProcType == type)
        .Sum(proc => int.Parse(proc.ProcParam, CultureInfo.InvariantCulture) / 10000f);

    /// <summary>The part added by campaigns; their values are whole percents.</summary>
    private float Campaign(ELiveCampaignType type) => player.Tables.Of<LiveCampaignMaster>().Masters
        .Where(campaign => campaign.CampaignType == type && campaign.IsInForce(player.Now) && campaign.Covers(live, stage.StageId))
        .Sum(campaign => campaign.CampaignValue / 100f);

    private (FinishLiveResponse.RankDetail[] Score, FinishLiveResponse.RankDetail[] Combo, FinishLiveResponse.RankDetail[] Clear) Record(FinishLiveRequest play, ELiveRank scoreRank)
    {
        record.Clears++;
        record.Highscore = Math.Max(record.Highscore, play.score);
        record.MaxCombo = Math.Max(record.MaxCombo, play.max_combo);
        if (play.full_combo) record.FullCombos++;
        if (play.full_excellent) record.FullExcellents++;
        var score = Reach(ERankType.Score, record.ScoreRank, (int)scoreRank);
        var combo = Reach(ERankType.Combo, record.ComboRank, (int)stage.ComboRankOf(play.max_combo));
        var clear = Reach(ERankType.Clear, record.ClearRank, (int)stage.ClearRankOf(record.Clears));
        record.ScoreRank = Math.Max(record.ScoreRank, score.Length);
        record.ComboRank = Math.Max(record.ComboRank, combo.Length);
        record.ClearRank = Math.Max(record.ClearRank, clear.Length);
        return (score, combo, clear);
    }

    /// <summary>Every rank up to the one of this play; the first time on a stage each brings its rewards.</summary>
    private FinishLiveResponse.RankDetail[] Reach(ERankType type, int before, int reached) => [.. Enumerable.Range(1, reached).Select(rank =>
    {
        if (rank <= before) return new FinishLiveResponse.RankDetail(rank, false, []);
        var rewards = player.Tables.RankRewards.Search((int)stage.Difficulty)?.RankTypeData.FirstOrDefault(row => row.RankType == type)?.RankData
            .Where(row => (int)row.RankId == rank && row.DataNum > 0).ToArray() ?? [];
        foreach (var reward in rewards) player.Give(RankMessage, reward.DataType, reward.DataId, reward.DataNum);
        return new(rank, true, [.. rewards.Select(reward => new Protocol.Requests.RewardDataDetail((int)reward.DataType, reward.DataId, reward.DataNum))]);
    })];
}
