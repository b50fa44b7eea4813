namespace Larn.Platform.Files;

/// <summary>Files that ship with the program, found by their path in the folder: <c>Images/title</c> as well as <c>Images/title.png</c>.</summary>
public sealed class AssetFolder
{
    private readonly Dictionary<string, string> files = [];

    public AssetFolder(string root)
    {
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(root, file).Replace('\\', '/');
            files[name] = file;
            files.TryAdd(Path.ChangeExtension(name, null), file);
        }
    }

    public string? Find(string name) => files.GetValueOrDefault(name);

    public byte[]? Read(string name) => Find(name) is { } file ? File.ReadAllBytes(file) : null;
}
