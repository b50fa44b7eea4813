/*
 * Creates an indicator for each name, lights them by their index in that order, and lets the lit
 * ones glide together.
 */
using Larn.Platform;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Indicators above one another; those that show close up.</summary>
public sealed class SkillEffectIcons : Node
{
    private const float Step = SkillEffectIcon.Diameter + 6;

    private readonly SkillEffectIcon[] icons;

    public SkillEffectIcons(params string[] names)
    {
        icons = Array.ConvertAll(names, name => Add(new SkillEffectIcon(name)));
        Touchable = false;
    }

    public void Enter(int index) => icons[index].Enter();

    protected override void Update()
    {
        var place = 0f;
        foreach (var icon in icons)
        {
            if (!icon.IsShow) continue;
            // Closes a quarter of the gap each frame: from 0 towards -38 it goes to -9.5, then
            // -16.6.
            icon.Y += (place - icon.Y) * 0.25f;
            place -= Step;
        }
    }
}
