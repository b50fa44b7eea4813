/*
 * Checks the sound system from cue sheets and decoding to playback, latency and broken devices.
 * Most tests use the shared silent system, which plays without a device and takes its time from
 * the field now; Advance moves that clock and updates the system in small steps. The tests of
 * devices make a system of their own around a SimulatedDevice, and their local Run decides whether
 * device and system move together. Sheet packs tones into an archive, and Source makes a source
 * that plays from it.
 */
using System.IO.Compression;
using Larn.Platform.Sound;

namespace Larn.Platform.Tests.Sound;

public sealed class SoundSystemTests : IDisposable
{
    private static readonly byte[] Tone = TestOgg.Tone(0.5);

    private readonly SoundSystem sounds;
    private double now;

    public SoundSystemTests()
    {
        sounds = new(() => now, silent: true);
        // A broken file does not spoil its sheet; it shows only when its cue is played.
        Assert.True(sounds.AddSheet("sheet", Sheet(("a", Tone), ("b", Tone), ("hum", TestOgg.Tone(0.2, loop: true)), ("broken", [1, 2, 3]))));
    }

    public void Dispose() => sounds.Dispose();

    [Fact]
    public void PlaysFromStartToEnd()
    {
        var source = Source();
        source.Cue = "a";
        Assert.Equal((SoundStatus.Stop, 500), (source.Status, source.CueMilliseconds));

        var sound = source.Play();
        // Until the first update the sound counts as playing but stands at 0.
        Assert.Equal((SoundStatus.Preparing, true, 0), (source.Status, sound.IsPlaying, sound.Milliseconds));
        Advance(0.1);
        Assert.Equal(SoundStatus.Playing, source.Status);
        Assert.Equal(0.1, sound.Position, 3);
        Assert.Equal(0.09, sound.PositionAt(now - 0.01), 3);

        sound.Pause();
        Advance(3);
        sound.Resume();
        Advance(0.1);
        Assert.Equal(0.2, sound.Position, 3);

        // The computer slept.
        now += 20;
        sounds.Update();
        Assert.Equal(SoundStatus.Playing, source.Status);
        Assert.Equal(0.2, sound.Position, 3);

        Advance(1);
        // A sound that ended by itself leaves PlayEnd until Stop is called, and -1 stands for no
        // time.
        Assert.Equal((SoundStatus.PlayEnd, false, -1), (source.Status, sound.IsPlaying, sound.Milliseconds));
        source.Stop();
        Assert.Equal(SoundStatus.Stop, source.Status);
    }

    [Fact]
    public void LoopsCountOnAndStartWhereTold()
    {
        var source = Source();
        source.StartSeconds = 0.3;
        source.Loop = true;
        var sound = source.Play("a", paused: true);
        Advance(1);
        Assert.Equal(0.3, sound.Position, 3);
        sound.Resume();
        Advance(2);
        // The position does not fall back at each turn of the 0.5 s tone: 0.3 + 2 = 2.3.
        Assert.Equal(2.3, sound.Position, 3);

        source.Loop = false;
        // This file asks for its loop itself, so it outlasts its 0.2 s although Loop is off. The
        // start of 0.3 held for one play only: after a second the position is 1.
        var hum = source.Play("hum");
        Advance(1);
        Assert.True(hum.IsPlaying);
        Assert.Equal(1, hum.Position, 3);
    }

    [Fact]
    public void TakesTheOldestVoiceOfItsOwn()
    {
        var music = Source().Play("a");
        var source = Source(voices: 2);
        var taps = Enumerable.Range(0, 3).Select(_ => source.Play("b")).ToArray();
        Assert.Equal([false, true, true], taps.Select(tap => tap.IsPlaying));
        // The first tap lost its voice to the third. Its old handle must not stop the sound that
        // plays there now.
        taps[0].Stop();
        taps[2].Stop();
        Assert.Equal([false, true, false], taps.Select(tap => tap.IsPlaying));
        Assert.True(music.IsPlaying);
    }

