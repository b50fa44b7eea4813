using Larn.Platform.Sound;

namespace Larn.Platform.Tests.Sound;

/// <summary>
/// A sound device with a clock of its own: it plays steadily, wakes some time after it has room for a piece, and then takes all
/// that fit. It remembers the place in the song of every frame that it was given.
/// </summary>
internal sealed class SimulatedDevice(Mixer mixer, int piece, int room, double rate, Func<double> late) : ISoundOutput
{
    private readonly List<double> places = [];
    private readonly float[] buffer = new float[2 * piece];
    private double time, played, wake;

    /// <summary>What it holds in fact beyond what it says.</summary>
    public int Hidden { get; init; }

    public double SongSeconds { get; set; }
    public bool SongRuns { get; set; }

    /// <summary>The place in the song that sounds right now.</summary>
    public double Heard => places.Count == 0 ? 0 : places[Math.Clamp((int)played, 0, places.Count - 1)];

    public void RunTo(double now)
    {
        while (wake <= now)
        {
            PlayTo(wake);
            while (places.Count - played <= room - piece) Take();
            wake += (places.Count - played - room + piece) / rate + late();
        }
        PlayTo(now);
    }

    public bool Check() => true;
    public void Dispose() { }

    private void Take()
    {
        mixer.Render(buffer, wake, (double)(room - Hidden) / Mixer.Rate);
        for (var i = 0; i < piece; i++)
        {
            places.Add(SongSeconds);
            if (SongRuns) SongSeconds += 1.0 / Mixer.Rate;
        }
    }

    private void PlayTo(double now)
    {
        played = Math.Min(places.Count, played + (now - time) * rate);
        time = now;
    }
}
