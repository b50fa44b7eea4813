/*
 * Fills the place of a stage with an icon, a caption and a text. ShowLock and InviteToWatch choose
 * the words, and both end in the private Show, which sets every changing part, so either can
 * follow the other.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>In place of a stage to play: how it opens, or what there is to see.</summary>
internal sealed class TabNote : Painted
{
    /// <summary>
    /// Both icons lie on the same spot, and only one is active after a Show.
    /// </summary>
    private readonly Node locked = new IconDisc(Icon.Lock, Skin.Mist, 72), film = new IconDisc(Icon.Film, Skin.Violet, 72);
    private readonly Label caption = new("", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre };
    private readonly Label condition = new("", Skin.Heading) { Align = TextAlign.Centre, Wraps = true };

    public TabNote() : base(new Plain(Skin.Well, Skin.TileRadius))
    {
        Content =
        [
            locked.At(168, 32), film.At(168, 32), caption.At(24, 112, 360, 32),
            condition.At(24, 144, 360, 88),
        ];
    }

    /// <summary>
    /// The opening mission comes first, whatever the tab. Without one, Expert asks for a clear of
    /// Hard and LiveView for one of Expert, with the song's name on the line above; the other tabs
    /// get an empty text.
    /// </summary>
    public void ShowLock(Song song, SongTab tab) => Show(false, "SongOpensBy", (song.Opener, tab) switch
    {
        ({ } mission, _) => mission.MainMissionName,
        (_, SongTab.Expert) => $"{song.Live.LiveName}\n{Texts["SongClearHard"]}",
        (_, SongTab.LiveView) => $"{song.Live.LiveName}\n{Texts["SongClearExpert"]}",
        _ => "",
    });

    /// <summary>The song's movies without notes.</summary>
    public void InviteToWatch() => Show(true, "SongWatch", Texts.Of("SongWatch", TextTable.Body));

    private void Show(bool isFilm, string captionId, string text)
    {
        (film.Active, locked.Active) = (isFilm, !isFilm);
        (caption.Text, condition.Text) = (Texts[captionId], text);
    }
}
