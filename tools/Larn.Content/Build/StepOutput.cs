using Larn.Platform.Files;
using SkiaSharp;

namespace Larn.Content.Build;

/// <summary>Writes the files of one step. A file appears under its name only when it is complete.</summary>
public sealed class StepOutput(string folder)
{
    private readonly List<string> files = [];

    /// <summary>What was written, relative to the content folder.</summary>
    public IReadOnlyList<string> Files => files;

    /// <summary>Reads what a step of an earlier round has left for this one.</summary>
    public byte[] Part(string name) => File.ReadAllBytes(PathOf($"parts/{name}"));

    public void Write(string path, Action<Stream> write)
    {
        var target = PathOf(path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        var temporary = target + ".new";
        using (var stream = File.Create(temporary)) write(stream);
        Replacement.Move(temporary, target);
        files.Add(path);
    }

    private string PathOf(string path) => Path.Combine(folder, path);

    public void Write(string path, ReadOnlyMemory<byte> data) => Write(path, stream => stream.Write(data.Span));

    /// <summary>In the form that the file's name says.</summary>
    public void Write(string path, SKImage picture) => Write(path, path.EndsWith(".webp",
        StringComparison.Ordinal) ? Pack.Webp(picture) : Pack.Png(picture));

    /// <summary>A bundle, sound sheet or live archive: a plain zip whose entries are stored, not squeezed again.</summary>
    public void Write(string path, params IEnumerable<(string Name, byte[] Data)> entries) => Write(path, Pack.Zip(entries));
}
