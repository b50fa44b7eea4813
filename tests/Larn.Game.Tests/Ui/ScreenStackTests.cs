/*
 * Checks that a stack of screens ends with at most one screen open and the input enabled after
 * pushes, pops, hiding and destroying, and that waiting for a screen's transition comes to an end.
 * The screens A, B and C are on the stage from the start but inactive, and the stack shows and
 * hides them. Their motions take 0.1 seconds each way and go on only as the test moves the stage's
 * time, so half a second lets a change settle.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using R3;
using static Larn.Game.Ui.View;

namespace Larn.Game.Tests.Ui;

public sealed class ScreenStackTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly ScreenStack navigation = new();
    private readonly Dictionary<string, TestScreen> screens = [];

    public ScreenStackTests()
    {
        foreach (var name in (string[])["A", "B", "C"]) screens[name] = stage.Add(new TestScreen(name) { Active = false });
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AScreenForOneVisitEndsWithTheWayBackAndNotWhileItIsCovered()
    {
        // Popping B brings the visit back, so being covered didn't end it. PopAll then returns to
        // A and leaves the visit for good, which destroys it although B was on top.
        var visit = stage.Add(new View { Active = false, EndsWhenLeft = true });
        foreach (var screen in (View[])[screens["A"], visit, screens["B"]])
        {
            navigation.Push(screen);
            stage.Seconds(0.5);
        }
        navigation.Pop();
        stage.Seconds(0.5);
        Assert.False(visit.IsDestroyed);
        navigation.Push(screens["B"]);
        stage.Seconds(0.5);
        navigation.PopAll();
        stage.Seconds(0.5);
        Assert.True(visit.IsDestroyed);
    }

    /// <summary>Steps: +A push, _A put beneath, - pop, ! pop all, <A back to it, ~ the open screen hides by itself, xA destroy, . wait until all is still.</summary>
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
    [InlineData("+A.+B.+C.<A", "A", 1)]
    [InlineData("+A.+B.+C.<B.-", "A", 1)]
    [InlineData("+A.+B.<C", "B", 2)]
    public void OneScreenIsOpenInTheEndAndTakesTouches(string steps, string open, int count)
    {
        // A step with a name takes two letters, hence the second ++i. Without a dot between them,
        // a step comes in the middle of the change before it: "+A.+B+C" ends with C open and a
        // count of 2, not 3.
        for (var i = 0; i < steps.Length; i++)
        {
            switch (steps[i])
            {
                case '+': navigation.Push(screens[steps[++i].ToString()]); break;
                case '_': navigation.PushStack(screens[steps[++i].ToString()]); break;
                case 'x': screens[steps[++i].ToString()].DestroyNow(); break;
                case '-': navigation.Pop(); break;
                // Going back to a screen that isn't on the stack changes nothing: "+A.+B.<C"
                // leaves B open and 2 counted.
                case '<': navigation.PopTo(screens[steps[++i].ToString()]); break;
                // Keeps the lowest screen, and does nothing on an empty stack.
                case '!': navigation.PopAll(); break;
                case '~': navigation.Current!.Hide(); break;
                case '.': stage.Seconds(0.5); break;
            }
        }
        stage.Seconds(0.5);
        Assert.Equal(open, navigation.Current?.Name ?? "");
        // Two active screens would give two names here, so this also proves that the others are
        // hidden.
        Assert.Equal(open, string.Concat(screens.Values.Where(static screen => screen.ActiveInTree).Select(static screen => screen.Name)));
        Assert.Equal(count, navigation.Count);
        Assert.Equal(EInputState.Enable, Input.GetState(EInputGroup.Home));
    }

    [Fact]
    public void NothingIsTouchedWhileScreensChange()
    {
        // Push disables the input within the call, before any frame; 0.2 seconds later the motion
        // of 0.1 is over.
        navigation.Push(screens["A"]);
        Assert.Equal((EState.Showing, EInputState.Disable), (screens["A"].State, Input.GetState(EInputGroup.Home)));
        stage.Seconds(0.2);
        Assert.Equal((EState.Showed, EInputState.Enable), (screens["A"].State, Input.GetState(EInputGroup.Home)));
    }

    [Fact]
    public void AScreenCanAskBeforeItHides()
    {
        var asking = stage.Add(new AskingScreen { Active = false });
        navigation.Push(screens["A"]);
        stage.Seconds(0.5);
        navigation.Push(asking);
        stage.Seconds(0.5);
        navigation.Pop();
        stage.Seconds(0.5);
        // Single fails unless exactly one button is in sight; tapping it ends the wait in
        // HideLogic.
        stage.Tap(stage.Root.All<Button>().Single(static button => button.ActiveInTree));
        stage.Seconds(1);
        Assert.Equal(screens["A"], navigation.Current);
    }

    private sealed class AskingScreen : Screen
    {
        /// <summary>
        /// Returns to its caller while the dialog is open, so the screen stays until the answer
        /// lets the base method hide it.
        /// </summary>
        protected override async void HideLogic()
        {
            await Dialogs.Tell("EventNoOpen");
            base.HideLogic();
        }
    }

    /// <summary>Whoever waits for a screen to come or go waits no longer than that takes, whatever happens to it meanwhile.</summary>
    [Theory]
    [InlineData("s")]
    [InlineData("ss")]
    [InlineData("sh")]
    [InlineData("si")]
    [InlineData("shs")]
    [InlineData("s.hh")]
    [InlineData("s.h.h")]
    [InlineData("sx")]
    [InlineData("s-")]
    public void TransitionsAlwaysEnd(string steps)
    {
        var (screen, waits) = (screens["A"], new List<Task>());
        foreach (var step in steps)
        {
            switch (step)
            {
                case '.': stage.Seconds(0.5); break;
                case 'x': screen.DestroyNow(); break;
                case '-': screen.Parent!.Active = false; break;
                case 'i': screen.HideAtOnce(); break;
                case 's': waits.Add(screen.Show()); break;
                default: waits.Add(screen.Hide()); break;
            }
        }
        stage.Seconds(0.5);
        // A cancelled or failed task doesn't pass: a transition that is cut short must still end
        // its wait normally.
        Assert.All(waits, static wait => Assert.True(wait.IsCompletedSuccessfully));
    }

    [Fact]
    public void AScreenWithoutMotionChangesWithinTheCall()
    {
        // Without animator states there is no motion to wait for, and this test runs no frame.
        var screen = stage.Add(new TestScreen("still", moves: false));
        var shown = screen.Show();
        Assert.Equal((EState.Showed, true), (screen.State, shown.IsCompleted));
        screen.Hide();
        Assert.False(screen.Active);
    }
}
