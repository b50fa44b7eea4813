using Larn.Game.Data;
using Larn.Game.Events;
using Larn.Game.Live;
using Larn.Game.Rhythm;
using Larn.Game.Shop.Recovery;
using Larn.Platform.Drawing;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>
/// What has to be there and to be settled before the player looks for a supporter: files, price and movie. Whatever is
/// missing is told in words.
/// </summary>
/// <param name="token">Shows the event's token.</param>
internal sealed class LivePreparation(SongCatalogue catalogue, Func<Picture?> token)
{
    /// <summary>Null when the player stays with the songs.</summary>
    public async Task<LivePlan?> Plan(Song song, SongStage stage)
    {
        if (!await Fetch(song)) return null;
        var plan = new LivePlan(song, stage) { EventState = catalogue.EventState };
        if (await AskTokenRate(plan) is not { } rate) return null;
        plan = plan with { TokenRate = rate };
        return await CanPay(plan) && await HasMovie(song) ? plan : null;
    }

    /// <summary>The song's movie without notes, which costs nothing. Null when the player has changed their mind.</summary>
    public async Task<PlayContext?> PlanMovie(Song song) =>
        await Fetch(song) && await new MovieDialog(song, catalogue, marked: null).Choose() is { } movie ? await Prepare(song, movie) : null;

    /// <summary>Null when the files don't come.</summary>
    public static async Task<PlayContext?> Prepare(Song song, MovieChoice movie)
    {
        var play = new PlayContext("", "", false, song.Live, Tables.MusicMaster.Search(song.Live.MusicId) ?? new());
        var files = new SuspendedLive
        {
            Play = play, SelectedMovieType = movie.Kind, SelectedFocusId = movie.Kind == MovieKind.Normal ? 0 : movie.Id,
        };
        return await Fetching.Try(progress => LiveFiles.Download(files, progress)) ? play : null;
    }

    public static bool IsHere(Song song) =>
        Downloads.Has(EResourceType.LiveData, song.Id) && Downloads.Has(EResourceType.LiveBg, song.Live.StaticBgId)
        && Downloads.Has(EResourceType.PreviewSound, song.Live.PreviewId);

    private static async Task<bool> Fetch(Song song) => IsHere(song) || await Fetching.Try(async progress =>
    {
        await Downloads.Get(EResourceType.LiveData, song.Id);
        await Downloads.Get(EResourceType.PreviewSound, song.Live.PreviewId);
        await Downloads.Get(EResourceType.LiveBg, song.Live.StaticBgId, progress);
    });

    private async Task<int?> AskTokenRate(LivePlan plan)
    {
        if (CurrentEvent.GetNowEventMaster() is not { } running
            || running.StageOf(plan.Song.Id, plan.Stage.Master.StageId) is not { } stage) return LivePrice.FullRate;
        if (!running.TakesTokensFor(plan.Song.Id)) return LivePrice.FullRate;
        var choice = await new TokenUseDialog(running, stage, plan.EventState?.Token ?? 0, token()).Ask();
        return choice is { } index ? stage.PlayTokenData[index].Rate : null;
    }

    private static async Task<bool> CanPay(LivePlan plan)
    {
        var price = plan.Price;
        if (price.CanBePaidWith(Player.NowLp.Value, plan.EventState?.Token ?? 0)) return true;
        if (price.IsInTokens) await Dialogs.Tell("EventItemNg", new TextReplacer().Add("Name", CurrentEvent.GetNowEventMaster()!.TokenName));
        else await LpRecovery.Offer("LivePlayLPLack");
        return false;
    }

    /// <summary>One that was chosen before and is here still serves.</summary>
    private async Task<bool> HasMovie(Song song)
    {
        var chosen = Memory.Of<MusicSelectMemory>().MovieOf(song.Live);
        return Settings.IsMovieModeSaving || chosen?.IsHere() == true || await ChooseMovie(song);
    }

    /// <summary>Whether the player has chosen one.</summary>
    public async Task<bool> ChooseMovie(Song song)
    {
        var memory = Memory.Of<MusicSelectMemory>();
        if (await new MovieDialog(song, catalogue, memory.MovieOf(song.Live)).Choose() is not { } movie) return false;
        memory.SetMovie(song.Id, movie);
        return true;
    }
}
