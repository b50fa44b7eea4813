/*
 * Measures a cold load with the help of a second process. Without arguments Run fills a folder
 * with made-up tables, starts this same program again with that folder and waits; with a folder it
 * goes straight to Load. The parent owns the folder and deletes it after the child has ended.
 */
using System.Diagnostics;
using Larn.Protocol.Masters;

namespace Larn.Bench;

/// <summary>Reads all master tables, 2,000 rows each, in a process that has just started.</summary>
internal static class TableLoading
{
    private const int Rows = 2000;

    public static void Run(string[] args)
    {
        if (args is [var folder]) Load(folder);
        else
        {
            folder = Directory.CreateTempSubdirectory("larn-tables").FullName;
            using (new BenchGame(folder))
                foreach (var table in MasterCatalogue.Tables) Tables.SaveMaster(table.Type, RowsOf(table.RecordType));
            Process.Start(Environment.ProcessPath!, ["tables", folder]).WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Load(string folder)
    {
        using var game = new BenchGame(folder);
        // Started after the game is up, so only the loading of the tables is timed.
        var watch = Stopwatch.StartNew();
        if (!Tables.LoadMasterData()) throw new InvalidDataException("A table did not load.");
        Console.WriteLine($"load_ms {watch.ElapsedMilliseconds}");
    }

    private static IMasterData[] RowsOf(Type type)
    {
        // Made with the record's own type as element type; the cast works because arrays of
        // classes are covariant.
        var rows = (IMasterData[])Array.CreateInstance(type, Rows);
        for (var i = 0; i < Rows; i++) rows[i] = (IMasterData)Value(type, i + 1);
        return rows;
    }

    /// <summary>
    /// Builds a value from the type alone, calling itself for array elements and properties. For
    /// number 7 an int is 7, a float 1.75, an enum 2 and an int array 7 and 8. Other types come
    /// from their parameterless constructor, so a bool stays false. A type with a writable property
    /// of its own type would never end.
    /// </summary>
    private static object Value(Type type, int number)
    {
        if (type == typeof(int)) return number;
        if (type == typeof(float)) return number / 4f;
        if (type == typeof(string)) return $"星空のステージ {number}";
        if (type.IsEnum) return Enum.ToObject(type, number % 5);
        if (type.GetElementType() is { } element)
        {
            var pair = Array.CreateInstance(element, 2);
            for (var i = 0; i < 2; i++) pair.SetValue(Value(element, number + i), i);
            return pair;
        }
        var row = Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties().Where(property => property.CanWrite))
            property.SetValue(row, Value(property.PropertyType, number));
        return row;
    }
}
