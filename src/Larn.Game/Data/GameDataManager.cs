namespace Larn.Game.Data;

/// <summary>
/// The tables of the game by key. A table's object stays the same for good; loading and unloading only change its rows,
/// so whoever holds it sees them.
/// </summary>
public class GameDataManager<TKey> where TKey : struct, Enum
{
    private readonly Dictionary<TKey, GameDataSource> sources = [];

    public void Add(TKey key, GameDataSource source) => sources.Add(key, source);

    public GameDataSource? Find(TKey key) => sources.GetValueOrDefault(key);
    public T? FindGameData<T>(TKey key) where T : class => Find(key)?.Table as T;
    public bool IsLoaded(TKey key) => Find(key)?.IsLoaded == true;

    /// <summary>Replaces the rows by those of the source. False, and an empty table, when there is no source or it cannot be read.</summary>
    public virtual bool Load(TKey key)
    {
        Unload(key);
        return Find(key)?.Load() == true;
    }

    public virtual void Unload(TKey key) => Find(key)?.Clear();

    /// <summary>Empties and forgets every table.</summary>
    public void Clear()
    {
        foreach (var source in sources.Values) source.Clear();
        sources.Clear();
    }
}
