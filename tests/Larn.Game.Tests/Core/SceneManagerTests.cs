using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Tests;
using R3;
using SkiaSharp;

namespace Larn.Game.Tests.Core;

public sealed class SceneManagerTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> log = [];
    private readonly SceneManager scenes;
    private bool isHeld;

    public SceneManagerTests()
    {
        stage.Add(new ManagerObject());
        scenes = Scenes;
        foreach (var type in (ESceneType[])[ESceneType.Home, ESceneType.Card, ESceneType.Shop, ESceneType.Menu])
            SceneManager.Register(type, () => new TestScene(this, type));
        Fade.FadeOut(SKColors.Black, 0);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheOldSceneIsGoneBeforeTheNextIsMade()
    {
        var context = new TestContext();
        Open(ESceneType.Home, context);
        Assert.Same(context, scenes.CurrentScene!.SceneContext);
        scenes.Leaving += next => log.Add($"to {next}");
        scenes.Released += () => log.Add("released");
        scenes.ChangeScene(ESceneType.Card);
        Assert.True(Fade.Solid);
        stage.Seconds(1);
        Assert.Equal(["Home made", "Home seen", "Home left", "to Card", "Home gone", "released", "Card made", "Card seen"], log);
        Assert.Equal((ESceneType.Card, false, false), (scenes.CurrentSceneType, scenes.IsChanging, Fade.Solid));
    }

    [Fact]
    public void OfAllRequestsDuringAChangeTheLastIsFollowedInTheDark()
    {
        Open(ESceneType.Home);
        isHeld = true;
        scenes.ChangeScene(ESceneType.Card);
        stage.Seconds(1);
        scenes.ChangeScene(ESceneType.Shop);
        scenes.ChangeScene(ESceneType.Menu);
        Assert.Equal((ESceneType.Card, true), (scenes.CurrentSceneType, Fade.IsFade));
        isHeld = false;
        scenes.CurrentScene!.IsPrepare = true;
        stage.Seconds(1);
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
        for (var frame = 0; frame < 30; frame++)
        {
            Open(ESceneType.Home);
            scenes.ChangeScene(ESceneType.Card);
            stage.Frames(frame);
            foreach (var type in requests) scenes.ChangeScene(type);
            stage.Seconds(2);
            Assert.Equal((end, false, 0f), (scenes.CurrentSceneType, scenes.IsChanging, Fade.Alpha));
            Assert.Single(Planes.Scene.Children);
        }
    }

    [Fact]
    public void AskingForTheOpenSceneOnlyTellsIt()
    {
        Open(ESceneType.Home);
        scenes.CurrentScene!.ChangeSameScnene.Subscribe(_ => log.Add("again"));
        scenes.ChangeScene(ESceneType.Home);
        Assert.Equal(("again", false), (log[^1], scenes.IsChanging));
    }

    [Fact]
    public void AnUnknownSceneFailsAtOnce()
    {
        Open(ESceneType.Home);
        Assert.Contains("GachaMV", Assert.Throws<ArgumentException>(() => scenes.ChangeScene(ESceneType.GachaMV)).Message, StringComparison.Ordinal);
        Assert.False(scenes.IsChanging);
    }

    [Fact]
    public void ASceneThatFailsDoesNotLeaveThePlayerInTheDark()
    {
        stage.Stage.Failed += error => log.Add(error.Message);
        SceneManager.Register(ESceneType.Shop, static () => throw new InvalidOperationException("no shop"));
        Open(ESceneType.Shop);
        Open(ESceneType.Home);
        Assert.Equal(["no shop", "Home made", "Home seen"], log);
    }

    /// <summary>Whoever asks for a fade gets it, also when one is running already.</summary>
    [Fact]
    public void FadesComeOneAfterTheOther()
    {
        var fade = Fade;
        stage.Seconds(0.1);
        fade.FadeIn(SKColors.Black, 0.5f, () => log.Add("in"));
        stage.Seconds(0.2);
        fade.FadeOut(SKColors.White, 0.1f, () => log.Add("out"));
        stage.Seconds(0.2);
        Assert.Empty(log);
        stage.Seconds(0.5);
        Assert.Equal(["in", "out"], log);
        Assert.Equal((false, true, true), (fade.IsFading, fade.IsFade, fade.Solid));
    }

    private void Open(ESceneType type, SceneContext? context = null)
    {
        scenes.ChangeScene(type, context);
        stage.Seconds(2);
    }

    private sealed class TestContext : SceneContext;

    private sealed class TestScene(SceneManagerTests test, ESceneType type) : SceneBase
    {
        public override void OnCreateScene(SceneContext? context)
        {
            base.OnCreateScene(context);
            test.log.Add($"{type} made");
            IsPrepare = !test.isHeld;
        }

        public override void OnFinishedFadeIn() => test.log.Add($"{type} seen");

        public override void OnPreDelete()
        {
            test.log.Add($"{type} left");
            base.OnPreDelete();
        }

        protected override void OnDestroyed() => test.log.Add($"{type} gone");
    }
}
