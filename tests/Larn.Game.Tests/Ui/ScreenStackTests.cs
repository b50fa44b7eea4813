using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Platform.Tests;
using R3;
using static Larn.Game.Ui.View;

namespace Larn.Game.Tests.Ui;

public sealed class ScreenStackTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly ScreenStack navigation = new();
    private readonly Dictionary<string, TestScreen> screens = [];

    public ScreenStackTests()
    {
        stage.Add(new ManagerObject());
        foreach (var name in (string[])["A", "B", "C"]) screens[name] = stage.Add(new TestScreen(name) { Active = false });
    }

    public void Dispose() => stage.Dispose();

    /// <summary>Steps: +A push, _A put beneath, - pop, ! pop all, ~ the open screen hides by itself, xA destroy, . wait until all is still.</summary>
    [Theory]
    [InlineData("+A", "A", 1)]
    [InlineData("+A.+B", "B", 2)]
    [InlineData("+A.+B.-", "A", 1)]
    [InlineData("+A.+B+C", "C", 2)]
    [InlineData("+A.+A", "A", 1)]
    [InlineData("+A.-", "", 0)]
    [InlineData("-!", "", 0)]
    [InlineData("+A.+B.+C.!", "A", 1)]
    [InlineData("_A+B.-", "A", 1)]
    [InlineData("+A.+B.~", "A", 1)]
    [InlineData("+A.~.+B", "B", 1)]
    [InlineData("+A.+B.-+C", "C", 2)]
    [InlineData("+A.+B.+C.xB.-", "A", 1)]
    [InlineData("+A.+B.xB.+C", "C", 2)]
    [InlineData("+A+B-", "B", 1)]
    public void OneScreenIsOpenInTheEndAndTakesTouches(string steps, string open, int count)
    {
        for (var i = 0; i < steps.Length; i++)
        {
            switch (steps[i])
            {
                case '+': navigation.Push(screens[steps[++i].ToString()]); break;
                case '_': navigation.PushStack(screens[steps[++i].ToString()]); break;
                case 'x': screens[steps[++i].ToString()].DestroyNow(); break;
                case '-': navigation.Pop(); break;
                case '!': navigation.PopAll(); break;
                case '~': navigation.ActiveUiViewController!.Hide(); break;
                case '.': stage.Seconds(0.5); break;
            }
        }
        stage.Seconds(0.5);
        Assert.Equal(open, navigation.ActiveUiViewController?.Name ?? "");
        Assert.Equal(open, string.Concat(screens.Values.Where(static screen => screen.ActiveInTree).Select(static screen => screen.Name)));
        Assert.Equal(count, navigation.Count);
        Assert.Equal(EInputState.Enable, Input.GetState(EInputGroup.Home));
    }

    [Fact]
    public void NothingIsTouchedWhileScreensChange()
    {
        navigation.Push(screens["A"]);
        Assert.Equal((EState.Showing, EInputState.Disable), (screens["A"].State, Input.GetState(EInputGroup.Home)));
        stage.Seconds(0.2);
        Assert.Equal((EState.Showed, EInputState.Enable), (screens["A"].State, Input.GetState(EInputGroup.Home)));
    }

    /// <summary>Every stream that a screen gave out ends, whatever happens to the screen; those that it came to deliver.</summary>
    [Theory]
    [InlineData("s", "s")]
    [InlineData("ss", "ss")]
    [InlineData("sh", "h")]
    [InlineData("si", "i")]
    [InlineData("shs", "ss")]
    [InlineData("s.hh", "shh")]
    [InlineData("s.h.h", "shh")]
    [InlineData("sx", "")]
    [InlineData("s-", "s")]
    public void TransitionsAlwaysEnd(string steps, string delivered)
    {
        var (screen, log, open) = (screens["A"], "", 0);
        foreach (var step in steps)
        {
            if (step == '.') stage.Seconds(0.5);
            else if (step == 'x') screen.DestroyNow();
            else if (step == '-') screen.Parent!.Active = false;
            else
            {
                open++;
                var stream = step == 's' ? screen.Show() : screen.Hide(step == 'i');
                stream.Subscribe(_ => log += step, _ => open--);
            }
        }
        stage.Seconds(0.5);
        Assert.Equal((delivered, 0), (log, open));
    }

    [Fact]
    public void AScreenWithoutMotionChangesWithinTheCall()
    {
        var (screen, log) = (stage.Add(new TestScreen("still", moves: false)), new List<string>());
        screen.OnShowedEveryTimesAsObservable.Subscribe(_ => log.Add("every time"));
        var shown = screen.Show();
        Assert.Equal(EState.Showed, screen.State);
        shown.Subscribe(_ => log.Add("late"), _ => log.Add("end"));
        screen.Hide();
        Assert.False(screen.Active);
        Assert.Equal(["every time", "late", "end"], log);
    }
}
