/*
 * Holds an album and its tracks, which name their music by id alone.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record AlbumMaster : IMasterData
{
    [JsonPropertyName("album_id")]
    public int Id { get; init; }
    public string AlbumName { get; init; } = "";
    public string AlbumNameKana { get; init; } = "";
    /// <summary>
    /// Track carries the number explicitly, so readers needn't rely on the array's order.
    /// </summary>
    public TrackDataDetail[] TrackData { get; init; } = [];

    public sealed record TrackDataDetail
    {
        public int Track { get; init; }
        public int MusicId { get; init; }
    }
}
