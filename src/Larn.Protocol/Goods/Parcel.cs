using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Goods;

/// <summary>So many of one thing, as tables list them. The id is 0 for currencies.</summary>
public sealed record Parcel(EDataType DataType, int DataId, int DataNum)
{
    /// <summary>Readers of tables begin with an empty one.</summary>
    public Parcel() : this(default, 0, 0) { }
}
