/*
 * Mixes a recording into the output piece by piece and tells its clock what is being heard.
 * SoundSource passes on Start, SetPaused and Stop; the next Mix takes up what they set and lets
 * Play add the samples. After a start, pause or gap, Run ties the sound to the mixer's count of
 * frames, and Tick turns the heard frame into a position by that tie. End frees the voice by
 * dropping the recording.
 */
using System.Runtime.InteropServices;

namespace Larn.Platform.Sound;

/// <summary>Plays one recording at a time into the mix. Everything here happens under the mixer's lock.</summary>
internal sealed class Voice(SoundSource source)
{
    private const float TailFade = 0.99f, TailEnd = 0.0001f;
    private const double LongestLead = 60;

    private Recording? recording;
    private int cursor;
    /// <summary>
    /// When a repeat sets the cursor back to 0, played runs on; origin is the mixer's frame that
    /// belongs to played 0.
    /// </summary>
    private long played, origin;
    private bool repeats, paused, running;
    private float fade, fadeStep, gain;

    // Wherever the sound breaks off or jumps, the difference fades away over a few milliseconds instead of clicking.
    private (float Left, float Right) last, tail;
    private bool jumped;

    /// <summary>Counts the uses of all voices, so that a handle knows whether its sound is still this one.</summary>
    public long Use { get; private set; }
    public SoundStatus Status { get; private set; }
    public SongClock Clock { get; } = new();
    public bool IsFree => recording == null;

    public void Start(Recording sound, long use, double seconds, bool loop, bool startPaused)
    {
        recording = sound;
        Use = use;
        repeats = loop || sound.Loops;
        paused = startPaused;
        // A start at -2 seconds gives -88200, frames of silence to count through first; one past
        // the end becomes the end.
        cursor = (int)Math.Clamp(seconds * Mixer.Rate, -LongestLead * Mixer.Rate, sound.Length);
        played = cursor;
        (fade, fadeStep) = source.FadeInSeconds > 0 ? (0, 1 / (source.FadeInSeconds * Mixer.Rate)) : (1f, 0f);
        // Below 0 means nothing is mixed yet, so the first piece takes its gain at once, without a
        // ramp.
        gain = -1;
        (running, jumped) = (false, true);
        Status = SoundStatus.Preparing;
        Clock.Start((double)played / Mixer.Rate);
    }

    /// <summary>
    /// The mixer's frames count on during a pause, so running is cleared to make the next piece
    /// call Run for a new origin.
    /// </summary>
    public void SetPaused(bool value)
    {
        if (paused == value) return;
        (paused, running, jumped) = (value, false, true);
        Clock.Hold();
    }

    public void Stop()
    {
        // A fading voice stays taken until Play sees the fade reach 0. A paused or waiting one
        // ends at once.
        if (source.FadeOutSeconds > 0 && running)
        {
            fadeStep = -1 / (source.FadeOutSeconds * Mixer.Rate);
            return;
        }
        // A jump that still waits for Mix must survive a stop of a free voice.
        jumped |= recording != null;
        End(SoundStatus.Stop);
    }

    public void Tick(double now, double heardFrame)
    {
        if (running) Clock.Advance(now, (heardFrame - origin) / Mixer.Rate);
    }

    /// <summary>Without an <paramref name="output"/> the time passes all the same.</summary>
    public void Mix(Span<float> output, int frames, long now)
    {
        var first = (Left: 0f, Right: 0f);
        var before = last;
        last = default;
        if (recording != null && !paused)
        {
            if (recording.IsDamaged) End(SoundStatus.Error);
            else Play(output, frames, now, out first);
        }
        if (output.IsEmpty) return;

        // With 0.3 before, 0.1 now and no older tail, the new one starts at 0.2, so the first
        // frame still comes out at 0.3.
        if (jumped) tail = (tail.Left + before.Left - first.Left, tail.Right + before.Right - first.Right);
        jumped = false;
        if (Math.Abs(tail.Left) + Math.Abs(tail.Right) > TailEnd) FadeTail(output);
    }

    private void Play(Span<float> output, int frames, long now, out (float Left, float Right) first)
    {
        first = default;
        var sound = recording!;
        fade = Math.Clamp(fade + fadeStep * frames, 0, 1);
        var to = fade * source.Gain;
        var from = gain < 0 ? to : gain;
        gain = to;

        var done = 0;
        while (done < frames)
        {
            if (cursor >= sound.Length)
            {
                if (!repeats || sound.Length == 0)
                {
                    End(SoundStatus.PlayEnd);
                    last = default;
                    return;
                }
                cursor = 0;
            }
            var isLead = cursor < 0;
            // With an output, only decoded frames can play; without one no samples are needed, so
            // the whole length counts.
            var count = Math.Min(frames - done, (isLead ? 0 : output.IsEmpty ? sound.Length : sound.Ready) - cursor);
            if (count <= 0) break;
            if (!running) Run(now + done);
            if (!isLead && !output.IsEmpty)
            {
                var samples = sound.Samples.Slice(2 * cursor, 2 * count);
                if (done == 0) first = Scaled(samples, from);
                // The ramp is placed by done, so it goes on evenly across a repeat within the
                // piece.
                Add(samples, output.Slice(2 * done, 2 * count), from + (gain - from) * done / frames, (gain - from) / frames);
                last = Scaled(samples[^2..], gain);
            }
            cursor += count;
            played += count;
            done += count;
        }
        // The decoder is behind. The next frames get a new origin, or the position would include
        // the wait.
        if (done < frames) (running, jumped) = (false, true);
        if (fade == 0 && fadeStep < 0) End(SoundStatus.Stop);
    }

    private void Run(long frame)
    {
        origin = frame - played;
        running = true;
        Status = SoundStatus.Playing;
    }

    private void End(SoundStatus status)
    {
        recording = null;
        Status = status;
        running = false;
        Clock.Hold();
    }

    private static void Add(ReadOnlySpan<short> samples, Span<float> output, float gain, float step)
    {
        for (var i = 0; i + 1 < samples.Length && i + 1 < output.Length; i += 2, gain += step)
        {
            output[i] += samples[i] * gain;
            output[i + 1] += samples[i + 1] * gain;
        }
    }

    private void FadeTail(Span<float> output)
    {
        // Each frame takes 1% off the tail: after 441 frames, or 10 ms, about 0.012 of it is left.
        foreach (ref var frame in MemoryMarshal.Cast<float, (float Left, float Right)>(output))
        {
            frame.Left += tail.Left;
            frame.Right += tail.Right;
            tail = (tail.Left * TailFade, tail.Right * TailFade);
        }
    }

    private static (float Left, float Right) Scaled(ReadOnlySpan<short> frame, float gain) => (frame[0] * gain, frame[1] * gain);
}
