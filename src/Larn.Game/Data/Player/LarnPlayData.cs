namespace Larn.Game.Data.Player;

/// <summary>All that the client knows about the player. The objects stay for good; what a file held is copied into them.</summary>
public sealed class LarnPlayData
{
    private LarnPlayData() { }

    public static LarnPlayData Instance { get; } = new();

    public NetworkData NetworkData { get; } = new();
    public UserData UserData { get; } = new();
    public ConfigData ConfigData { get; } = new();
    public SuspendedData SuspendedData { get; } = new();
    public ResourceVersionData ResourceVersionData { get; } = new();

    /// <summary>Takes in the player's files. An interrupted live is left to the title, which asks the server about it first.</summary>
    public void Load()
    {
        NetworkData.Set(LarnSaveData.LoadNetworkData());
        if (LarnSaveData.LoadOptionalData() is { } optional)
        {
            UserData.Set(optional.SavingUserData);
            ConfigData.Set(optional.ConfigData);
        }
        ResourceVersionData.Set(LarnSaveData.LoadResourceVersionData());
    }
}
