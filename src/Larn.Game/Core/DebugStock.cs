using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Core;

/// <summary>What a generous server gives to developers.</summary>
public static class DebugStock
{
    /// <summary>As many cards as the fullest box there may be.</summary>
    public static async Task FillBox()
    {
        var gift = await Network.Send(new DebugRequest((int)EDebug.FullBox));
        foreach (var card in gift.unit_data) Player.UnitStructure[card.unit_structure.user_unit_id] = card.unit_structure;
        Player.UserGameStructure.unit_max_num = Math.Max(Player.UserGameStructure.unit_max_num, Player.UnitStructure.Count);
    }
}
