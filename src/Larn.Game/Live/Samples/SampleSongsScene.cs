using Larn.Game.Core;
using Larn.Game.Core.Sounds;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live.Samples;

/// <summary>A small choice of songs, to play and to try out charts and settings with.</summary>
public sealed class SampleSongsScene : SceneBase
{
    private readonly LiveMaster[] lives;
    private readonly JacketWheel wheel;
    private readonly SongPanel panel;
    private readonly Label position = new("", Skin.OnPicture(20)) { Align = TextAlign.Centre };
    private readonly Badge isTrial = new("ON", Skin.Rose) { Active = LiveTest.IsOn };
    private LiveMaster chosen;

    public SampleSongsScene()
    {
        lives = [.. LarnGameDataManager.Instance.LiveMaster.Masters.Where(static live => live.LiveCategory == ELiveCategory.Main && live.Id != TutorialLiveId).OrderBy(static live => live.DispOrder)];
        chosen = lives[0];
        wheel = new([.. lives.Select(static live => (live.LiveName, LarnGameDataManager.Instance.MusicMaster.Search(live.MusicId)?.MusicSubName ?? ""))]);
        panel = new(() => Do(Play));
        var (gold, diamonds) = (new Chip(Mark.Gold, 212), new Chip(Mark.Diamond, 228));
        LarnPlayData.Instance.UserData.Gold.Subscribe(amount => gold.Text = $"{amount:N0}").AddTo(this);
        LarnPlayData.Instance.UserData.FreeDiamond.Subscribe(_ => diamonds.Text = $"{LiveRecorder.Diamonds:N0}").AddTo(this);
        Content =
        [
            new DuskScene(),
            new Header("楽曲選択", static () => SceneManager.Instance.ChangeScene(ESceneType.Title)),
            gold.At(800, 22), diamonds.At(1028, 22),
            wheel.Around(392, 312),
            new RoundButton(Icon.Back) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Back }.Around(56, 312),
            new RoundButton(Icon.Next) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Next }.Around(728, 312),
            position.At(292, 506, 200, 32),
            Settings().At(40, 568, 704, 96),
            panel.At(784, 88),
        ];
        wheel.Chosen += index => Choose(lives[index]);
    }

    private Panel Settings()
    {
        var trial = new Button("おためし", ButtonKind.Secondary, Icon.Bolt) { Clicked = OpenTrial };
        trial.Add(isTrial).At(184, -6);
        return new Panel
        {
            Content =
            [
                trial.At(24, 16, 208, 64),
                new Button("MV", ButtonKind.Secondary, Icon.Note) { Clicked = () => Do(() => Open(SampleLives.PrepareMovie(chosen))) }.At(248, 16, 192, 64),
                new Button("ライブ設定", ButtonKind.Secondary, Icon.Gear) { Clicked = () => ShowSettings("ライブ設定", new PlaySettings()) }.At(456, 16, 224, 64),
            ],
        };
    }

    private void OpenTrial() => ShowSettings("おためし", new TrialSettings { Changed = () => isTrial.Active = LiveTest.IsOn });

    private static void ShowSettings(string title, RichDialogContent content)
    {
        var dialog = RichDialogBuilder.Create("");
        (dialog.TitleText, dialog.ContentObject) = (title, content);
        GlobalMenuController.Instance.Add(dialog);
    }

    public override void OnCreateScene(SceneContext? context)
    {
        base.OnCreateScene(context);
        TopUIPresenter.Instance.Hide();
        GlobalNavigationPresenter.Instance.Hide();
        var user = LarnPlayData.Instance.UserData;
        var (live, difficulty) = context switch
        {
            ResultSceneContext result => (result.LiveMaster.Id, result.Difficulty.ToGame()),
            MusicSelectSceneContext { SelectLiveId: > 0 } former => (former.SelectLiveId, former.Difficulty),
            _ => (user.GetMusicSelectPickUpLiveId(ELiveCategory.Main), Protocol.Definitions.LarnDefines.EDifficulty.Easy),
        };
        panel.Difficulty = difficulty;
        wheel.Choose(Math.Max(0, Array.FindIndex(lives, one => one.Id == live)));
        for (var i = 0; i < lives.Length; i++) LoadJacket(i);
    }

    public override void OnFinishedFadeIn() => Do(async () =>
    {
        var answer = await SampleLives.Settle(SceneContext);
        if (SceneContext is ResultSceneContext result) ShowResult(result, answer);
        panel.SetRecords((await LarnNetworkManager.Instance.GetLive(new()).FirstAsync()).live_data);
    });

    private void Choose(LiveMaster live)
    {
        chosen = live;
        LarnPlayData.Instance.UserData.SetMusicSelectPickUpLiveId(live.Id, ELiveCategory.Main);
        panel.Show(live);
        position.Text = $"{Array.IndexOf(lives, live) + 1} / {lives.Length} 曲";
        Do(async () =>
        {
            var preview = await LarnDownloader.Instance.GetPreviewSoundData(live.PreviewId).FirstAsync();
            if (chosen == live && !IsDestroyed) MusicPreviewManager.Instance.Play(preview, live.PreviewId, isLoop: true);
        });
    }

    private void LoadJacket(int index) => Do(async () =>
        wheel.SetPicture(index, await LarnDownloader.Instance.GetJacket(lives[index].JacketId).FirstAsync()));

    private Task Play() => Open(SampleLives.Prepare(chosen, panel.Difficulty.ToRhythm()));

    private static async Task Open(Task<RhythmGameDataContext> preparing) =>
        SceneManager.Instance.ChangeScene(ESceneType.Live, await preparing.ToObservable().GuardAllInput().ShowLoading().FirstAsync());

    private static void ShowResult(ResultSceneContext result, FinishLiveResponse? answer)
    {
        var dialog = RichDialogBuilder.Create("", buttonSet: EButtonSet.Yes);
        (dialog.TitleText, dialog.YesButtonText, dialog.ContentObject) = ("ライブ結果", "OK", new ScoreSheet(result, answer));
        dialog.IsShowCloseButton = false;
        GlobalMenuController.Instance.Add(dialog);
    }

    /// <summary>Of a request that fails the player is told already; a missing sound or picture leaves its place empty.</summary>
    private static async void Do(Func<Task> work)
    {
        try { await work(); }
        catch (Exception error) { Log.Warn(error.Message); }
    }

    public override void OnPreDelete()
    {
        base.OnPreDelete();
        MusicPreviewManager.Instance.Stop();
        MusicPreviewManager.Instance.AllRemoveCueSheet();
    }
}
