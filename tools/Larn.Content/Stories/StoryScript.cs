/*
 * Compiles one story, line by line, into numbered commands with fields parted by commas. Compile
 * makes a script for the file and hands each line to Add, which sorts it into speech, a change of
 * costume or a direction. The script remembers who is on stage, which costume is worn and whether
 * the curtain is open, so the meaning of a line depends on those before it. Helpers throw a
 * FormatException for whatever can't be played, and Compile turns it into a problem with its line
 * number.
 */
using System.Text.RegularExpressions;
using Larn.Content.Art;
using Larn.Content.Tables;

namespace Larn.Content.Stories;

/// <summary>
/// Turns a story as authors write it into the lines that clients play: it knows who stands where, and tells of every line
/// that nobody could play.
/// </summary>
public sealed partial class StoryScript
{
    private const string Favourite = "推しメン", Highlight = "#D02F65";
    /// <summary>
    /// Nobody and AllLit stand in the speaker's field of a speech, where 0 to 4 are the spots on
    /// stage.
    /// </summary>
    private const int FavouriteId = -1, Nobody = 7, AllLit = 5;

    /// <summary>What fits the game's window.</summary>
    private const int MostLines = 3;
    /// <summary>
    /// Measured in full-width letters; Fitting counts letters below code 256 as 0.6.
    /// </summary>
    private const float LineWidth = 36;

    /// <summary>In the order of their numbers.</summary>
    private static readonly string[] Costumes = ["casual", "stage", "festive"];
    /// <summary>
    /// The index is the number written for the spot, so the order may not change.
    /// </summary>
    private static readonly string[] Spots = ["left", "inner-left", "right", "inner-right", "centre"];

    private readonly string path;
    private readonly Problems problems;
    private readonly StoryCues cues;
    private readonly ILookup<string, Member> members;
    /// <summary>
    /// Who is on stage now, by the name the script uses. Enter and Leave keep it in step with the
    /// lines written, and Enter allows one name at a spot.
    /// </summary>
    private readonly Dictionary<string, (int Spot, Expression Face)> cast = [];
    private readonly List<string> lines = ["<scene>", "@EventNo=1"];
    /// <summary>
    /// Holds for those who enter or change their face after "wear"; whoever is on stage already
    /// keeps her costume until then.
    /// </summary>
    private int costume;
    private bool isOpen;

    private StoryScript(string path, IEnumerable<Member> members, StoryCues cues, Problems problems)
    {
        (this.path, this.cues, this.problems) = (path, cues, problems);
        // Scripts call members by the last word of their name. A lookup allows the same word
        // twice, and MemberNamed refuses it only when a story uses it.
        this.members = members.ToLookup(member => member.Name.Split(' ')[^1]);
    }

    /// <summary>
    /// Mistakes in the script go to problems and not to the caller as exceptions. The text returned
    /// then ends before the bad line, so problems has to be checked before it is used.
    /// </summary>
    public static string Compile(string path, IEnumerable<Member> members, StoryCues cues, Problems problems)
    {
        var script = new StoryScript(path, members, cues, problems);
        // Comments are cut off but empty lines still count, so number + 1 is the line in the
        // author's file.
        foreach (var (number, line) in File.ReadLines(path).Select(line => line.Split("//")[0].Trim()).Index())
        {
            if (line == "") continue;
            try { script.Add(line); }
            catch (Exception wrong) when (wrong is FormatException or OverflowException)
            {
                // What follows would mostly fail for the same reason.
                problems.Add(path, number + 1, "story", wrong.Message);
                break;
            }
        }
        return string.Join('\n', script.lines) + '\n';
    }

