using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui.Gallery;
using Larn.Platform;
using Larn.Platform.Input;

namespace Larn.Game.Tests.Ui;

public sealed class GalleryTests : IDisposable
{
    private readonly TestGame stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Fingers all over the widgets while dialogs open and close, requests hold the input and bars change scenes; in the end a tap
    /// is a tap again.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingThePlayerDoesLocksTheInput(int seed)
    {
        GalleryScene.Open();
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
            if (random.Next(20) == 0) _ = Waiting.Until(Countdown(random.Next(1, 60))).GuardAllInput();
        }
        // Requests that are still on their way fail, and the player is told.
        for (var tries = 0; tries < 20; tries++)
        {
            Dialogs.CloseAll();
            stage.Until(() => !stage.Stage.IsWaiting);
            stage.Seconds(10);
        }
        Assert.False(Dialogs.IsOpen);
        var taps = 0;
        var target = Planes.Scene.Add(new Node().Fill());
        target.On(TouchKind.Click, _ => taps++);
        stage.Tap(target);
        Assert.Equal(1, taps);

        static Func<bool> Countdown(int frames) => () => --frames < 0;
        Vector2 Somewhere() => new(random.Next(-640, 640), random.Next(-360, 360));
    }
}
