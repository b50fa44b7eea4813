namespace Larn.Game.Data;

public interface ICSVGameData
{
    /// <summary>Whether there is at least one row.</summary>
    bool IsLoaded { get; }
    void Clear();
    void SetRecord(CValue[] columns);
}
