using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data;

/// <summary>Questions to the masters that several screens ask.</summary>
public static class GameDataExtensions
{
    /// <summary>The file that the server names for a thing of the game.</summary>
    public static ResourceMaster? Search(this MasterData<ResourceMaster> resources, EResourceType type, int subId) =>
        Tables.ResourceMasterKeyDictionary.TryGetValue((type, subId), out var id) ? resources.Search(id) : null;

    /// <summary>Whether new players can still choose the member; one who has graduated wears her standard costume.</summary>
    public static bool CheckGraduateGirl(int girlId) => Tables.UnitMaster.Masters.Any(unit => unit.GirlId == girlId && unit.InitialSelect == 1);
}
