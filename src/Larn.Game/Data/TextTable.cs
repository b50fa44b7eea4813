namespace Larn.Game.Data;

/// <summary>Every text of the client by id and column. Labels and the names of places stand in the first column, the title.</summary>
public sealed class TextTable : DictionaryGameData<(string Id, int Column), string>
{
    /// <summary>As the server's tables write it.</summary>
    public const string LineBreak = "<br />";

    public const int Title = 0, Body = 1, Yes = 2, No = 3, SubTitle = 4;

    public string this[string id] => Of(id, Title);

    /// <summary>Empty when the table has no such text.</summary>
    public string Of(string id, int column) => Search((id, column)) ?? "";

    /// <summary>A text with its placeholders filled.</summary>
    public string Filled(string id, params ReadOnlySpan<(string Tag, object Value)> words)
    {
        var replacer = new TextReplacer();
        foreach (var (tag, value) in words) _ = value is int number ? replacer.Add(tag, number) : replacer.Add(tag, $"{value}");
        return replacer.Replace(this[id]);
    }

    public override void SetRecord(CValue[] columns)
    {
        if (columns is [var id, var column, var text, ..]) Add((id.GetStringValue(), column.GetIntValue()), text.GetStringValue());
    }
}
