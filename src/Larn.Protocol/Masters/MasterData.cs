/*
 * Holds the rows of one master table twice: as an immutable array in their given order and as a
 * dictionary by id. Set replaces both, Search reads the dictionary, and Clear is a Set with no
 * rows, after which IsLoaded is false.
 */
using System.Collections.Immutable;
using System.Runtime.InteropServices;

namespace Larn.Protocol.Masters;

public abstract class MasterData
{
    public abstract int Count { get; }
    public bool IsLoaded => Count > 0;

    public abstract void Set(IMasterData[] rows);
    public void Clear() => Set([]);
}

/// <summary>The rows of one master table in their order; of two rows with one key the first counts.</summary>
public sealed class MasterData<TMaster> : MasterData where TMaster : class, IMasterData
{
    private Dictionary<int, TMaster> byId = [];

    public MasterData(params TMaster[] rows) => Set(rows);

    public ImmutableArray<TMaster> Masters { get; private set; } = [];
    public override int Count => Masters.Length;

    /// <summary>
    /// Gives null for an id that the table doesn't have, also while nothing is loaded.
    /// </summary>
    public TMaster? Search(int id) => byId.GetValueOrDefault(id);

    public override void Set(IMasterData[] rows)
    {
        var found = new Dictionary<int, TMaster>(rows.Length);
        // TryAdd is false for an id already seen, so later duplicates drop out of the array too:
        // ids 1, 2, 1 leave two rows. A row of another type throws here, before either member
        // changes.
        var first = Array.FindAll(Array.ConvertAll(rows, row => (TMaster)row), row => found.TryAdd(row.Id, row));
        (byId, Masters) = (found, ImmutableCollectionsMarshal.AsImmutableArray(first));
    }
}
