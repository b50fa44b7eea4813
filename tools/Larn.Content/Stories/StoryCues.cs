using Larn.Content.Music;

namespace Larn.Content.Stories;

/// <summary>What can be heard in a story. A cue that nobody has made is refused: it would only be silence.</summary>
public sealed record StoryCues(IReadOnlySet<string> Effects, IReadOnlySet<int> Voices)
{
    public const string EffectFile = "content/scores/effects.txt", VoiceFile = "content/scores/voices.txt";

    private const string Sheet = "se/";

    public static StoryCues Read(string root) => new(
        Music.Effect.ReadAll(Path.Combine(root, EffectFile)).Select(effect => effect.Name).ToHashSet(),
        Phrase.ReadAll(Path.Combine(root, VoiceFile)).Select(line => int.TryParse(line.Name, out var number) ? number : 0).ToHashSet());

    /// <summary>The cue of an effect by its plain name.</summary>
    public string Effect(string name) =>
        Effects.Contains($"{Sheet}se_adv_{name}01") ? $"se_adv_{name}01" : throw new FormatException($"There is no sound \"{name}\"");

    public int Voice(int number) => Voices.Contains(number) ? number : throw new FormatException($"Nobody has a line {number}");
}
