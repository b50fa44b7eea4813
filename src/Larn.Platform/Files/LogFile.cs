namespace Larn.Platform.Files;

/// <summary>What went wrong, for whoever has to find out later. When it is full, it begins anew and the one before is kept.</summary>
public sealed class LogFile(string path)
{
    private const int Limit = 256 * 1024;

    private readonly Lock access = new();

    public void Add(string line)
    {
        lock (access)
        {
            try
            {
                if (new FileInfo(path) is { Exists: true, Length: > Limit }) Replacement.Move(path, path + ".old");
                File.AppendAllText(path, FormattableString.Invariant($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}\n"));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        }
    }
}
