using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Larn.Protocol.Masters;

/// <summary>Where the rows of one master table come from.</summary>
public abstract class MasterTable(EGameDataType type, Type recordType)
{
    /// <summary>The properties of the records are the keys of the files, written in snake case.</summary>
    public static readonly JsonSerializerOptions Json = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    public EGameDataType Type => type;
    public Type RecordType => recordType;

    /// <summary>The table's file on the resource server.</summary>
    public string FileName { get; } = type.ToString().ToLowerInvariant();

    /// <summary>Names the table's cipher key, and its file on the player's machine.</summary>
    public string KeyName => recordType.Name;

    public abstract MasterData CreateData();
    public abstract IMasterData[] Read(ReadOnlySpan<byte> json);
    public abstract byte[] Write(IMasterData[] rows);
}

public sealed class MasterTable<TMaster>(EGameDataType type) : MasterTable(type, typeof(TMaster)) where TMaster : class, IMasterData
{
    public override MasterData<TMaster> CreateData() => new();
    public override TMaster[] Read(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<TMaster[]>(json, Json) ?? [];
    public override byte[] Write(IMasterData[] rows) => JsonSerializer.SerializeToUtf8Bytes(Array.ConvertAll(rows, row => (TMaster)row), Json);
}
