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
        Assert.Equal(["2 on", "1 off", "2 on"], log);
        Assert.Equal([false, false, true], switches.Select(static tab => tab.IsOn));

        log.Clear();
        switches[0].IsOn = true;
        switches[0].IsOn = true;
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

    [Theory]
    [InlineData(0, 1000, 30, "0 33 66 100 133", 30, 30)]
    [InlineData(0, 5, 30, "0 1 2 3 4 5", 5, 30)]
    [InlineData(100, 40, 30, "100 98 96 94", 30, 30)]
    [InlineData(10, 10, 30, "10", 0, 30)]
    [InlineData(int.MinValue, int.MaxValue, 2, "-2147483648 -1 2147483647", 2, 2)]
    public void NumbersRollAndEndTogether(int from, int to, int frames, string begin, int soundEnd, int end)
    {
        var (numbers, ends) = (new List<int>(), new List<long>());
        var count = new CountUpForTextController(stage.Root);
        count.AddUpdateAction(numbers.Add);
        var start = stage.Stage.Frame;
        count.CountUpStart(frames, from, to, () => ends.Add(stage.Stage.Frame - start), () => ends.Add(stage.Stage.Frame - start));
        stage.Frames(frames + 5);
        Assert.StartsWith(begin, string.Join(' ', numbers), StringComparison.Ordinal);
        Assert.Equal(to, numbers[^1]);
        Assert.Equal([soundEnd, end], ends);
        Assert.Null(count.CountUpRoutine);
    }

    [Fact]
    public void AStoppedCountShowsItsTarget()
    {
        var shown = 0;
        var count = new CountUpForTextController(stage.Root);
        count.AddUpdateAction(number => shown = number);
        count.SetInitCount(500);
        count.SetLastCount(900);
        count.CountUpStart(60, () => log.Add("sound"), () => log.Add("end"));
        stage.Frames(10);
        count.StopCountUp();
        stage.Frames(90);
        Assert.Equal(900, shown);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void SlidersTellOfChangesAlone()
    {
        var slider = stage.Add(new Slider(10, isWhole: true) { Width = 200 });
        slider.Changed += value => log.Add($"{value}");
        slider.Value = 3.2f;
        slider.Value = 3;
        stage.Press(new(60, 0));
        stage.Frames(1);
        stage.Move(new(500, 0));
        stage.Frames(1);
        stage.Release(new(500, 0));
        slider.Most = 4;
        Assert.Equal(["3", "8", "10", "4"], log);
    }
}