    /// <summary>
    /// With 0.3 s of fading the sound is still there after 0.2 s and gone after 0.41 s. A disposed
    /// source fades too, even with no time set. In both cases only 0.46 s have passed since Play,
    /// so the 0.5 s tone has not simply run out.
    /// </summary>
    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0, true)]
    public void FadesOutBeforeItStops(float seconds, bool isGone)
    {
        var source = Source();
        source.FadeOutSeconds = seconds;
        source.Play("a");
        Advance(0.05);
        if (isGone) source.Dispose();
        else source.Stop();
        Advance(0.2);
        Assert.Equal(SoundStatus.Playing, source.Status);
        Advance(0.21);
        Assert.Equal(SoundStatus.Stop, source.Status);
    }

    [Theory]
    [InlineData("sheet", "none")]
    [InlineData("sheet", "broken")]
    [InlineData("none", "a")]
    public void StaysSilentWithoutTheCue(string sheet, string cue)
    {
        var source = Source();
        source.Sheet = sheet;
        var sound = source.Play(cue);
        Assert.Equal((SoundStatus.Error, false, -1), (source.Status, sound.IsPlaying, sound.Milliseconds));
        // Stopping a sound that never began does nothing, and the source can play again once its
        // sheet and cue are right.
        sound.Stop();
        Assert.Equal(SoundStatus.Playing, PlayedOn(source));

        SoundStatus PlayedOn(SoundSource same)
        {
            same.Sheet = "sheet";
            same.Play("a");
            Advance(0.1);
            return same.Status;
        }
    }

    [Fact]
    public void ReadsFoldersArchivesAndSingleFiles()
    {
        var folder = Directory.CreateTempSubdirectory("larn-sounds").FullName;
        try
        {
            File.WriteAllBytes(Path.Combine(folder, "tap.ogg"), Tone);
            File.WriteAllBytes(folder + ".zip", Sheet(("tap", Tone)));
            Assert.True(sounds.AddSheet("folder", folder) && sounds.HasCue("folder", "tap"));
            // With the folder gone, the same path leads to the archive beside it, whose name is
            // the path with ".zip" added.
            Directory.Delete(folder, true);
            Assert.True(sounds.AddSheet("archive", folder) && sounds.HasCue("archive", "tap"));
            // A single sound file becomes a sheet with one cue, "music".
            Assert.True(sounds.AddSheet("single", Tone) && sounds.HasCue("single", "music"));
            Assert.False(sounds.AddSheet("missing", folder + "-missing"));
            Assert.False(sounds.AddSheet("damaged", [.. "PK\u0003\u0004 and no more"u8]));
        }
        finally
        {
            File.Delete(folder + ".zip");
        }
    }

    [Theory]
    [InlineData(44100, 2)]
    [InlineData(48000, 2)]
    [InlineData(22050, 1)]
    public void DecodesEveryRate(int rate, int channels)
    {
        var recording = new Recording(TestOgg.Tone(1, rate, channels));
        recording.Decode();
        // Whatever the rate and channels of the file, one second becomes as many frames as the
        // mixer plays in a second, in stereo.
        Assert.Equal((Mixer.Rate, Mixer.Rate), (recording.Length, recording.Ready));
        var samples = recording.Samples.ToArray();
        // The tone has half of the full height, about 16384 in 16 bits; the range leaves room for
        // what the encoding changes.
        Assert.InRange(samples.Skip(20000).Take(20000).Max(), 15000, 18000);
        // The tone has 440 waves a second, whatever the rate of its file.
        var left = samples.Where((_, i) => i % 2 == 0).ToArray();
        // Each rise through zero is one wave. 22050 frames are half a second, so about 220 are
        // expected.
        Assert.InRange(Enumerable.Range(4410, 22050).Count(i => left[i - 1] < 0 && left[i] >= 0), 218, 222);
    }

    [Fact]
    public void LatencyIsAlwaysFoundOut()
    {
        var estimator = new LatencyEstimator(sounds);
        Assert.Equal(LatencyStatus.Stop, estimator.Status);
        estimator.Start();
        Assert.Equal(LatencyStatus.Processing, estimator.Status);
        Advance(0.6);
        // Without a device there is nothing to measure, but the estimate must still come to an
        // end, with 0.
        Assert.Equal((LatencyStatus.Done, 0), (estimator.Status, estimator.Milliseconds));
    }

    /// <summary>The device takes all that it has room for whenever it wakes.</summary>
    [Theory]
    [InlineData("honest", 0, 0, 0, false)]
    [InlineData("holds more than it says", 4096, 0, 70, false)]
    [InlineData("stalls", 0, 0.09, 0, true)]
    [InlineData("stalls for longer than any device could hold", 0, 0.4, 0, false)]
    public void AStallIsNoDelayOfTheDevice(string device, int hidden, double stall, int milliseconds, bool isTooShort)
    {
        const int Room = 1024;
        var next = 0.0;
        SimulatedDevice output = null!;
        using var system = new SoundSystem(() => now, (mixer, _) => output = new(mixer, 256, Room + hidden, Mixer.Rate, Late) { Hidden = hidden });
        Run(1.1);
        var estimator = new LatencyEstimator(system);
        estimator.Start();
        Run(0.2);
        // The stall falls into the measuring. Next is used up by one waking, so it is set again
        // below for a stall outside of it.
        next = stall;
        Run(0.5);
        Assert.Equal(LatencyStatus.Done, estimator.Status);
        Assert.True(Math.Abs(milliseconds - estimator.Milliseconds) <= 10, $"{device}: {estimator.Milliseconds}");
        next = stall;
        Run(0.5);
        // 1024 frames last 23 ms, so a stall of 90 ms runs the device dry and asks for a longer
        // line. One of 400 ms is no reason for that.
        Assert.Equal(isTooShort, system.Mixer.Line.IsTooShort);

        double Late()
        {
            // The device wakes 1 ms after it has room. A hidden store puts that off by its own
            // length, 4096 / 44100 = 93 ms, and is then refilled at one go.
            var late = 0.001 + (double)hidden / Mixer.Rate + next;
            next = 0;
            return late;
        }

        void Run(double seconds)
        {
            for (var end = now + seconds; now < end;)
            {
                now += 0.016;
                output.RunTo(now);
                system.Update();
            }
        }
    }

    [Theory]
    [InlineData(1.003, false)]
    [InlineData(50, true)]
    public void KnowsADeviceThatHasNoClock(double speed, bool isEndless)
    {
        SimulatedDevice device = null!;
        using var system = new SoundSystem(() => now, (mixer, _) => device = new(mixer, 512, 1024, speed * Mixer.Rate, () => 0));
        // Only the device runs here. At 50 times the speed it takes sound as fast as it is given,
        // while 1.003 is within what a real clock may be off.
        for (; now < 3; now += 0.016) device.RunTo(now);
        Assert.Equal(isEndless, system.Mixer.Line.IsEndless);
        // Now the device takes nothing, and the system alone must let go of the finding.
        for (; now < 5; now += 0.016) system.Update();
        Assert.False(system.Mixer.Line.IsEndless);
    }

    [Fact]
    public void GoesOnWithoutADeviceThatFellSilent()
    {
        SimulatedDevice device = null!;
        using var system = new SoundSystem(() => now, (mixer, _) => device = new(mixer, 512, 1024, Mixer.Rate, () => 0));
        var recording = new Recording(Tone);
        recording.Decode();
        var source = system.AddSource("music");
        Run(0.2, true);
        source.Play(recording);
        Run(0.2, true);
        Assert.False(system.IsInterrupted);
        // The device stops after 0.2 s of a 0.5 s tone. The song has to go on unheard and reach
        // its end, or whoever waits for it would wait forever.
        Run(2, false);
        Assert.Equal((true, SoundStatus.PlayEnd), (system.IsInterrupted, source.Status));
        Run(0.1, true);
        Assert.False(system.IsInterrupted);

        void Run(double seconds, bool works)
        {
            for (var end = now + seconds; now < end;)
            {
                now += 0.016;
                if (works) device.RunTo(now);
                system.Update();
            }
        }
    }

    private SoundSource Source(int voices = 1)
    {
        var source = sounds.AddSource("test", voices);
        source.Sheet = "sheet";
        return source;
    }

    private void Advance(double seconds)
    {
        // Ten steps keep each one short enough to count as play and not as a sleep.
        for (var i = 0; i < 10; i++)
        {
            now += seconds / 10;
            sounds.Update();
        }
    }

    private static byte[] Sheet(params (string Cue, byte[] File)[] cues)
    {
        using var file = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken. Each entry likewise has to be closed before the next is opened.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            foreach (var (cue, data) in cues)
            {
                using var entry = archive.CreateEntry(cue + ".ogg", CompressionLevel.NoCompression).Open();
                entry.Write(data);
            }
        }
        return file.ToArray();
    }
}
