/*
 * Holds the experience, LP and follow figures of one player level.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record PlayerLevelMaster : IMasterData
{
    /// <summary>
    /// Search goes by this number and not by Level, so look a level up through Masters.
    /// </summary>
    [JsonPropertyName("id")]
    public int Id { get; init; }
    public int Level { get; init; }
    public int Exp { get; init; }
    public int CumulativeExp { get; init; }
    public int Lp { get; init; }
    public int Follow { get; init; }
}
