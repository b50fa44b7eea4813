/*
 * Plays movies from a temporary file and checks how SpecialMovie ends, holds and goes on. The file
 * has to be written before Play is called. Play's task tells when it is over, while the shared
 * Movies, Fade and Dialogs tell what is on the screen.
 */
using Larn.Game.Story;
using Larn.Game.Ui.Kit;
using Larn.Platform.Tests.Movies;

namespace Larn.Game.Tests.Story;

public sealed class SpecialMovieTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly string file = Path.GetTempFileName();

    public void Dispose()
    {
        game.Dispose();
        File.Delete(file);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ItEndsByItselfAndAlsoWhenItCannotBeShown(bool isWhole)
    {
        // Three loose bytes are no movie, yet the task must still end and leave neither a dialog
        // nor a fade behind.
        File.WriteAllBytes(file, isWhole ? TestMovie.Make([0, 1, 2]) : [1, 2, 3]);
        game.Run(SpecialMovie.Play(file));
        Assert.Equal((false, false, 0), (Dialogs.IsOpen, Fade.IsFading, Fade.Alpha));
    }

    [Theory]
    [InlineData("終わる", false)]
    [InlineData("続きを見る", true)]
    public void ATapHoldsItAndTheNextAsksWhetherToGoOn(string answer, bool goesOn)
    {
        File.WriteAllBytes(file, TestMovie.Make([.. new int[600]]));
        // The task isn't awaited here, as the test itself must step the frames in which it runs.
        var play = SpecialMovie.Play(file);
        game.Until(static () => Movies.IsPlaying && !Fade.IsFading);
        game.Seconds(0.5);
        Tap();
        // Equal after a whole second, this shows that the movie stands still and isn't merely
        // slow.
        var held = Movies.Player.Microseconds;
        game.Seconds(1);
        Assert.Equal(held, Movies.Player.Microseconds);
        Tap();
        game.Seconds(0.5);
        // The question stands on the held picture.
        Assert.Equal(1, game.Root.All<SpecialMovie>().Single().Alpha);
        game.Tap(game.Root.All<Button>().Single(button => button.Text == answer));
        game.Seconds(3);
        // Going on means that the movie has moved past the held moment and the task still runs;
        // ending means neither.
        Assert.Equal((goesOn, !goesOn), (Movies.Player.Microseconds > held, play.IsCompleted));
    }

    private void Tap()
    {
        game.Press(default);
        game.Frames(1);
        game.Release(default);
        game.Frames(2);
    }
}
