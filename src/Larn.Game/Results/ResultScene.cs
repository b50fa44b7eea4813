using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Events;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Story;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Where a cleared live ends: the server hears of it, and the player sees what it was like and what it brought.</summary>
public sealed class ResultScene : SceneBase
{
    private const int HappyFace = 5, SadFace = 6, UsualCostume = 1;

    private readonly FinishedLive live;
    private readonly FinishLiveResponse? answer;
    private LiveReport? report;

    private ResultScene(FinishedLive live, FinishLiveResponse? answer)
    {
        (this.live, this.answer) = (live, answer);
        Add(new DuskScene(new(216, 330), live.LiveMaster.Attribute));
    }

    /// <summary>The live stays on the player's device until the server has taken it.</summary>
    /// <param name="answer">What the server says to it; without that it is asked.</param>
    public static void Open(FinishedLive live, FinishLiveResponse? answer = null) =>
        Scenes.Change(ESceneType.Result, () => new ResultScene(live, answer));

    /// <summary>The server has taken the live, and only its answer got lost. What it brought has come with the login.</summary>
    public static async Task OpenTaken(FinishedLive live)
    {
        var gains = await Send(live);
        Scenes.Change(ESceneType.Result, () => new ResultScene(live, gains) { Before = Standing.Before(gains, Tables.PlayerLevelMaster) });
    }

    /// <summary>Of a trial the server hears nothing; it has a score, and brings nothing.</summary>
    public static void OpenTrial(FinishedLive live) => Scenes.Change(ESceneType.Result, () => new ResultScene(live, ScoreOf(live)));

    private static FinishLiveResponse ScoreOf(FinishedLive live)
    {
        var (play, stage) = (live.RequestParameter, live.LiveMaster.StageData[(int)live.Difficulty]);
        return new()
        {
            highscore = play.Score,
            score_rank = [new((int)stage.ScoreRankOf(play.Score), false, [])],
            combo_rank = [new((int)stage.ComboRankOf(play.Combo), false, [])],
            player_data = [new([], Player.UserGameStructure)],
        };
    }

    /// <summary>The live of the tutorial. It brings nothing but the way on.</summary>
    public static void OpenFirst(FinishedLive live) =>
        Scenes.Change(ESceneType.Result, () => new ResultScene(live, ScoreOf(live)) { IsFirst = true });

    /// <summary>With a play that never was, for the event that runs.</summary>
    public static void OpenSample()
    {
        var sample = new SampleResult(CurrentEvent.GetNowEventMaster()?.EventType);
        Open(sample.Live, sample.Answer);
    }

    private bool IsFirst { get; init; }

    /// <summary>The player as the live began.</summary>
    private Standing Before { get; init; } = Standing.Of(Player.UserGameStructure);

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        if (IsFirst) await AdventureScene.ReportFirstLive();
        report = new LiveReport(live, answer ?? await Settle(), Before);
        await ShowMember(report.ScoreRank == ELiveRank.D ? SadFace : HappyFace);
    }

    protected internal override async void OnRevealed()
    {
        if (report == null) return;
        Sounds.PlayBgm(EBgmTable.bgm_menu_result01);
        try { await Tell(report); }
        finally
        {
            if (IsFirst) AdventureScene.OpenAfterFirstLive(isWeak: report.ScoreRank == ELiveRank.D);
            else GoOn(report.Answer);
        }
    }

    private async Task Tell(LiveReport told)
    {
        await Show(new ScoreScreen(told));
        if (told.Answer.get_player_exp.Length == 0) return;
        if (told.HasNewGoals) await Show(new GoalsScreen(told));
        await Show(new GainsScreen(told));
        var had = live.EventParameter;
        if (Tables.EventMaster.Search(had.EventId) is not { } played) return;
        if (EventTally.Of(played, told.Answer, had) is { } tally) await Show(new EventScreen(told, tally));
        else await Dialogs.Tell("EventLiveLate", new TextReplacer().Add("Event", played.EventName));
    }

    private Task Show(ResultScreen screen)
    {
        Push(screen);
        return screen.Left;
    }

    // ---- before

    /// <summary>From here on the live is paid. What it brought is the player's at once, whatever happens to the screens.</summary>
    private async Task<FinishLiveResponse> Settle()
    {
        var gains = await Send(live);
        Player.Goods.Add(gains.drop_data);
        foreach (var gain in gains.event_data) Player.Goods.Add(gain, live.EventParameter.EventId);
        Player.UserGameStructure = gains.player_data[0].user_game_structure;
        return gains;
    }

    private static async Task<FinishLiveResponse> Send(FinishedLive live)
    {
        var (play, difficulty) = (live.RequestParameter, live.Difficulty.ToGame());
        var gains = await Network.Send(play.ToRequest(live.LiveMaster, difficulty, ELiveResult.Success), play.ActionNumber);
        OpenLive.Delete();
        var running = Tables.EventMaster.Search(live.EventParameter.EventId);
        Memory.Of<MusicSelectMemory>().NewLives = NewLives.Of(live.LiveMaster, difficulty, gains, running, IsOpen);
        Memory.Save();
        return gains;
    }

    /// <summary>The player's favourite is glad about every rank.</summary>
    private async Task ShowMember(int face)
    {
        if (Player.GetPushUnit() is not { } card || Tables.UnitMaster.Search(card.unit_id) is not { GirlId: var girl }) return;
        var now = Clock.Now;
        var season = Tables.CostumeMaster.Masters.FirstOrDefault(costume => costume.IsInForce(now))?.Id ?? UsualCostume;
        var costume = GameDataExtensions.CheckGraduateGirl(girl) ? season : UsualCostume;
        var picture = await Pictures.GetMember(girl, costume, face);
        Add(new Image { Pivot = Anchors.Top, Picture = picture }).Around(216, 112);
    }

    // ---- after

    private void GoOn(FinishLiveResponse gains)
    {
        var (id, difficulty) = (live.LiveMaster.Id, live.Difficulty.ToGame());
        if (NewLives.StoryOf(gains, Tables.MainMissionMaster.Search, IsOpen) is { } story) AdventureScene.OpenAfterLive(id, difficulty, story);
        else MusicSelectScene.Open(id, difficulty);
    }

    private static bool IsOpen(int liveId) =>
        Tables.LiveMaster.Search(liveId) is { } found && Tables.ScheduleMaster.Search(found.ScheduleGroupId)?.IsOpen(Clock.Now) == true;
}
