using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;
using Larn.Protocol;
using Larn.Protocol.Masters;

namespace Larn.Content.Tables;

/// <summary>Turns what stands in a cell into the value that the table's record wants. Throws <see cref="FormatException"/>.</summary>
public static class CellReader
{
    /// <summary>Where int dates end; what has no end lasts until then.</summary>
    private const int Forever = int.MaxValue;

    private const string Clock = @"\d\d:\d\d:\d\d", Numbers = @"\d+(@\d+)*";

    /// <summary>Texts that the game takes apart, and what they have to look like.</summary>
    private static readonly Dictionary<string, string> Forms = new()
    {
        ["start_time"] = Clock, ["end_time"] = Clock, ["week"] = "[01]{7}",
        ["define_value"] = @"\d+", ["mission_param"] = Numbers, ["proc_param"] = Numbers,
    };

    public static JsonNode Read(JsonPropertyInfo property, string text)
    {
        if (Forms.TryGetValue(property.Name, out var form) && !Regex.IsMatch(text, $"^{form}$"))
            throw new FormatException($"\"{text}\" is not of the form {form}");
        var isDate = property.PropertyType == typeof(int) && property.Name.EndsWith("_date", StringComparison.Ordinal);
        return isDate ? Date(text) : Value(property.PropertyType, text);
    }

    public static JsonTypeInfo ShapeOf(Type record) => MasterTable.Json.GetTypeInfo(record);

    private static JsonNode Value(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        if (!type.IsEnum) return List(type.GetElementType()!, text);
        return Enum.TryParse(type, text, out var member) && Enum.IsDefined(type, member)
            ? (int)member
            : throw new FormatException($"\"{text}\" is no {type.Name}");
    }

    /// <summary><c>Gold:0:500; Item:3:1</c> is a list of two records, their fields in order.</summary>
    private static JsonArray List(Type element, string text)
    {
        var fields = ShapeOf(element).Properties;
        return [.. text.Split(';', StringSplitOptions.TrimEntries).Select(JsonNode (item) =>
        {
            var values = item.Split(':');
            if (values.Length != fields.Count)
                throw new FormatException($"\"{item}\" doesn't have the fields {string.Join(':', fields.Select(field => field.Name))}");
            return new JsonObject(values.Zip(fields, (value, field) => KeyValuePair.Create(field.Name, (JsonNode?)Read(field, value))));
        })];
    }

    /// <summary>A day or a day and time in Japan.</summary>
    private static int Date(string text) => text == "forever"
        ? Forever
        : (int)JapanTime.SecondsOf(DateTime.Parse(text, CultureInfo.InvariantCulture));
}
