/*
 * Names a jacket under the id that LiveMaster's JacketId refers to.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record JacketMaster : IMasterData
{
    [JsonPropertyName("jacket_id")]
    public int Id { get; init; }
    public string JacketName { get; init; } = "";
}
