using Larn.Game.Core;

namespace Larn.Game.Gacha;

public sealed class GachaSceneContext : SceneContext
{
    /// <summary>The gacha to show first.</summary>
    public int GachaId { get; set; }
}
