namespace Larn.Game.Data.Tables;

/// <summary>
/// Every text of the client by id and column. Dialogs use title 0, body 1, yes 2, no 3 and subtitle 4; places use name 0 and description 1.
/// </summary>
public sealed class TextGameData : DictionaryGameData<(string Id, int Column), string>
{
    public string? Search(string id, int column) => Search((id, column));

    public override void SetRecord(CValue[] columns)
    {
        if (columns is [var id, var column, var text, ..]) Add((id.GetStringValue(), column.GetIntValue()), text.GetStringValue());
    }
}

/// <summary>The cipher keys of requests and masters, by the name of their records.</summary>
public sealed class CryptKeyGameData : DictionaryGameData<string, string>
{
    public override void SetRecord(CValue[] columns)
    {
        if (columns is [var name, var key, ..]) Add(name.GetStringValue(), key.GetStringValue());
    }
}
