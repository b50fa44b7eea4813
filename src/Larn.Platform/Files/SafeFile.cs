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

    /// <summary>For what nobody needs any more: when another program holds it, it stays until the next time.</summary>
    public static void Discard(string path)
    {
        if (!File.Exists(path)) return;
        try { File.Delete(path); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warn($"{path} stays for now: {error.Message}"); }
    }
}
