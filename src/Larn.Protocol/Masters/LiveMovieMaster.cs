using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

/// <summary>A movie that can play behind a live.</summary>
public abstract record LiveMovieMaster
{
    public UnitDataDetail[] UnitData { get; init; } = [];
    public int MusicId { get; init; }
    public string LiveName { get; init; } = "";
    public string LiveDate { get; init; } = "";
    public string LiveLocation { get; init; } = "";
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    /// <summary>Whether a player who does not own the movie may see it.</summary>
    public bool IsOffered(long now) => StartDate <= now && now <= EndDate;
}

public sealed record FocusMovieMaster : LiveMovieMaster, IMasterData
{
    [JsonPropertyName("focus_movie_id")]
    public int Id { get; init; }
    public string FocusMovieName { get; init; } = "";
}

public sealed record OtherMovieMaster : LiveMovieMaster, IMasterData
{
    [JsonPropertyName("other_movie_id")]
    public int Id { get; init; }
    public string OtherMovieName { get; init; } = "";
}
