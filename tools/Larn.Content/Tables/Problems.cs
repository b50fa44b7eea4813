using Larn.Content.Build;

namespace Larn.Content.Tables;

/// <summary>Collects all that is wrong with the tables, so that one build tells everything.</summary>
public sealed class Problems
{
    private readonly List<string> found = [];

    public void Add(string file, int line, string column, string message) => found.Add(new ContentException(file, line, column, message).Message);

    public bool Any => found.Count > 0;

    public void ThrowIfAny()
    {
        if (Any) throw new ContentException(string.Join('\n', found));
    }
}
