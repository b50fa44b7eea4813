/*
 * Lists a single step that copies the files lying directly in content/fonts, byte for byte, to
 * app/fonts under their own names.
 */
namespace Larn.Content.Build;

/// <summary>Files that ship as they are.</summary>
public sealed class CopySteps(string root)
{
    public IEnumerable<Step> All() => [Copy("fonts", "app/fonts")];

    private Step Copy(string folder, string to) => new(folder, [$"content/{folder}"], output =>
    {
        foreach (var file in Directory.GetFiles(Path.Combine(root, "content", folder)))
            output.Write($"{to}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
    });
}
