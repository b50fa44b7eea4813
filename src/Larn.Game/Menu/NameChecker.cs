namespace Larn.Game.Menu;

/// <summary>What a player's name has to be. Its length and characters are the field's business.</summary>
public static class NameChecker
{
    /// <summary>Tells the player when there is no name.</summary>
    public static bool IsUsable(string name)
    {
        if (!string.IsNullOrWhiteSpace(name)) return true;
        _ = Dialogs.Tell("MenuProfileEmptyNickname");
        return false;
    }
}
