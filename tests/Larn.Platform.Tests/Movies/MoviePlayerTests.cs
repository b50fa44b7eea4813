/*
 * Checks the movie player on movies made in memory, where a list of numbers names the picture of
 * each frame, 0.1 seconds apiece. Two kinds of time meet here: playing follows the field now,
 * which Advance moves, or a clock that the test supplies, while workers load and decode in real
 * time. So a test steps the time first and then polls with Await or Shows until the workers have
 * caught up.
 */
using Larn.Platform.Movies;
using Larn.Platform.Sound;
using Larn.Platform.Tests.Sound;
using SkiaSharp;

namespace Larn.Platform.Tests.Movies;

public sealed class MoviePlayerTests : IDisposable
{
    private readonly SoundSystem sounds;
    private readonly MoviePlayer player;
    private double now;

    public MoviePlayerTests()
    {
        // Reads the field at each call, so changing now is enough to move the time.
        sounds = new(() => now, silent: true);
        player = new(sounds);
    }

    public void Dispose()
    {
        player.Dispose();
        sounds.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlaysToTheEndAndKeepsTheLastPicture(bool withSound)
    {
        player.SetFile(TestMovie.Make([0, 1, 1, 2, 3], withSound ? TestOgg.Tone(0.3) : null));
        Assert.Equal(MovieStatus.Stop, player.Status);
        player.Prepare();
        Assert.Equal(MovieStatus.Preparing, player.Status);
        Await(MovieStatus.Ready);
        Shows(0);

        player.Play();
        // 0.25 is in the third frame, which repeats picture 1. The 5 paused seconds don't count,
        // so 0.1 more makes 0.35, the fourth frame with picture 2.
        Advance(0.25);
        Assert.Equal(MovieStatus.Playing, player.Status);
        Assert.Equal(0.25, player.Microseconds / 1e6, 3);
        Shows(1);

        player.Pause();
        Advance(5);
        player.Resume();
        Advance(0.1);
        Shows(2);

        Advance(1);
        Assert.Equal((MovieStatus.PlayEnd, 500_000), (player.Status, player.Microseconds));
        Shows(3);
    }

    [Fact]
    public void RepeatsFromTheFrameItWasSetTo()
    {
        player.SetFile(TestMovie.Make([0, 1, 2, 3]));
        player.Loop = true;
        player.Seek(2);
        player.Play();
        Await(MovieStatus.Playing);
        Shows(2);
        Advance(0.35);
        Shows(1);
        // Frame 2 starts at 0.2, and 0.35 more makes 0.55; less one round of 0.4 that is 0.15. The
        // next 4 seconds are ten whole rounds and end at the same place.
        Assert.Equal(0.15, player.Microseconds / 1e6, 3);
        Advance(4);
        Shows(1);
        Assert.Equal(MovieStatus.Playing, player.Status);
    }

    [Fact]
    public void KeepsToTheTimeOfASongInTheSizeThatIsShown()
    {
        var song = -1.0;
        (player.Clock, player.Size) = (() => song, new(16, 8));
        player.SetFile(TestMovie.Make([0, 1, 2, 3]));
        player.Play();
        Await(MovieStatus.Playing);
        // The song's time is still below zero, so the first frame stays however far now runs on.
        Advance(5);
        Shows(0);
        song = 0.25;
        Shows(2);
        Assert.Equal(16, player.CurrentFrame!.Width);
    }

    [Fact]
    public void PreparesRightAfterAStop()
    {
        player.SetFile(TestMovie.Make([0, 1]));
        player.Play();
        Await(MovieStatus.Playing);
        player.SetFile(TestMovie.Make([5, 6]));
        player.Stop();
        player.Prepare();
        // Preparing twice must do no harm, and picture 5 proves that the second movie has replaced
        // the first.
        player.Prepare();
        Await(MovieStatus.Ready);
        Shows(5);
    }

    public static TheoryData<string, byte[]> Damaged()
    {
        var whole = TestMovie.Make([0, 1, 2]);
        return new()
        {
            { "nothing", [] },
            { "another kind", [.. "RIFF"u8, .. whole[4..]] },
            { "cut off in the header", whole[..40] },
            { "cut off in a picture", whole[..^30] },
            { "no frame rate", With(16, 0) },
            { "countless frames", With(24, int.MaxValue) },
            { "picture out of the file", With(32, int.MaxValue) },
            { "frame without its picture", With(32 + 3 * 12, 3) },
            { "pictures of another size", TestMovie.Make([0, 1], pictureHeight: 9) },
            { "broken sound", TestMovie.Make([0, 1], [1, 2, 3]) },
            { "broken later picture", With(whole.Length - 60, -1) },
        };

        byte[] With(int place, int value)
        {
            // Changes four bytes of a copy, so each row of the data has its own damage and no
            // other.
            var changed = whole.ToArray();
            BitConverter.TryWriteBytes(changed.AsSpan(place), value);
            return changed;
        }
    }

    [Theory]
    [MemberData(nameof(Damaged))]
    public void DamageIsAnError(string what, byte[] file)
    {
        player.SetFile(file);
        player.Play();
        // The clock stands still here, so a broken later picture has to be found before it is due.
        Await(MovieStatus.Error);
        Assert.True(player.Status == MovieStatus.Error, what);
    }

    [Fact]
    public void AMissingFileIsAnError()
    {
        player.SetFile("no such movie");
        player.Prepare();
        Await(MovieStatus.Error);
    }

    private void Advance(double seconds)
    {
        for (var i = 0; i < 10; i++)
        {
            now += seconds / 10;
            sounds.Update();
            player.Update();
        }
    }

    /// <summary>Workers take real time, while the clock of the test stands still.</summary>
    private void Await(MovieStatus status) => Until(() => player.Status == status);

    private void Shows(int picture) => Until(() =>
    {
        // A picture's number can be read back from its red, which is the number × RedStep.
        using var pixels = SKBitmap.FromImage(player.CurrentFrame);
        return pixels.GetPixel(0, 0).Red == picture * TestMovie.RedStep;
    });

    private void Until(Func<bool> holds) => Assert.True(SpinWait.SpinUntil(() =>
    {
        // Each poll updates the player before it looks, since the test has no other loop to do so;
        // after 20 real seconds it fails.
        player.Update();
        return holds();
    }, TimeSpan.FromSeconds(20)));
}
