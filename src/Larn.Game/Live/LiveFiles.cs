using Larn.Game.MusicSelect;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live;

/// <summary>What a live is played from: its notes, and the archive with its song and what can be seen behind them.</summary>
public static class LiveFiles
{
    /// <summary>Fetches them, as far as they aren't there yet, and tells the live where they lie.</summary>
    public static async Task Download(SuspendedLive play, IProgress<float>? progress = null)
    {
        var context = play.Play!;
        var live = context.LiveMaster;
        context.ChartFilePath = await Downloads.Get(EResourceType.LiveData, live.Id, progress);
        var (kind, id) = play switch
        {
            { SelectedMovieType: MovieKind.Other } => (EResourceType.OtherMovie, play.SelectedFocusId),
            { SelectedMovieType: MovieKind.Focus } or { SelectedFocusId: > 0 } => (EResourceType.FocusMovie, play.SelectedFocusId),
            _ => (EResourceType.LiveBg, context.Options.IsInGameStaticMode ? live.StaticBgId : live.HighBgId),
        };
        context.PackPath = await Downloads.Get(kind, id, progress);
    }
}
