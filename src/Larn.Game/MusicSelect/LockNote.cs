/*
 * Fills the place of what is still locked with a lock, a fixed heading and one changing line. The
 * constructor builds the layout once and Explain only swaps that line, so one note can serve song
 * after song.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>In place of what can't be played yet: how it opens.</summary>
internal sealed class LockNote : Painted
{
    private readonly Label condition = new("", Skin.Heading) { Align = TextAlign.Centre, Wraps = true };

    public LockNote() : base(new Plain(Skin.Well, Skin.TileRadius))
    {
        Content =
        [
            new IconDisc(Icon.Lock, Skin.Mist, 72).At(168, 32),
            new Label(Texts["SongOpensBy"], Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(24, 112, 360, 32),
            condition.At(24, 144, 360, 88),
        ];
    }

    /// <summary>
    /// The opening mission wins over the tab. Without one, Expert names this song with the Hard
    /// condition and LiveView with the Expert one; other tabs leave the line empty.
    /// </summary>
    public void Explain(Song song, SongTab tab) => condition.Text = (song.Opener, tab) switch
    {
        ({ } mission, _) => mission.MainMissionName,
        (_, SongTab.Expert) => $"{song.Live.LiveName}\n{Texts["SongClearHard"]}",
        (_, SongTab.LiveView) => $"{song.Live.LiveName}\n{Texts["SongClearExpert"]}",
        _ => "",
    };
}
