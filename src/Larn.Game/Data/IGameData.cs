namespace Larn.Game.Data;

public interface IGameData
{
    /// <summary>Whether there is at least one row.</summary>
    bool IsLoaded { get; }
    void Clear();
}

public interface ICSVGameData : IGameData
{
    void SetRecord(CValue[] columns);
}

public interface IScriptGameData : IGameData
{
    IReadOnlyList<TagFunc> TagFuncs { get; }
}
