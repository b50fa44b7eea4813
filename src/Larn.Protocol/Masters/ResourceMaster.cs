/*
 * Describes one resource file by its two types, path, name, version and size, as plain data.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record ResourceMaster : IMasterData
{
    [JsonPropertyName("resource_id")]
    public int Id { get; init; }
    public EResourceDataType ResourceDataType { get; init; }
    public EResourceType ResourceType { get; init; }
    /// <summary>
    /// Refers to a path by number, as PathMaster keys its rows, so the file name alone doesn't give
    /// the location.
    /// </summary>
    public int PathId { get; init; }
    public int SubId { get; init; }
    public string Filename { get; init; } = "";
    public int Version { get; init; }

    /// <summary>Bytes.</summary>
    public int Size { get; init; }
}
