using Larn.Game.Core;
using Larn.Platform.Tests;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Tests.Core;

public sealed class LoadingSignTests : IDisposable
{
    private readonly TestStage stage = new();

    public LoadingSignTests() => stage.Add(new ManagerObject());

    public void Dispose() => stage.Dispose();

    private static bool IsShown => Loading.All<Label>().Any();

    [Fact]
    public void OnlyAnAnswerThatTakesLongIsAnnounced()
    {
        var answer = new Subject<int>();
        answer.ShowLoading().Subscribe(_ => { }, _ => { });
        stage.Seconds(0.9);
        Assert.False(IsShown);
        stage.Seconds(0.2);
        Assert.True(IsShown);
        Loading.SetForcedOff(true);
        Assert.False(IsShown);
        Loading.SetForcedOff(false);
        Assert.True(IsShown);
        answer.OnCompleted(Result.Failure(new IOException()));
        stage.Seconds(2);
        Assert.False(IsShown);
    }

    [Theory]
    [InlineData(0.999f, "99%")]
    [InlineData(1, "100%")]
    public void ADownloadShowsItsProgress(float part, string text)
    {
        var (answer, progress) = (new Subject<int>(), new Subject<float>());
        answer.ShowLoadingData(progress).Subscribe(_ => { }, _ => { });
        progress.OnNext(part);
        stage.Frames(2);
        Assert.Contains(text, Loading.All<Label>().Select(static label => label.Text));
        answer.OnCompleted();
        Assert.False(IsShown);
    }
}
