/*
 * Holds one active skill as the tables list it, with its values set out level by level. Each level
 * carries its own work terms, targets and procs, so nothing is inherited from the level below.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record ActiveSkillMaster : IMasterData
{
    [JsonPropertyName("active_skill_id")]
    public int Id { get; init; }
    /// <summary>
    /// Lists begin empty rather than null, so a record made without them can still be looped over.
    /// </summary>
    public LevelDataDetail[] LevelData { get; init; } = [];

    public sealed record LevelDataDetail
    {
        public int Level { get; init; }
        public int Gauge { get; init; }
        public WorkDataDetail[] WorkData { get; init; } = [];
        public EEffectTarget EffectTarget { get; init; }
        public TargetAttributeDataDetail[] TargetAttributeData { get; init; } = [];
        public TargetLineageDataDetail[] TargetLineageData { get; init; } = [];
        public int ValidCount { get; init; }
        public int ProcCount { get; init; }
        public string Description { get; init; } = "";
        public ProcDataDetail[] ProcData { get; init; } = [];
    }

    /// <summary>
    /// Pairs a term with its value; a level can list several.
    /// </summary>
    public sealed record WorkDataDetail
    {
        public ESkillWorkTerms WorkTerms { get; init; }
        public int WorkValue { get; init; }
    }
}
