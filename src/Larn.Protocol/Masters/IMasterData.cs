namespace Larn.Protocol.Masters;

/// <summary>A row of a master table, found by its key.</summary>
public interface IMasterData
{
    int Id { get; }
}
