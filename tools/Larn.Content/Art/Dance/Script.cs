using Larn.Content.Build;

namespace Larn.Content.Art.Dance;

/// <summary>The video of a song: who dances in which clothes, and the shots of each of the song's sections.</summary>
public sealed class Script(Moves moves, IReadOnlyDictionary<int, Member> members)
{
    private readonly Dictionary<string, List<(Word Camera, Shot Shot)>> parts = [];
    private string file = "";
    private Word? song;
    private Member[] cast = [];
    private Outfit outfit = Outfit.Dress;
    private Detail detail = Detail.Frills;

    /// <summary>What they hold, if it is not what they usually do.</summary>
    public Thing? Thing { get; private set; }
    /// <summary>Whose music it is, for scenes that have none of their own.</summary>
    public Word Song => song ?? throw new ContentException(file, 1, "song", "it has no music");

    /// <summary>The members in their costumes.</summary>
    public Member[] Dancers => cast.Length == 0
        ? throw new ContentException(file, 1, "cast", "nobody dances")
        : [.. cast.Select(member => member with { Outfit = outfit, Detail = detail, Thing = Thing ?? Art.Thing.Microphone, Hat = Hat.None })];

    /// <summary>A later file adds to those before it, and replaces their parts.</summary>
    /// <param name="sections">What its parts can be about; a file for many songs may have more than one of them needs.</param>
    public Script Add(string path, IReadOnlyCollection<string>? sections = null)
    {
        file = path;
        List<(Word, Shot)> part = [];
        List<string> own = [];
        var (place, light) = ("hall", "soft");
        foreach (var line in Line.ReadAll(path))
        {
            switch (line.Name, line.Words)
            {
                case ("cast", [_, ..]): cast = [.. line.Words.Select(number => number.In(members))]; break;
                case ("dress", [var clothes, var trimming]): (outfit, detail) = (clothes.Of<Outfit>(), trimming.Of<Detail>()); break;
                case ("holds", [var thing]): Thing = thing.Of<Thing>(); break;
                case ("song", [var number]): song = number; break;
                case ("part", [var name]):
                    if (sections?.Contains(name.Text) == false) throw name.Mistake($"\"{name.Text}\" is none of {string.Join(", ", sections)}");
                    parts[name.New(own)] = part = [];
                    own.Add(name.Text);
                    (place, light) = ("hall", "soft");
                    break;
                case ("like", [var other]): part.AddRange(other.In(parts)); break;
                case ("on", [_, ..]): place = line.Rest.Checked(name => Sceneries.Read(name)); break;
                case ("light", [var name]): light = name.Checked(Lighting.Of); break;
                case ("shot", [var camera, var formation, _, ..]):
                    part.Add((camera, Shot.Read(place, light, camera, formation, line.Words[2..], moves)));
                    break;
                default: throw line.Mistake();
            }
        }
        return this;
    }

    /// <summary>A section without shots of its own is filmed like its namesake: verse2 like verse.</summary>
    /// <param name="dancers">How many there are to be seen.</param>
    public IReadOnlyList<Shot> Of(string section, int dancers)
    {
        if (!parts.TryGetValue(section, out var part) && !parts.TryGetValue(section.TrimEnd([.. "0123456789"]), out part))
            throw new ContentException(file, 1, "part", $"there are no shots for \"{section}\"");
        return
        [
            .. from found in part
               select found.Shot.Dancers(dancers).All(number => number >= 0 && number < dancers)
                   ? found.Shot : throw found.Camera.Mistake($"\"{found.Camera.Text}\" shows more than the {dancers} of the cast"),
        ];
    }
}
