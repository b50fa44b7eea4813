/*
 * Takes experience, gold, medals and drops from the answer and plays them in Tell. The sums rise
 * with their bonuses, gold and medals are added to what the player holds, the level gauge runs
 * through its steps, and the drops appear one by one. If the level rose, a dialog ends the
 * sequence. Earn and Keep hand the same part from 0 to 1 to both GainPanels, so gold and medals
 * move in step.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>What the live brought: experience that may lead to a new level, gold, medals, and what was found on the way.</summary>
internal sealed class GainsScreen : ResultScreen
{
    private const int MostDrops = 7;
    private const float BonusSeconds = 0.5f, CountSeconds = 0.4f, LevelSeconds = 0.4f, DropSeconds = 0.12f;

    private readonly LiveReport report;
    private readonly LevelGauge level;
    private readonly BonusLines bonuses;
    private readonly Amount exp = new(Skin.Headline.In(Skin.RoseInk), sign: "+");
    private readonly GainPanel gold, medals;
    private readonly RewardIcon[] drops;

    public GainsScreen(LiveReport report) : base(Texts["ResultGains"])
    {
        this.report = report;
        var answer = report.Answer;
        // The answer must hold at least one entry in player_data and in each of the three gains
        // below, or the indexing throws.
        var player = answer.player_data[0].user_game_structure;
        var (gainedExp, gainedGold, gainedMedals) = (answer.get_player_exp[0], answer.get_gold[0], answer.get_medal[0]);
        var cap = Tables.DefineMaster.GetValue(EDefine.LevelCap);
        // It starts from the level and experience before the live. With 100 missing, a gain of 250
        // and 200 between the next two levels, the steps run from 100 to 0 and from 200 to 50.
        // There is at least one step, which LevelGauge relies on.
        var steps = LevelStep.Of(Tables.PlayerLevelMaster, cap, report.Before.Level, report.Before.Exp, gainedExp.total_player_exp);
        level = new LevelGauge(report.Before.Level, steps);
        bonuses = new BonusLines(Bonus.Of(gainedExp.synergy, 0, gainedExp.campaign), 300);
        gold = new GainPanel(
            EDataType.Gold, (gainedGold.base_gold, gainedGold.total_gold, player.gold),
            Bonus.Of(gainedGold.synergy, gainedGold.score_rank, gainedGold.campaign));
        medals = new GainPanel(
            EDataType.Medal, (gainedMedals.base_medal, gainedMedals.total_medal, player.medal),
            Bonus.Of(gainedMedals.synergy, gainedMedals.score_rank, gainedMedals.campaign));
        // Seven icons of 84 with six gaps of 14 fill 672, the panel's 736 less 32 on each side.
        // Further drops are not shown.
        drops = [.. answer.drop_data.Take(MostDrops).Select(Show)];
        var found = new Row { Spacing = 14 };
        foreach (var drop in drops) found.Add(drop);
        Content =
        [
            new Panel
            {
                Content =
                [
                    new Label("EXP", Skin.Strong.In(Skin.Mist)).At(32, 20, 80, 40), bonuses.At(120, 40 - bonuses.Height / 2),
                    exp.At(432, 16, 272, 48), level.At(32, 88),
                ],
            }.At(520, 24, 736, 176),
            gold.At(520, 216, 360, 232), medals.At(896, 216, 360, 232),
            new Panel { Content = [new Heading(Texts["ResultDrops"]).At(32, 16), found.At(32, 44)] }.At(520, 464, 736, 144),
        ];
        if (report.Times > 1) Add(new Tag($"LP×{report.Times}", Skin.GoodInk, Icon.Bolt)).At(34, 100);
        // Sets the start of the experience and its bonuses; the GainPanels have already set their
        // own, Keep(0) included.
        Earn(0);
    }

    protected override async Task Tell()
    {
        IsCounting = true;
        await Step(BonusSeconds, Earn);
        await Step(CountSeconds, Keep);
        // The lambda captures the loop's own i, which is fine only because each step is awaited
        // before i moves on. End comes after the step, so the new level is named once the bar has
        // run.
        for (var i = 0; i < level.Count; i++)
        {
            await Step(LevelSeconds, part => level.Show(i, part));
            level.End(i);
        }
        IsCounting = false;
        foreach (var drop in drops)
        {
            Sounds.PlaySe(ESeTable.se_menu_result_drop01);
            await Step(DropSeconds, part => Drop(drop, part));
        }
        // The server's player data decides here, not the steps of the gauge.
        if (report.After.Level > report.Before.Level) await Dialogs.Show(new LevelUpDialog(report.Before, report.After));
    }

    private void Earn(float part)
    {
        var gain = report.Answer.get_player_exp[0];
        exp.Value = Ease.Mix(gain.base_player_exp, gain.total_player_exp, part);
        bonuses.Show(part);
        gold.Earn(part);
        medals.Earn(part);
    }

    /// <summary>
    /// The panels hold the sum after the live and take off what is still to come: 1,000 held with
    /// 200 earned starts at 800.
    /// </summary>
    private void Keep(float part)
    {
        gold.Keep(part);
        medals.Keep(part);
    }

    /// <summary>
    /// The icon stays invisible until Drop raises its Alpha.
    /// </summary>
    private static RewardIcon Show(StockRewardDetail drop)
    {
        var icon = new RewardIcon(84) { Alpha = 0 };
        icon.Show((EDataType)drop.data_type, drop.data_id, drop.data_num);
        return icon;
    }

    private static void Drop(RewardIcon icon, float part) => (icon.Alpha, icon.Scale) = (part, new(Ease.Mix(1.4f, 1, part)));
}
