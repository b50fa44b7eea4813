namespace Larn.Platform;

/// <summary>The game's log: standard error by default. Never hand it secrets or request bodies.</summary>
public static class Log
{
    private const int MostRecent = 50;

    private static readonly Queue<string> Lines = [];
    private static int errors;

    /// <summary>How many errors were logged; a developers' run ends with a failure when there was one.</summary>
    public static int Errors => errors;

    public static Action<string> Write { get; set; } = Console.Error.WriteLine;

    /// <summary>The latest lines, oldest first.</summary>
    public static string[] Recent
    {
        get
        {
            lock (Lines) return [.. Lines];
        }
    }

    public static void Info(string text) => Add(text);
    public static void Warn(string text) => Add("warning: " + text);

    public static void Error(string text)
    {
        Interlocked.Increment(ref errors);
        Add("error: " + text);
    }

    private static void Add(string line)
    {
        lock (Lines)
        {
            Lines.Enqueue(line);
            if (Lines.Count > MostRecent) Lines.Dequeue();
        }
        Write(line);
    }
}
