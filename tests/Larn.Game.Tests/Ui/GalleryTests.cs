using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Gallery;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Tests;
using R3;

namespace Larn.Game.Tests.Ui;

public sealed class GalleryTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>Fingers all over the widgets while dialogs open and close, requests hold the input and bars change scenes; in the end a tap is a tap again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingThePlayerDoesLocksTheInput(int seed)
    {
        stage.Add(new ManagerObject());
        GalleryScene.Register();
        SceneManager.Register(ESceneType.Title, static () => new GalleryScene());
        Scenes.ChangeScene(ESceneType.Home);
        var random = new Random(seed);
        for (var i = 0; i < 500; i++)
        {
            stage.Press(Somewhere());
            stage.Frames(random.Next(4));
            if (random.Next(2) == 0) stage.Move(Somewhere());
            stage.Frames(random.Next(4));
            stage.Release(Somewhere());
            stage.Frames(random.Next(30));
            if (random.Next(20) == 0) stage.Stage.GoBack();
            if (random.Next(20) == 0) Observable.TimerFrame(random.Next(1, 60)).GuardAllInput().Subscribe();
        }
        Dialogs.PopDialogAll();
        stage.Seconds(10);
        Assert.False(Dialogs.IsOpen);
        var taps = 0;
        var target = Planes.Scene.Add(new Node().Fill());
        target.On(TouchKind.Click, _ => taps++);
        stage.Tap(target);
        Assert.Equal(1, taps);

        Vector2 Somewhere() => new(random.Next(-640, 640), random.Next(-360, 360));
    }
}
