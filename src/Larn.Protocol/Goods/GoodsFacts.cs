namespace Larn.Protocol.Goods;

/// <summary>What is to be known of one thing.</summary>
/// <param name="Limit">How many a player can hold.</param>
public sealed record GoodsFacts(string Name, int Limit = int.MaxValue, GoodsIcon Icon = default, string About = "");
