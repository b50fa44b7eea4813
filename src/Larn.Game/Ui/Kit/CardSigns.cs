/*
 * Paints a column of round signs, one for each flag that is set. The order of the table All is the
 * order from the top down, and a flag that isn't set leaves no gap.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>What else there is to know of a card.</summary>
[Flags]
public enum ECardSigns
{
    /// <summary>
    /// Each sign has a bit of its own, so that they can be combined.
    /// </summary>
    None = 0,
    Favorite = 1,
    /// <summary>Worth more in the current event.</summary>
    EventBonus = 2,
    Movie = 4,
    LiveMovie = 8,
    FocusMovie = 16,
    Photo = 32,
}

/// <summary>Small signs down the right side of a tile.</summary>
public sealed record CardSigns(ECardSigns Shown) : Painting
{
    private static readonly (ECardSigns Sign, Icon Icon, SKColor Color)[] All =
    [
        (ECardSigns.Favorite, Icon.Heart, Skin.Rose),
        (ECardSigns.EventBonus, Icon.Bolt, Skin.Gold),
        (ECardSigns.Movie, Icon.Film, Skin.Violet),
        (ECardSigns.LiveMovie, Icon.Mic, Skin.Violet),
        (ECardSigns.FocusMovie, Icon.Zoom, Skin.Violet),
        (ECardSigns.Photo, Icon.Photo, Skin.Blue),
    ];

    public override float Bleed => 2;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        // The measures are for a tile of 128; one of 64 halves them.
        var unit = area.Width / CardTile.UsualSize;
        var (x, y) = (area.Right - 15 * unit, 39 * unit);
        foreach (var (sign, icon, color) in All)
        {
            if (!Shown.HasFlag(sign)) continue;
            canvas.Disc(x, y, 12 * unit, Brush.Fill(Skin.White));
            canvas.Disc(x, y, 10 * unit, Brush.Fill(color));
            icon.Paint(canvas, x, y, 13 * unit, Brush.Fill(Skin.White));
            // Discs 24 across stand 25 apart. With Favorite and Photo alone, the heart is at 39
            // and the photo at 64.
            y += 25 * unit;
        }
    }
}
