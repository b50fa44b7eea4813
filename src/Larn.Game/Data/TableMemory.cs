using Larn.Game.Data.Records;
using Larn.Protocol.Requests;
using MessagePack;

namespace Larn.Game.Data;

/// <summary>Which master tables lie on this device.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class TableMemory : FeatureMemory
{
    /// <summary>Of the last complete update; 0 when there was none.</summary>
    [Key("MasterListVersion")]
    public int ListVersion { get; set; }

    /// <summary>The list of that update.</summary>
    [Key("MasterVersion")]
    public MstlistDetail[] List { get; set; } = [];

    protected internal override FeatureMemory ForNextPlayer() => new TableMemory { List = List };
}
