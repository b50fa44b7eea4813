using Larn.Content.Art;
using Larn.Content.Build;
using Larn.Content.Music;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Sounds;

/// <summary>What the members say: a sheet for each of them, and one with the calls of the title.</summary>
public sealed class VoiceSteps(string root)
{
    private const string Code = "tools/Larn.Content/Music", Members = "content/members/members.json", Lines = "content/scores/voices.txt";

    private readonly List<Phrase> phrases = Phrase.ReadAll(Path.Combine(root, Lines));

    public IEnumerable<Step> All() => [.. Voices(), TitleCalls()];

    private IEnumerable<Step> Voices() =>
        from member in Member.Load(Path.Combine(root, Members)).Values
        let sheet = new Download(EResourceType.Voice, member.Id)
        select new Step($"voice/{member.Id}", [Code, Lines], output =>
            output.Write(sheet.File, from phrase in phrases where phrase.Bearing == member.Bearing
                select ($"vo_{member.Id:D4}_{phrase.Name}.ogg", Say(member.Id, phrase))))
        { Serves = [sheet], Data = member.Bearing };

    /// <summary>The leaders of the groups and one more call out the maker and the title.</summary>
    private Step TitleCalls() => new("voice/title", [Code, Lines], output =>
    {
        int[] callers = [1, 5, 9, 13, 17, 2];
        output.Write("app/Sounds/TitleCallVoice.zip",
            from phrase in phrases where phrase.Bearing == null
            from call in callers.Select((member, i) => ($"{phrase.Name}_{i + 1:D2}.ogg", Say(member, phrase)))
            select call);
    });

    private static byte[] Say(int member, Phrase phrase) => OggFile.Encode(SpeakerOf(member).Say(phrase, member), phrase.Name);

    /// <summary>Neighbours in the list sound clearly different; all are young and bright.</summary>
    private static Speaker SpeakerOf(int member) => new(
        Pitch: 63 + member * 7 % 11, Size: 1.10 + member * 3 % 7 * 0.025, SyllableSeconds: 0.135 + member * 5 % 6 * 0.008,
            Breath: 0.03 + member % 4 * 0.015);
}
