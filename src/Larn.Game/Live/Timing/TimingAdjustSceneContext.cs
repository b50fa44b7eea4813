using Larn.Game.Core;

namespace Larn.Game.Live.Timing;

/// <summary>Where the player came from and goes back to.</summary>
public sealed class TimingAdjustSceneContext(ESceneType preSceneType, int preScreenType, ScenePopContextBase? popContext) : SceneContext
{
    public ESceneType PreSceneType { get; } = preSceneType;
    public int PreScreenType { get; } = preScreenType;
    public ScenePopContextBase? PopContext { get; } = popContext;
}
