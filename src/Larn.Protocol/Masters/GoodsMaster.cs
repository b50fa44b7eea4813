using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>Name, description, sprite and limit of goods that have no table of their own to take them from.</summary>
public sealed record GoodsMaster : IMasterData
{
    public EDataType DataType { get; init; }
    public string GoodsName { get; init; } = "";
    public string Description { get; init; } = "";
    public string Sprite { get; init; } = "";

    /// <summary>The tuning value that says how much a player can hold; 0 for no limit.</summary>
    public EDefine Limit { get; init; }

    int IMasterData.Id => (int)DataType;
}
