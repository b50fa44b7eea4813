/*
 * Draws one offer as a pressable tile with its picture, name, times taken, term, price and
 * description. All of it is laid out once in the constructor from the given Offer, so a changed
 * offer needs a new plate. One that is sold out gets a veil and a tag and no longer reacts to
 * presses.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Offers;

/// <summary>What can be had, how often still, and its price. 572 x 176.</summary>
internal sealed class OfferPlate : Pressable
{
    private readonly Painted face = new(new Plain(Skin.Well, Skin.TileRadius));

    public OfferPlate(Offer offer)
    {
        Size = new(572, 176);
        // Built ahead of Content because its width places the description: two costs of 126 and a
        // gap of 8 make 260, so the text starts at 424 and is 124 wide, ending at 548.
        var costs = new Row { Spacing = 8, Content = offer.Costs.Select(static cost => cost.Draw()) };
        Content =
        [
            face.Fill(), new RewardPicture(offer.Goods, 112).At(20, 32),
            new Label(offer.Name, Skin.Heading with { Size = 24 }).At(152, 20, 396, 36),
            new Label(Texts["OfferTaken"], Skin.Small.In(Skin.Mist)).At(152, 60, 120, 32),
            new Label(offer.Most == 0 ? Texts["OfferUnlimited"] : $"{offer.Taken:N0}/{offer.Most:N0}", Skin.Strong).At(276, 60, 72, 32),
            new Label(offer.Term, Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right }.At(348, 60, 200, 32),
            costs.At(152, 108),
            new Label(offer.About, Skin.Note) { Wraps = true, Pitch = 1.35f }.At(164 + costs.Width, 104, 384 - costs.Width, 56),
        ];
        // The veil and then the tag are added after Content, so that they lie over it.
        if (!offer.IsSoldOut) return;
        Interactive = false;
        Add(new Painted(new Plain(Skin.Cream.Fade(0.7f), Skin.TileRadius)) { Solid = true }).Fill();
        Add(new Tag(Texts["OfferSoldOut"], Skin.Mist, Icon.Check)).Around(Width - 72, 28);
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        face.Tint = shade;
    }
}
