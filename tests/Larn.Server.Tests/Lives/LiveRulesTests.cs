/*
 * Tests the rules for starting, continuing, cancelling and finishing a live outside of events.
 * Each case names a player's setup, a request and the expected changes or refusal, and
 * RuleCase.Check judges it. The expected texts are put together from Gain, Clear and Counted, with
 * Replace altering the one number that a case is about. Setups are chained in the same way: Again
 * adds an earlier clear, Begun shifts the time at which the live began, and the campaign helpers
 * change prices or gold.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Lives;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Lives;

public sealed class LiveRulesTests
{
    /// <summary>
    /// Takes the price of 8 LP down to 4, and the tripled 24 down to 12.
    /// </summary>
    private static readonly LiveCampaignMaster HalfPrice = new()
    {
        Id = 1, CampaignType = ELiveCampaignType.LpDec, AttributeNone = 1, EndDate = int.MaxValue,
    };

    /// <summary>
    /// What one clear with a score of 1500 brings at the normal rate. Gold and medals hold a tenth
    /// more for the score: 100 + 10 and 10 + 1. A score of 500 brings only 100 and 10.
    /// </summary>
    private const string Gain =
        "level 1>2, exp 0>60, gold 0>110, medal 0>11, now_lp 20>22, max_lp 20>22, follow_max_num 2>30, +Stock.EvoMaterial";

    private const string Clear = "did PlayLive 7/3, did ClearLive 7/3, did ClearWithoutContinue 7/3";

    /// <summary>
    /// Follows a clear of a stage played before. The order of the entries matters, as the
    /// comparison is made on text; the mission case therefore inserts its entry right after
    /// -OpenLive.
    /// </summary>
    private const string Counted = $"Stages[0].Plays 1>2, Stages[0].Clears 1>2, Stages[0].ClearRank 1>2, -OpenLive, {Clear}";

    /// <summary>
    /// Cases change this row through "with", which makes a copy and leaves the shared content as it
    /// is.
    /// </summary>
    private static LiveMaster Live { get; } = (LiveMaster)TestContent.Rows[typeof(LiveMaster)][0];

    /// <summary>
    /// Serves two cases: as the lock on a main live while the mission is open, and as a mission
    /// that clearing live 7, stage 3 fulfils.
    /// </summary>
    private static MainMissionMaster Opening =>
        new() { Id = 1, MissionType = EMissionType.LiveClear, MissionParam = "7@3@1", RewardData = [new() { UnlockLiveId = TestContent.LiveId }] };

    /// <summary>
    /// The 5 gold arrive as a present, so the gold in Gain stays at 110.
    /// </summary>
    private static RankRewardMaster ForCombo => new()
    {
        Difficulty = EDifficulty.Hard,
        RankTypeData = [new() { RankType = ERankType.Combo, RankData = [new() { RankId = ELiveRank.C, DataType = EDataType.Gold, DataNum = 5 }] }],
    };

    /// <summary>
    /// The 50 percent are taken from the base of 100 and not from the 110 with the score's share:
    /// 100 + 10 + 50 = 160, where 165 would be the other result.
    /// </summary>
    private static LiveCampaignMaster GoldUp(int id, int live) =>
        new() { Id = id, CampaignType = ELiveCampaignType.GoldUp, CampaignValue = 50, LiveId = live, EndDate = int.MaxValue };

    /// <summary>One campaign has ended since the live began, another has begun.</summary>
    private static PlayerBuilder Begun(PlayerBuilder player, int secondsAgo) => player
        .Where(
            GoldUp(1, TestContent.LiveId) with { EndDate = PlayerBuilder.Now - 60 },
            GoldUp(2, TestContent.LiveId) with { CampaignValue = 20, StartDate = PlayerBuilder.Now - 60 })
        .InLive().With(state => state.OpenLive = state.OpenLive! with { Begun = PlayerBuilder.Now - secondsAgo });

    private static PlayerBuilder Again(PlayerBuilder player) => player.With(static state => state.Stages.Add(Known));

    /// <summary>
    /// Highscore 1800 and MaxCombo 9 lie above the usual 1500 and 5, so neither shows up as a
    /// change unless a case asks for a combo of 10. With ScoreRank at 1 already, a score of 1500
    /// brings no second present.
    /// </summary>
    private static StageRecord Known =>
        new() { LiveId = 7, StageId = 3, Plays = 1, Clears = 1, Highscore = 1800, MaxCombo = 9, ScoreRank = 1, ClearRank = 1 };

    /// <summary>
    /// The rate of 40000 is tried with 999 LP so that a lack of LP can't be the cause of the
    /// refusal. Continuing costs 50 diamonds: 30 free ones and then 20 paid, while 30 and 10 are
    /// too few. A new level fills LP up to the new maximum but leaves 90 untouched. At three times
    /// the rate the material goes from 1 to 10, three times three.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("a live costs its LP", Same, Start(), "now_lp 20>12, +OpenLive"),
        new("twice the price for twice the reward", Same, Start(rate: 20000), "now_lp 20>4, +OpenLive"),
        new("a campaign halves it", static player => player.Where(HalfPrice), Start(), "now_lp 20>16, +OpenLive"),
        new("half of the multiplied price", static player => player.Where(HalfPrice), Start(rate: 30000), "now_lp 20>8, +OpenLive"),
        new("too few LP", Same, Start(rate: 30000), "refused ShortOfLp"),
        new("no such rate", Same, Start(rate: 5000), "refused"),
        new("a rate beyond the highest", static player => player.With(static state => state.Profile.now_lp = 999), Start(rate: 40000), "refused"),
        new("the tutorial's live", static player => player.Where(Live with { Id = TutorialLiveId }), Start(live: TutorialLiveId), "refused LiveLocked"),
        new("a live that a mission opens", static player => player.Where(Live with { LiveCategory = ELiveCategory.Main }).Where(Opening), Start(),
            "refused LiveLocked"),
        new("a live out of its time", static player => player.Where(Live with { ScheduleGroupId = 1 }).Where(new ScheduleMaster { Id = 1 }), Start(),
            "refused LiveClosed"),
        new("a deck with a gap", Same, Start(deck: 2), "refused DeckNotFull"),
        new("somebody else's movie", Same, Start(movie: 5), "refused NoSuchMovie"),
        new("one's own movie", static player => player.Where(new FocusMovieMaster { Id = 5 }).Has(EDataType.FocusMovie, 1, 5), Start(movie: 5),
            "now_lp 20>12, +OpenLive"),

        new("free diamonds go first", static player => player.Has(EDataType.FreeDiamond, 30).Has(EDataType.PaidDiamond, 100).InLive(), Continue,
            "paid_diamond 100>80, free_diamond 30>0"),
        new("too few diamonds", static player => player.Has(EDataType.FreeDiamond, 30).Has(EDataType.PaidDiamond, 10).InLive(), Continue,
            "refused ShortOfDiamonds"),
        new("a live that was not played costs nothing", static player => player.InLive(), new CancelLiveRequest(TestContent.LiveId, TestContent.StageId),
            "now_lp 20>28, -OpenLive"),
        new("nothing to go on with", static player => player.Has(EDataType.FreeDiamond, 100), Continue, "refused LiveNotStarted"),

        new("a first clear", static player => player.InLive(), Finish(1, score: 1500),
            $"{Gain}, +Presents, LastPresentId 0>1, +Stages, -OpenLive, {Clear}"),
        new("a rank's reward comes once", static player => Again(player).InLive(), Finish(1, score: 1500),
            $"{Gain}, {Counted}"),
        new("a worse play leaves the ranks", static player => Again(player).With(static state => state.Stages[0].ComboRank = 1).InLive(), Finish(1, score: 500),
            $"{Gain.Replace("110", "100").Replace("11,", "10,")}, {Counted}"),
        new("a new level leaves LP beyond its maximum", static player => Again(player).With(static state => state.Profile.now_lp = 90).InLive(),
            Finish(1, score: 1500), $"{Gain.Replace("now_lp 20>22, ", "")}, {Counted}"),
        new("three times the price, three times the gain", static player => Again(player).Has(EDataType.EvoMaterial, 1, 1).InLive(30000), Finish(1, score: 1500),
            $"level 1>4, exp 0>180, gold 0>330, medal 0>33, now_lp 20>24, max_lp 20>24, follow_max_num 2>30, Stock.EvoMaterial.1 1>10, {Counted}"),
        new("a campaign for this live, and one for another", static player => Again(player).Where(GoldUp(1, TestContent.LiveId), GoldUp(2, 8)).InLive(),
            Finish(1, score: 1500), $"{Gain.Replace("110", "160")}, {Counted}"),
        new("a campaign that ended during the live", static player => Begun(Again(player), secondsAgo: 61),
            Finish(1, score: 1500), $"{Gain.Replace("110", "160")}, {Counted}"),
        new("a campaign that the live began with", static player => Begun(Again(player), secondsAgo: 60),
            Finish(1, score: 1500), $"{Gain.Replace("110", "130")}, {Counted}"),
        new("a combo's reward", static player => Again(player).Where(ForCombo).InLive(), Finish(1, score: 1500, combo: 10),
            $"{Gain}, +Presents, LastPresentId 0>1, Stages[0].Plays 1>2, Stages[0].Clears 1>2, Stages[0].MaxCombo 9>10, Stages[0].ComboRank 0>1, "
            + $"Stages[0].ClearRank 1>2, -OpenLive, {Clear}"),
        new("the live that a mission asks for", static player => Again(player).Where(Opening).InLive(), Finish(1, score: 1500),
            $"{Gain}, {Counted.Replace("-OpenLive", "-OpenLive, +Missions.Main")}"),
        new("a live given up", static player => player.InLive(), Finish(2, score: 1500), "+Stages, -OpenLive, did PlayLive 7/3"),
        new("a live that was never started", Same, Finish(1, score: 1500), "refused LiveNotStarted"),
    };

    private static PlayerBuilder Same(PlayerBuilder player) => player;

    private static ContinueLiveRequest Continue { get; } = new(TestContent.LiveId, TestContent.StageId, 40);

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    private static StartLiveRequest Start(int deck = 1, int rate = 10000, int movie = 0, int live = TestContent.LiveId) =>
        new(live, TestContent.StageId, deck, 0, rate, null, movie, 0, 0, 0, 0);

    /// <summary>
    /// A result of 1 is a clear and 2 a live given up, which records the play but brings no gain.
    /// The default combo of 5 stays below the 9 in Known.
    /// </summary>
    private static FinishLiveRequest Finish(int result, int score, int combo = 5) =>
        new(TestContent.LiveId, TestContent.StageId, result, 0, score, 90, 100, 5, 0, 0, 0, 0, [], [], combo, false, false, []);
}
