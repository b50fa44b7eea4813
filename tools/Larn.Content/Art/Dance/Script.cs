using Larn.Content.Music;

namespace Larn.Content.Art.Dance;

/// <summary>The video of a song: who dances in which clothes, and the shots of each of the song's sections.</summary>
public sealed class Script
{
    private readonly Dictionary<string, List<Func<IEnumerable<Shot>>>> parts = [];

    public int[] Cast { get; private set; } = [];
    public Outfit Outfit { get; private set; } = Outfit.Dress;
    public Detail Detail { get; private set; } = Detail.Frills;
    /// <summary>What they hold, if it is not what they usually do.</summary>
    public Thing? Thing { get; private set; }
    /// <summary>Whose music it is, for scenes that have none of their own.</summary>
    public int Song { get; private set; }

    /// <summary>A later file adds to those before it, and replaces their parts.</summary>
    public static Script Read(params IEnumerable<string> paths)
    {
        var script = new Script();
        List<Func<IEnumerable<Shot>>> part = [];
        var (place, light) = ("hall", "soft");
        foreach (var (words, _) in paths.SelectMany(Score.Lines))
        {
            switch (words[0])
            {
                case "cast": script.Cast = [.. words[1..].Select(int.Parse)]; break;
                case "dress": (script.Outfit, script.Detail) = (Enum.Parse<Outfit>(words[1], true), Enum.Parse<Detail>(words[2], true)); break;
                case "holds": script.Thing = Enum.Parse<Art.Thing>(words[1], true); break;
                case "song": script.Song = int.Parse(words[1]); break;
                case "part":
                    script.parts[words[1]] = part = [];
                    (place, light) = ("hall", "soft");
                    break;
                case "like": part.Add(() => script.Of(words[1])); break;
                case "on": place = string.Join(' ', words[1..]); break;
                case "light": light = words[1]; break;
                case "shot":
                    var shot = Shot.Read(place, light, words[1..]);
                    part.Add(() => [shot]);
                    break;
                default: throw new FormatException($"Unknown word '{words[0]}'");
            }
        }
        return script;
    }

    /// <summary>The members in their costumes.</summary>
    public Member[] Dress(IReadOnlyDictionary<int, Member> members) =>
        [.. Cast.Select(number => members[number] with { Outfit = Outfit, Detail = Detail, Thing = Thing ?? Art.Thing.Microphone, Hat = Hat.None })];

    /// <summary>A section without shots of its own is filmed like its namesake: verse2 like verse.</summary>
    public IReadOnlyList<Shot> Of(string section)
    {
        if (!parts.TryGetValue(section, out var part) && !parts.TryGetValue(section.TrimEnd([.. "0123456789"]), out part))
            throw new FormatException($"No shots for '{section}'");
        return [.. part.SelectMany(shots => shots())];
    }
}
