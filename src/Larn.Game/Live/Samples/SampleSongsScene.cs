/*
 * Lets the player pick a song on a wheel, see its details in a panel, and start it as a live or as
 * a movie. Whatever turns the wheel raises its Chosen event, and Choose then updates the panel,
 * the counter, the remembered pick and the preview. Prepare picks the first song to show, and
 * OnRevealed afterwards reports the live the player comes from and fetches the records. Work that
 * waits for files or the server goes through Do, which logs failures and leaves the scene
 * standing.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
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
    private readonly FinishedLive? finished;
    private readonly LeftLive? left;
    private LiveMaster chosen;

    private SampleSongsScene(FinishedLive? finished, LeftLive? left)
    {
        (this.finished, this.left) = (finished, left);
        // This order is shared: an index into lives also names the jacket on the wheel. The
        // tutorial's live is left out, and at least one other must remain for the first pick
        // below.
        lives = [.. Tables.LiveMaster.Masters.Where(static live => live.LiveCategory == ELiveCategory.Main && live.Id != TutorialLiveId).OrderBy(static live => live.DispOrder)];
        chosen = lives[0];
        // A song without a music entry still gets a jacket, only with an empty note.
        wheel = new([.. lives.Select(static live => (live.LiveName, Tables.MusicMaster.Search(live.MusicId)?.MusicSubName ?? ""))]);
        panel = new(() => Do(Play));
        var (gold, diamonds) = (new Chip(Mark.Gold, 212), new Chip(Mark.Diamond, 228));
        Player.Gold.Subscribe(amount => gold.Text = $"{amount:N0}").AddTo(this);
        // The amount in the event is ignored; it only tells when to read LiveRecorder.Diamonds
        // again.
        Player.FreeDiamond.Subscribe(_ => diamonds.Text = $"{LiveRecorder.Diamonds:N0}").AddTo(this);
        Content =
        [
            new DuskScene(),
            new Header("楽曲選択", TitleScene.Open),
            gold.At(800, 22), diamonds.At(1028, 22),
            wheel.Around(392, 312),
            new RoundButton(Icon.Back) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Back }.Around(56, 312),
            new RoundButton(Icon.Next) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Next }.Around(728, 312),
            position.At(292, 506, 200, 32),
            Settings().At(40, 568, 704, 96),
            panel.At(784, 88),
        ];
        // Has to be attached before Prepare calls wheel.Choose, because that first event is what
        // fills the panel and the counter. The index arrives already wrapped, so it fits lives.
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
                new Button("ライブ設定", ButtonKind.Secondary, Icon.Gear) { Clicked = () => _ = Dialogs.Show(new PlaySettings()) }.At(456, 16, 224, 64),
            ],
        };
    }

    private void OpenTrial() => _ = Dialogs.Show(new TrialSettings { Changed = () => isTrial.Active = LiveTest.IsOn });

    /// <param name="finished">A live whose result is to be shown.</param>
    /// <param name="left">One that the player comes back from without a result.</param>
    public static void Open(FinishedLive? finished = null, LeftLive? left = null) =>
        Scenes.Change(ESceneType.MusicSelect, () => new SampleSongsScene(finished, left));

    protected internal override Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        // A finished live goes before one that was left, and either before the last pick. Without
        // any pick the id is -1.
        var (live, difficulty) = (finished, left) switch
        {
            ({ } result, _) => (result.LiveMaster.Id, result.Difficulty.ToGame()),
            (_, { } former) => (former.LiveId, former.Difficulty),
            _ => (Memory.Of<MusicSelectMemory>().LastPicks.GetValueOrDefault(ELiveCategory.Main, -1), Protocol.Definitions.LarnDefines.EDifficulty.Easy),
        };
        // Set before the wheel chooses, so that the panel shows the song with this difficulty from
        // the start.
        panel.Difficulty = difficulty;
        // FindIndex gives -1 for an id that isn't in the list, and Max turns that into the first
        // song.
        wheel.Choose(Math.Max(0, Array.FindIndex(lives, one => one.Id == live)));
        // Nothing waits for the jackets: each download runs by itself and its picture appears when
        // it arrives.
        for (var i = 0; i < lives.Length; i++) LoadJacket(i);
        return Task.CompletedTask;
    }

    protected internal override void OnRevealed() => Do(async () =>
    {
        // Settled before the records are asked for, so that they can include the score just
        // reported. If this request fails, neither the score sheet nor the records follow.
        var answer = await SampleLives.Settle(finished, left);
        // The answer may be null, and the sheet then shows a note in place of the gains.
        if (finished != null) _ = Dialogs.Show(new ScoreSheet(finished, answer));
        panel.SetRecords((await Network.Send(new GetLiveRequest())).live_data);
    });

    private void Choose(LiveMaster live)
    {
        chosen = live;
        Memory.Of<MusicSelectMemory>().LastPicks[ELiveCategory.Main] = live.Id;
        panel.Show(live);
        position.Text = $"{Array.IndexOf(lives, live) + 1} / {lives.Length} 曲";
        Do(async () =>
        {
            var preview = await Downloads.Get(EResourceType.PreviewSound, live.PreviewId);
            // The player may have turned on, or left, during the download. After passing three
            // songs quickly, three downloads may end in any order, but only the one for the song
            // still chosen plays.
            if (chosen == live && !IsDestroyed) Previews.Play(preview, live.PreviewId, isLoop: true);
        });
    }

    private void LoadJacket(int index) => Do(async () =>
        wheel.SetPicture(index, await Downloads.GetPicture(EResourceType.Jacket, lives[index].JacketId)));

    private Task Play() => Open(SampleLives.Prepare(chosen, panel.Difficulty.ToRhythm()));

    /// <summary>
    /// The preparation is already running when it comes in here. Should it fail, the exception
    /// passes on to Do before LiveScene.Open is reached, and the player stays with the songs.
    /// </summary>
    private static async Task Open(Task<PlayContext> preparing) => LiveScene.Open(await preparing.Blocking());

    /// <summary>Of a request that fails the player is told already; a missing sound or picture leaves its place empty.</summary>
    private static async void Do(Func<Task> work)
    {
        // Callers can't catch what an async void method throws, so everything has to be caught
        // here.
        try { await work(); }
        catch (Exception error) { Log.Warn(error.Message); }
    }

    protected internal override Task Close()
    {
        // The preview loops and wouldn't end by itself when the scene goes.
        Previews.Stop();
        Previews.AllRemoveCueSheet();
        return Task.CompletedTask;
    }
}
