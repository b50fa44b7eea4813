/*
 * Describes one large download and finds those on offer to the player: the movies of songs, reward
 * movies and reward photos. Each finder joins what the player owns with the master tables and
 * skips what can't be shown. They return lazy queries, which FilesScreen turns into arrays. Reward
 * files have a card for their picture, while a song's movie may have only the jacket's id.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Files;

/// <summary>A large file that the player can have here or leave on the server.</summary>
/// <param name="Card">Whose picture stands for it; none for a song's own movie.</param>
/// <param name="JacketId">Of the song, where there is no card.</param>
internal sealed record OptionalFile(EResourceType Kind, int Id, string Title, string About, string Place, UnitMaster? Card, int JacketId = 0)
{
    /// <summary>
    /// Asked each time and not stored, so it stays right after a fetch or a drop and plays no part
    /// in comparing two records.
    /// </summary>
    public bool IsHere => Downloads.Has(Kind, Id);

    /// <summary>The movies of these songs, as far as the player has them.</summary>
    public static IEnumerable<OptionalFile> OfSongs(SongCatalogue catalogue)
    {
        // Songs that share a HighBgId are taken once, or their movies would be listed twice.
        // Locked songs go out before that, so one can't stand in for an unlocked song with the
        // same id. The card is that of the movie's first card id, and null when it has none.
        var shelf = new MovieShelf(Tables, catalogue);
        return from song in catalogue.Songs.Where(static song => !song.IsLocked).DistinctBy(static song => song.Live.HighBgId)
               orderby song.Live.LiveNameKana
               from movie in shelf.Of(song.Live, Clock.Now)
               where movie.IsOwned
               let card = movie.Cards.Select(Tables.UnitMaster.Search).FirstOrDefault()
               select new OptionalFile(
                   movie.Choice.FileKind(), movie.Choice.Id, movie.Title, movie.Performance, $"{movie.Date}　{movie.Location}", card, song.Live.JacketId);
    }

    /// <summary>
    /// A movie is left out when its master, its units or the card of its first unit is missing, so
    /// those that remain have a card, as Sorted requires.
    /// </summary>
    public static IEnumerable<OptionalFile> RewardMovies() => Sorted(
        from owned in Player.Goods.List(EDataType.RewardMovie)
        let movie = Tables.RewardMovieMaster.Search(owned.DataId)
        where movie is { UnitData.Length: > 0 }
        let card = Tables.UnitMaster.Search(movie.UnitData[0].UnitId)
        where card != null
        select new OptionalFile(EResourceType.RewardMovie, movie.Id, movie.RewardMovieName, Member(card)?.GirlName ?? "", card.UnitName, card));

    /// <summary>
    /// Follows the same rules as RewardMovies. An empty result makes FilesScreen leave out the
    /// photo tab.
    /// </summary>
    public static IEnumerable<OptionalFile> Photos() => Sorted(
        from owned in Player.Goods.List(EDataType.RewardImage)
        let photo = Tables.RewardImageMaster.Search(owned.DataId)
        where photo is { UnitData.Length: > 0 }
        let card = Tables.UnitMaster.Search(photo.UnitData[0].UnitId)
        where card != null
        select new OptionalFile(EResourceType.RewardImage, photo.Id, photo.RewardImageName, Member(card)?.GirlName ?? "", card.UnitName, card));

    /// <summary>
    /// Needs files with a card, so those of OfSongs must not come through here. Ordinal order
    /// doesn't depend on the device's language, and a member who isn't found sorts first, as an
    /// empty name. Files of the same member keep their order.
    /// </summary>
    private static IEnumerable<OptionalFile> Sorted(IEnumerable<OptionalFile> files) =>
        files.OrderBy(static file => Member(file.Card!)?.GirlNameKana ?? "", StringComparer.Ordinal);

    private static GirlMaster? Member(UnitMaster card) => Tables.GirlMaster.Search(card.GirlId);
}
