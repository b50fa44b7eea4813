using System.Text;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;

namespace Larn.Game.Data;

/// <summary>The place that a table's rows come from.</summary>
public abstract class GameDataSource
{
    public abstract bool Load();
    public abstract void Clear();
}

/// <summary>Rows that ship with the program, enciphered.</summary>
public sealed class CsvSource(ICSVGameData table, AssetFolder builtIn, string path) : GameDataSource
{
    public override void Clear() => table.Clear();

    public override bool Load()
    {
        if (builtIn.Read(path) is not { } file) return false;
        var reader = new CSVReader(Encoding.UTF8.GetString(LocalCipher.Open(file)));
        while (reader.Peek()) table.SetRecord(reader.ReadLine() ?? []);
        return table.IsLoaded;
    }
}
