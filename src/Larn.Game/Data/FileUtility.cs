using Larn.Platform.Files;
using Larn.Protocol;

namespace Larn.Game.Data;

/// <summary>Where the client finds what it ships with and keeps what it saves and downloads. All folders end in a separator.</summary>
public static class FileUtility
{
    private static AssetFolder? assets;

    /// <summary>Set by the program before anything is read.</summary>
    public static DataFolder Data { get; set; } = new(DataFolder.Default);

    public static AssetFolder Assets { get => assets ??= new AssetFolder(ContentFolder.App); set => assets = value; }

    /// <summary>The player's save files.</summary>
    public static string DocumentFolder => Data.Folder("files");

    /// <summary>Everything downloaded; may be emptied at any time.</summary>
    public static string ContentsFolder => Data.Folder("Library/Application Support/Contents");

    public static string MastersFolder => Data.Folder("Library/Application Support/Contents/GameData/Masters");

    /// <summary>A file that ships with the program, by its path without the extension.</summary>
    public static byte[]? LoadResource(string path) => Assets.Read(path);
}
