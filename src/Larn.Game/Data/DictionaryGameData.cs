namespace Larn.Game.Data;

/// <summary>A built-in table that is searched by key. Of two rows with one key the first counts; rows that are too short are none.</summary>
public abstract class DictionaryGameData<TKey, TValue> : ICSVGameData where TKey : notnull where TValue : class
{
    private readonly Dictionary<TKey, TValue> rows = [];

    public bool IsLoaded => rows.Count > 0;
    public void Clear() => rows.Clear();
    public TValue? Search(TKey key) => rows.GetValueOrDefault(key);

    public abstract void SetRecord(CValue[] columns);

    protected void Add(TKey key, TValue value) => rows.TryAdd(key, value);
}
