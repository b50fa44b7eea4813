/*
 * Keeps which gacha tabs the player has seen and for which types effects are skipped. A gacha is
 * new while its table entry is shown and its id is not yet in SeenTabs.
 */
using Larn.Game.Data.Records;
using Larn.Protocol.Masters;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class GachaMemory : FeatureMemory
{
    /// <summary>Gachas whose tab the player has seen.</summary>
    [Key("GachaTabNewIconInfo")]
    public List<int> SeenTabs { get; set; } = [];
    [Key("EffectSkipFlgDict")]
    public Dictionary<EGachaType, bool> SkipsEffects { get; set; } = [];

    public bool IsNew(GachaMaster gacha) =>
        Tables.GachaNewMaster.Search(gacha.Id)?.IsShown(Clock.Now) == true && !SeenTabs.Contains(gacha.Id);

    public void See(GachaMaster gacha)
    {
        // Keeps ids from entering twice and saves nothing without need.
        if (!IsNew(gacha)) return;
        SeenTabs.Add(gacha.Id);
        Memory.Save();
        BottomBar.UpdateNewBadgeGachaScene();
    }
}
