/*
 * Shows the effect and remaining time of the player's event boost, and opens the boost shop when
 * tapped. Its labels follow two streams of BoostData, while Update has BoostData recalculate.
 * AddTo ends both subscriptions with the panel.
 */
using Larn.Game.Data.Records;
using Larn.Game.Shop.Boosts;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Events;

/// <summary>What an event item adds to the points, and for how long. A tap leads to the items. 184 x 44.</summary>
public sealed class BoostPanel : Pressable
{
    public BoostPanel()
    {
        Size = new(184, 44);
        Clicked = static () => _ = BoostShop.Open();
        var (effect, time) = (new Label("", new TextStyle(16, Skin.GoldLight)), new Label("", new TextStyle(16, Skin.White)));
        Content = [new Glass(22).Fill(), new IconDisc(Icon.Bolt, Skin.Gold, 32).At(6, 6), effect.At(46, 1, 128, 22), time.At(46, 20, 128, 22)];
        var boost = Player.BoostData;
        boost.BoostTime.Subscribe(seconds => time.Text = BoostData.GetBoostTime(seconds)).AddTo(this);
        // An id below 1 means no boost. BuffValue is read only when BoostID sends a value, so a
        // change in it alone doesn't redraw the text.
        boost.BoostID.Subscribe(id =>
            effect.Text = id < 1 ? Texts["BoostUnused"] : Texts.Filled("BoostEffect", ("Percent", boost.BuffValue))).AddTo(this);
    }

    protected override void Update()
    {
        base.Update();
        Player.BoostData.Calc();
    }
}
