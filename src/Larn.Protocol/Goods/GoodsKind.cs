using Larn.Protocol.Masters;

namespace Larn.Protocol.Goods;

/// <param name="Table">The record type of the table that lists the things of this kind; null for those that have none.</param>
/// <param name="Find">Their facts by id, from that table.</param>
public sealed record GoodsKind(GoodsPlace Place, Type? Table = null, Func<IMasters, int, GoodsFacts?>? Find = null)
{
    public static GoodsKind Listed<T>(GoodsPlace place, Func<T, GoodsFacts> describe) where T : class, IMasterData =>
        new(place, typeof(T), (masters, id) => masters.Of<T>().Search(id) is { } row ? describe(row) : null);
}
