/*
 * Shows one kind of event goods as two numbers that EventScreen moves in two passes: Earn takes
 * the gain from Base to Total, then Keep takes the holding from Before to After. Both set the
 * value outright from a part between 0 and 1, so repeated calls do not add up. The constructor
 * already shows both starting values.
 */
using System.Globalization;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;

namespace Larn.Game.Results;

/// <summary>Coins, tickets or tokens of an event: how many came, and how many there are now. 144 high.</summary>
internal sealed class EventGoodsPlate : Panel
{
    private readonly EventGoods goods;
    private readonly Amount gain, held;

    public EventGoodsPlate(EventGoods goods, float width)
    {
        this.goods = goods;
        Size = new(width, 144);
        gain = new Amount(Skin.Title.In(Skin.RoseInk), goods.Base, "+");
        held = new Amount(Skin.Heading, goods.Before);
        // The invariant culture keeps the decimal point in every language, so 1.5 never turns into
        // 1,5.
        var rate = goods.Rate.ToString("G7", CultureInfo.InvariantCulture);
        // A plate that has the whole width needs one line less.
        var (nameTop, nameHeight, gainTop) = width > 300 ? (16, 48, 20) : (10, 28, 36);
        var icon = new Image();
        icon.Show(Pictures.GetGoods(goods.Icon));
        Content =
        [
            icon.At(16, 16, 48, 48), new Label(goods.Name, Skin.Small).At(72, nameTop, 152, nameHeight), gain.At(72, gainTop, width - 92, 40),
            new Label(Texts.Filled("EventAttributeBonus", ("Rate", rate)), Skin.Note.In(Skin.GoodInk)) { Active = goods.Rate > 1 }
                .At(16, 72, width - 32, 24),
            new Label(Texts["ResultHeld"], Skin.Small.In(Skin.Mist)).At(16, 98, 80, 36), held.At(96, 98, width - 116, 36),
        ];
    }

    public void Earn(float part) => gain.Value = Ease.Mix(goods.Base, goods.Total, part);

    /// <summary>
    /// After is capped, so the count may end below Before + Total.
    /// </summary>
    public void Keep(float part) => held.Value = Ease.Mix(goods.Before, goods.After, part);
}
