/*
 * Describes one member and loads a whole JSON file of them into a table by id. The reading is
 * strict: unknown properties, numbers in place of named choices, unreadable colours and repeated
 * ids stop it. Load turns such an error into a ContentException that tells file, line and place.
 * Only the required properties have to be there; the others fall back to their defaults.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Larn.Content.Build;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Everything the artist needs to draw one member; one row of members.json.</summary>
public sealed record Member
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public required string Kana { get; init; }
    public Group Group { get; init; }
    public int Height { get; init; } = 160;
    public Bearing Bearing { get; init; }
    public HairStyle Hair { get; init; }
    public Fringe Fringe { get; init; }
    /// <summary>Mirrors the fringe, so that a parting changes sides.</summary>
    public bool Flip { get; init; }
    /// <summary>A loose tuft on the crown.</summary>
    public bool Tuft { get; init; }
    /// <summary>
    /// When left out, a colour that is not nullable is the default SKColor, which is fully
    /// transparent.
    /// </summary>
    public SKColor HairColor { get; init; }
    /// <summary>Colour that long hair fades to at its ends; the hair colour when left out.</summary>
    public SKColor? TipColor { get; init; }
    public EyeShape Eyes { get; init; }
    public SKColor EyeColor { get; init; }
    public Charm Charm { get; init; }
    public SKColor Skin { get; init; }
    public Expression Face { get; init; }
    public Outfit Outfit { get; init; }
    public Detail Detail { get; init; }
    /// <summary>The colours of her clothes where they are not those of her group.</summary>
    public SKColor? Cloth { get; init; }
    public SKColor? Trim { get; init; }
    public Accessory Accessory { get; init; }
    public Hat Hat { get; init; }
    public Thing Thing { get; init; }
    public Pose Pose { get; init; }
    public Attribute Attribute { get; init; }
    public Rarity Rarity { get; init; }

    public static IReadOnlyDictionary<int, Member> Load(string file)
    {
        try
        {
            var members = new Dictionary<int, Member>();
            // A file that holds just null gives an empty table. The exception for a repeated id is
            // caught below like a parse error.
            foreach (var member in JsonSerializer.Deserialize<Member[]>(File.ReadAllText(file), Options) ?? [])
                if (!members.TryAdd(member.Id, member)) throw new JsonException($"{member.Id} is there twice");
            return members;
        }
        catch (JsonException wrong)
        {
            throw new ContentException(file, (int)(wrong.LineNumber ?? 0) + 1, wrong.Path ?? "id", wrong.Message.Split(" Path:")[0]);
        }
    }

    /// <summary>
    /// Null is refused for Name and Kana, and a misspelt property fails instead of silently leaving
    /// a default.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false), new ColorConverter() },
        RespectNullableAnnotations = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private sealed class ColorConverter : JsonConverter<SKColor>
    {
        /// <summary>
        /// The serializer adds path and line to the empty exception, and Load reports them.
        /// </summary>
        public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            SKColor.TryParse(reader.GetString(), out var color) ? color : throw new JsonException();
        public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) => writer.WriteStringValue(value.ToString());
    }
}
