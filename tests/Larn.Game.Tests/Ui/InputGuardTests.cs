/*
 * Checks that input comes back when guards overlap, end in any order or outlive a change of scene.
 * One test plays a string of steps on the guard controller and notes after each step which groups
 * are enabled; the other taps a real button around a guarded task.
 */
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Input;

namespace Larn.Game.Tests.Ui;

public sealed class InputGuardTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly InputGuard controller;

    public InputGuardTests()
    {
        controller = Input;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Steps: 1 2 start a guard on all, a b end them; D lets dialogs take touches under them; ( ) keep dialogs open meanwhile; * a new scene.
    /// Expected after each step: whether the home screen and the dialogs take touches.
    /// </summary>
    [Theory]
    [InlineData("1a", "-- HD")]
    [InlineData("12ab", "-- -- -- HD")]
    [InlineData("12ba", "-- -- -- HD")]
    [InlineData("1D2ba", "-- -D -- -D HD")]
    [InlineData("1(2b)a", "-- -D -D -D -- HD")]
    [InlineData("(1a)", "HD -D HD HD")]
    [InlineData("1(*2)b", "-- -D HD -D -- HD")]
    [InlineData("1*2ab", "-- HD -- -- HD")]
    public void InputComesBackWhateverEndsFirst(string steps, string expected)
    {
        // Holds what must be disposed later, under the sign that started it.
        var guards = new Dictionary<char, IDisposable>();
        var log = new List<string>();
        foreach (var step in steps)
        {
            switch (step)
            {
                case '1' or '2': guards[step] = controller.Guard(EInputGroup.All); break;
                // Turns a into 1 and b into 2, the keys under which the guards were stored.
                case 'a' or 'b': guards[(char)(step - 'a' + '1')].Dispose(); break;
                case 'D': controller.Enable(EInputGroup.Dialog); break;
                case '(': guards[step] = controller.KeepOpen(EInputGroup.Dialog); break;
                case ')': guards['('].Dispose(); break;
                case '*': controller.InitializeStates(); break;
            }
            // In "1D2ba" the second guard closes the dialogs that D had opened, and its end brings
            // them back, since guard 1 still runs with that exception. In "1*2ab" the new scene
            // has forgotten guard 1, so ending it must not lift guard 2.
            log.Add((IsOn(EInputGroup.Home) ? "H" : "-") + (IsOn(EInputGroup.Dialog) ? "D" : "-"));
        }
        Assert.Equal(expected, string.Join(' ', log));

        bool IsOn(EInputGroup group) => controller.GetState(group) == EInputState.Enable;
    }

    [Fact]
    public void WorkIsGuardedNoLongerThanItRuns()
    {
        var taps = 0;
        var button = Planes.Scene.Add(new Node { Size = new(100, 100) }).On(TouchKind.Click, _ => taps++);
        var source = new TaskCompletionSource<int>();
        stage.Tap(button);
        // The tap after this is swallowed, so of the three taps the first and the last count.
        var guarded = source.Task.GuardAllInput();
        stage.Tap(button);
        // A failure ends the guard just as success would, and the exception still reaches whoever
        // awaits the guarded task.
        source.SetException(new IOException());
        stage.Tap(button);
        Assert.Equal(2, taps);
        Assert.True(guarded.IsFaulted);
    }
}
