/*
 * Shows real cards from the unit table as tiles, then a row of marks, the level tabs of a song and
 * a score bar. The constructor picks up to eight cards and lets Tile make each one, whose picture
 * is filled in when its load delivers.
 */
using Larn.Game.MusicSelect;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>Cards of every rarity, and what is said about them with signs.</summary>
internal sealed class CardsPage : Panel
{
    private const int Row = 4;

    public CardsPage()
    {
        Content = [new Heading("カード").At(32, 25), new Heading("しるし").At(32, 369), new Heading("難しさとランク").At(32, 481)];
        // Each rarity group gives two cards, further into the group the later it comes: group 0
        // gives cards 0 and 1, group 2 gives 4 and 5. A group too short for its offset gives none.
        // After sorting, the highest eight remain.
        var cards = Tables.UnitMaster.Masters.GroupBy(static card => card.Rarity)
            .SelectMany(static (cards, i) => cards.Skip(i * 2).Take(2)).OrderByDescending(static card => card.Rarity).Take(2 * Row);
        foreach (var (i, card) in cards.Index()) Add(Tile(card, i)).At(46 + i % Row * CardTile.Pitch, 64 + i / Row * CardTile.Pitch);
        Mark[] marks =
        [
            Mark.Gold, Mark.Diamond, Mark.Lp,
            .. Enum.GetValues<EAttribute>()[1..].Select(Mark.Of),
            .. Enum.GetValues<EBelonging>().Select(Mark.Of),
        ];
        foreach (var (i, mark) in marks.Index()) Add(new Painted(mark) { Size = new(44, 44) }).Around(54 + i * 54, 432);
        var levels = new SongTabs();
        // With an empty live table the tabs are still added, but without a song.
        if (Tables.LiveMaster.Masters is [var live, ..]) levels.Show(new Song(live), running: null);
        Add(levels).At(32, 520);
        Add(new ScoreBar { Amount = 0.8f }).At(32, 616, 584, 40);
    }

    private static CardTile Tile(UnitMaster card, int index)
    {
        var tile = new CardTile
        {
            Rarity = card.Rarity, Attribute = card.Attribute, Lineage = card.Lineage, Foot = $"Lv.{card.MaxLevel - index}", IsNew = index == 1,
        };
        // A click flips the selection of this tile alone; others keep theirs.
        tile.On(TouchKind.Click, _ => tile.IsSelected = !tile.IsSelected);
        tile.WhenLoaded(Pictures.GetCard(card.Id, "s"), picture => tile.Picture = picture);
        return tile;
    }
}
