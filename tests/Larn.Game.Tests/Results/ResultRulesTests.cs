/*
 * Checks the rules that turn the answer to a finished live into what the player is told: level
 * steps, rank goals, bonus percents, newly opened lives, the story to go to and event gains. Each
 * test builds small masters and an answer by hand, calls one rule and compares the outcome, often
 * folded into a short string so that a whole sequence is checked at once. Local functions and the
 * Level helper keep the cases short.
 */
using Larn.Game.Results;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Results;

public class ResultRulesTests
{
    /// <summary>
    /// Each entry holds the level, the experience needed from the level before, and the running
    /// total: 90 for level 4 is 20 + 30 + 40.
    /// </summary>
    private static readonly MasterData<PlayerLevelMaster> Levels = new(
        [Level(1, 0, 0), Level(2, 20, 20), Level(3, 30, 50), Level(4, 40, 90)]);

    /// <summary>The way within each level: what is missing at first and in the end, and the whole of it.</summary>
    [Theory]
    [InlineData(1, 5, 10, 99, "2:15>5/20")]
    [InlineData(1, 5, 15, 99, "2:15>0/20 3:30>30/30")]
    [InlineData(1, 5, 50, 99, "2:15>0/20 3:30>0/30 4:40>35/40")]
    [InlineData(3, 60, 500, 99, "4:30>0/40 4:0>0/0")]
    [InlineData(2, 20, 500, 3, "3:30>0/30 3:0>0/0")]
    [InlineData(4, 300, 50, 99, "4:0>0/0")]
    public void ExperienceFillsOneLevelAfterTheOther(int level, int exp, int gain, int cap, string expected)
    {
        // The experience passed in is the running total, not the part within the level. From 5, a
        // gain of 50 uses 15 to reach level 2 and 30 to reach level 3; the last 5 leave 35 of 40
        // missing. A gain that just fills a level still adds a step for the next one, and at the
        // cap or the end of the table the last step is 0>0/0.
        var steps = LevelStep.Of(Levels, cap, level, exp, gain);
        Assert.Equal(expected, string.Join(" ", steps.Select(static step => $"{step.Level}:{step.From}>{step.To}/{step.Span}")));
    }

    private static PlayerLevelMaster Level(int level, int exp, int all) => new() { Id = level, Level = level, Exp = exp, CumulativeExp = all };

    /// <summary>Goals of 10, 20, 30 and 40: + was reached before, ! is new.</summary>
    [Theory]
    [InlineData(ERankType.Score, 30, new[] { 3 }, "++!-")]
    [InlineData(ERankType.Combo, 30, new int[0], "+++-")]
    [InlineData(ERankType.Clear, 20, new int[0], "+---")]
    [InlineData(ERankType.Clear, 20, new[] { 2 }, "+!--")]
    public void ANewGoalIsToldFromAnOldOne(ERankType type, int best, int[] first, string expected)
    {
        // The goals that the answer reports as reached for the first time. Only score and clear
        // ranks are passed on below; the combo case has to do with max_combo alone.
        FinishLiveResponse.RankDetail[] ranks = [.. first.Select(static rank => new FinishLiveResponse.RankDetail(rank, true, []))];
        var progress = GoalProgress.Of(type, new()
        {
            highscore = best, max_combo = best, clear_num = best,
            score_rank = type == ERankType.Score ? ranks : [], clear_rank = type == ERankType.Clear ? ranks : [],
        });
        var goals = Enumerable.Range(1, 4).Select(static rank => new LiveMaster.RankDetail { RankId = (ELiveRank)rank, RankValue = rank * 10 });
        // New is asked first, so a new goal shows as ! whatever WasReached says. A best combo of
        // 30 counts for the goal of 30, whereas 20 clears do not count for the goal of 20 unless
        // the answer lists it as new.
        Assert.Equal(expected, string.Concat(goals.Select(goal => progress.New.Contains(goal.RankId) ? "!" : progress.WasReached(goal) ? "+" : "-")));
    }

    /// <summary>
    /// The case of 0.145 pins the rounding: cutting off, or rounding halves to even, would give 14.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 10)]
    [InlineData(0.145f, 15)]
    [InlineData(1.25f, 125)]
    public void RatesAreToldInWholePercents(float rate, int percent) => Assert.Equal(percent, new Bonus("", rate).Percent);

