/*
 * Checks when missions may be received, how special missions count, and how main missions open
 * lives. The players come from PlayerBuilder, mostly by way of After, which sets the mission
 * tables and counts clears of a hard live. A table of cases compares the whole change that a
 * request makes, while the other tests ask for the mission list or the home screen, or call
 * MainMissions themselves. Special missions depend on the order of calls: a deed is counted first,
 * and the Arrive that follows settles what it was worth.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Missions;

public sealed class MissionRulesTests
{
    /// <summary>
    /// The last number of a live mission's parameter is the clears it wants, so mission 1 is done
    /// at two. Mission 3 asks for missions 1 and 2, and 2 wants a log-in, which clears alone don't
    /// bring.
    /// </summary>
    private static readonly DailyMissionMaster[] Daily =
    [
        new() { Id = 1, MissionType = EMissionType.LiveClear, MissionParam = "0@3@2", RewardData = [new(EDataType.Gold, 0, 100)] },
        new() { Id = 2, MissionType = EMissionType.LoginCount, MissionParam = "1", RewardData = [new(EDataType.Gold, 0, 100)] },
        new() { Id = 3, MissionType = EMissionType.OtherMission, MissionParam = "1@2", RewardData = [new(EDataType.Gold, 0, 100)] },
    ];

    /// <summary>
    /// Mission 1 gives its first star at one clear and its second at five. Mission 2 wants one
    /// clear as well but has mission 1 for its parent, so reaching its own number is not enough.
    /// </summary>
    private static readonly GeneralMissionMaster[] General =
    [
        new() { Id = 1, MissionTerms = EMissionTerms.LiveHardSuccessCount, StarData = [Star(1, 1), Star(2, 5)] },
        new() { Id = 2, ParentGeneralMissionId = 1, MissionTerms = EMissionTerms.LiveSuccessCount, StarData = [Star(1, 1)] },
    ];

    /// <summary>
    /// The case with all at once repeats star 1 and daily mission 1, and asks for star 2 and daily
    /// mission 2 too early. With two clears only one star and one daily mission are paid out, so
    /// LastPresentId ends at 2 and not at 6.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("a mission done today", After(clears: 2), new ReceiveDailyMissionRequest(1),
            "+Presents, LastPresentId 0>1, Missions.Daily.Span 0>20660, +Missions.Daily.Ids"),
        new("a mission half done", After(clears: 1), new ReceiveDailyMissionRequest(1), "refused NothingToReceive"),
        new("a mission that asks for others", After(clears: 2), new ReceiveDailyMissionRequest(3), "refused NothingToReceive"),
        new("the first star", After(clears: 1), new ReceiveGeneralMissionRequest(1), "+Presents, LastPresentId 0>1, +Missions.Stars.1"),
        new("a mission that follows another", After(clears: 1), new ReceiveGeneralMissionRequest(2), "refused NothingToReceive"),
        new("all at once, each once", After(clears: 2), new ReceiveAllMissionRequest([new(1, 1), new(1, 1), new(1, 2)], [1, 1, 2], [], []),
            "+Presents, LastPresentId 0>2, Missions.Daily.Span 0>20660, +Missions.Daily.Ids, +Missions.Stars.1"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    /// <summary>Nothing that a mission can ask for is without its deed.</summary>
    [Fact]
    public void EveryGoalCanBeReached()
    {
        // The goals are taken from the enums themselves, so a value added later is tested without
        // a change here. OtherMission is left out because its goal is other missions and not a
        // deed.
        var daily = Enum.GetValues<EMissionType>().Where(static type => type != EMissionType.OtherMission)
            .Select(static type => new DailyMissionMaster { Id = (int)type, MissionType = type, MissionParam = "0@1@1" });
        var general = Enum.GetValues<EMissionTerms>()
            .Select(static terms => new GeneralMissionMaster { Id = (int)terms, MissionTerms = terms, StarData = [Star(1, 1)] });
        // Rows get the enum value as their id, one card for each rarity and one live for each
        // attribute, so that goals which ask for a certain kind find a row of it.
        UnitMaster[] cards = [.. Enum.GetValues<ERarity>().Select(static rarity => new UnitMaster { Id = (int)rarity, Rarity = rarity })];
        var player = new PlayerBuilder().Where(cards).Where([.. daily]).Where([.. general]).Where(
            [.. Enum.GetValues<EAttribute>().Select(static attribute => new LiveMaster { Id = (int)attribute, Attribute = attribute })]).Build();
        player.Arrive();
        player.State.Stages.Add(new() { Highscore = 1 });
        foreach (var card in cards) player.Cards.Add(card);
        // Each deed is counted for the ids 0 to 9 and the grades 0 to 5, so a mission that still
        // stands at zero has no deed that feeds it.
        foreach (var deed in Enum.GetValues<Deed>())
            for (var of = 0; of < 10; of++)
                for (var grade = 0; grade < 6; grade++) player.Deeds.Count(deed, of, grade);

        var answer = (GetAllMissionResponse)RuleCase.Ask(player, new GetAllMissionRequest());
        // The types are listed instead of counted, so that a failure names the goals that nothing
        // reaches.
        Assert.Empty(answer.daily_mission_data.Where(static one => one.progress == 0).Select(static one => (EMissionType)one.daily_mission_id));
        Assert.Empty(answer.general_mission_data.Where(static one => one.progress == 0).Select(static one => (EMissionTerms)one.general_mission_id));
    }

    [Fact]
    public void ASpecialMissionCountsFromItsBeginning()
    {
        var player = After(clears: 3)(new()).Where(new SpecialMissionMaster
        {
            Id = 5, EndDate = int.MaxValue, MissionType = EMissionType.LiveClear, MissionParam = "0@0@2",
        }).Build();
        // The first arrival sets the mark that the special mission counts from, with three clears
        // already behind it. The second must leave that mark alone: the one clear in between shows
        // as progress 1, neither 4 nor 0.
        player.Arrive();
        player.Deeds.Count(Deed.ClearLive, TestContent.LiveId, (int)EDifficulty.Easy);
        player.Arrive();
        var listed = ((GetAllMissionResponse)RuleCase.Ask(player, new GetAllMissionRequest())).special_mission_data.Single();
        Assert.Equal((1, (int)EMissionStatus.Notyet), (listed.progress, listed.status));
        // Four clears in all fall short of the 5 for the second star, so one general mission
        // waits. The special one stands at 1 of 2 and isn't counted.
        Assert.Equal((1, 1, 0), Waiting((HomeResponse)RuleCase.Ask(player, new HomeRequest())));

        static (int, int, int) Waiting(HomeResponse home) => (home.general_mission_num, home.daily_mission_num, home.special_mission_num);
    }

    [Theory]
    [InlineData(1, "5 6")]
    [InlineData(0, "5")]
    public void WhatWasDoneForAnEventIsReceivedAfterItsEndAndNothingMore(int left, string listed)
    {
        // An event whose EndDate equals the present moment is over already, so 0 seconds left
        // means ended and 1 means still running.
        var player = new PlayerBuilder().Where(new EventMaster { Id = 4, EndDate = PlayerBuilder.Now + left }).Where(
            new SpecialMissionMaster { Id = 5, EventId = 4, EndDate = int.MaxValue, MissionType = EMissionType.LiveClear, MissionParam = "0@0@1" },
            new SpecialMissionMaster { Id = 6, EventId = 4, EndDate = int.MaxValue, MissionType = EMissionType.LiveClear, MissionParam = "0@0@2" })
            .With(static state => (state.Missions.DoneBefore[5], state.Missions.DoneBefore[6]) = (0, 0)).Build();
        // After the end, the clear made before the first arrival still counts, but the second
        // comes too late. Mission 5 wants one and stays listed; mission 6 wants two, is stuck at
        // one and drops out. While the event runs, both are listed.
        for (var clears = 0; clears < 2; clears++)
        {
            player.Deeds.Count(Deed.ClearLive, TestContent.LiveId, (int)EDifficulty.Easy);
            player.Arrive();
        }
        var missions = ((GetAllMissionResponse)RuleCase.Ask(player, new GetAllMissionRequest())).special_mission_data;
        Assert.Equal(listed, string.Join(' ', missions.Select(static mission => mission.special_mission_id)));
    }

    /// <summary>The live after the next is opened by a level that the player has already. A song counts in an event's live as well.</summary>
    [Theory]
    [InlineData(0, 7, "")]
    [InlineData(1, 7, "1 2")]
    [InlineData(1, 6, "1 2")]
    [InlineData(1, 5, "")]
    public void MainMissionsOpenLivesInTurn(int clears, int wanted, string cleared)
    {
        // Where replaces the whole table of lives. Lives 6 and 7 share music 2, so the same clear
        // meets a goal set on either, while live 5 has music 1 and stays unmet.
        var player = After(clears)(new()).Where(new LiveMaster { Id = 5, MusicId = 1 }, new() { Id = 6, MusicId = 2 }, new() { Id = 7, MusicId = 2 }).Where(
            new MainMissionMaster { Id = 2, MissionType = EMissionType.PlayerLevel, MissionParam = "1", RewardData = [new() { UnlockLiveId = 8 }] },
            new MainMissionMaster { Id = 1, MissionType = EMissionType.LiveClear, MissionParam = $"{wanted}@1@1", RewardData = [new() { UnlockLiveId = 9 }] })
            .Build();
        var live = new LiveMaster { Id = 8, LiveCategory = ELiveCategory.Main };
        Assert.False(MainMissions.IsUnlocked(player, live));
        // Mission 2 stands first in the table and its level is reached from the start, yet it must
        // wait for mission 1. Once that is cleared, a single call clears both, in the order of
        // their ids.
        Assert.Equal(cleared, string.Join(' ', MainMissions.Advance(player).Select(static mission => mission.main_mission_id)));
        Assert.Equal(cleared != "", MainMissions.IsUnlocked(player, live));
        // A second call finds nothing new, as cleared missions are not reported twice.
        Assert.Empty(MainMissions.Advance(player));
    }

    private static GeneralMissionMaster.StarDataDetail Star(int star, int value) =>
        new() { Star = star, MissionValue = value, RewardData = [new(EDataType.Medal, 0, 10)] };

    /// <summary>
    /// The clears go straight into the player's deeds without an arrival, so no log-in is counted
    /// with them. Zero clears leave just the tables set.
    /// </summary>
    private static Func<PlayerBuilder, PlayerBuilder> After(int clears) => player => player.Where(Daily).Where(General)
        .With(state => new DeedBook(state.Deeds).Count(Deed.ClearLive, TestContent.LiveId, (int)EDifficulty.Hard, clears));
}
