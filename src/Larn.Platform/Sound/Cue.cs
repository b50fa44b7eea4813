namespace Larn.Platform.Sound;

/// <summary>A named sound of a sheet, read when it is first wanted. Short ones stay decoded; music is let go when nothing plays it.</summary>
internal sealed class Cue(string name, long size, Func<byte[]> read)
{
    private const int ShortBytes = 128 * 1024;

    private readonly Lock gate = new();
    private readonly WeakReference<Recording?> passing = new(null);
    private Recording? kept;
    private bool failed;

    public bool IsShort => size <= ShortBytes;

    public Recording? Open()
    {
        lock (gate)
        {
            if (failed) return null;
            if (kept != null) return kept;
            if (passing.TryGetTarget(out var known)) return known;
            try
            {
                var recording = new Recording(read());
                if (IsShort) kept = recording;
                else passing.SetTarget(recording);
                return recording;
            }
            catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Warn($"The sound {name} cannot be read: {error.Message}");
                failed = true;
                return null;
            }
        }
    }
}
