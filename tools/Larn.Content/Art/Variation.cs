using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>
/// One of a member's standing pictures: a face, and a pose for each temper; without one she stands as she likes best.
/// </summary>
public sealed record Variation(Expression Face, Pose? Lively = null, Pose? Gentle = null, Pose? Cool = null)
{
    /// <summary>Lines and scenes name them by number, from 1 on. In number 5 she is happiest.</summary>
    public static readonly Variation[] All =
    [
        new(Expression.Smile),
        new(Expression.Normal, Pose.Stand, Pose.Stand, Pose.Hip),
        new(Expression.Wink, Pose.Peace, Pose.Shush, Pose.Salute),
        new(Expression.Surprised, Pose.Spread, Pose.Cheeks, Pose.HairTuck),
        new(Expression.Laugh, Pose.Cheer, Pose.Heart, Pose.Peace),
        new(Expression.Sad, Pose.Clasp, Pose.Clasp, Pose.HairTuck),
        new(Expression.Angry, Pose.Fists, Pose.Hip, Pose.Cross),
        new(Expression.Shy, Pose.Cheeks, Pose.Clasp, Pose.Think),
        new(Expression.Gentle, Pose.Stretch, Pose.Curtsy, Pose.Stand),
        new(Expression.Bold, Pose.Point, Pose.Fists, Pose.Reach),
    ];

    public SKImage Draw(Member member) => Studio.Standing(member with { Pose = PoseOf(member.Bearing) ?? member.Pose }, Face);

    private Pose? PoseOf(Bearing bearing) => bearing switch { Bearing.Lively => Lively, Bearing.Gentle => Gentle, _ => Cool };
}
