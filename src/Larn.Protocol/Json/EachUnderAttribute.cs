/*
 * Lets a property that is an array in code travel as a list of one-key objects. The serializer
 * calls CreateConverter with the property's type, and the converter made there keeps the key and
 * handles both directions. Elements go through the serializer with the same options, so naming
 * rules and other converters hold for them too.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Larn.Protocol.Json;

/// <summary>
/// A list whose elements travel as objects of one key: <c>[EachUnder("unit_id")] int[]</c> is <c>[{"unit_id":1},{"unit_id":2}]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class EachUnderAttribute(string key) : JsonConverterAttribute
{
    /// <summary>
    /// The property must be an array: other types, List included, have no element type here and
    /// creation fails.
    /// </summary>
    public override JsonConverter CreateConverter(Type list) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(list.GetElementType()!), key)!;

    private sealed class Converter<T>(string key) : JsonConverter<T[]>
    {
        public override T[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException($"a list of {key} expected");
            var list = new List<T>();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException($"an object with {key} expected");
                // An object without the key gives the default of T: null is dropped, but for int
                // the 0 stays in the list.
                if (ReadElement(ref reader, options) is { } element) list.Add(element);
            }
            return [.. list];
        }

        /// <summary>
        /// Starts on the object's opening brace and must end on its closing one, where the loop in
        /// Read goes on. If the key occurs twice, the last value wins.
        /// </summary>
        private T? ReadElement(ref Utf8JsonReader reader, JsonSerializerOptions options)
        {
            var element = default(T);
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                // The name has to be compared before the reader moves on to the value.
                var isIt = reader.ValueTextEquals(key);
                reader.Read();
                if (isIt) element = JsonSerializer.Deserialize<T>(ref reader, options);
                else reader.Skip();
            }
            return element;
        }

        /// <summary>
        /// A null element is written as a null under the key, and Read leaves it out again.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, T[] list, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            foreach (var element in list)
            {
                writer.WriteStartObject();
                writer.WritePropertyName(key);
                JsonSerializer.Serialize(writer, element, options);
                writer.WriteEndObject();
            }
            writer.WriteEndArray();
        }
    }
}
