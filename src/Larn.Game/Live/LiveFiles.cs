using Larn.Game.Data.Player;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using R3;

namespace Larn.Game.Live;

/// <summary>What a live is played from: its notes, and the archive with its song and what can be seen behind them.</summary>
public static class LiveFiles
{
    /// <summary>Fetches them, as far as they aren't there yet, and tells the live where they lie.</summary>
    public static async Task Download(SuspendedData play, IProgress<float>? progress = null)
    {
        var (files, context) = (LarnDownloader.Instance, play.RhythmGameDataContext!);
        var live = context.LiveMaster;
        await files.GetLiveDataNotes(live.Id, progress: progress).FirstAsync();
        context.ChartFilePath = files.GetLiveDataNotesCachePath(live.Id)!;
        context.PackPath = await Archive().FirstAsync();

        Observable<string> Archive() => play switch
        {
            { SelectedMovieType: InfoType.Other } => files.GetOtherMovie(play.SelectedFocusId, progress: progress),
            { SelectedMovieType: InfoType.Focus } or { SelectedFocusId: > 0 } => files.GetFocusMovie(play.SelectedFocusId, progress: progress),
            _ => files.GetLiveBgData(context.RhythmGameOption.IsInGameStaticMode ? live.StaticBgId : live.HighBgId, progress: progress),
        };
    }
}
