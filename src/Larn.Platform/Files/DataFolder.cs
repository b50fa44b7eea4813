namespace Larn.Platform.Files;

/// <summary>The one place on the player's machine where the program keeps files.</summary>
public sealed class DataFolder(string path)
{
    private Preferences? preferences;

    /// <summary>Null for a user without a home.</summary>
    public static string? Default =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } home
            ? Path.Combine(home, "Larn") : null;

    public string Root { get; } = Path.GetFullPath(path);

    public Preferences Preferences => preferences ??= new Preferences(Path.Combine(Root, "preferences.json"));

    /// <summary>
    /// A folder inside, made when missing; ends in a separator. Where it can't be made, whoever writes there hears of it. The name is
    /// the program's own, never one that came from outside.
    /// </summary>
    public string Folder(string name)
    {
        var folder = Path.GetFullPath(name, Root) + Path.DirectorySeparatorChar;
        try { Directory.CreateDirectory(folder); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        return folder;
    }
}
