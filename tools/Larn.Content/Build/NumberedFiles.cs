namespace Larn.Content.Build;

/// <summary>Texts that are named by the number of what they belong to.</summary>
public static class NumberedFiles
{
    public static IEnumerable<(int Id, string Path)> In(string folder) =>
        from path in Directory.GetFiles(folder, "*.txt")
        let id = new Word(Path.GetFileNameWithoutExtension(path), path, 1, "name").Whole
        orderby id
        select (id, path);
}
