/*
 * Sells LP for diamonds, refusing when the player is at the maximum or above, so nothing is paid
 * for then.
 */
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>LP for diamonds.</summary>
public sealed class RecoveryRules
{
    public RecoverLpResponse RecoverLp(RecoverLpRequest request, Player player)
    {
        var profile = player.Profile;
        var before = profile.now_lp;
        if (before >= profile.max_lp) throw new GameError("LpIsFull");
        player.Goods.PayDiamonds(player.Tables.Define(EDefine.DiamondLpRecover, 50));
        // A full maximum is added, not set: 30 of 100 becomes 130, above the maximum.
        profile.now_lp += profile.max_lp;
        return new(before, profile.now_lp, profile.max_lp, profile.lp_recover_date, profile.paid_diamond, profile.free_diamond);
    }
}