    /// <summary>Live 7 was played; its mission unlocks live 8.</summary>
    [Theory]
    [InlineData(EDifficulty.Normal, 1, false, false, "")]
    [InlineData(EDifficulty.Hard, 1, false, false, "7 Expert")]
    [InlineData(EDifficulty.Expert, 1, true, false, "8 Easy, 7 LiveView")]
    [InlineData(EDifficulty.Expert, 2, true, false, "8 Easy")]
    [InlineData(EDifficulty.Hard, 1, false, true, "")]
    [InlineData(EDifficulty.Expert, 1, false, true, "7 LiveView")]
    public void WhatALiveOpensIsAnnounced(EDifficulty difficulty, int clears, bool unlocks, bool isOfEvent, string expected)
    {
        // With an event that holds live 7, a first clear on Hard no longer announces Expert, but
        // one on Expert still announces LiveView. A second clear announces nothing for live 7
        // itself, and live 8 appears only if the callback agrees.
        var running = isOfEvent ? new EventMaster { LiveData = [new() { LiveId = 7 }] } : null;
        FinishLiveResponse answer = new() { clear_num = clears, main_mission_data = [new(1, [new(8, 0)], 0)] };
        var news = NewLives.Of(new() { Id = 7 }, difficulty, answer, running, _ => unlocks);
        Assert.Equal(expected, string.Join(", ", news.Select(static one => $"{one.LiveId} {one.OpenTabType}")));
    }

    [Fact]
    public void TheFirstOpenSongOfAMissionLeadsToItsStory()
    {
        // Each mission unlocks the live with its own number. With 2 and 3 open, mission 2 comes
        // first and has no story, so the result is null: the search does not go on to mission 3.
        FinishLiveResponse answer = new() { main_mission_data = [new(1, [], 0), new(2, [], 0), new(3, [], 0)] };
        Assert.Equal(30, StoryOf(open: [3]));
        Assert.Null(StoryOf(open: [2, 3]));
        Assert.Null(StoryOf(open: []));

        // Mission 2 opens its song without a story.
        int? StoryOf(int[] open) => NewLives.StoryOf(
            answer, static id => new() { Id = id, ScenarioId = id == 2 ? -1 : id * 10, RewardData = [new() { UnlockLiveId = id }] }, open.Contains);
    }

    [Fact]
    public void WhatThePlayerHasInAnEventIsShownUpToALimit()
    {
        using var game = new TestGame();
        // Close to the limits on purpose: 999,999,000 + 5,000 points stop at 999,999,999, 9,990 +
        // 20 tokens at 9,999 and 99,990 + 20 sun coins at 99,999. Star and moon coins stay below
        // and simply add up to 103 and 204.
        Game.Rhythm.EventResultParameter had = new() { EventPoint = 999_999_000, TokenCount = 9_990, SunCoin = 99_990, StarCoin = 100, MoonCoin = 200 };
        FinishLiveResponse.GetEventPointDetail points = new(5000, 5000, 0, 0, 0, 0, 0, 0, 0, 0);
        FinishLiveResponse.GetEventTokenDetail tokens = new(20, 15, 0, 5, 0, 0, 0.3f, 0);

        var tally = Tally(EEventType.Token, new([], [tokens], [], [], []));
        Assert.Equal((false, 9_999, "ResultComboBonus"), (tally.IsPoints, tally.After, tally.Bonuses.Single().TextId));
        // The same tokens that are the main figure of a token event are listed under Goods here,
        // where points take the lead.
        var run = Tally(EEventType.Marathon, new([points], [tokens], [], [], []));
        Assert.Equal((999_999_999, 9_999), (run.After, run.Goods.Single().After));
        // Coins without points, and a vote without tickets, are no reason to stop.
        var coins = Tally(EEventType.ItemExchange, new([], [], [new([new(20, 20, 1)], [new(3, 3, 1)], [new(4, 4, 1)])], [], []));
        Assert.Equal((true, 0, "99999 103 204"), (coins.IsPoints, coins.Total, string.Join(" ", coins.Goods.Select(static one => one.After))));
        Assert.Empty(Tally(EEventType.Vote, new([points], [], [new([], [], [])], [], [])).Goods);

        EventTally Tally(EEventType type, FinishLiveResponse.EventDataDetail gain) =>
            EventTally.Of(new() { EventType = type }, new() { event_data = [gain] }, had)!;
    }
}
