/*
 * Paints a letter on a round medal and lets its owner change the letter or light it up. The node
 * has no flag of its own: whether the medal is reached is read back from the painting in Look, and
 * each change puts a new painting there. ScoreBar places these medals by OnBar and sets IsReached
 * as its amount passes them.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A rank's letter on its medal; pale until it is reached.</summary>
public sealed class Rank : Painted
{
    /// <summary>Where the medals stand on a score bar, from its start.</summary>
    public static readonly IReadOnlyList<(string Letter, float Place)> OnBar = [("C", 0.30f), ("B", 0.52f), ("A", 0.74f), ("S", 0.94f)];

    private string letter;
    private readonly bool isDark;

    /// <param name="isDark">For medals on glass.</param>
    public Rank(string letter, float size = 40, bool isReached = true, bool isDark = false)
    {
        (this.letter, this.isDark) = (letter, isDark);
        Size = new(size, size);
        Touchable = false;
        Look = new Medal(letter, isReached, isDark);
    }

    public string Letter
    {
        set => Look = new Medal(letter = value, IsReached, isDark);
    }

    /// <summary>It pops when it is passed.</summary>
    public bool IsReached
    {
        // Relies on Look holding a Medal, which is why the constructor sets one and both setters
        // replace it with another.
        get => ((Medal)Look!).IsReached;
        set
        {
            // ScoreBar sets this on its medals at each change of its amount; without the check a
            // medal long passed would pop again each time.
            if (value == IsReached) return;
            Look = new Medal(letter, value, isDark);
            if (value) this.Tween("pop", Skin.InSeconds, t => Scale = new(Ease.Mix(1.3f, 1, t)));
        }
    }

    public static SKColor ColorOf(string letter) => letter switch { "S" => Skin.Gold, "A" => Skin.Rose, "B" => Skin.Blue, _ => Skin.Rgb(0x8C84AD) };

    private sealed record Medal(string Letter, bool IsReached, bool IsDark) : Painting
    {
        public override float Bleed => 6;

        private SKColor Color => ColorOf(Letter);

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
            if (IsReached) canvas.Shadow(area, radius, 2, 6, 0.25f);
            var (rim, face, ink) = IsReached ? (Skin.White, Color, Skin.White)
                : IsDark ? (Skin.Rgb(0x8F83C0), Skin.Rgb(0x3A2F68), Skin.Rgb(0xC9BEEA))
                : (Skin.Rgb(0xC9BCD9), Skin.Rgb(0xF1EAF4), Skin.Rgb(0x8C80AC));
            canvas.Disc(x, y, radius, Brush.Fill(rim));
            // At a size of 40 the radius is 20 and the face 17.2, which leaves 2.8 of the rim in
            // sight.
            canvas.Disc(x, y, radius * 0.86f, Brush.Down(area, IsReached ? face.Mix(Skin.White, 0.25f) : face, face));
            // The stroke goes under the letter's fill, so that only its outer half shows as an
            // outline.
            if (IsReached) canvas.Text(Letter, x, y, radius * 1.15f, Brush.Stroke(Color.Mix(Skin.Ink, 0.5f).Fade(0.6f), radius * 0.12f));
            canvas.Text(Letter, x, y, radius * 1.15f, Brush.Fill(ink));
        }
    }
}
