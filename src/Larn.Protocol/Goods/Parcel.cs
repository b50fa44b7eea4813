using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Goods;

/// <summary>So many of one thing, as tables list them. The id is 0 for currencies.</summary>
public readonly record struct Parcel(EDataType DataType, int DataId, int DataNum);