    private void Add(string line)
    {
        // Speech is tried first, so any line that fits its pattern is spoken, even one that begins
        // with a direction's word.
        if (Speech().Match(line) is { Success: true } speech) AddSpeech(speech);
        else if (line.StartsWith("wear ", StringComparison.Ordinal)) costume = IndexOf(line["wear ".Length..], Costumes);
        else if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var word, .. var more]) AddDirection(word, more, line);
    }

    private void AddDirection(string word, string[] more, string line)
    {
        // This comes before the switch because "place" writes whether the curtain is open.
        if (word is "open" or "close") isOpen = word == "open";
        // Behind the curtain a new place begins empty.
        if (word == "place" && !isOpen) lines.AddRange(cast.Keys.ToList().Select(name => Leave(name, fades: false)));
        lines.Add((word, more) switch
        {
            ("place", [var place, .. var hour]) when hour.Length < 2 => $"11,{PlaceOf(place, hour.FirstOrDefault("day"))},{(isOpen ? 1 : 0)}",
            ("music", ["1" or "2"]) => $"12,{more[0]}",
            ("sound", [var sound]) => $"13,{cues.Effect(sound)}",
            ("title", _) when line["title".Length..].Split('|') is [var title, var about] => $"9,{Checked(title.Trim())},{Checked(about.Trim())}",
            ("open", _) => $"4,{Curtain(more)}",
            ("close", _) => $"5,{Curtain(more)}",
            ("+", [var name, var spot, var face]) => Enter(name, IndexOf(spot, Spots), FaceOf(face), fades: true),
            (_, [var face]) when cast.TryGetValue(word, out var look) => Enter(word, look.Spot, FaceOf(face), fades: false),
            ("-", [var name]) => Leave(name, fades: true),
            _ => throw new FormatException($"Nobody can play \"{line}\""),
        });
    }

    /// <summary>
    /// Writes up to three lines in the order they have to play: the new face, the voice, then the
    /// text.
    /// </summary>
    private void AddSpeech(Match speech)
    {
        string Part(string name) => speech.Groups[name].Value.Trim();
        var (name, face, voice, text) = (Part("name"), Part("face"), Part("voice"), Part("text"));
        // A name in quotes belongs to someone without a picture. It is shown as written and not
        // looked up among the members.
        var isUnseen = name.StartsWith('"');
        var isOnStage = cast.TryGetValue(name, out var look);
        if (face != "" && !isOnStage) throw new FormatException($"{name} isn't there to show a face");
        // A face that is already shown adds no line.
        if (face != "" && FaceOf(face) != look.Face) lines.Add(Enter(name, look.Spot, FaceOf(face), fades: false));
        // IdOf must know the name, so a line without a name or with one in quotes can't have a
        // voice.
        if (voice != "") lines.Add($"6,{IdOf(name)},{cues.Voice(int.Parse(voice))}");
        // Whoever is on stage is lit at her spot, a line without a name lights all, and a speaker
        // out of sight lights nobody.
        var speaker = isOnStage ? look.Spot : name == "" ? AllLit : Nobody;
        var shown = name == "" ? "" : isUnseen ? Checked(name.Trim('"')) : NameOf(name);
        lines.Add($"1,{(speech.Groups["shout"].Success ? 1 : 0)},{Fitting(text)},{speaker},{shown},1");
    }

    /// <summary>
    /// Serves both for coming on stage and for a new face at the same spot; only the first fades.
    /// </summary>
    private string Enter(string name, int spot, Expression face, bool fades)
    {
        var id = IdOf(name);
        // When the spot is free, FirstOrDefault gives an entry whose key is null, and the name
        // itself takes its place. A member therefore never blocks her own spot.
        var former = cast.FirstOrDefault(other => other.Value.Spot == spot).Key ?? name;
        if (former != name) throw new FormatException($"{former} stands there already");
        cast[name] = (spot, face);
        // Faces count from 1, as do the standing pictures that MemberSteps writes.
        return $"2,{id},{costume},{Array.FindIndex(Variation.All, variation => variation.Face == face) + 1},{spot},{(fades ? 1 : 0)}";
    }

    /// <summary>
    /// The line names the spot and not the member, so the spot is taken from the entry as it is
    /// removed.
    /// </summary>
    private string Leave(string name, bool fades)
    {
        if (!cast.Remove(name, out var look)) throw new FormatException($"{name} isn't there");
        return $"3,{look.Spot},{(fades ? 1 : 0)},0";
    }

    private int IdOf(string name) => name == Favourite ? FavouriteId : MemberNamed(name).Id;

    private string NameOf(string name) => name == Favourite ? Favourite : MemberNamed(name).Name;

    /// <summary>
    /// Fewer than two matches leave either the one member or none, which is refused; two or more
    /// are refused as unclear.
    /// </summary>
    private Member MemberNamed(string name) =>
        members[name].Count() < 2 ? members[name].FirstOrDefault() ?? throw new FormatException($"Nobody is called {name}")
        : throw new FormatException($"More than one is called {name}");

    /// <summary>
    /// Only pairs listed in StoryPlace.All exist: "wings" is found by day but refused in the
    /// evening.
    /// </summary>
    private static int PlaceOf(string name, string hour) =>
        StoryPlace.All.FirstOrDefault(place => place.Name.Equals($"{name} {hour}", StringComparison.OrdinalIgnoreCase))?.Number
        ?? throw new FormatException($"There is no place \"{name} {hour}\"");

    private static Expression FaceOf(string name) =>
        Array.Find(Variation.All, look => name.Equals($"{look.Face}", StringComparison.OrdinalIgnoreCase))?.Face
        ?? throw new FormatException($"There is no face \"{name}\"");

    /// <summary>Way, speed (which nobody heeds any more) and colour.</summary>
    private static string Curtain(string[] words) =>
        words.FirstOrDefault(word => word is not ("left" or "right" or "white")) is { } unknown
            ? throw new FormatException($"No curtain is \"{unknown}\"")
            : $"{(words.Contains("left") ? 1 : words.Contains("right") ? 2 : 0)},30,{(words.Contains("white") ? 1 : 0)}";

    /// <summary>
    /// Capitals matter here, unlike in the names of places and faces.
    /// </summary>
    private static int IndexOf(string name, string[] names) =>
        Array.IndexOf(names, name) is >= 0 and var index ? index : throw new FormatException($"\"{name}\" is none of {string.Join(", ", names)}");

    /// <summary>A bar breaks the line, stars lift a word out.</summary>
    private static string Fitting(string text)
    {
        // Stars aren't shown and so don't count, and a part between bars takes at least one line
        // even when empty. Forty full-width letters take 40 / 36, rounded up to 2; fifty Latin
        // ones after a bar take 30 / 36, rounded up to 1. Together they just fit.
        var taken = text.Replace("*", "").Split('|').Sum(line => Math.Max(1, MathF.Ceiling(line.Sum(letter => letter < 256 ? 0.6f : 1) / LineWidth)));
        if (taken > MostLines) throw new FormatException($"The text takes {taken} lines; the window has {MostLines}");
        // The check has to come before the tags are put in, since these hold the very signs it
        // refuses.
        return Marked().Replace(Checked(text).Replace("|", "<br>"), $"<color={Highlight}>$1</color>");
    }

    /// <summary>
    /// Commas part the fields of a line and angle brackets mark tags, so either would break the
    /// line for the client.
    /// </summary>
    private static string Checked(string text) =>
        text.IndexOfAny([',', '<', '>']) < 0 ? text : throw new FormatException("A text can hold none of , < >");

    /// <summary>
    /// Only the colon and some text after it are required. Before it come name, shout, face in
    /// small letters and voice number, in that order. A plain name can't hold + or -, which keeps
    /// "+ name spot face" a direction.
    /// </summary>
    [GeneratedRegex("""^(?<name>"[^"]+"|[^\s:!"+-]*)(?<shout>!)?(\s+(?<face>[a-z]+))?(\s+(?<voice>\d+))?\s*:(?<text>.+)$""")]
    private static partial Regex Speech();

    /// <summary>
    /// Stars work in pairs around at least one letter; a single star stays in the text.
    /// </summary>
    [GeneratedRegex(@"\*([^*]+)\*")]
    private static partial Regex Marked();
}
