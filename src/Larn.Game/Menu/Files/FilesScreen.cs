/*
 * Shows the total size of the downloads and lets the player fetch or drop large files, in one tab
 * for each kind and a last one for voices. Open gathers the songs and movies from the server and
 * pushes the screen. The file arrays are made once in the constructor; what changes is whether a
 * file is here, which the rows ask again when shown. Change does the fetching or dropping, then
 * refreshes rows and total.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.MusicSelect;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Requests;

namespace Larn.Game.Menu.Files;

/// <summary>What the downloads weigh, and which of the large ones are to be here.</summary>
internal sealed class FilesScreen : Screen
{
    /// <summary>
    /// Each list is kept with its array because a row finds its file by its index there.
    /// </summary>
    private readonly (OptionalFile[] Files, RowList<FileRow> List)[] shelves;
    private readonly Label total = new("", Skin.Title);
    private readonly VoicePage voices;

    private FilesScreen(SongCatalogue catalogue)
    {
        EndsWhenLeft = true;
        // The page calls ShowTotal after a load, so that new voices enter the total.
        voices = new VoicePage(ShowTotal);
        (string Name, OptionalFile[] Files)[] kinds =
        [
            ("FilesLive", [.. OptionalFile.OfSongs(catalogue)]),
            ("FilesMovie", [.. OptionalFile.RewardMovies()]),
            ("FilesPhoto", [.. OptionalFile.Photos()]),
        ];
        // Photos come later in a player's life, and so does their tab.
        if (kinds[^1].Files.Length == 0) kinds = kinds[..^1];
        // Follows the dropping of an empty photo tab, since the tabs below pair names and lists by
        // the same index.
        shelves = [.. kinds.Select(kind => (kind.Files, MakeList(kind.Files)))];
        var tabs = new TabPages([.. kinds.Select((kind, i) => (Texts[kind.Name], (Node?)shelves[i].List)), (Texts["FilesVoice"], voices)]);
        // 180 for each kind and for the voices: 4 × 180 = 720 with photos, 540 without. From 24
        // the wider one ends at 744, short of the total at 768.
        tabs.Size = new(180 * (kinds.Length + 1), 48);
        Content =
        [
            new Panel
            {
                Content =
                [
                    tabs.At(24, 20),
                    new Row
                    {
                        Spacing = 12, Align = Anchors.Right, Content = [new Label(Texts["FilesTotal"], Skin.Small.In(Skin.Mist)), total],
                    }.At(768, 20, 440, 48),
                    .. shelves.Select(static shelf => shelf.List.At(24, 88, 1192, 504)), voices.At(24, 88, 1184, 504),
                ],
            }.At(24, 88, 1232, 608),
        ];
    }

    public static async Task Open()
    {
        var lives = await Network.Send(new GetLiveRequest()).Blocking();
        var focused = await Network.Send(new GetFocusMovieRequest()).Blocking();
        var others = await Network.Send(new GetOtherMovieRequest()).Blocking();
        var shelf = new SongShelf(Tables.LiveMaster, Tables.ScheduleMaster, [], Clock.Now);
        Scenes.CurrentScene?.Push(new FilesScreen(new(shelf.Fill(lives.live_data), focused.focus_movie_data, others.other_movie_data, null, null)));
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("DataManagementPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // A list is only told how many rows it has; it gets their contents through the functions
        // given in MakeList.
        foreach (var (files, list) in shelves) list.Show(files.Length);
        voices.Refresh();
        ShowTotal();
        await HelpPages.Explain(EHelpPages.OutGameDataManage);
    }

    /// <summary>
    /// The first function makes an empty row, the second fills it with the file at the item's
    /// index.
    /// </summary>
    private RowList<FileRow> MakeList(OptionalFile[] files) =>
        new(FileRow.RowHeight, () => new FileRow(Change), (row, item) => row.Show(files[item]), Texts["FilesNone"]);

    private async void Change(OptionalFile file)
    {
        // Kept from before the work, because IsHere asks afresh and would give the opposite answer
        // by the time of the closing message.
        var wasHere = file.IsHere;
        if (!await Dialogs.Ask(wasHere ? "DeleteMovie" : "LoadMovie", spends: wasHere)) return;
        if (wasHere) Downloads.Drop(file.Kind, file.Id);
        else if (!await Fetching.Try(progress => Downloads.Get(file.Kind, file.Id, progress))) return;
        // The number of files is the same as before; showing the lists again makes their rows read
        // IsHere anew, without losing the player's place.
        foreach (var (files, list) in shelves) list.Show(files.Length, keepsPlace: true);
        ShowTotal();
        await Dialogs.Tell(wasHere ? "FinishProcess" : "MVDateDownloadEnd");
    }

    /// <summary>
    /// Measuring may take a while, so the text is set when it ends. WaitAsync gives up only the
    /// waiting when Life ends, not the measuring itself.
    /// </summary>
    private async void ShowTotal() => total.Text = FileRow.Weight(await Downloads.Measure().WaitAsync(Life));
}
