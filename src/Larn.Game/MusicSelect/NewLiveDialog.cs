/*
 * Tells the player of songs, Expert stages and movies that have opened. Announce takes the waiting
 * notices out of MusicSelectMemory and shows one dialog for each, waiting for an answer before the
 * next. The constructor lays out cover, name, plates and a line of text for one of them.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>A song, its Expert or its movie has opened.</summary>
internal sealed class NewLiveDialog : DialogContent
{
    private const float CoverSize = 240;

    public NewLiveDialog(LiveMaster live, SongTab opened) : base("ModeRelease_Dialog")
    {
        (Buttons, CanClose, Sound) = (EButtonSet.Yes, false, Core.Audio.SoundManager.ESeTable.se_menu_popup_special01);
        Size = new(480, 400);
        var cover = new Image();
        cover.Show(Downloads.GetPicture(EResourceType.Jacket, live.JacketId));
        var plates = new Row { Spacing = 12, Align = Anchors.Centre };
        // Expert and the movie are announced alone. Any other tab stands for the whole song, so a
        // notice with Easy shows three pills: Easy, Normal and Hard.
        SongTab[] shown = opened is SongTab.Expert or SongTab.LiveView ? [opened] : [SongTab.Easy, SongTab.Normal, SongTab.Hard];
        foreach (var tab in shown)
            plates.Add<Node>(tab == SongTab.LiveView ? new Badge("MV", Skin.Violet) : new DifficultyPill(tab.ToDifficulty(), 36));
        Content =
        [
            new Painted(new Plain(Skin.White, Skin.TileRadius)).At(114, -6, CoverSize + 12, CoverSize + 12), cover.At(120, 0, CoverSize, CoverSize),
            new Label(live.LiveName, Skin.Title) { Align = TextAlign.Centre }.At(0, 256, 480, 40), plates.At(0, 304, 480, 40),
            new Label(Texts[opened switch { SongTab.Expert => "NewExpert", SongTab.LiveView => "NewMovie", _ => "NewSong" }], Skin.Body)
                { Align = TextAlign.Centre }
                .At(0, 356, 480, 36),
        ];
    }

    /// <summary>Tells of all that has opened since the last visit, one after the other.</summary>
    public static async Task Announce()
    {
        var memory = Memory.Of<MusicSelectMemory>();
        if (memory.NewLives.Count == 0) return;
        var news = memory.NewLives;
        // The list is emptied and saved before the first dialog, so that a notice isn't told again
        // if the game ends halfway through.
        memory.NewLives = [];
        Memory.Save();
        // Ids that the table doesn't know are passed over without a dialog.
        foreach (var (id, tab) in news)
            if (Tables.LiveMaster.Search(id) is { } live) await Dialogs.Show(new NewLiveDialog(live, tab));
    }
}
