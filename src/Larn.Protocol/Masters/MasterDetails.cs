using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record UnitDataDetail
{
    public int UnitId { get; init; }
}

public sealed record GirlDataDetail
{
    public int GirlId { get; init; }
}

public sealed record TargetAttributeDataDetail
{
    public EAttribute Attribute { get; init; }
    public int Enable { get; init; }
}

public sealed record TargetLineageDataDetail
{
    public ELineage Lineage { get; init; }
    public int Enable { get; init; }
}

/// <summary>An effect; several parameters are separated by "@". Only items have a time, in seconds.</summary>
public sealed record ProcDataDetail
{
    public EProcType ProcType { get; init; }
    public int ProcTime { get; init; }
    public string ProcParam { get; init; } = "";
}

/// <summary>What tickets of an event can be entered or voted for.</summary>
public sealed record TargetDataDetail
{
    public int TargetId { get; init; }
    public string TargetName { get; init; } = "";
    public int NeedCount { get; init; }
}
