/*
 * Holds the profile of a girl: her names, groups, teams and personal data, without rules of its
 * own. Belonging and team each come as a main and a sub value.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GirlMaster : IMasterData
{
    /// <summary>
    /// Fixes the key's name in the JSON; the other names follow the serializer's naming options, so
    /// renaming a property changes what is read.
    /// </summary>
    [JsonPropertyName("girl_id")]
    public int Id { get; init; }
    public string GirlName { get; init; } = "";
    public string GirlNameKana { get; init; } = "";
    public EBelonging BelongingMain { get; init; }
    public EBelonging BelongingSub { get; init; }
    public ETeam TeamMain { get; init; }
    public ETeam TeamSub { get; init; }
    public int Height { get; init; }
    public string Birthday { get; init; } = "";
    public EBloodType Blood { get; init; }
    public int Prefecture { get; init; }
    public EConstellation Constellation { get; init; }
    public int VoteFlag { get; init; }
}
