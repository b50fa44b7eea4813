/*
 * Asks whether to recover LP with items or with diamonds, over a line with the current LP. Each
 * tile stores its way and closes the dialog, and Ask returns the stored value. The dialog itself
 * spends nothing: the caller acts on the choice.
 */
using Larn.Game.Menu.Items;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Shop.Recovery;

/// <summary>
/// None is the default and means that the dialog ended without a choice.
/// </summary>
internal enum ELpWay { None, Items, Diamonds }

/// <summary>Item or diamonds?</summary>
internal sealed class LpWayDialog : DialogContent
{
    private const float TileWidth = 232, TileHeight = 152;

    private ELpWay choice;

    public LpWayDialog() : base("ShopLpEntranceDialog")
    {
        Size = new(480, 72 + TileHeight);
        var lp = new Label("", Skin.Title) { Align = TextAlign.Right };
        // This counts pieces and not kinds: 2 of one item and 3 of another show as ×5. The number
        // is taken once, when the dialog is made.
        var items = OwnedGoods.ForLp().Sum(static owned => owned.DataNum);
        Content =
        [
            new Well().At(0, 0, 480, 56), new Painted(Mark.Lp).At(20, 10, 36, 36), new Label(Texts["OwnLp"], Skin.Strong).At(72, 0, 200, 56),
            lp.At(300, 0, 160, 56),
            Way(ELpWay.Items, Icon.Gift, Skin.Good, "LpByItems", $"×{items:N0}", 0),
            Way(ELpWay.Diamonds, Icon.Gem, Skin.Violet, "LpByDiamonds", $"{Tables.DefineMaster.LpRecoverConsumeDiamondNum:N0}", TileWidth + Skin.Gap),
        ];
        // The label follows the LP while the dialog is open. AddTo ties the subscription to the
        // dialog, so that it doesn't outlive it.
        Player.NowLp.Subscribe(now => lp.Text = $"{now:N0} / {Player.MaxLp.Value:N0}").AddTo(this);
    }

    public async Task<ELpWay> Ask()
    {
        await Dialogs.Show(this);
        return choice;
    }

    private MenuTile Way(ELpWay way, Icon icon, SkiaSharp.SKColor color, string textId, string number, float x)
    {
        var tile = new MenuTile(Texts[textId], icon, color, TileWidth, TileHeight)
        {
            Clicked = () =>
            {
                // The way is stored before Answer ends the dialog, because Ask reads it right
                // after.
                choice = way;
                Answer(EAnswer.None);
            },
        };
        tile.Add(new Label(number, Skin.OnPicture(20)) { Align = TextAlign.Right }).At(0, 8, TileWidth - Skin.Gap, 32);
        return tile.At(x, 72);
    }
}
