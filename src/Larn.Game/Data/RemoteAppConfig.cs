namespace Larn.Game.Data;

/// <summary>Switches that the server can turn without a new client.</summary>
public sealed class RemoteAppConfig
{
    /// <summary>1 where accounts can move to other devices. Until the server says so, nobody is promised that.</summary>
    public int EnableOrvikUi { get; init; }
}
