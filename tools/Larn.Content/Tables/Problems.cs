using Larn.Content.Build;

namespace Larn.Content.Tables;

/// <summary>Collects all that is wrong with the tables, so that one build tells everything.</summary>
public sealed class Problems
{
    private readonly List<string> found = [];

    /// <summary>Written like a compiler's messages, so that editors lead to the line.</summary>
    public void Add(string file, int line, string column, string message) => found.Add($"{file}({line}): error TABLE: {column}: {message}");

    public void ThrowIfAny()
    {
        if (found.Count > 0) throw new ContentException(string.Join('\n', found));
    }
}
