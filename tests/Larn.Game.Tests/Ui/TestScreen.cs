using Larn.Game.Ui;

namespace Larn.Game.Tests.Ui;

/// <summary>A screen that takes a tenth of a second to come and go, or none.</summary>
internal sealed class TestScreen : View
{
    public TestScreen(string name, bool moves = true)
    {
        Name = name;
        if (moves) Animator.State("Show", 0.1f).State("Hide", 0.1f);
    }
}
