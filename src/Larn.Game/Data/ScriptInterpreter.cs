namespace Larn.Game.Data;

public delegate bool CmdFunc(CValue[] args, ScriptInterpreter owner, object? generic);

public readonly record struct TagFunc(string Tag, CmdFunc Func);

/// <summary>
/// Runs a text of commands, one a line: a name, then numbers and quoted texts with blanks between. Any other word, and a command that
/// nobody knows, is passed over. <paramref name="generic"/> is handed to every command.
/// </summary>
public sealed class ScriptInterpreter(string script, IReadOnlyList<TagFunc> commands, object? generic = null)
{
    public void Run()
    {
        foreach (var line in script.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = Words(line);
            ExecuteFunc(words[0], [.. words.Skip(1).Select(word => CValue.AnalyzeArg(word, false)).OfType<CValue>()]);
        }
    }

    /// <summary>Of several commands with one name the last counts.</summary>
    public bool ExecuteFunc(string tag, CValue[] args) =>
        tag != "" && commands.LastOrDefault(command => command.Tag == tag).Func is { } run && run(args, this, generic);

    /// <summary>Splits at blanks, but not inside quotes.</summary>
    private static List<string> Words(string line)
    {
        var words = new List<string>();
        var isQuoted = false;
        foreach (var part in line.Split(' '))
        {
            if (isQuoted) words[^1] += " " + part;
            else words.Add(part);
            isQuoted ^= part.Count(unit => unit == '"') % 2 == 1;
        }
        return words;
    }
}
