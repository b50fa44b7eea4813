namespace Larn.Content.Build;

/// <summary>Files that ship as they are.</summary>
public sealed class CopySteps(string root)
{
    public IEnumerable<Step> All() =>
    [
        new("fonts", ["content/fonts"], output =>
        {
            foreach (var file in Directory.GetFiles(Path.Combine(root, "content/fonts"))) output.Write($"app/fonts/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }),
    ];
}
