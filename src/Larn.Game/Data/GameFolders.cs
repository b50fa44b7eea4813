using Larn.Platform.Files;

namespace Larn.Game.Data;

/// <summary>Where the client keeps what it saves and downloads. All folders end in a separator.</summary>
public sealed class GameFolders(string root)
{
    private const string Library = "Library/Application Support/Contents";

    private readonly DataFolder data = new(root);

    public string Root => data.Root;

    /// <summary>The player's save files.</summary>
    public string Saves => data.Folder("files");

    /// <summary>Everything downloaded; may be emptied at any time.</summary>
    public string Downloads => data.Folder(Library);

    public string Masters => data.Folder($"{Library}/GameData/Masters");
}
