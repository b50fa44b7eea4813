/*
 * Walks a new player through the song screen, the movie dialog and the party screen, in that
 * order, with a catalogue that holds the tutorial's song alone. Lead explains parts page by page
 * through the guide, then points at the one that has to be touched. It halts at the song until
 * Decide completes the task that both share. Download stands apart: it fetches the live's files or
 * sends the player back to the title.
 */
using Larn.Game.Core;
using Larn.Game.Title;
using Larn.Platform;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect.Tutorial;

/// <summary>Takes a new player from the song to the start of the first live, and explains what there is on the way.</summary>
internal sealed class FirstLive : Node
{
    private readonly Guide guide = new();
    private readonly Song song = new(Tables.LiveMaster.Search(TutorialLiveId)!);
    /// <summary>
    /// A Decide that comes before Lead waits isn't lost, and a second one changes nothing.
    /// </summary>
    private readonly TaskCompletionSource decided = new();

    public FirstLive()
    {
        Catalogue = new([song], [], [], null, null);
        Planes.Cover.Add(guide).ToBack();
    }

    public SongCatalogue Catalogue { get; }

    /// <summary>The player has taken the song.</summary>
    public void Decide() => decided.TrySetResult();

    /// <summary>Whether all files have come; otherwise the player is on the way back to the title.</summary>
    public async Task<bool> Download()
    {
        var live = song.Live;
        (EResourceType Kind, int Id)[] files = [(EResourceType.LiveData, live.Id), (EResourceType.PreviewSound, live.PreviewId),
            (EResourceType.LiveBg, live.StaticBgId), (EResourceType.LiveBg, live.HighBgId)];
        if (await Fetching.Try(progress => Task.WhenAll(files.Select(file => Downloads.Get(file.Kind, file.Id, progress))),
            "DownloadMissTitle")) return true;
        TitleScene.Open();
        return false;
    }

    /// <param name="form">Opens the screen of the party.</param>
    public async Task Lead(SongScreen songs, OtherUserStructure supporter, Func<LivePlan, FormationScreen> form)
    {
        var seen = songs.Sights;
        await guide.Explain("TutorialTextLive", seen.Songs, seen.Tabs, seen.Attribute, seen.Decide);
        guide.Point(seen.Decide);
        await decided.Task.WaitAsync(Life);
        await ChooseMovie();
        var formation = form(new(song, song.Stages[0]) { IsTutorial = true, Supporter = supporter });
        await Waiting.Until(() => formation.State == Ui.View.EState.Showed);
        var party = formation.Sights;
        // Each node is one page of the text, so the party stays lit for pages 1, 2 and 4 of 4, and
        // the status for page 3.
        await guide.Explain("TutorialTextFormation", party.Party, party.Party, party.Status, party.Party);
        await guide.Explain("TutorialTextSupportSelect", party.Supporter, party.Supporter);
        await guide.Explain("TutorialTextConfig", party.Settings);
        guide.Point(party.Start);
    }

    private async Task ChooseMovie()
    {
        // The guide still blocks all but the decide button, and would cover the dialog too.
        guide.Rest();
        var dialog = new MovieDialog(song, Catalogue, marked: null) { IsGuided = true, CanClose = false };
        var choice = dialog.Choose();
        // The guide measures the lit part once, when a page is shown, so the dialog has to be up
        // by then.
        await Waiting.Until(() => dialog.ActiveInTree && dialog.IsInteractive);
        await guide.Explain("TutorialTextMVSelect", dialog, dialog);
        guide.Point(dialog.FirstChoice);
        // Without a choice, the memory stays as it was.
        if (await choice.WaitAsync(Life) is { } movie) Memory.Of<MusicSelectMemory>().SetMovie(song.Id, movie);
        guide.Rest();
    }

    /// <summary>
    /// The guide hangs on the cover plane, not under this node, so it has to be destroyed by hand.
    /// </summary>
    protected override void OnDestroyed() => guide.Destroy();
}
