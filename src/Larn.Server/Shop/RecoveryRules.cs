/*
 * Refills a player's LP for diamonds or for one recovery item. Both requests go the same way:
 * refuse when LP has reached its maximum, take the payment, add the LP to what is left, and answer
 * with the amounts before and after.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Shop;

/// <summary>LP for diamonds or an item. They may go beyond what comes back by itself.</summary>
public sealed class RecoveryRules
{
    public RecoverLpResponse RecoverLp(RecoverLpRequest request, Player player)
    {
        var profile = player.Profile;
        CheckRoom(player);
        player.Goods.PayDiamonds(player.Tables.Define(EDefine.DiamondLpRecover, int.MaxValue));
        var before = profile.now_lp;
        // The whole maximum is added without a cap: 30 of 100 becomes 130, and CheckRoom then
        // refuses until LP is below 100 again.
        profile.now_lp += profile.max_lp;
        return new(before, profile.now_lp, profile.max_lp, profile.lp_recover_date, profile.paid_diamond, profile.free_diamond);
    }

    public UseItemResponse UseItem(UseItemRequest request, Player player)
    {
        var profile = player.Profile;
        // An unknown id and an item of another type end in the same error, before anything is
        // paid.
        if (player.Tables.Of<ItemMaster>().Search(request.item_id) is not { ItemType: EItemType.Recover } item) throw new GameError();
        CheckRoom(player);
        player.Goods.Pay(EDataType.Item, 1, item.Id);
        var before = profile.now_lp;
        profile.now_lp += item.LpFor(profile.max_lp);
        return new(before, profile.now_lp, profile.lp_recover_date);
    }

    private static void CheckRoom(Player player)
    {
        if (player.Profile.now_lp >= player.Profile.max_lp) throw new GameError("LpIsFull");
    }
}
