/*
 * Draws a star-shaped medal with a letter or number on its face and a pill near the bottom for
 * what earned it. It is built unseen; its owner then calls Fall with parts from 0 to 1 to bring it
 * in. MedalShape does the painting and picks its colours from the letter alone.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Results;

/// <summary>What was earned, struck on a medal: a rank, or a level, which is always of gold.</summary>
public sealed class RankMedal : Node
{
    /// <param name="kind">What it was earned by.</param>
    public RankMedal(string letter, string kind, float size)
    {
        Size = new(size);
        Alpha = 0;
        Touchable = false;
        var height = size * 0.17f;
        Content =
        [
            new Painted(new MedalShape(letter)).Fill(),
            new Node
            {
                Content =
                [
                    new Painted(new RimmedPill(Skin.Violet)).Fill(),
                    new Label(kind, new TextStyle(Math.Max(16, height * 0.6f), Skin.White)) { Align = TextAlign.Centre }.Fill(8, 0, 8, 0),
                ],
            }.At(size * 0.2f, size * 0.84f, size * 0.6f, height),
        ];
    }

    /// <summary>Falls onto its place.</summary>
    public void Fall(float part)
    {
        // Opaque after a third of the time, while the squared part lets the size shrink slowly
        // first and fast at the end: at 0.5 the scale is still 1.75.
        Alpha = Math.Min(1, part * 3);
        Scale = new(Ease.Mix(2, 1, part * part));
    }

    private sealed record MedalShape(string Letter) : Painting
    {
        private const int Tips = 16;

        private static readonly SKColor[]
            GoldRim = [Skin.GoldLight, Skin.Gold, Skin.GoldDeep],
            SilverRim = [Skin.White, Skin.Rgb(0xCFC8E4), Skin.Rgb(0x9C92BE)];

        /// <summary>
        /// A level such as "12" is known by its first digit, so Rank.ColorOf is asked only about
        /// the other letters.
        /// </summary>
        private bool IsBest => Letter is "S" or [>= '0' and <= '9', ..];

        /// <summary>Gold on gold would not be seen.</summary>
        private SKColor Color => IsBest ? Skin.Rose : Rank.ColorOf(Letter);

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
            // Later shapes cover earlier ones, so the order counts: at radius 100 the white star
            // of 96 leaves an edge of 8 around the rim of 88.
            canvas.Star(x, y + radius * 0.05f, radius * 0.96f, Brush.Soft(Skin.Ink.Fade(0.35f), radius * 0.16f), Tips, 0.88f);
            canvas.Star(x, y, radius * 0.96f, Brush.Fill(Skin.White), Tips, 0.88f);
            canvas.Star(x, y, radius * 0.88f, Brush.Diagonal(area, IsBest ? GoldRim : SilverRim), Tips, 0.88f);
            canvas.Disc(x, y, radius * 0.68f, Brush.Fill(Skin.White));
            var face = Shapes.Around(x, y, radius * 0.63f);
            canvas.Disc(x, y, radius * 0.63f, Brush.Down(face, Color.Mix(Skin.White, 0.3f), Color.Mix(Skin.Ink, 0.08f)));
            // Longer text is made smaller to fit the face: at radius 100, "S" gets 96, "12" gets
            // 80 and "100" gets 60.
            var size = radius * (Letter.Length > 2 ? 0.6f : Letter.Length > 1 ? 0.8f : 0.96f);
            canvas.Text(Letter, x, y, size, Brush.Stroke(Color.Mix(Skin.Ink, 0.6f), radius * 0.1f));
            canvas.Text(Letter, x, y, size, Brush.Down(Shapes.Around(x, y, radius * 0.4f), Skin.White, Skin.Rgb(0xFFF3C8)));
        }
    }
}
