using Larn.Game.Core;
using Larn.Game.Data.Player;
using Larn.Game.Live.Dialogs;
using Larn.Game.Menu;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Story;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using R3;
using static Larn.Game.MusicSelect.MusicSelectSceneContext;

namespace Larn.Game.Live;

/// <summary>Loads a live behind the fade, lets it play and leads on from it.</summary>
public sealed class LiveScene : SceneBase
{
    public enum ENextScene { MusicSelect, Result, Title }

    private readonly InGameSoundManager sounds;
    private RhythmGameDataContext context = new();
    private DialogLayerController dialogs = null!;
    private LivePlay? play;

    public LiveScene()
    {
        sounds = Own(new InGameSoundManager());
        if (TouchEffect.InstanceOrNull is { } effect) effect.IsEnable = false;
        LarnPlayData.Instance.UserData.IsEnableCalcLp = false;
    }

    public override void OnCreateScene(SceneContext? sceneContext)
    {
        context = (RhythmGameDataContext?)sceneContext ?? context;
        if (context.GameState == EGameState.Playing) context.GameState = EGameState.Stop;
        base.OnCreateScene(context);
        dialogs = Add(new DialogLayerController(context));
        IsPrepare = false;
        _ = Prepare();
    }

    public override void OnFinishedFadeIn()
    {
        if (play != null) play.Run(play.Open());
        else dialogs.OpenDialog(EDialogKind.LoadingError);
    }

    protected override void OnDestroyed()
    {
        if (TouchEffect.InstanceOrNull is { } effect) effect.IsEnable = true;
        Stage.Touches.MultiTouch = false;
        LarnPlayData.Instance.UserData.IsEnableCalcLp = true;
    }

    // ---- loading

    private async Task Prepare()
    {
        var live = await Load();
        if (IsDestroyed) return;
        if (live == null)
        {
            dialogs.DialogClosed += _ => Leave(ENextScene.Title);
            IsPrepare = true;
            return;
        }
        play = Add(new LivePlay(context, live, sounds, dialogs, Leave));
        dialogs.ToFront();
        Run(Reveal(play));
    }

    private IEnumerable<Wait?> Reveal(LivePlay ready)
    {
        yield return Wait.Until(() => ready.IsReady);
        IsPrepare = true;
    }

    /// <summary>Null when the live can't be played: it needs its notes and its song, all else may be missing.</summary>
    private async Task<LoadedLive?> Load()
    {
        var option = context.RhythmGameOption;
        sounds.SetVolume(option.InGameMusicVolume, option.InGameSeVolume);
        sounds.SetNoteSeIndex(option.NoteSeId);
        try
        {
            var chart = new ChartLoader(context);
            chart.Prepare();
            if (chart.ErrorMsg != "") throw new InvalidDataException(chart.ErrorMsg);
            var party = context.LiveMode is ELiveMode.Normal or ELiveMode.Tutorial ? InGameResourcesManager.Load(context) : null;
            var jacket = LoadJacket();
            var archive = await Stage.InBackground(() => LiveArchive.Read(context.PackPath, context.LiveMode == ELiveMode.Mv));
            if (!sounds.SetMusic(archive.Music, context.LiveMaster.Id)) throw new InvalidDataException($"{context.PackPath} has no song that can be played.");
            return new(chart, archive, party == null ? null : await party, await jacket);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warn($"Live {context.LiveMaster.Id} can't be played: {error.Message}");
            return null;
        }
    }

    private async Task<Picture?> LoadJacket()
    {
        if (context.IsReturned) return null;
        try { return await LarnDownloader.Instance.GetJacket(context.LiveMaster.JacketId).FirstAsync(); }
        catch (Exception error)
        {
            Log.Info($"The title card does without a jacket: {error.Message}");
            return null;
        }
    }

    // ---- leaving

    private void Leave(ENextScene next)
    {
        var (type, nextContext) = Follow(next);
        // Some scenes are still to be built.
        if (SceneManager.IsRegistered(type)) SceneManager.Instance.ChangeScene(type, nextContext);
        else SceneManager.Instance.ChangeScene(ESceneType.Title);
    }

    private (ESceneType Type, SceneContext? Context) Follow(ENextScene next)
    {
        if (next == ENextScene.Title) return (ESceneType.Title, null);
        if (context.LiveMode == ELiveMode.Tutorial) return (ESceneType.Adventure, new AdventureSceneContext(AdventureSceneContext.AdventureType.TutorialEnd, true));
        if (context.LiveMode == ELiveMode.TestLive)
        {
            return (context.PreSceneType, context.PreSceneType == ESceneType.MusicSelect
                ? new MusicSelectSceneContext(context.PreScreenType, context.PopContext)
                : new MenuSceneContext(context.PreScreenType, context.PopContext));
        }
        var recorder = new LiveRecorder(context);
        if (next == ENextScene.Result)
        {
            recorder.SaveResultData();
            return (ESceneType.Result, LarnPlayData.Instance.SuspendedData.ResultSceneContext);
        }
        var (result, record) = context.LiveMode == ELiveMode.Mv ? (MusicSelectSceneResultType.MusicVideo, null)
            : context.GameState == EGameState.Dead ? (MusicSelectSceneResultType.Failed, recorder.CreateResultRequestParameter())
            : (MusicSelectSceneResultType.Retire, recorder.CreateResultRequestParameter());
        return (ESceneType.MusicSelect, new MusicSelectSceneContext(context.Difficulty.ToGame(), context.LiveMaster.Id, result, record));
    }
}
