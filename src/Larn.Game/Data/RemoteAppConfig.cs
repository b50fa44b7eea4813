namespace Larn.Game.Data;

/// <summary>Switches that the server can turn without a new client.</summary>
public sealed class RemoteAppConfig
{
    /// <summary>1 while the account-link buttons are offered.</summary>
    public int EnableOrvikUi { get; init; } = 1;
}
