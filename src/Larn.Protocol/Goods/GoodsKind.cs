using Larn.Protocol.Masters;

namespace Larn.Protocol.Goods;

/// <param name="Table">The record type of the table that lists the things of this kind; null for those that have none.</param>
public record GoodsKind(GoodsPlace Place, Type? Table = null)
{
    public static GoodsKind Listed<T>(GoodsPlace place, Func<T, GoodsFacts> describe) where T : class, IMasterData =>
        new GoodsKind<T>(place, (_, row) => describe(row));

    /// <summary>The facts of one thing, from the kind's table; null when that doesn't have it.</summary>
    public virtual GoodsFacts? Find(IMasters masters, int id) => null;

    /// <summary>All that there is of this kind: 0 alone where ids make no difference.</summary>
    public virtual IEnumerable<int> Ids(IMasters masters) => [0];
}

public sealed record GoodsKind<T>(GoodsPlace Place, Func<IMasters, T, GoodsFacts?> Describe) : GoodsKind(Place, typeof(T))
    where T : class, IMasterData
{
    public override GoodsFacts? Find(IMasters masters, int id) => masters.Of<T>().Search(id) is { } row ? Describe(masters, row) : null;
    public override IEnumerable<int> Ids(IMasters masters) => masters.Of<T>().Masters.Select(static row => row.Id);
}
