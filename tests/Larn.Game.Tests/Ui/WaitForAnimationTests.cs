/*
 * Checks that a routine waiting for an animation goes on when the animation ends or its node is
 * hidden. The constructor sets the trigger and starts the routine, and the tests move the time:
 * Enter takes 1 second, so the wait lasts at 0.9 and is over at 1.1.
 */
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Tests.Ui;

public sealed class WaitForAnimationTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly Node node;
    private bool isOver;

    public WaitForAnimationTests()
    {
        node = stage.Add(new Node());
        node.Animator.State("Wait").State("Enter", 1).On("enter", "Enter");
        node.Animator.Trigger("enter");
        // Runs on a second node, which stays active when the watched one is hidden.
        stage.Add(new Node()).Run(Steps());

        IEnumerable<Wait?> Steps()
        {
            yield return new WaitForAnimation(node, isWaitForNextAnimation: true);
            isOver = true;
        }
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EndsWithTheAnimationThatWasAskedFor()
    {
        stage.Seconds(0.9);
        Assert.False(isOver);
        stage.Seconds(0.2);
        Assert.True(isOver);
    }

    [Fact]
    public void NothingWaitsForANodeThatIsGoneFromSight()
    {
        stage.Frames(5);
        node.Active = false;
        stage.Frames(2);
        Assert.True(isOver);
    }
}
