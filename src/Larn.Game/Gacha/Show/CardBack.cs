/*
 * Paints the back of a card in the colours of a rarity. The constructor reduces the rarity to its
 * kind and hands it to BackShape, which draws rim, ground and emblem from it. CardReveal lays two
 * of these in one place, for the promised rarity and the real one, and changes from the first to
 * the second.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>The back of a card that nobody has seen yet. Its colour tells the rarity; + looks like the kind without it.</summary>
internal sealed class CardBack : Painted
{
    public CardBack(ERarity rarity, float width) : base(new BackShape(KindOf(rarity)))
    {
        // The height comes from TallCard, so that back and face have the same outline when one
        // turns into the other.
        Size = new(width, TallCard.HeightOf(width));
    }

    private static ERarity KindOf(ERarity rarity) =>
        rarity switch { ERarity.SrP => ERarity.Sr, ERarity.SsrP => ERarity.Ssr, _ => rarity };

    private sealed record BackShape(ERarity Rarity) : Painting
    {
        /// <summary>
        /// Ssr takes the last arm. The first colour also fills the heart.
        /// </summary>
        private SKColor[] Ground => Rarity switch
        {
            ERarity.N => [Skin.Rgb(0x6F668F), Skin.Rgb(0x4A4270)],
            ERarity.R => [Skin.Rgb(0x4C9BE8), Skin.Rgb(0x2A4FA8)],
            ERarity.Sr => [Skin.Rgb(0xFFC94D), Skin.Rgb(0xC9760A)],
            _ => [Skin.Rgb(0xFF6B9A), Skin.Rgb(0xA77BFF), Skin.Rgb(0x3F8FE8)],
        };

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Measures below are meant for a back 200 wide: at 400 a unit is 2, and the rim around
            // the face is 14. The radius grows likewise but doesn't fall below TileRadius on
            // narrow backs.
            var unit = area.Width / 200;
            var (x, y, radius) = (area.MidX, area.MidY, Skin.TileRadius * Math.Max(1, unit));
            canvas.Shadow(area, radius, 5, 14, 0.32f);
            canvas.Round(area, radius, Skin.PaintOf(Rarity, area));
            var face = area.Inset(7 * unit);
            canvas.Round(face, radius - 5 * unit, Brush.Diagonal(face, Ground));
            canvas.Beams(face, radius - 5 * unit, face.Left + 8 * unit, Skin.White.Fade(0.16f));
            canvas.Round(face.Inset(9 * unit), radius - 10 * unit, Brush.Stroke(Skin.White.Fade(0.55f), 2 * unit));
            canvas.Disc(x, y, 58 * unit, Brush.Fill(Skin.White.Fade(0.18f)));
            canvas.Disc(x, y, 58 * unit, Brush.Stroke(Skin.White.Fade(0.8f), 3 * unit));
            canvas.Star(x, y + 2 * unit, 42 * unit, Brush.Fill(Skin.White));
            Icon.Heart.Paint(canvas, x, y + 3 * unit, 30 * unit, Brush.Fill(Ground[0]));
            foreach (var (dx, dy) in new[] { (-66, -108), (66, 108), (66, -108), (-66, 108) })
                canvas.Sparkle(x + dx * unit, y + dy * unit, 11 * unit, Brush.Fill(Skin.White.Fade(0.85f)));
        }
    }
}
