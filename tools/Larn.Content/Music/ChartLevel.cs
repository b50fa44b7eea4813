namespace Larn.Content.Music;

/// <summary>How hard a chart is, as the number that players see beside its difficulty.</summary>
public static class ChartLevel
{
    private const int Window = 5000, Step = 1000;                // milliseconds

    /// <summary>
    /// From the busier half of the song, as its quiet parts make no chart easier. Equal steps feel alike: from two notes a
    /// second to three is about as far as from four to six.
    /// </summary>
    public static int Of(List<ChartNote> block)
    {
        var efforts = Efforts(block).ToList();
        var windows = new List<double>();
        for (var start = block[0].MilliSec; start < block[^1].MilliSec; start += Step)
            windows.Add(efforts.Where(effort => effort.Time >= start && effort.Time < start + Window).Sum(effort => effort.Value) * 1000 / Window);
        var busy = windows.OrderDescending().Take((windows.Count + 1) / 2).Average();
        return Math.Clamp((int)Math.Round(10 * Math.Sqrt(busy) - 7), 1, 25);
    }

    /// <summary>A tap is 1, and more the sooner it follows; turning it into a flick or holding with the other hand adds to it.</summary>
    private static IEnumerable<(int Time, double Value)> Efforts(List<ChartNote> block)
    {
        var held = 0;
        var previous = int.MinValue / 2;
        foreach (var moment in block.GroupBy(note => note.MilliSec))
        {
            var hits = moment.Where(note => !Chart.IsRelease(note)).ToList();
            held -= moment.Count() - hits.Count;
            var effort = (moment.Count() - hits.Count) * 0.25 + hits.Count * (held > 0 ? 1.3 : 1);
            effort += moment.Count(note => note.Type is NoteType.Flick or NoteType.ReleaseFlick) * 0.3;
            if (hits.Count > 0)
            {
                effort += 60.0 / (moment.Key - previous);
                previous = moment.Key;
            }
            held += hits.Count(note => note.Type == NoteType.Hold);
            yield return (moment.Key, effort);
        }
    }
}
