/*
 * Shows a rarity as large letters with a row of stars above them. The constructor builds both and
 * sets them to time 0; after that the caller drives the fall through Pose. There is no clock in
 * here, and each pose follows from the given time alone.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>A card's rarity in letters that fall onto it, and its stars, one after another.</summary>
internal sealed class RarityWord : Node
{
    private const float LetterSeconds = 0.22f, StarStep = 0.09f, StarSeconds = 0.2f, Pitch = 56, LetterFrom = 2.6f;

    private readonly LogoText letters;
    private readonly Painted[] stars;

    public RarityWord(ERarity rarity)
    {
        Touchable = false;
        letters = new LogoText(GetRarityString(rarity), 150, isRainbow: rarity >= ERarity.Ssr);
        stars = [.. Enumerable.Range(0, CountOf(rarity)).Select(static _ => new Painted(new StarShape()) { Size = new(56) })];
        Add(letters);
        // Centres the row on the letters: three stars stand at -56, 0 and 56, two at -28 and 28.
        foreach (var (i, star) in stars.Index()) Add(star).Position = new((i - (stars.Length - 1) / 2f) * Pitch, -96);
        Pose(0);
    }

    /// <param name="time">Since the letters began to fall, in seconds.</param>
    public void Pose(float time)
    {
        // The first star starts when the letters have landed, each further one 0.09 s later. With
        // five, the last lands at 0.22 + 0.36 + 0.2 = 0.78 s.
        letters.Fall(Ease.Part(time, 0, LetterSeconds), LetterFrom);
        for (var i = 0; i < stars.Length; i++)
            stars[i].Fall(Ease.Part(time, LetterSeconds + i * StarStep, LetterSeconds + i * StarStep + StarSeconds), LetterFrom);
    }

    /// <summary>
    /// Whatever isn't named here gets five stars.
    /// </summary>
    private static int CountOf(ERarity rarity) =>
        rarity switch { ERarity.N => 1, ERarity.R => 2, ERarity.Sr or ERarity.SrP => 3, _ => 5 };

    private sealed record StarShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Three stars of shrinking radius, painted from the largest to the smallest, make a
            // white rim, a dark one and a golden core.
            var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
            canvas.Star(x, y, radius, Brush.Fill(Skin.White));
            canvas.Star(x, y, radius * 0.84f, Brush.Fill(Skin.Plum));
            canvas.Star(x, y, radius * 0.66f, Brush.Down(area, Skin.GoldLight, Skin.Gold));
        }
    }
}
