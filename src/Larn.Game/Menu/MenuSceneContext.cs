using Larn.Game.Core;

namespace Larn.Game.Menu;

/// <summary>Back to a screen of the menu that the player left for a while.</summary>
public sealed class MenuSceneContext(int preScreenType, ScenePopContextBase? popContext) : SceneContext
{
    public int PreScreenType { get; } = preScreenType;
    public ScenePopContextBase? PopContext { get; } = popContext;
}
