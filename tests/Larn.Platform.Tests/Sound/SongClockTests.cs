/*
 * Compares the position that a playing song reports with the place that a simulated device is
 * sounding, for devices that are uneven, fast, slow or stalled. Step moves the common clock, lets
 * the device take its sound, and then updates the system; Run repeats that for the song to settle,
 * and Check also demands agreement within 2 ms. The device does not learn of the song from the
 * mixer, so the test must set its SongSeconds and SongRuns along with each play, pause or seek.
 */
using Larn.Platform.Sound;

namespace Larn.Platform.Tests.Sound;

public sealed class SongClockTests
{
    private const double Frame = 1 / 60.0;

    private static readonly Recording Song = Decoded(TestOgg.Tone(30));

    /// <summary>
    /// A fixed seed makes the uneven times the same in every run.
    /// </summary>
    private readonly Random random = new(7);
    private double now = 100;

    public enum Event { None, Stall, Pause, Seek, Start, Lead }

    [Theory]
    [InlineData("regular", 512, 1024, 0, 0, Event.None)]
    [InlineData("uneven", 220, 4096, 35, 0, Event.None)]
    [InlineData("uneven and slow", 220, 4096, 35, -300, Event.None)]
    [InlineData("fast", 512, 2048, 5, 300, Event.None)]
    [InlineData("large pieces", 8192, 16384, 5, 0, Event.None)]
    [InlineData("stall", 512, 2048, 5, 0, Event.Stall)]
    [InlineData("pause", 512, 2048, 5, 0, Event.Pause)]
    [InlineData("seek", 512, 2048, 5, 0, Event.Seek)]
    [InlineData("from the middle", 512, 2048, 5, 0, Event.Start)]
    [InlineData("after silence", 512, 2048, 5, 0, Event.Lead)]
    public void KeepsToWhatIsHeard(string device, int piece, int room, double latest, double partsPerMillion, Event what)
    {
        SimulatedDevice output = null!;
        var stall = 0.0;
        double Late()
        {
            // A stall is added to one waking only.
            var late = latest / 1000 * random.NextDouble() + stall;
            stall = 0;
            return late;
        }
        // A device off by 300 millionths drifts 3 ms in the 10 s of play, more than Check allows,
        // so the song cannot simply follow the computer's clock.
        using var sounds = new SoundSystem(() => now, (mixer, _) => output = new(mixer, piece, room, Mixer.Rate * (1 + partsPerMillion / 1e6), Late));
        var source = sounds.AddSource("music");
        // A negative start is silence before the song: its position counts up from -3.
        var begin = what switch { Event.Start => 12, Event.Lead => -3, _ => 0 };
        var song = default(Playback);
        Run(0.5);

        source.StartSeconds = output.SongSeconds = begin;
        song = source.Play(Song);
        output.SongRuns = true;
        Assert.Equal(begin, song.Position);
        Run(1);
        Check(4);

        switch (what)
        {
            case Event.Stall:
                stall = 0.3;
                break;
            case Event.Pause:
                song.Pause();
                output.SongRuns = false;
                var held = song.Position;
                Run(2);
                Assert.Equal(held, song.Position);
                song.Resume();
                output.SongRuns = true;
                break;
            case Event.Seek:
                source.StartSeconds = output.SongSeconds = 3;
                song = source.Play(Song);
                break;
        }
        Run(1);
        Check(4);

        void Run(double seconds)
        {
            for (var end = now + seconds; now < end;) Step();
        }

        void Check(double seconds)
        {
            for (var end = now + seconds; now < end;)
            {
                Step();
                Assert.True(Math.Abs(song.Position - output.Heard) < 0.002, $"{device}: {song.Position} while {output.Heard} is heard");
            }
        }

        void Step()
        {
            var before = song.Position;
            // A frame lasts between half and one and a half of its usual time, about 8 to 25 ms.
            now += Frame * (0.5 + random.NextDouble());
            output.RunTo(now);
            sounds.Update();
            Assert.True(song.Position >= before);
            // 4 ms ago is within the last step, which took at least 8 ms.
            Assert.InRange(song.PositionAt(now - 0.004), before, song.Position);
        }
    }

    private static Recording Decoded(byte[] file)
    {
        var recording = new Recording(file);
        recording.Decode();
        return recording;
    }
}
