/*
 * Lets the player choose how many of a boost item to use, and carries that out. Offer is the way
 * in: it shows the dialog, warns if another boost would end, and hands the chosen number to Use,
 * which sends the request and books the answer. While the dialog is open, ShowTime reckons the end
 * of the boost anew at each change of the number.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop.Boosts;

/// <summary>How many of an item to use at once, and what that brings.</summary>
internal sealed class BoostUse : DialogContent
{
    private const int Leap = 10;

    private readonly EventItemMaster item;
    private readonly Stepper count;
    private readonly Label time = new("", Skin.Title.In(Skin.GoodInk)) { Align = TextAlign.Right };

    private BoostUse(EventItemMaster item, int owned) : base("UseBoostItemDialog")
    {
        this.item = item;
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        Size = new(480, 296);
        // The range up to owned keeps the player from asking for more than they have, and needs
        // owned to be at least 1, which Offer checks.
        count = new((1, owned), 1, Leap);
        count.Changed += _ => ShowTime();
        Content =
        [
            new GoodsLine(EDataType.EventItem, item.Id).At(0, 0),
            new Label(Texts.Filled("BoostOwned", ("Count", owned)), Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(0, 108, 480, 28),
            count.At((480 - 364) / 2, 140, 364, 44),
            new Well().At(0, 208, 480, 88),
            new Label(Texts["BoostTime"], Skin.Strong).At(24, 208, 112, 44), time.At(136, 208, 320, 44),
            new Label(Texts["BoostGain"], Skin.Strong).At(24, 252, 200, 44),
            new Label(Gain(item), Skin.Title.In(Skin.GoodInk)) { Align = TextAlign.Right }.At(240, 252, 216, 44),
        ];
        // Set after ShowTime is attached to Changed, so that the change can fill in the time.
        count.Value = 1;
    }

    /// <summary>Whether the player has used some.</summary>
    public static async Task<bool> Offer(EventItemMaster item)
    {
        var owned = Player.Goods.Count(EDataType.EventItem, item.Id);
        if (owned < 1) return false;
        var dialog = new BoostUse(item, owned);
        if (await Dialogs.Show(dialog) != EAnswer.Yes) return false;
        var boost = Player.BoostData;
        boost.Calc();
        // An id of 0 or less counts as no boost. The same effect needs no warning either, because
        // its time is added to.
        var endsAnother = boost.BoostID.Value > 0 && boost.BoostID.Value != item.EffectId;
        if (endsAnother && !await Dialogs.Ask("UseBoostItemWarning", spends: true)) return false;
        await dialog.Use((int)dialog.count.Value);
        return true;
    }

    private async Task Use(int number)
    {
        var effects = (await Network.Change(new UseEventItemRequest(item.Id, number))).event_item_effect_data;
        // An answer without effects leaves the boost and the item count as they were, and no
        // closing message follows.
        if (effects is not [var effect, ..]) return;
        Player.BoostData.SetEventItemStatus(effect.expire, effect.effect_id, effect.effect_value);
        // Taken off only now that the server has answered, so a failed request costs no items
        // here.
        Player.Goods.Pay(EDataType.EventItem, number, item.Id);
        var words = new Data.TextReplacer().Add("Name", number == 1 ? item.ItemName : $"{item.ItemName}×{number:N0}")
            .Add("Time", GameTexts.GetUntilText(effect.expire)).Add("Gain", Gain(item));
        await Dialogs.Tell("UseBoostItemFinish", words);
    }

    private void ShowTime()
    {
        var boost = Player.BoostData;
        boost.Calc();
        // The same effect runs on from its present end, so two hours left are kept; another effect
        // starts from now.
        var start = boost.BoostID.Value == item.EffectId ? boost.Expire : Clock.Now;
        time.Text = GameTexts.GetUntilText(item.EndOf((int)count.Value, start, Tables.EventMaster.Search(item.EventId)!));
    }

    private static string Gain(EventItemMaster item)
    {
        // The parameter is in hundredths of a percent: 2000 gives 20, and 1250 gives 12, as the
        // division drops the rest. A missing or unreadable one gives 0.
        _ = int.TryParse(item.ProcData.FirstOrDefault()?.ProcParam, out var value);
        return $"＋{value / 100}％";
    }
}
