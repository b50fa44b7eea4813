/*
 * Checks the order of events when Scenes moves from one scene to the next behind a fade. Each
 * TestScene writes its steps to the shared log, so a test can compare the whole course at once.
 * Prepare can be held back through held, which keeps a change unfinished while further requests
 * arrive.
 */
using Larn.Game.Core;
using SkiaSharp;

namespace Larn.Game.Tests.Core;

public sealed class SceneManagerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> log = [];
    private readonly TaskCompletionSource held = new();
    /// <summary>
    /// Read when a scene prepares, so it must be set before the change that is to be held.
    /// </summary>
    private bool isHeld;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheOldSceneIsGoneBeforeTheNextIsMade()
    {
        Open(ESceneType.Home);
        Change(ESceneType.Card);
        // The screen is covered from the moment of the request, before any frame has run.
        Assert.True(Fade.Solid);
        game.Seconds(1);
        Assert.Equal(["Home made", "Home seen", "Home left", "Home gone", "Card made", "Card seen"], log);
        Assert.Equal((ESceneType.Card, false, false), (Scenes.CurrentSceneType, Scenes.IsChanging, Fade.Solid));
    }

    /// <summary>
    /// Card is still being prepared when Shop and Menu are asked for. Card is finished and closed
    /// without ever being seen, Shop is never made, and the screen stays dark until Menu is ready.
    /// </summary>
    [Fact]
    public void OfAllRequestsDuringAChangeTheLastIsFollowedInTheDark()
    {
        Open(ESceneType.Home);
        isHeld = true;
        Change(ESceneType.Card);
        game.Seconds(1);
        Change(ESceneType.Shop);
        Change(ESceneType.Menu);
        Assert.Equal((ESceneType.Card, true), (Scenes.CurrentSceneType, Fade.IsFade));
        isHeld = false;
        held.SetResult();
        game.Seconds(1);
        Assert.Equal(["Home made", "Home seen", "Home left", "Home gone", "Card made", "Card left", "Card gone", "Menu made", "Menu seen"], log);
    }

    /// <summary>Requests while the change to Card runs, and where they lead.</summary>
    [Theory]
    [InlineData(ESceneType.Card)]
    [InlineData(ESceneType.Home, ESceneType.Home)]
    [InlineData(ESceneType.Card, ESceneType.Card)]
    [InlineData(ESceneType.Card, ESceneType.Shop, ESceneType.Card)]
    [InlineData(ESceneType.Shop, ESceneType.Card, ESceneType.Shop)]
    public void AChangeMayBeAskedForAtAnyMoment(ESceneType end, params ESceneType[] requests)
    {
        // The requests come after 0 to 29 frames of the change, so they meet it in its different
        // phases. Opening Home at the top gives each round the same start.
        for (var frame = 0; frame < 30; frame++)
        {
            Open(ESceneType.Home);
            Change(ESceneType.Card);
            game.Frames(frame);
            foreach (var type in requests) Change(type);
            game.Seconds(2);
            Assert.Equal((end, false, 0f), (Scenes.CurrentSceneType, Scenes.IsChanging, Fade.Alpha));
            // No scene that was passed over may be left behind.
            Assert.Single(Planes.Scene.Children);
        }
    }

    /// <summary>
    /// No new scene is made; the open one is told through OnAskedAgain.
    /// </summary>
    [Fact]
    public void AskingForTheOpenSceneOnlyTellsIt()
    {
        Open(ESceneType.Home);
        Change(ESceneType.Home);
        Assert.Equal(("Home again", false), (log[^1], Scenes.IsChanging));
    }

    [Fact]
    public void ASceneThatFailsDoesNotLeaveThePlayerInTheDark()
    {
        game.Stage.Failed += error => log.Add(error.Message);
        // The error arrives through the stage's Failed event. The manager must still accept the
        // next change and reveal Home.
        Scenes.Change(ESceneType.Shop, static () => throw new InvalidOperationException("no shop"));
        game.Seconds(2);
        Open(ESceneType.Home);
        Assert.Equal(["no shop", "Home made", "Home seen"], log);
    }

    /// <summary>Whoever asks for a fade gets it, also when one is running already.</summary>
    [Fact]
    public void FadesComeOneAfterTheOther()
    {
        Fade.FadeOut(SKColors.Black, 0);
        game.Seconds(0.1);
        // Running the continuation synchronously logs the end at the moment the fade completes,
        // which keeps the order reliable.
        Fade.FadeIn(SKColors.Black, 0.5f).ContinueWith(_ => log.Add("in"), TaskContinuationOptions.ExecuteSynchronously);
        game.Seconds(0.2);
        Fade.FadeOut(SKColors.White, 0.1f).ContinueWith(_ => log.Add("out"), TaskContinuationOptions.ExecuteSynchronously);
        game.Seconds(0.2);
        // 0.4 seconds after FadeIn was asked for, neither fade has ended.
        Assert.Empty(log);
        game.Seconds(0.5);
        Assert.Equal(["in", "out"], log);
        Assert.Equal((false, true, true), (Fade.IsFading, Fade.IsFade, Fade.Solid));
    }

    private void Change(ESceneType type) => Scenes.Change(type, () => new TestScene(this, type));

    /// <summary>
    /// Two seconds are enough for a change that is not held to finish, fade included.
    /// </summary>
    private void Open(ESceneType type)
    {
        Change(type);
        game.Seconds(2);
    }

    private sealed class TestScene(SceneManagerTests test, ESceneType type) : SceneBase
    {
        /// <summary>
        /// Logged before the waiting, so a held scene already counts as made.
        /// </summary>
        protected override Task Prepare()
        {
            test.log.Add($"{type} made");
            return test.isHeld ? test.held.Task : Task.CompletedTask;
        }

        protected override void OnRevealed() => test.log.Add($"{type} seen");
        protected override void OnAskedAgain() => test.log.Add($"{type} again");

        protected override Task Close()
        {
            test.log.Add($"{type} left");
            return Task.CompletedTask;
        }

        protected override void OnDestroyed() => test.log.Add($"{type} gone");
    }
}
