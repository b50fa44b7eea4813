/*
 * Describes a movie to choose, with the same fields for both kinds of table row that the two Of
 * methods read.
 */
using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>A movie that can run behind a song.</summary>
/// <param name="Cards">Any of them brings the movie.</param>
internal sealed record SongMovie(MovieChoice Choice, string Title, string Performance, string Date, string Location)
{
    public bool IsOwned { get; init; } = true;
    public int[] Cards { get; init; } = [];

    /// <summary>
    /// These keep the defaults: owned, and with no cards that bring them.
    /// </summary>
    public static SongMovie Of(LiveBgMaster own) => new(new(MovieKind.Normal, own.Id), own.LiveBgName, own.LiveName, own.LiveDate, own.LiveLocation);

    /// <summary>
    /// The caller knows whether the player owns it; the cards come from the table.
    /// </summary>
    public static SongMovie Of(MovieKind kind, int id, string title, LiveMovieMaster movie, bool isOwned) =>
        new(new(kind, id), title, movie.LiveName, movie.LiveDate, movie.LiveLocation)
        { IsOwned = isOwned, Cards = [.. movie.UnitData.Select(static card => card.UnitId)] };
}
