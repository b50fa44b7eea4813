/*
 * Reads named arm positions and moves from a text file and strings moves together into a Routine.
 * Read goes through the lines once, so an arm must stand above the moves that use it, and "down"
 * above the first move. Within a move each key line changes the stance of the line before it,
 * through Put and Hold. Join then lays the keys of several moves end to end.
 */
using Larn.Content.Build;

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
        foreach (var line in Line.ReadAll(path))
        {
            switch (line.Name, line.Words)
            {
                case ("arm", [var name, var upper, var fore, var hand]):
                    all.arms[name.New(all.arms.Keys)] = ((float)upper.Number, (float)fore.Number, hand.Of<Hand>());
                    break;
                case ("move", [var name, var beats]):
                    // The local list is the very one that the move holds, so the key lines that
                    // follow fill it.
                    all.moves[name.New(all.moves.Keys)] = ((float)beats.Number, keys = []);
                    latest = Hold(Stance.Rest, "both", (name with { Text = "down" }).In(all.arms));
                    break;
                // The beat comes first, then pairs, applied from left to right: "2 right up Nod
                // 0.5" changes an arm and a joint at beat 2 and keeps all else.
                default: keys.Add(((float)line.First.Number, latest = line.Words.Chunk(2).Aggregate(latest, all.Put))); break;
            }
        }
        return all;
    }

    /// <summary>Changes what the first word names, and leaves the rest as it was.</summary>
    private Stance Put(Stance stance, Word[] change) => change switch
    {
        [{ Text: "face" }, var face] => stance with { Face = face.Of<Expression>() },
        [{ Text: "right" or "left" or "both" } side, var arm] => Hold(stance, side.Text, arm.In(arms)),
        [var joint, var value] => stance.With(joint.Of<Joint>(), (float)value.Number),
        _ => throw change[0].Mistake($"\"{change[0].Text}\" stands alone"),
    };

    private static Stance Hold(Stance stance, string side, (float Upper, float Fore, Hand Hand) arm)
    {
        if (side != "left") stance = stance.With(Joint.RightUpper, arm.Upper).With(Joint.RightFore, arm.Fore) with { Right = arm.Hand };
        if (side != "right") stance = stance.With(Joint.LeftUpper, arm.Upper).With(Joint.LeftFore, arm.Fore) with { Left = arm.Hand };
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
            // Keys at or after the end are dropped: if a second move starts at 4 in a round of 6,
            // its beats 0 and 1 stay and beat 2 goes. AddRange runs the query at once, which
            // matters because the query reads start.
            keys.AddRange(move.Keys.Where(key => start + key.Beat < beats).Select(key => (start + key.Beat, key.Stance)));
            start += move.Beats;
        }
        return new(keys, beats);
    }
}
