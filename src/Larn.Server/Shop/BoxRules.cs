/*
 * Sells a larger card box for diamonds by raising unit_max_num, the limit that taking cards is
 * measured against.
 */
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Shop;

/// <summary>Room for more cards.</summary>
public sealed class BoxRules
{
    public ExpandUnitResponse ExpandUnit(ExpandUnitRequest request, Player player)
    {
        var (profile, tables) = (player.Profile, player.Tables);
        if (profile.unit_max_num >= tables.Define(EDefine.MaxUnitNum)) throw new GameError("BoxIsLargest");
        // A price missing from the tables becomes int.MaxValue rather than 0, so the room isn't
        // given away.
        player.Goods.PayDiamonds(tables.Define(EDefine.DiamondUnit, int.MaxValue));
        profile.unit_max_num += tables.Define(EDefine.AddUnitNum);
        return new(profile.unit_max_num, profile.paid_diamond, profile.free_diamond);
    }
}
