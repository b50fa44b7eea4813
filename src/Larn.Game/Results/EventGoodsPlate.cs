using System.Globalization;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Results;

/// <summary>Coins or tickets of an event: how many came, and how many there are now. 144 high.</summary>
internal sealed class EventGoodsPlate : Panel
{
    private readonly EventGoods goods;
    private readonly Label gain = new("", Skin.Title.In(Skin.RoseInk)) { Align = TextAlign.Right }, held = new("", Skin.Heading) { Align = TextAlign.Right };

    public EventGoodsPlate(EventGoods goods, float width)
    {
        this.goods = goods;
        Size = new(width, 144);
        var icon = new Image();
        icon.Show(Pictures.GetSign(goods.Sprite));
        Content =
        [
            icon.At(16, 16, 48, 48), new Label(goods.Name, Skin.Small).At(72, 10, 152, 28), gain.At(72, 36, width - 92, 40),
            new Label(goods.Rate > 1 ? Texts.Filled("EventAttributeBonus", ("Rate", goods.Rate.ToString("G7", CultureInfo.InvariantCulture))) : "", Skin.Note.In(Skin.GoodInk))
                .At(16, 72, width - 32, 24),
            new Label(Texts["ResultHeld"], Skin.Small.In(Skin.Mist)).At(16, 98, 80, 36), held.At(96, 98, width - 116, 36),
        ];
        Earn(0);
        Keep(0);
    }

    public void Earn(float part) => gain.Text = $"+{(int)Ease.Mix(goods.Base, goods.Total, part):N0}";

    public void Keep(float part) => held.Text = $"{(int)Ease.Mix(goods.Before, goods.After, part):N0}";
}
