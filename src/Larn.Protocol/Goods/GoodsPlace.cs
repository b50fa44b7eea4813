namespace Larn.Protocol.Goods;

/// <summary>Where a player keeps goods.</summary>
public enum GoodsPlace
{
    /// <summary>One number for the whole kind.</summary>
    Wallet,
    /// <summary>A number for each id.</summary>
    Stock,
    /// <summary>Owned or not.</summary>
    Collection,
    CardBox,
}
