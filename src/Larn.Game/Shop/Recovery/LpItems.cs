/*
 * Uses one LP item: it checks that there is room, shows the change and asks, and only then tells
 * the server. The player's goods and LP are brought up to date from there.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop.Recovery;

/// <summary>Items that give LP.</summary>
public static class LpItems
{
    /// <summary>Uses one, if the player agrees. False when none was used.</summary>
    public static async Task<bool> Use(ItemMaster item)
    {
        if (Player.NowLp.Value >= Player.MaxLp.Value)
        {
            await Dialogs.Tell("ShopCannotRecoveryLp");
            return false;
        }
        // These values are for the question only. With 3 items owned, it shows 3 turning into 2.
        var (owned, lp) = (Player.Goods.Count(EDataType.Item, item.Id), Player.NowLp.Value);
        var question = new BillDialog("MenuItemUseCheck",
            [new ChangeRow("LP", Mark.Lp, lp, lp + item.LpFor(Player.MaxLp.Value)), new ChangeRow(Texts["OwnNumber"], Mark.Items, owned, owned - 1)],
            new GoodsLine(EDataType.Item, item.Id));
        if (await Dialogs.Show(question) != EAnswer.Yes) return false;
        // The request comes before any change here: if it throws, the item is still counted and
        // the LP stay as they were.
        var answer = await Network.Change(new UseItemRequest(item.Id));
        Player.Goods.Pay(EDataType.Item, 1, item.Id);
        // The LP come from the server's answer and not from the sum in the question, as they may
        // have changed while the player was thinking.
        Player.SetLp(answer.after_lp, Player.MaxLp.Value, answer.lp_recover_date);
        await LpRecovery.TellOfGain(answer.before_lp, answer.after_lp);
        return true;
    }
}
