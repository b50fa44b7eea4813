/*
 * Places five pictures by a fixed table and lets them bob up and down. The constructor makes one
 * image per table row, and LateUpdate sets their positions each frame by the same index, so images
 * and rows must keep the same order.
 */
using System.Numerics;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Title;

/// <summary>One member of each group, breathing, with the leader in front.</summary>
public sealed class TitleCast : Node
{
    private const float BreathSeconds = 3, Breath = 4;

    /// <summary>From the back to the front.</summary>
    private static readonly (int Picture, Vector2 Place, float Scale)[] Places =
    [
        (1, new(-486, 262), 0.74f), (5, new(478, 262), 0.74f), (2, new(-272, 300), 0.80f), (4, new(268, 300), 0.80f), (3, new(0, 346), 0.88f),
    ];

    private readonly Image[] members;

    public TitleCast()
    {
        Fill();
        members = [.. Places.Select(static place => new Image { Size = new(600, 900), Pivot = Anchors.Top, Scale = new(place.Scale) })];
        foreach (var (member, place) in members.Zip(Places))
        {
            Add(member);
            member.Show(Pictures.Get($"Images/title_{place.Picture:D2}"));
        }
    }

    protected override void LateUpdate()
    {
        for (var i = 0; i < members.Length; i++)
        {
            // One breath takes 3 seconds and moves 4 units either way; each image is 0.23 of a
            // breath, or 0.69 seconds, ahead of the one before.
            var breath = Breath * MathF.Sin(((float)Stage.Time.Now / BreathSeconds + i * 0.23f) * MathF.Tau);
            members[i].Position = Places[i].Place + new Vector2(0, breath);
        }
    }
}
