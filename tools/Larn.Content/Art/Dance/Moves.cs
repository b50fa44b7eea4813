using Larn.Content.Music;

namespace Larn.Content.Art.Dance;

/// <summary>The moves that all dances are made of: stances on beats.</summary>
public sealed class Moves
{
    private readonly Dictionary<string, (float Upper, float Fore, Hand Hand)> arms = [];
    private readonly Dictionary<string, (float Beats, List<(float Beat, Stance Stance)> Keys)> moves = [];

    public static Moves Read(string path)
    {
        var all = new Moves();
        List<(float, Stance)> keys = [];
        var latest = Stance.Rest;
        foreach (var (words, _) in Score.Lines(path))
        {
            switch (words[0])
            {
                case "arm": all.arms[words[1]] = (Number(words[2]), Number(words[3]), Enum.Parse<Hand>(words[4])); break;
                case "move":                                     // move NAME BEATS
                    all.moves[words[1]] = (Number(words[2]), keys = []);
                    latest = all.Put(Stance.Rest, ["both", "down"]);
                    break;
                default: keys.Add((Number(words[0]), latest = all.Put(latest, words[1..]))); break;
            }
        }
        return all;
    }

    private static float Number(string text) => (float)Score.Number(text);

    /// <summary>Changes what the words name, and leaves the rest as it was.</summary>
    private Stance Put(Stance stance, string[] words)
    {
        for (var i = 0; i < words.Length; i += 2)
        {
            var (word, value) = (words[i], words[i + 1]);
            if (word == "face") stance = stance with { Face = Enum.Parse<Expression>(value, true) };
            else if (word is "right" or "left" or "both")
            {
                var (upper, fore, hand) = arms[value];
                if (word != "left") stance = stance.With(Joint.RightUpper, upper).With(Joint.RightFore, fore) with { Right = hand };
                if (word != "right") stance = stance.With(Joint.LeftUpper, upper).With(Joint.LeftFore, fore) with { Left = hand };
            }
            else stance = stance.With(Enum.Parse<Joint>(word, true), Number(value));
        }
        return stance;
    }

    /// <summary>Moves one after the other, again and again, as long as a round lasts.</summary>
    public Routine Join(IReadOnlyList<string> names, float beats)
    {
        var keys = new List<(float, Stance)>();
        var start = 0f;
        for (var i = 0; start < beats; i++)
        {
            if (!moves.TryGetValue(names[i % names.Count], out var move)) throw new FormatException($"Unknown move '{names[i % names.Count]}'");
            keys.AddRange(move.Keys.Where(key => start + key.Beat < beats).Select(key => (start + key.Beat, key.Stance)));
            start += move.Beats;
        }
        return new(keys, beats);
    }
}
