/*
 * Asks for consent to one draw and shows the money before and after it. Title and text come from
 * the type of the gacha, with name, count and price filled in. On consent OnAgreed runs the given
 * action; Draws.Ask starts its request there and sees by it whether the player agreed.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>What a draw costs and what will be left.</summary>
internal sealed class DrawDialog : DialogContent
{
    private const float RowWidth = 480;

    private readonly Action agreed;

    /// <param name="agreed">Runs at the tap already, while the dialog is on its way out.</param>
    public DrawDialog(DrawOffer offer, Action agreed) : base(offer.Money == EDataType.Medal ? "MedalGacya_Dialog" : "BuyDiaDialog")
    {
        this.agreed = agreed;
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        // The price goes in under both names, so a text may use either.
        var words = new TextReplacer().Add("Team", offer.Gacha.GachaName).Add("Count", offer.Number)
            .Add("Dia", offer.Price).Add("Medal", offer.Price);
        var id = $"{offer.Gacha.GachaType}Gacha";
        // A paid draw changes the body alone; the title still comes from the type.
        var text = Texts.Of(offer.IsPaid ? "Paid10Gacha" : id, TextTable.Body);
        var (name, mark) = offer.Money switch
        {
            EDataType.Medal => (Texts["Medal"], Mark.Medal),
            EDataType.PaidDiamond => (Texts["PaidDiamond"], Mark.Diamond),
            _ => (Texts["Diamond"], Mark.Diamond),
        };
        Size = new(RowWidth, 176);
        Content =
        [
            new Label(words.Replace(Texts[id]), Skin.Heading.In(Skin.RoseInk)) { Align = TextAlign.Centre }.At(0, 0, RowWidth, 32),
            new Label(words.Replace(text), Skin.Body) { Align = TextAlign.Centre }.At(0, 44, RowWidth, 36),
            new Well().At(0, 104, RowWidth, 72),
            new ChangeRow(name, mark, offer.Owned, offer.Owned - offer.Price, RowWidth - 48).At(24, 112),
        ];
        // Free diamonds stand for both kinds, so this draw gets one more line. The height becomes
        // 176 + 36 = 212, just where that line ends: 188 + 24.
        if (offer.Money != EDataType.FreeDiamond) return;
        Height += 36;
        Add(new Label(Texts.Of("BuyDiaDialog", TextTable.SubTitle), Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }).At(0, 188, RowWidth, 24);
    }

    protected internal override void OnAgreed() => agreed();
}
