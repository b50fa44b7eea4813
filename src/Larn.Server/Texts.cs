using System.Text.Json;

namespace Larn.Server;

/// <summary>What the server says to players, by text id. An id without a text stands for itself.</summary>
public sealed class Texts(Dictionary<string, string> texts)
{
    public static Texts Read(string contentFolder)
    {
        using var file = File.OpenRead(Path.Combine(contentFolder, "texts.json"));
        return new(JsonSerializer.Deserialize<Dictionary<string, string>>(file) ?? []);
    }

    public bool Has(string id) => texts.ContainsKey(id);

    public string this[string id] => texts.GetValueOrDefault(id, id);

    /// <summary>With each <c>&lt;Tag&gt;</c> in the text filled in.</summary>
    public string Fill(string id, params ReadOnlySpan<(string Tag, object Value)> tags)
    {
        var text = this[id];
        foreach (var (tag, value) in tags) text = text.Replace($"<{tag}>", FormattableString.Invariant($"{value}"), StringComparison.Ordinal);
        return text;
    }
}
