/*
 * Takes the player from a won prize to a mail address kept by the server. Open first offers the
 * known address, if there is one, then repeats typing and confirming until the player agrees or
 * gives up.
 */
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home.Prizes;

/// <summary>A prize that the player has won, and the address for it.</summary>
/// <param name="address">Empty until there is one.</param>
internal sealed class WonPrize(EventMaster won, int prizeId, string address)
{
    /// <summary>
    /// A prize id that isn't in the table also counts as drawn, since null differs from Certainty.
    /// </summary>
    private bool IsDrawn => Tables.RealGoodsMaster.Search(prizeId)?.RealGoodsType != ERealGoodsType.Certainty;

    public async Task Open()
    {
        // It outlives each round, so an address that the player declines to confirm stands in the
        // next dialog, ready to be corrected.
        var typed = address;
        if (address != "" && await Confirm("MailAddressKnown", address)) return;
        do
        {
            var until = GameTexts.GetUntilText(won.PrizesEnd(Tables.DefineMaster));
            var about = Texts.Filled(IsDrawn ? "MailAddressDrawn" : "MailAddressWon", ("Event", won.EventName), ("Until", until));
            var dialog = new AddressDialog(about, typed);
            if (await Dialogs.Show(dialog) != EAnswer.Yes) return;
            typed = dialog.Address;
        }
        while (!await Confirm("CheckMailAddress_Dialog", typed));
        // The address is kept only after the request has come back; if that throws, the old one
        // stays.
        await Network.Send(new SetEventMailRequest(won.Id, typed)).Blocking();
        address = typed;
        await Dialogs.Tell("EventAdressCompleted");
    }

    private static Task<bool> Confirm(string textId, string shown) => Dialogs.Ask(textId, new TextReplacer().Add("Address", shown));
}
