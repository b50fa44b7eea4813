/*
 * Describes one song: its names, type, length and credits, searched by music_id. It holds data
 * only, and a text that the JSON leaves out stays empty rather than null.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record MusicMaster : IMasterData
{
    [JsonPropertyName("music_id")]
    public int Id { get; init; }
    public string MusicName { get; init; } = "";
    public string MusicNameKana { get; init; } = "";
    public string MusicSubName { get; init; } = "";
    public EMusicType MusicType { get; init; }
    /// <summary>
    /// A girl's id as a bare number; nothing here checks that such a girl exists.
    /// </summary>
    public int CenterGirlId { get; init; }
    public int ReleaseDate { get; init; }
    public float MusicLength { get; init; }
    public string Information { get; init; } = "";
    public string Lyricist { get; init; } = "";
    public string Composer { get; init; } = "";
    public string Arranger { get; init; } = "";
}
