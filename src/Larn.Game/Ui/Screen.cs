using Larn.Platform.Animation;

namespace Larn.Game.Ui;

/// <summary>
/// A scene's screen with the usual motion: it rises into its place and sinks back out of sight. What stays behind it belongs to
/// the scene.
/// </summary>
public abstract class Screen : View
{
    protected Screen() => Animator.State("Show", Skin.InSeconds, t => Pose(Ease.OutQuint(t))).State("Hide", Skin.OutSeconds, t => Pose(1 - t));

    /// <summary>Takes the way back for itself; false when the screen is to be left.</summary>
    public virtual bool GoBack() => false;

    private void Pose(float part) => (Alpha, Y) = (part, Skin.SlideIn * (part - 1));
}
