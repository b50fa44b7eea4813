/*
 * Carries two fixed values for a story scene: the kind of story to play, and whether the tutorial
 * step needs updating.
 */
using Larn.Game.Core;

namespace Larn.Game.Story;

/// <summary>Which story plays.</summary>
public sealed class AdventureSceneContext(AdventureSceneContext.AdventureType type, bool needUpdateTutorialStep) : SceneContext
{
    public enum AdventureType { LiveEnd, Event, TutorialBegin, TutorialEnd }

    public AdventureType PlayAdventureType { get; } = type;
    public bool NeedUpdateTutorialStep { get; } = needUpdateTutorialStep;
}
