using System.Text.Json;

namespace Larn.Server.Transport;

/// <summary>The cipher keys by name, from the same setting that the client's key table is built of.</summary>
public sealed class CryptKeys
{
    private readonly Dictionary<string, string> keys;

    private CryptKeys(Dictionary<string, string> keys) => this.keys = keys;

    public static CryptKeys Read(string contentFolder)
    {
        using var file = File.OpenRead(Path.Combine(contentFolder, "keys.json"));
        return new(JsonSerializer.Deserialize<Dictionary<string, string>>(file) ?? []);
    }

    public string this[string name] =>
        keys.TryGetValue(name, out var key) ? key : throw new KeyNotFoundException($"There is no cipher key for {name}.");
}
