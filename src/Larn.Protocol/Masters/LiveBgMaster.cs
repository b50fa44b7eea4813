/*
 * Describes a background for lives by type and music, with the name, date and place of a live as
 * plain text, and has no rules of its own.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record LiveBgMaster : IMasterData
{
    [JsonPropertyName("live_bg_id")]
    public int Id { get; init; }
    public string LiveBgName { get; init; } = "";
    public ELiveBgType LiveBgType { get; init; }
    public int MusicId { get; init; }
    public string LiveName { get; init; } = "";
    public string LiveDate { get; init; } = "";
    public string LiveLocation { get; init; } = "";
}
