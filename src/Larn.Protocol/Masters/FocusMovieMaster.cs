/*
 * Describes a movie of a live, with its cards, its music, the live's name, date and place, and the
 * span in which it is offered to players who do not own it.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record FocusMovieMaster : IMasterData
{
    [JsonPropertyName("focus_movie_id")]
    public int Id { get; init; }
    public string FocusMovieName { get; init; } = "";
    public UnitDataDetail[] UnitData { get; init; } = [];
    public int MusicId { get; init; }
    public string LiveName { get; init; } = "";
    /// <summary>
    /// Text as it is, unlike StartDate and EndDate, which IsOffered compares as numbers with both
    /// ends included.
    /// </summary>
    public string LiveDate { get; init; } = "";
    public string LiveLocation { get; init; } = "";
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    /// <summary>Whether a player who does not own the movie may see it.</summary>
    public bool IsOffered(long now) => StartDate <= now && now <= EndDate;
}
