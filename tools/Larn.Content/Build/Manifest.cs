using Larn.Platform.Files;

namespace Larn.Content.Build;

/// <summary>Remembers what each step was made from and which files it made, in one small file a step, written when the step is complete.</summary>
public sealed class Manifest(string content)
{
    private readonly string folder = Path.Combine(content, "manifest");

    public bool IsCurrent(string step, string key) =>
        Read(step) is { } lines && lines[0] == key && lines.Skip(1).All(file => File.Exists(Path.Combine(content, file)));

    public void Record(string step, string key, IReadOnlyCollection<string> files)
    {
        if (Read(step) is { } old) Delete(old.Skip(1).Except(files));
        Directory.CreateDirectory(folder);
        var path = PathOf(step);
        File.WriteAllLines(path + ".new", [key, .. files]);
        Replacement.Move(path + ".new", path);
    }

    /// <summary>Removes the files of steps that no longer exist.</summary>
    public void Prune(IEnumerable<string> steps)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var path in Directory.GetFiles(folder, "*.txt").Except(steps.Select(PathOf)))
        {
            Delete(File.ReadAllLines(path).Skip(1));
            File.Delete(path);
        }
    }

    private string PathOf(string step) => Path.Combine(folder, step.Replace('/', '.') + ".txt");

    private string[]? Read(string step) => File.Exists(PathOf(step)) && File.ReadAllLines(PathOf(step)) is { Length: > 0 } lines ? lines : null;

    private void Delete(IEnumerable<string> files)
    {
        foreach (var file in files) File.Delete(Path.Combine(content, file));
    }
}
