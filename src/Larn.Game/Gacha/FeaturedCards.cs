/*
 * Shows up to three cards as a fan that opens once and then sways. The constructor picks the
 * cards, first those featured, else the likeliest ones, and makes a view for each. Spread moves
 * them sideways during the tween while Update alone sets their height, so the two movements don't
 * disturb each other. Index 0 is the large card in the middle, 1 stands left and 2 right.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using SkiaSharp;

namespace Larn.Game.Gacha;

/// <summary>A fan of the cards that a gacha is about; of one without any, those that come most often.</summary>
internal sealed class FeaturedCards : Pressable
{
    private const float Large = 280, Small = 236, Apart = 196, Lean = 8, SwaySeconds = 3, Sway = 4;

    private readonly Node[] cards;

    public FeaturedCards(GachaMaster gacha, GachaOdds odds)
    {
        // Featured cards missing from the table drop out before Take, so they don't use up one of
        // the three places.
        UnitMaster[] shown = [.. gacha.PickupData.OrderBy(static card => card.Disporder)
            .Select(static card => Tables.UnitMaster.Search(card.UnitId)).OfType<UnitMaster>().Take(3)];
        // Must come before the fallback below fills shown: only featured cards make the fan
        // pressable.
        Interactive = shown.Length > 0;
        if (shown.Length == 0) shown = [.. odds.Usual.OrderByDescending(static share => share.Chance).Select(static share => share.Card).Take(3)];
        // The side cards stand 196 from the middle and are 236 wide, which makes 2 * 196 + 236 =
        // 628.
        Size = new(2 * Apart + Small, TallCard.HeightOf(Large));
        cards = [.. shown.Select(static (card, i) => Make(card, i))];
        // Added from last to first, so that the middle card ends up in front.
        foreach (var card in cards.Reverse()) Add(card);
        this.Tween("enter", Skin.TurnSeconds + 0.1f, Spread);
        // Gathers the cards, unseen, until the tween moves them.
        Spread(0);
    }

    private static Painted Make(UnitMaster card, int place)
    {
        var width = place == 0 ? Large : Small;
        var view = new Painted { Size = new(width, TallCard.HeightOf(width)), Touchable = false };
        var lean = place switch { 0 => 0, 1 => -Lean, _ => Lean };
        // The view stays empty until its picture has loaded.
        view.WhenLoaded(Pictures.GetCard(card.Id, "m"), picture => view.Look = new LeaningCard(picture, card, lean));
        return view;
    }

    /// <summary>
    /// At part 0.5 the cards are fully visible already, but the side ones are only 98 of 196 out.
    /// </summary>
    private void Spread(float part)
    {
        for (var i = 0; i < cards.Length; i++)
            (cards[i].X, cards[i].Alpha) = (i switch { 0 => 0, 1 => -Apart, _ => Apart } * part, Math.Min(1, part * 2));
    }

    protected override void Update()
    {
        base.Update();
        // Each card swings by 4 once in three seconds, 0.3 of a turn apart from its neighbour; the
        // side cards rest 14 higher.
        for (var i = 0; i < cards.Length; i++)
            cards[i].Y = (i == 0 ? 0 : -14) + Sway * MathF.Sin(((float)Stage.Time.Now / SwaySeconds + i * 0.3f) * MathF.Tau);
    }

    /// <summary>Leaning is costly, so it is drawn once.</summary>
    private sealed record LeaningCard(Picture Picture, UnitMaster Card, float Degrees) : Painting
    {
        private const float Frame = 5, Radius = Skin.TileRadius;

        public override float Bleed => 64;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Turned before anything is drawn, so that shadow, frame, picture and marks lean
            // together.
            canvas.RotateDegrees(Degrees, area.MidX, area.MidY);
            canvas.Shadow(area, Radius, 8, 20, 0.4f);
            canvas.Round(area, Radius, Skin.PaintOf(Card.Rarity, area));
            canvas.Save();
            new ScaledPicture(Picture, Radius - Frame).Paint(canvas, area.Inset(Frame));
            canvas.Restore();
            Mark.Of(Card.Attribute).Paint(canvas, SKRect.Create(area.Left + 8, area.Top + 8, 40, 40));
            // On the side that the card in front leaves in sight.
            var pill = RarityPill.WidthOf(Card.Rarity) * 1.3f;
            // The left card has a negative lean and shows its left edge. There the pill starts at
            // 52, past the attribute mark, which ends at 8 + 40 = 48.
            var left = Degrees < 0 ? area.Left + 52 : area.Right - pill - 12;
            new RarityPill(Card.Rarity).Paint(canvas, SKRect.Create(left, area.Top + 12, pill, 31));
        }
    }
}
