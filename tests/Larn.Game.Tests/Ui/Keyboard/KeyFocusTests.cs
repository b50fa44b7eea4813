using Larn.Game.Ui.Kit;
using Larn.Platform;

namespace Larn.Game.Tests.Ui.Keyboard;

public sealed class KeyFocusTests : IDisposable
{
    private readonly TestGame game = new();
    private string pressed = "";

    public KeyFocusTests()
    {
        Planes.Scene.Add(Press("a", ButtonKind.Secondary)).At(100, 100);
        Planes.Scene.Add(Press("b", ButtonKind.Secondary)).At(500, 100);
        Planes.Scene.Add(Press("c", ButtonKind.Primary)).At(500, 400);
        Planes.Scene.Add(Press("x", ButtonKind.Secondary)).At(100, 400);
        Planes.Scene.Add(new Node { Solid = true }).At(80, 380, 300, 200);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Return", "c")]
    [InlineData("Up Return", "c")]
    [InlineData("Up Up Return Left Space", "ba")]
    [InlineData("Down Left Return", "a")]
    [InlineData("Tab Tab Tab Tab Return", "c")]
    public void TheRingReachesWhatAFingerReaches(string keys, string expected)
    {
        game.Seconds(0.5);
        foreach (var key in keys.Split(' '))
        {
            game.Stage.Keys.Push(key, down: true, game.Stage.Time.Exact);
            game.Frames(2);
            game.Stage.Keys.Push(key, down: false, game.Stage.Time.Exact);
            game.Frames(2);
        }
        Assert.Equal(expected, pressed);
    }

    [Fact]
    public void NoKeyPaysByItself()
    {
        Planes.Scene.DestroyChildren();
        Planes.Scene.Add(Press("no", ButtonKind.Secondary)).At(100, 100);
        Planes.Scene.Add(new Button("pay") { Size = new(400, 80), Clicked = () => pressed += "pay", Spends = true }).At(500, 100);
        game.Seconds(0.5);
        foreach (var key in (string[])["Return", "Right", "Return"])
        {
            game.Stage.Keys.Push(key, down: true, game.Stage.Time.Exact);
            game.Frames(2);
            game.Stage.Keys.Push(key, down: false, game.Stage.Time.Exact);
            game.Frames(2);
        }
        Assert.Equal("nopay", pressed);
    }

    private Button Press(string name, ButtonKind kind) => new(name, kind) { Size = new(200, 80), Clicked = () => pressed += name };
}
