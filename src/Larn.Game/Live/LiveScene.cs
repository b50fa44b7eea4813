/*
 * Surrounds one LivePlay with what must outlast it: the context, sounds, dialogs and loaded files.
 * Prepare loads these and builds the play while the scene is still hidden, and OnRevealed then
 * runs its opening. If loading fails, play stays null and an error dialog leads to the title. The
 * play ends by calling Leave, which picks the next scene from the wish, the mode and whether it
 * was a trial, or rebuilds the play on the same context.
 */
using Larn.Game.Core;
using Larn.Game.Live.Dialog;
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Story;
using Larn.Game.Title;
using Larn.Platform;
using Larn.Platform.Drawing;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live;

/// <summary>Loads a live behind the fade, lets it play and leads on from it.</summary>
public sealed class LiveScene : SceneBase
{
    /// <summary>Again is this very live, as it stands, with the settings of now.</summary>
    public enum ENextScene { MusicSelect, Result, Title, Again }

    private readonly LiveSounds sounds;
    private readonly PlayContext context;
    private readonly Action? back;
    private readonly LiveDialogs dialogs;
    private LoadedLive? live;
    private LivePlay? play;

    private LiveScene(PlayContext context, Action? back)
    {
        (this.context, this.back) = (context, back);
        // A live cut off while running was saved as Playing, and Tick would start judging before
        // the opening. Dead is left alone, as TakeUp needs it to offer the continue.
        if (context.GameState == EGameState.Playing) context.GameState = EGameState.Stop;
        // One that was begun in earnest can go on by itself, too.
        context.IsTrial |= LiveTest.IsOn;
        sounds = Own(new LiveSounds());
        dialogs = Add(new LiveDialogs(context));
        Sparkles.IsEnable = false;
        Player.IsEnableCalcLp = false;
    }

    /// <param name="back">Where a live leads that was only played to try the settings.</param>
    public static void Open(PlayContext context, Action? back = null) => Scenes.Change(ESceneType.Live, () => new LiveScene(context, back));

    protected internal override void OnRevealed()
    {
        if (play != null) play.Run(play.Open());
        else dialogs.OpenDialog(EDialogKind.LoadingError);
    }

    /// <summary>
    /// Takes back the switches set in the constructor. Multi-touch is reset as well, since a live
    /// can be left while it is on.
    /// </summary>
    protected override void OnDestroyed()
    {
        Sparkles.IsEnable = true;
        Stage.Touches.MultiTouch = false;
        Player.IsEnableCalcLp = true;
    }

    // ---- loading

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        live = await Load();
        // No LivePlay exists to answer the dialog, so any click on the loading error goes to the
        // title.
        if (live != null) await SetUp(live);
        else dialogs.DialogClosed += _ => Leave(ENextScene.Title);
    }

    private async Task SetUp(LoadedLive live)
    {
        // Ahead of the LivePlay, whose constructor already creates the song's playback.
        sounds.SetVolume(context.Options.InGameMusicVolume, context.Options.InGameSeVolume);
        sounds.SetNoteSeIndex(context.Options.NoteSeId);
        play = Add(new LivePlay(context, live, sounds, dialogs, Leave));
        // The dialogs were added before the play and would otherwise lie beneath it.
        dialogs.ToFront();
        await Waiting.Until(() => play.IsReady);
    }

    /// <summary>A play stands in its context alone, so another one takes over where this one was held.</summary>
    private async void TakeUpAgain()
    {
        context.Options = new(Settings, Settings.IsMovieModeSaving, mvMode: false);
        // Gone before its successor is built, so that two plays never listen to the same dialogs
        // and frames.
        play!.DestroyNow();
        await SetUp(live!).GuardAllInput();
        // The context is marked as returned, so this opens at the pause dialog and not with the
        // title card.
        play.Run(play.Open());
    }

    /// <summary>Null when the live can't be played: it needs its notes and its song, all else may be missing.</summary>
    private async Task<LoadedLive?> Load() => await Read() ?? (await IsRepaired() ? await Read() : null);

    /// <summary>Files can spoil after they were fetched, and the live is paid already.</summary>
    private async Task<bool> IsRepaired()
    {
        // A single | on purpose: both files are checked even if the first was already repaired,
        // and one repaired file is reason enough to read again.
        try { return await Downloads.Repair(context.ChartFilePath) | await Downloads.Repair(context.PackPath); }
        catch (Exception error)
        {
            Log.Warn($"The live's files don't come again: {error.Message}");
            return false;
        }
    }

    private async Task<LoadedLive?> Read()
    {
        try
        {
            var chart = new ChartLoader(context);
            chart.Prepare();
            // The loader reports by text. As an exception it takes the same way as a spoiled file:
            // null, then one try at repair.
            if (chart.ErrorMsg != "") throw new InvalidDataException(chart.ErrorMsg);
            // Only started here, like the jacket, so that the pictures load while the archive is
            // read; both are awaited at the end.
            var party = context.LiveMode is ELiveMode.Normal or ELiveMode.Tutorial ? PartyPictures.Load(context) : null;
            var jacket = LoadJacket();
            var archive = await Stage.InBackground(() => LiveArchive.Read(context.PackPath, context.LiveMode == ELiveMode.Mv));
            if (!sounds.SetMusic(archive.Music, context.LiveMaster.Id))
                throw new InvalidDataException($"{context.PackPath} has no song that can be played.");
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
        // A resumed live shows no title card, so it needs no picture for it.
        if (context.IsReturned) return null;
        try { return await Downloads.GetPicture(EResourceType.Jacket, context.LiveMaster.JacketId); }
        catch (Exception error)
        {
            Log.Info($"The title card does without a jacket: {error.Message}");
            return null;
        }
    }

    // ---- leaving

    private void Leave(ENextScene next)
    {
        // The order counts. Again and Title hold for every mode; after them a tutorial has its own
        // way out, then a given back action, which takes no notice of next, then a trial.
        if (next == ENextScene.Again) TakeUpAgain();
        else if (next == ENextScene.Title) TitleScene.Open();
        else if (context.LiveMode == ELiveMode.Tutorial) LeaveTutorial();
        else if (back != null) back();
        else if (context is { IsTrial: true, LiveMode: ELiveMode.Normal }) LeaveTrial(next);
        else if (next == ENextScene.Result)
        {
            // Does nothing if End has already written the result. It is needed when the song was
            // over before End could.
            new LiveRecorder(context).SaveResultData();
            ResultScene.Open(OpenLive.Result!);
        }
        else MusicSelectScene.Open(LeftLive());
    }

    private void LeaveTutorial()
    {
        // Asks the notes and not next, because a skipped tutorial also leaves with Result.
        if (context.IsLastNoteJudged) ResultScene.OpenFirst(new LiveRecorder(context).CreateResult());
        else AdventureScene.OpenAfterSkippedLive();
    }

    private void LeaveTrial(ENextScene next)
    {
        // A trial's result is handed over directly, as the recorder stores none for it.
        if (next == ENextScene.Result) ResultScene.OpenTrial(new LiveRecorder(context).CreateResult());
        else MusicSelectScene.Open(context.LiveMaster.Id, context.Difficulty.ToGame());
    }

    private LeftLive LeftLive()
    {
        // The state stays Dead while the failure and retire dialogs are open, which tells a failed
        // live from one given up during a pause.
        var result = context.GameState == EGameState.Dead ? ELiveResult.Failed : ELiveResult.Retire;
        return new(context.LiveMaster.Id, context.Difficulty.ToGame(), result,
            context.LiveMode == ELiveMode.Mv ? null : new LiveRecorder(context).CreateResultRequestParameter());
    }
}
