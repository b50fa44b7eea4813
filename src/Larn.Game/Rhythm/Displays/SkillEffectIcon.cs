/*
 * Takes one disc through fade-in, stay and fade-out by itself once Enter is called, with Pose
 * setting opacity and size from each state's progress.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Lights up for a moment when a skill had a part in a judgement.</summary>
public sealed class SkillEffectIcon : Node
{
    public const float Diameter = 32;

    public SkillEffectIcon(string icon)
    {
        var mark = SkillMark.Of(icon);
        Size = new(Diameter);
        Touchable = false;
        Add(new IconDisc(mark.Icon, mark.Color, Diameter, hasRim: true));
        Animator
            .State("Hidden", pose: _ => Pose(0))
            .State("Enter", 0.15f, Pose, next: "Loop")
            .State("Loop", 0.8f, next: "Exit")
            .State("Exit", 0.2f, t => Pose(1 - t), next: "Hidden");
    }

    /// <summary>
    /// "Exit" doesn't count as shown, so Enter during the fade-out starts the icon afresh.
    /// </summary>
    public bool IsShow => Animator.Current() is "Enter" or "Loop";

    public void Enter()
    {
        // While the icon is lit, another call neither restarts nor prolongs it.
        if (!IsShow) Animator.Play("Enter");
    }

    private void Pose(float t)
    {
        Alpha = t;
        Scale = new(Ease.Mix(0.5f, 1, Ease.OutBack(t)));
    }
}
