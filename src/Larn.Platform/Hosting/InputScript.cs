/*
 * Turns a text file into timed actions on the stage and plays them back. Read passes each line to
 * Add, which stores one or two closures for it, and then sorts them all by time. Play runs those
 * that are due and remembers in next how far it came, so a script plays through once.
 */
using System.Globalization;
using System.Numerics;

namespace Larn.Platform.Hosting;

/// <summary>
/// Events from a file, one a line: the second, then <c>tap X Y</c>, <c>press X Y</c>, <c>move X Y</c>, <c>release X Y</c>,
/// <c>wheel X Y STEPS</c>, <c>key NAME</c> or <c>text …</c>. Places are those of a picture of the stage: (0, 0) is the top left.
/// </summary>
public sealed class InputScript
{
    private readonly List<(double Time, Action<Stage, double> Act)> events = [];
    private int next;

    public static InputScript Read(string path)
    {
        var script = new InputScript();
        foreach (var (line, number) in File.ReadLines(path).Select(static (line, index) => (line.Trim(), index + 1)))
        {
            if (line.Length == 0 || line[0] == '#') continue;
            try { script.Add(line); }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
            {
                throw new FormatException($"{path}:{number}: “{line}” is no event.", error);
            }
        }
        // A tap or key adds its own end 0.05 seconds later, which may fall behind the start of the
        // following line: a tap at 1 ends at 1.05, after one at 1.02 has begun.
        script.events.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        return script;
    }

    private void Add(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var time = Number(0);
        switch (words[1])
        {
            case "tap":
                events.Add((time, (stage, now) => stage.Touches.Press(0, Place(), now)));
                events.Add((time + 0.05, (stage, now) => stage.Touches.Release(0, Place(), now)));
                break;
            case "press": events.Add((time, (stage, now) => stage.Touches.Press(0, Place(), now))); break;
            case "move": events.Add((time, (stage, now) => stage.Touches.Move(0, Place(), now))); break;
            case "release": events.Add((time, (stage, now) => stage.Touches.Release(0, Place(), now))); break;
            case "wheel": events.Add((time, (stage, now) => stage.Touches.Wheel(Place(), (float)Number(4), now))); break;
            case "key":
                // Cut from the line, not from the words, so that a name with a space stays whole:
                // in “2 key Left Alt” the word is found at 2, and the name starts at 6.
                var key = line[(line.IndexOf("key", StringComparison.Ordinal) + 4)..];
                events.Add((time, (stage, now) => stage.Keys.Push(key, true, now)));
                events.Add((time + 0.05, (stage, now) => stage.Keys.Push(key, false, now)));
                break;
            case "text":
                var text = line[(line.IndexOf("text", StringComparison.Ordinal) + 5)..];
                events.Add((time, (stage, _) => stage.TextInput.Insert(text)));
                break;
            default: throw new FormatException();
        }
        // The closures work out their place only when played. Doing it once here lets a bad or
        // missing coordinate fail in Read, which knows the line's number.
        if (words[1] is "tap" or "press" or "move" or "release" or "wheel") _ = Place();

        double Number(int index) => double.Parse(words[index], CultureInfo.InvariantCulture);
        // A picture counts down from its top left, the stage up from its centre: (0, 0) becomes
        // (-Width / 2, Height / 2).
        Vector2 Place() => new((float)Number(2) - Stage.Width / 2, Stage.Height / 2 - (float)Number(3));
    }

    /// <summary>When the last event happens.</summary>
    public double Seconds => events.Count == 0 ? 0 : events[^1].Time;

    public void Play(Stage stage, double now)
    {
        // Each event is given its own time, not now, so that several due in one frame keep their
        // distance.
        for (; next < events.Count && events[next].Time <= now; next++) events[next].Act(stage, events[next].Time);
    }
}
