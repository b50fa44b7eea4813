namespace Larn.Platform;

/// <summary>The game's log: standard error by default. Never hand it secrets or request bodies.</summary>
public static class Log
{
    private static int errors;

    /// <summary>How many errors were logged; a developers' run ends with a failure when there was one.</summary>
    public static int Errors => errors;

    public static Action<string> Write { get; set; } = Console.Error.WriteLine;

    public static void Info(string text) => Write(text);
    public static void Warn(string text) => Write("warning: " + text);

    public static void Error(string text)
    {
        Interlocked.Increment(ref errors);
        Write("error: " + text);
    }
}
