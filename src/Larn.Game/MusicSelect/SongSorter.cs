/*
 * Picks the songs for one tab and sorts them by the player's options. Arrange either returns the
 * event's songs untouched or filters the others and passes them to Order, which chooses a sort
 * key. Keys that need a stage go through ByStage, the rest straight through By, and both obey
 * IsDescending.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Narrows and orders the songs as the player wishes. Songs of an event stand as they come.</summary>
/// <param name="shown">The event whose songs are kept apart.</param>
public sealed class SongSorter(MasterData<MusicMaster> music, EventMaster? shown)
{
    public Song[] Arrange(IEnumerable<Song> songs, SongListOptions options, SongTab tab)
    {
        // Without an event the comparison is null == true, which is false, so the result is empty.
        if (options.IsEvent) return [.. songs.Where(song => shown?.Lists(song.Id) == true)];
        // The goals test keeps a song while at least one chosen goal is short of S: with Score at
        // S and Combo at A it stays, with both at S it goes. A song without a stage or a clear has
        // a null rank and stays too.
        var wanted = songs
            .Where(song => song.Live.LiveCategory != ELiveCategory.Event && shown?.Lists(song.Id) != true)
            .Where(song => options.Attributes.Count == 0 || options.Attributes.Contains(song.Live.Attribute))
            .Where(song => tab == SongTab.LiveView || options.OpenGoals.Count == 0
                || options.OpenGoals.Exists(goal => song.StageOf(tab)?.RankOf(goal) != ELiveRank.S));
        return [.. Order(wanted, options, tab)];
    }

    private IEnumerable<Song> Order(IEnumerable<Song> songs, SongListOptions options, SongTab tab)
    {
        // On the LiveView tab there is no stage to compare, so the four stage orders fall through
        // to DispOrder.
        return options.Order switch
        {
            SongOrder.Release => By(song => music.Search(song.Live.MusicId)?.ReleaseDate ?? 0),
            SongOrder.Name => By(static song => song.Live.LiveNameKana, StringComparer.Ordinal),
            SongOrder.Level when tab != SongTab.LiveView => ByStage(static stage => stage.Master.Level),
            SongOrder.HighScore when tab != SongTab.LiveView => ByStage(static stage => stage.Record.highscore),
            SongOrder.ClearCount when tab != SongTab.LiveView => ByStage(static stage => stage.Record.clear_num),
            SongOrder.Lp when tab != SongTab.LiveView => ByStage(static stage => stage.Master.DecLp),
            _ => By(static song => song.Live.DispOrder),
        };

        IOrderedEnumerable<Song> By<TKey>(Func<Song, TKey> key, IComparer<TKey>? comparer = null) =>
            options.IsDescending ? songs.OrderByDescending(key, comparer) : songs.OrderBy(key, comparer);

        // Of equals the newest comes first, whatever the direction.
        IEnumerable<Song> ByStage(Func<SongStage, int> value)
        {
            // By reads the same captured variable, so this must come first; otherwise the key
            // would be taken from a null stage.
            songs = songs.Where(song => song.StageOf(tab) != null);
            return By(song => value(song.StageOf(tab)!)).ThenByDescending(static song => song.Live.DispOrder);
        }
    }
}
