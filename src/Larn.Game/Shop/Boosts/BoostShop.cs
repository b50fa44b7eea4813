using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop.Boosts;

/// <summary>The items that lift what lives earn for the running event, from anywhere.</summary>
public static class BoostShop
{
    /// <returns>Ends when the player may ask again.</returns>
    public static async Task Open()
    {
        if (CurrentEvent.GetNowEventMaster() is not { } running)
        {
            await Dialogs.Tell("EndEventPeriod");
            HomeScene.Open();
            return;
        }
        var sold = (await Network.Send(new GetItemShopRequest(running.Id)).Blocking(0)).product_data;
        await RunningBoost.Load().Blocking(0);
        var offers = BoostOffer.List(running.Id, sold, Tables, Clock.Now, static item => Player.Goods.Count(EDataType.EventItem, item));
        var list = Dialogs.Show(new BoostList(offers));
        await HelpPages.Explain(EHelpPages.OutGameBoostItem);
        await list;
    }
}
