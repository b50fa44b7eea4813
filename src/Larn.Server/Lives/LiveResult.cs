/*
 * Settles a finished live in one pass through Settle, changing the player's records, deeds, goods
 * and missions and building the answer for the client. Settle counts the play whatever its result;
 * after a success it goes on to Reward, which works out gains, gives goods and experience,
 * advances missions and calls Record for bests and ranks. These steps share one StageRecord and
 * change it as they go, so their order decides what they see. Settle is meant to run once per open
 * live, as a second run would count and pay again.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Missions;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>What one finished live brings. One that was failed or left brings nothing.</summary>
internal sealed class LiveResult(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, OpenLive open, FinishLiveRequest play)
{
    /// <summary>
    /// Shared by the methods below. It is read for the old bests and then raised, so comparisons
    /// with earlier plays must come before Record.
    /// </summary>
    private readonly StageRecord record = player.State.StageOf(live.Id, stage.StageId);

    private static readonly FinishLiveResponse Nothing = new()
    {
        get_player_exp = [new(0, 0, 0, 0)], get_gold = [new(0, 0, 0, 0, 0)], get_medal = [new(0, 0, 0, 0, 0)],
    };

    /// <summary>How many times the price was paid, and everything is earned.</summary>
    private readonly int times = open.Start.dec_lp_rate / 10000;

    public FinishLiveResponse Settle()
    {
        // This has to come before Plays goes up: afterwards the number is at least 1, and a first
        // play would not be added to the stages.
        if (record.Plays == 0) player.State.Stages.Add(record);
        record.Plays++;
        // A play counts once here even if the price was paid three times; only the earnings are
        // multiplied.
        player.Deeds.Count(Deed.PlayLive, live.Id, (int)stage.Difficulty);
        // With no skill fired the length is 0, and DeedBook ignores a count of 0.
        player.Deeds.Count(Deed.FireSkill, times: play.active_skill_data.Length);
        var answer = play.result == (int)ELiveResult.Success ? Reward() : Nothing;
        var profile = player.Profile;
        // The shared Nothing is copied by "with", not changed. The values below are read after
        // Reward, so they already hold the new bests and the LP after any level-up.
        return answer with
        {
            highscore = record.Highscore,
            max_combo = record.MaxCombo,
            clear_num = record.Clears,
            dec_lp_rate = open.Start.dec_lp_rate,
            player_data = [new(answer.player_data.FirstOrDefault()?.levelup_data ?? [], profile)],
            now_lp = profile.now_lp,
            max_lp = profile.max_lp,
            lp_recover_date = profile.lp_recover_date,
        };
    }

    private FinishLiveResponse Reward()
    {
        var rank = stage.ScoreRankOf(play.score);
        // Each rank number adds a tenth of the base to gold and medals, but not to experience.
        // Rank number 3 on a base of 200 gives 200 * 1.3 = 260 before synergies and campaigns.
        var rankBonus = 0.1f * (int)rank;
        var gains = new LiveGains(player, live, stage, open);
        var exp = gains.Of(stage.PlayerExp * times, 0, EProcType.ExpIncrease, ELiveCampaignType.ExpUp);
        var gold = gains.Of(stage.Gold * times, rankBonus, EProcType.GoldIncrease, ELiveCampaignType.GoldUp);
        var medal = gains.Of(stage.Medal * times, rankBonus, EProcType.MedalIncrease, ELiveCampaignType.MedalUp);
        player.Goods.TakeWhatFits(new(EDataType.Gold, 0, gold.Total));
        player.Goods.TakeWhatFits(new(EDataType.Medal, 0, medal.Total));
        CountDeeds();
        var levels = player.AddExp(exp.Total);
        // Missions may ask for clears or for the player's level, so CountDeeds and AddExp have to
        // run first.
        var missions = MainMissions.Advance(player);
        // Taken before Record raises the bests; afterwards neither could be greater. Equalling the
        // old best sets no flag.
        var (isHighscore, isMaxCombo) = (play.score > record.Highscore, play.max_combo > record.MaxCombo);
        return Record(rank) with
        {
            get_player_exp = [new(exp.Total, exp.Base, exp.Team, exp.Campaign)],
            get_gold = [new(gold.Total, gold.Base, gold.Rank, gold.Team, gold.Campaign)],
            get_medal = [new(medal.Total, medal.Base, medal.Rank, medal.Team, medal.Campaign)],
            highscore_flag = isHighscore,
            max_combo_flag = isMaxCombo,
            player_data = [new(levels, player.Profile)],
            drop_data = LiveDrops.Find(player, live, stage, times),
            event_data = CountForEvent(),
            main_mission_data = missions,
            unlock_data = [.. missions.SelectMany(static mission => mission.unlock_data)],
        };
    }

    private FinishLiveResponse Record(ELiveRank scoreRank)
    {
        // Raised before ClearRankOf is asked below, so that this clear counts towards the clear
        // rank.
        record.Clears++;
        record.Highscore = Math.Max(record.Highscore, play.score);
        record.MaxCombo = Math.Max(record.MaxCombo, play.max_combo);
        record.FullCombos += play.full_combo ? 1 : 0;
        record.FullExcellents += play.full_excellent ? 1 : 0;
        var goals = new StageGoals(player, stage);
        var ranks = new FinishLiveResponse
        {
            score_rank = goals.Reach(ERankType.Score, record.ScoreRank, scoreRank),
            combo_rank = goals.Reach(ERankType.Combo, record.ComboRank, stage.ComboRankOf(play.max_combo)),
            clear_rank = goals.Reach(ERankType.Clear, record.ClearRank, stage.ClearRankOf(record.Clears)),
        };
        // Reach gives one entry for each rank from 1 up, so the length is the rank's number: three
        // entries mean rank 3. The old rank is replaced only after Reach compared with it, or
        // first-time rewards would be missed. Max keeps a weaker play from lowering it.
        record.ScoreRank = Math.Max(record.ScoreRank, ranks.score_rank.Length);
        record.ComboRank = Math.Max(record.ComboRank, ranks.combo_rank.Length);
        record.ClearRank = Math.Max(record.ClearRank, ranks.clear_rank.Length);
        return ranks;
    }

    /// <summary>What began in time counts until the places are final.</summary>
    private FinishLiveResponse.EventDataDetail[] CountForEvent() =>
        player.Tables.Of<EventMaster>().Search(open.Start.event_id) is { } running
        && player.Now < running.SummedAt(player.Tables.Of<DefineMaster>())
            ? [new EventGains(player, running, live, stage, open.Start).Settle(play, open.Answer.event_item_effect_data)]
            : [];

    private void CountDeeds()
    {
        Count(Deed.ClearLive, true);
        Count(Deed.FullCombo, play.full_combo);
        Count(Deed.FullExcellent, play.full_excellent);
        Count(Deed.ClearWithoutContinue, play.continue_num == 0);

        // What was not done is passed as 0 times, which DeedBook drops without making an entry.
        void Count(Deed deed, bool isDone) => player.Deeds.Count(deed, live.Id, (int)stage.Difficulty, isDone ? 1 : 0);
    }
}
