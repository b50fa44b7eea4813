namespace Larn.Content.Art.Dance;

/// <summary>A dance of some beats that leads back to its start.</summary>
public sealed class Routine(IReadOnlyList<(float Beat, Stance Stance)> keys, float beats)
{
    /// <summary>How long a body is on its way, however far apart the stances are.</summary>
    private const float Way = 0.8f;

    /// <summary>The same dance with every stance changed.</summary>
    public Routine With(Func<Stance, Stance> change) => new([.. keys.Select(key => (key.Beat, change(key.Stance)))], beats);

    /// <summary>A stance is reached just on its beat, with a little too much swing, and held until the next is due.</summary>
    public Stance At(float beat)
    {
        beat = (beat % beats + beats) % beats;
        var next = 0;
        while (next < keys.Count && keys[next].Beat <= beat) next++;
        var (from, to) = (keys[(next + keys.Count - 1) % keys.Count], keys[next % keys.Count]);
        var due = next < keys.Count ? to.Beat : to.Beat + beats;
        var gap = due - (next > 0 ? from.Beat : from.Beat - beats);
        var t = Math.Clamp(1 - (due - beat) / MathF.Min(gap, Way), 0, 1);
        // A whole turn ends where it began.
        var start = MathF.Abs(from.Stance[Joint.Turn]) >= 360 ? from.Stance.With(Joint.Turn, 0) : from.Stance;
        return start.To(to.Stance, t * t * (3 - 2 * t));
    }
}
