/*
 * Builds the movie list of a song from the master tables, with the catalogue deciding what the
 * player owns. The song's own movie comes first, then the owned ones, then those not owned but on
 * offer at the given time. MovieDialog relies on the first place for its FirstChoice.
 */
using Larn.Game.Data;
using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>The movies of a song: its own, those that the player has, and those to be had at this time.</summary>
internal sealed class MovieShelf(GameTables tables, SongCatalogue catalogue)
{
    public IReadOnlyList<SongMovie> Of(LiveMaster live, long now)
    {
        // Ids without a master entry and movies without cards drop out, owned or not.
        var others = live.OtherMovieData.Select(movie => tables.OtherMovieMaster.Search(movie.OtherMovieId)).OfType<OtherMovieMaster>()
            .Where(static movie => movie.UnitData.Length > 0)
            .Select(movie => (Movie: SongMovie.Of(MovieKind.Other, movie.Id, movie.OtherMovieName, movie, catalogue.OtherMovies.Contains(movie.Id)),
                IsOffered: movie.IsOffered(now)));
        // False sorts before true, so movies with a known star come first, by kana, and the rest
        // last. The card filter also keeps UnitData[0] in StarOf within bounds.
        var focused = live.FocusMovieData.Select(movie => tables.FocusMovieMaster.Search(movie.FocusMovieId)).OfType<FocusMovieMaster>()
            .Where(static movie => movie.UnitData.Length > 0)
            .OrderBy(movie => StarOf(movie) == null).ThenBy(movie => StarOf(movie)?.GirlNameKana, StringComparer.Ordinal)
            .Select(movie => (Movie: SongMovie.Of(MovieKind.Focus, movie.Id, TitleOf(movie), movie, catalogue.FocusMovies.Contains(movie.Id)),
                IsOffered: movie.IsOffered(now)));
        var all = others.Concat(focused).ToArray();
        // Without a background entry, one is made up from the live's name, so the list is never
        // empty.
        var own = tables.LiveBgMaster.Search(live.HighBgId) ?? new() { Id = live.HighBgId, LiveBgName = live.LiveName };
        return
        [
            SongMovie.Of(own),
            .. all.Where(static one => one.Movie.IsOwned).Select(static one => one.Movie),
            .. all.Where(static one => !one.Movie.IsOwned && one.IsOffered).Select(static one => one.Movie),
        ];
    }

    /// <summary>Whom the movie follows.</summary>
    private GirlMaster? StarOf(FocusMovieMaster movie) =>
        tables.UnitMaster.Search(movie.UnitData[0].UnitId) is { } card ? tables.GirlMaster.Search(card.GirlId) : null;

    private string TitleOf(FocusMovieMaster movie) => StarOf(movie) is { } star ? $"{movie.FocusMovieName}　[{star.GirlName}]" : movie.FocusMovieName;
}
