using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace Larn.Protocol.Masters;

/// <summary>The rows of one master table in their order; of two rows with one key the first counts.</summary>
public sealed class MasterData<TMaster> where TMaster : class, IMasterData
{
    private Dictionary<int, TMaster> byId = [];

    public MasterData(params TMaster[] rows) => Set(rows);

    public ImmutableArray<TMaster> Masters { get; private set; } = [];
    public int Count => Masters.Length;
    public bool IsLoaded => Count > 0;

    public TMaster? Search(int id) => byId.GetValueOrDefault(id);

    public void Set(TMaster[] rows)
    {
        var found = new Dictionary<int, TMaster>(rows.Length);
        var first = Array.FindAll(rows, row => found.TryAdd(row.Id, row));
        (byId, Masters) = (found, ImmutableCollectionsMarshal.AsImmutableArray(first));
    }

    public void Clear() => Set([]);
}
