using System.Text;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;

namespace Larn.Game.Data;

/// <summary>A table and the place its rows come from.</summary>
public abstract class GameDataSource
{
    public abstract object Table { get; }
    public abstract bool IsLoaded { get; }
    public abstract bool Load();
    public abstract void Clear();

    /// <summary>An enciphered text that ships with the program; empty when there is none.</summary>
    protected static string LoadText(AssetFolder builtIn, string path) =>
        builtIn.Read(path) is { } file ? Encoding.UTF8.GetString(LocalCipher.Open(file)) : "";
}

/// <summary>Rows built into the program.</summary>
public sealed class CsvSource(ICSVGameData table, AssetFolder builtIn, string path) : GameDataSource
{
    public override object Table => table;
    public override bool IsLoaded => table.IsLoaded;
    public override void Clear() => table.Clear();

    public override bool Load()
    {
        var text = LoadText(builtIn, path);
        var reader = new CSVReader(text);
        while (reader.Peek()) table.SetRecord(reader.ReadLine() ?? []);
        return text != "";
    }
}

/// <summary>A script whose commands fill the table.</summary>
public sealed class ScriptSource(IScriptGameData table, AssetFolder builtIn, string path) : GameDataSource
{
    public override object Table => table;
    public override bool IsLoaded => table.IsLoaded;
    public override void Clear() => table.Clear();

    public override bool Load()
    {
        var text = LoadText(builtIn, path);
        new ScriptInterpreter(text, table.TagFuncs, table).Run();
        return text != "";
    }
}
