namespace Larn.Protocol.Masters;

/// <summary>All master tables, wherever they were read from.</summary>
public interface IMasters
{
    MasterData<T> Of<T>() where T : class, IMasterData;
}
