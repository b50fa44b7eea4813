using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Title;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Where a cleared live ends: the server hears of it, and the player sees one after the other what it was like and what it brought.</summary>
public sealed class ResultScene : SceneBase
{
    private const int HappyFace = 1, SadFace = 5;

    private readonly FinishedLive live;
    private readonly Func<Task<FinishLiveResponse>> settle;
    private LiveReport? report;

    private ResultScene(FinishedLive live, Func<Task<FinishLiveResponse>>? settle)
    {
        this.live = live;
        this.settle = settle ?? Settle;
        Add(new DuskScene(new(216, 330), live.LiveMaster.Attribute));
    }

    /// <summary>Stays on the player's device until the server has taken it.</summary>
    public static void Open(FinishedLive live) => Scenes.Change(ESceneType.Result, () => new ResultScene(live, null));

    /// <summary>With a play that never was.</summary>
    public static void OpenSample() => Scenes.Change(ESceneType.Result, static () =>
    {
        var sample = new SampleResult();
        return new ResultScene(sample.Live, () => Task.FromResult(sample.Answer));
    });

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        var before = Standing.Of(Player.UserGameStructure);
        report = new LiveReport(live, await settle(), before);
        await ShowMember(report.ScoreRank == ELiveRank.D ? SadFace : HappyFace);
    }

    protected internal override async void OnRevealed()
    {
        if (report == null)
        {
            // The player knows why; the result is kept for the next start.
            if (!Dialogs.IsOpen) TitleScene.Open();
            return;
        }
        Sounds.PlayBgm(EBgmTable.bgm_menu_result01);
        try { await Tell(report); }
        finally { GoOn(report.Answer); }
    }

    private async Task Tell(LiveReport told)
    {
        await Show(new ScoreScreen(told));
        if (told.HasNewGoals) await Show(new GoalsScreen(told));
        await Show(new GainsScreen(told));
        if (EventTally.Of(told) is { } tally) await Show(new EventScreen(told, tally));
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
        var difficulty = live.Difficulty.ToGame();
        var answer = await Network.Send(live.RequestParameter.ToRequest(live.LiveMaster, difficulty, ELiveResult.Success));
        OpenLive.Delete();
        Memory.Of<MusicSelectMemory>().NewLives = NewLives.Of(live.LiveMaster, difficulty, answer, Tables.EventMaster.Search(live.EventParameter.EventId), IsOpen);
        Memory.Save();
        RewardHelper.AddReceivedPresentToUserData(answer.drop_data);
        Player.UserGameStructure = answer.player_data[0].user_game_structure;
        return answer;
    }

    /// <summary>The player's favourite is glad about every rank.</summary>
    private async Task ShowMember(int face)
    {
        if (Player.GetPushUnit() is not { } card || Tables.UnitMaster.Search(card.unit_id) is not { GirlId: var girl }) return;
        var now = Clock.Now;
        var costume = GameDataExtensions.CheckGraduateGirl(girl) ? Tables.CostumeMaster.Masters.FirstOrDefault(costume => costume.StartDate <= now && now < costume.EndDate)?.Id ?? 1 : 1;
        var picture = await Pictures.GetMember(girl, costume, face);
        Add(new Image { Pivot = Anchors.Top, Picture = picture }).Around(216, 112);
    }

    // ---- after

    private void GoOn(FinishLiveResponse answer)
    {
        _ = NewLives.StoryOf(answer, Tables.MainMissionMaster.Search, IsOpen);
        MusicSelectScene.Open(live.LiveMaster.Id, live.Difficulty.ToGame());
    }

    private static bool IsOpen(int liveId) =>
        Tables.LiveMaster.Search(liveId) is { } found && Tables.ScheduleMaster.Search(found.ScheduleGroupId)?.IsOpen(Clock.Now) == true;
}
