namespace Larn.Platform.Files;

public static class SafeFile
{
    /// <summary>Whoever reads the file finds it whole, old or new, even after a crash or a power cut in the middle.</summary>
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = path + ".new";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write))
        {
            file.Write(data);
            file.Flush(flushToDisk: true);
        }
        Replacement.Move(unfinished, path);
    }
}
