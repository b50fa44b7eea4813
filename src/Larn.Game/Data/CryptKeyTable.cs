namespace Larn.Game.Data;

/// <summary>The cipher keys of requests and masters, by the name of their records.</summary>
public sealed class CryptKeyTable : DictionaryGameData<string, string>
{
    public override void SetRecord(CValue[] columns)
    {
        if (columns is [var name, var key, ..]) Add(name.GetStringValue(), key.GetStringValue());
    }
}
