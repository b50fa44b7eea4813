/*
 * Makes one standing picture for each entry of Roles, taking the member from the cast and giving
 * her the pose and face set there.
 */
using Larn.Content.Art;
using Larn.Content.Build;

namespace Larn.Content.Pictures;

/// <summary>One member of each group, as they stand on the title from left to right.</summary>
public sealed class TitleSteps(Cast cast)
{
    /// <summary>
    /// The order is that of the file numbers: member 17 becomes title_01 and member 13 title_05.
    /// </summary>
    private static readonly (int Member, Pose Pose, Expression Face)[] Roles =
    [
        (17, Pose.Microphone, Expression.Smile), (9, Pose.Wave, Expression.Smile), (1, Pose.Microphone, Expression.Smile),
        (5, Pose.Wave, Expression.Laugh), (13, Pose.Peace, Expression.Wink),
    ];

    public IEnumerable<Step> All() => Roles.Select((role, place) =>
    {
        var member = cast.Members[role.Member] with { Pose = role.Pose };
        return new Step($"title/{place + 1}", ["tools/Larn.Content/Art"], output =>
            output.Write($"app/Images/title_{place + 1:D2}.png", Studio.Standing(member, role.Face))) { Data = (member, role.Face) };
    });
}
