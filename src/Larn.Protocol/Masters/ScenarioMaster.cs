/*
 * Gives a scenario its name and type under scenario_id; it is plain data without rules of its own.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record ScenarioMaster : IMasterData
{
    [JsonPropertyName("scenario_id")]
    public int Id { get; init; }
    public string ScenarioName { get; init; } = "";
    public EScenarioType ScenarioType { get; init; }
}
