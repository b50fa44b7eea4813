/*
 * Holds a JSON object of strings in memory, loaded once by the constructor, and answers reads from
 * there; Set and Remove go through Save, which rewrites the whole file by way of SafeFile.
 */
using System.Text.Json;

namespace Larn.Platform.Files;

/// <summary>Small texts by name, kept in one file that is written at every change. A file that cannot be read counts as empty.</summary>
public sealed class Preferences
{
    private readonly string path;
    private readonly Dictionary<string, string> values;

    public Preferences(string path)
    {
        this.path = path;
        values = Load(path);
    }

    public string? Get(string name) => values.GetValueOrDefault(name);

    public void Set(string name, string value)
    {
        // An unchanged value costs no disk write.
        if (Get(name) == value) return;
        values[name] = value;
        Save();
    }

    public void Remove(string name)
    {
        if (values.Remove(name)) Save();
    }

    /// <summary>
    /// When the write fails, the error reaches the caller of Set or Remove, and the change stays in
    /// memory.
    /// </summary>
    private void Save() => SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values));

    private static Dictionary<string, string> Load(string path)
    {
        try
        {
            // A file that holds only the JSON word null yields no dictionary, hence the first
            // fallback.
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? [] : [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} cannot be read, starting without preferences: {error.Message}");
            return [];
        }
    }
}
