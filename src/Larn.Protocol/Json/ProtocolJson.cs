using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Larn.Protocol.Json;

/// <summary>
/// How client and server write and read records: snake_case keys, unknown keys skipped, null left out.
/// A text or list that is missing or null reads as empty unless its property is nullable; a null within a list is refused.
/// </summary>
public static class ProtocolJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new SingleAsDouble() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OmitUnset, FillEmpty, RefuseGaps } },
    };

    /// <summary>By the value's own type, so that a request held as its base class is written whole.</summary>
    public static string Write(object value) => JsonSerializer.Serialize(value, value.GetType(), Options);

    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("null in place of a record");

    public static object Read(string json, Type type) =>
        JsonSerializer.Deserialize(json, type, Options) ?? throw new JsonException("null in place of a record");

    private static void OmitUnset(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            if (property.AttributeProvider?.IsDefined(typeof(IfSetAttribute), false) == true)
                property.ShouldSerialize = (_, value) => value is not (null or 0 or false);
        }
    }

    /// <summary>For records that were written before they had all their lists.</summary>
    public static void FillEmpty(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        (JsonPropertyInfo Property, object Empty)[] fills =
        [
            .. from property in type.Properties
               where property is { IsGetNullable: false, Get: not null, Set: not null }
               let empty = EmptyOf(property.PropertyType)
               where empty != null
               select (property, empty),
        ];
        if (fills.Length == 0) return;
        type.OnDeserialized = record =>
        {
            foreach (var (property, empty) in fills)
            {
                if (property.Get!(record) == null) property.Set!(record, empty);
            }
        };
    }

    private static void RefuseGaps(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Enumerable) return;
        type.OnDeserialized = static list =>
        {
            if (list is object?[] entries && Array.IndexOf(entries, null) >= 0) throw new JsonException("null within a list");
        };
    }

    private static object? EmptyOf(Type type) =>
        type == typeof(string) ? "" : type.IsSZArray ? Array.CreateInstance(type.GetElementType()!, 0) : null;

    /// <summary>A float goes out as the double that it is, 0.10000000149011612 for 0.1f.</summary>
    private sealed class SingleAsDouble : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue((double)value);
    }
}
