/*
 * Drives toggles, buttons, step buttons and sliders on a TestGame stage with taps, presses, moves
 * and passing time. A widget is added to the stage first, and what it reports goes into a counter
 * or into the log, whose order is compared too.
 */
using Larn.Game.Ui.Kit;
using R3;

namespace Larn.Game.Tests.Ui.Kit;

public sealed class WidgetTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly List<string> log = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OneSwitchOfAGroupIsOn()
    {
        var switches = new[] { stage.Add(new Toggle { X = -200 }), stage.Add(new Toggle(true)), stage.Add(new Toggle { X = 200 }) };
        var group = new ButtonSwitchGroup(switches);
        (group.TabActionEvent, group.TabOffActionEvent) = (tab => log.Add($"{group.GetIndex(tab)} on"), tab => log.Add($"{group.GetIndex(tab)} off"));
        stage.Tap(switches[2]);
        Assert.Equal(["2 on", "1 off"], log);
        stage.Tap(switches[2]);
        switches[2].IsOn = false;
        // The second tap and IsOn = false leave the switch on; together they add one more "2 on"
        // and no "off".
        Assert.Equal(["2 on", "1 off", "2 on"], log);
        Assert.Equal([false, false, true], switches.Select(static tab => tab.IsOn));

        log.Clear();
        switches[0].IsOn = true;
        switches[0].IsOn = true;
        // Nothing changes after this subscription, so its four values arrive during Subscribe
        // itself.
        switches[2].OnSwitchAsObservable().Subscribe(isOn => log.Add($"{isOn}"));
        Assert.Equal(["0 on", "2 off", "True", "False", "True", "False"], log);
    }

    [Fact]
    public void TheVeryEdgeOfAButtonTakesATap()
    {
        var taps = 0;
        stage.Add(new Button("OK") { Size = new(200, 64), Clicked = () => taps++ });
        stage.Press(new(99, 31));
        stage.Seconds(0.3);
        stage.Release(new(99, 31));
        stage.Frames(1);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void AHeldStepGoesOnUntilTheFingerLifts()
    {
        var steps = 0;
        stage.Add(new StepButton("+1", () => steps++));
        stage.Press(default);
        stage.Seconds(0.3);
        stage.Release(default);
        stage.Frames(1);
        Assert.Equal(1, steps);
        stage.Press(default);
        stage.Seconds(0.9);
        stage.Release(default);
        stage.Seconds(0.5);
        // The first press gave 1 step, so the second, held for 0.9 seconds, adds 6 or 7.
        Assert.InRange(steps, 7, 8);
    }

    [Fact]
    public void SlidersTellOfChangesAlone()
    {
        var slider = stage.Add(new Slider(10, isWhole: true) { Width = 200 });
        slider.Changed += value => log.Add($"{value}");
        slider.Value = 3.2f;
        slider.Value = 3;
        // The slider is 200 wide around 0, so 60 lies at 160 of 200, which is 8 of 10; 500 is
        // beyond its end and counts as 10.
        stage.Press(new(60, 0));
        stage.Frames(1);
        stage.Move(new(500, 0));
        stage.Frames(1);
        stage.Release(new(500, 0));
        slider.Most = 4;
        Assert.Equal(["3", "8", "10", "4"], log);
    }
}
