/*
 * Checks when the loading sign appears, by looking for any label under Loading. The answers are
 * task sources that the test completes itself, so it decides how long the waiting lasts.
 */
using Larn.Game.Core;
using Larn.Platform.Views;

namespace Larn.Game.Tests.Core;

public sealed class LoadingSignTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    private static bool IsShown => Loading.All<Label>().Any();

    [Fact]
    public void OnlyAnAnswerThatTakesLongIsAnnounced()
    {
        var answer = new TaskCompletionSource<int>();
        _ = answer.Task.ShowLoading();
        // The sign waits about a second: hidden after 0.9 seconds, shown after 1.1.
        game.Seconds(0.9);
        Assert.False(IsShown);
        game.Seconds(0.2);
        Assert.True(IsShown);
        // Forbid hides the sign only until it is disposed; the waiting itself goes on.
        using (Loading.Forbid()) Assert.False(IsShown);
        Assert.True(IsShown);
        answer.SetResult(1);
        game.Seconds(2);
        Assert.False(IsShown);
    }

    /// <summary>
    /// The percentage is rounded down, so 100% is not shown before the end.
    /// </summary>
    [Theory]
    [InlineData(0.999f, "99%")]
    [InlineData(1, "100%")]
    public void ADownloadShowsItsProgress(float part, string text)
    {
        var answer = new TaskCompletionSource();
        _ = Waiting.ShowProgress(progress =>
        {
            progress.Report(part);
            return answer.Task;
        });
        game.Frames(3);
        Assert.Contains(text, Loading.All<Label>().Select(static label => label.Text));
        answer.SetResult();
        game.Frames(1);
        Assert.False(IsShown);
    }
}
