/*
 * Checks the helpers that wait for animations and for several actions. AnimationSteps runs as a
 * coroutine on a node and calls finish when its node's animation ends, is stopped or goes out of
 * sight; AllDone calls its event once the actions it handed out have been called. The callbacks
 * write to the shared log, which the tests read after stepping time.
 */
using Larn.Game.Ui;
using Larn.Platform;

namespace Larn.Game.Tests.Ui;

public sealed class AnimationStepsTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly List<string> log = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AnimationsEndByThemselvesOrAtATap()
    {
        var nodes = Enumerable.Range(0, 3).Select(_ => stage.Add(new Node())).ToArray();
        // Enter lasts a second and copies its progress to X, so X is 1 only at the end of the
        // animation.
        foreach (var node in nodes) node.Animator.State("Wait").State("Enter", 1, t => node.X = t).On("enter", "Enter");
        var controllers = nodes.Select(static node => new AnimationSteps(node, "enter")).ToArray();
        nodes[0].Run(controllers[0].PlayWaitForAnimation(finish: () => log.Add("first")));
        stage.Seconds(0.9);
        Assert.Empty(log);
        stage.Seconds(0.2);
        nodes[1].Run(controllers[1].PlayWaitForAnimation(finish: () => log.Add("second")));
        stage.Seconds(0.2);
        // By now the first has ended by itself, the second is 0.2 seconds into its animation and
        // the third was never started. Stopping brings all three to their last state, so X is 1
        // for each.
        nodes[2].Run(AnimationSteps.StopAnimationWaitCoroutine(controllers, () => log.Add("all")));
        stage.Frames(3);
        // Sorted, as the test doesn't settle which callback of the same frames comes first.
        Assert.Equal(["all", "first", "second"], log.Order(StringComparer.Ordinal));
        Assert.All(nodes, static node => Assert.Equal(1, node.X));
    }

    [Fact]
    public void NothingWaitsForANodeThatIsGoneFromSight()
    {
        var node = stage.Add(new Node());
        node.Animator.State("Wait").State("Enter", 1).On("enter", "Enter");
        // The wait runs on another node, so hiding the animated one doesn't hide the node that
        // carries the wait.
        stage.Add(new Node()).Run(new AnimationSteps(node, "enter").PlayWaitForAnimation(finish: () => log.Add("end")));
        stage.Frames(5);
        // The animation is only five frames into its second, so "end" can come from nothing but
        // this.
        node.Active = false;
        stage.Frames(2);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void SeveralThingsAreDoneWhenTheLastIs()
    {
        var check = new AllDone { OnCompleteEvent = () => log.Add("done") };
        var (first, second) = (check.CreateAction(), check.CreateAction());
        first();
        // The same action called twice counts once; otherwise the event would fire before second
        // is called.
        first();
        Assert.Empty(log);
        second();
        Assert.Equal(["done"], log);
        var late = check.CreateAction();
        check.Reset();
        check.OnCompleteEvent = () => log.Add("again");
        // Made before Reset, this action no longer counts, so "again" is never logged.
        late();
        Assert.Single(log);
    }
}
