/*
 * A button that tells how many cards a draw gives and what it costs. The constructor picks the
 * words and the kind of money from the offer, and OnStarted lays the parts out, because the owner
 * sets size and enabled state only after construction.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>So many cards for so much.</summary>
internal sealed class DrawButton : Button
{
    private readonly DrawOffer offer;
    private readonly Label count, price;
    private readonly Painted pill = new(), mark;

    /// <summary>As many as the player can pay for, which is none at present.</summary>
    private readonly bool isOpenEnded;

    public DrawButton(DrawOffer offer, bool isMain) : base("", isMain ? ButtonKind.Primary : ButtonKind.Secondary)
    {
        this.offer = offer;
        Sound = Core.Audio.SoundManager.ESeTable.se_menu_button_decide01;
        // Medals for fewer than two cards make it open-ended: at 200 each, 150 medals give Number
        // 0 and 300 give 1, and both show the general text instead of a count.
        isOpenEnded = offer.Play == EGachaPlay.Ten && offer.Number < 2;
        var text = offer.Play == EGachaPlay.Day ? Texts["GachaDay"]
            : isOpenEnded ? Texts["GachaMany"]
            : Texts.Filled("GachaTimes", ("Count", Math.Max(1, offer.Number)));
        count = new(text, Skin.Strong) { Align = TextAlign.Centre };
        price = new($"{offer.Price:N0}", Skin.OnRose(22)) { Align = TextAlign.Right };
        mark = new(offer.Money == EDataType.Medal ? Mark.Medal : Mark.Diamond);
        Content = [count, pill, mark, price];
    }

    /// <summary>What the last card is at least.</summary>
    public string Promise
    {
        set => Add(new Badge(value, Skin.Rgb(0xD98A00))).Around(Width / 2, 0);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        // At a height of 44 the small measures apply, at 84 the large ones.
        var (isMain, isSmall) = (Kind == ButtonKind.Primary, Height < 72);
        count.Style = !IsEnabled ? new TextStyle(isSmall ? 20 : 36, ButtonFace.DisabledInk)
            : isMain ? Skin.OnRose(36) : new TextStyle(isSmall ? 20 : 36, Skin.Ink);
        pill.Look = new Plain(isMain ? Skin.Rgb(0x8A1F4A).Fade(0.45f) : Skin.Plum, 20);
        // For a large button of 352 by 84 the middle is 40 and the pill starts at 352 - 120 - 24 =
        // 208, 20 from the top. The mark is 28 wide at 216, and the price has 120 - 40 - 14 = 66
        // left.
        var (width, height, middle) = (isSmall ? 72 : 120, isSmall ? 32 : 40, Height / 2 - 2);
        var hasPrice = offer.Price > 0 && !isOpenEnded;
        var left = Width - width - (isSmall ? 14 : 24);
        // Without a price the count takes the room of the pill too.
        count.At(isSmall ? 16 : 24, 0, hasPrice ? left - (isSmall ? 20 : 32) : Width - 48, Height - 4);
        pill.At(left, middle - height / 2, width, height);
        mark.At(left + 8, middle - (height - 12) / 2, height - 12, height - 12);
        price.At(left + height, middle - height / 2, width - height - 14, height);
        if (offer.IsPaid) Add(new Badge(Texts["GachaPaid"], Skin.Violet)).Around(Width - 40, -4);
        foreach (var part in new Node[] { pill, mark, price }) part.Active = hasPrice;
    }
}
