/*
 * Draws one entry in either of two shapes, fixed by its type at construction: a tile that appears
 * when lit, or the round live disc that swells and shrinks all the time. The bar sets IsLit and
 * Badge from outside; press, hit test and the frame update then act by whether there is a disc.
 */
using System.Numerics;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Bars;

/// <summary>One entry of the navigation bar; the live stands out from it as a disc.</summary>
public sealed class NavigationButton : Pressable
{
    private const double BreathSeconds = 1.6;
    private static readonly SKColor Quiet = Skin.Rgb(0x54487F), Lit = Skin.Rgb(0xE23E72);

    /// <summary>
    /// Exactly one of the two is set, and the null checks below use that to tell the live entry
    /// from the others.
    /// </summary>
    private readonly Painted? tile, disc;
    private readonly IconView icon;
    private readonly Label label;
    private readonly Badge badge;
    private bool isLit;

    public NavigationButton(ENavigationEntry type, Icon icon, string name)
    {
        ButtonType = type;
        var isLive = type == ENavigationEntry.Live;
        Size = isLive ? new(144, 144) : new(136, 74);
        // Clear at first, because an entry starts unlit.
        if (isLive) disc = Add(new Painted(new LiveDisc()) { Size = Size });
        else tile = Add(new Painted(new Plain(Skin.RoseVeil, Skin.TileRadius)) { Size = Size, Alpha = 0 });
        this.icon = Add(new IconView(icon, isLive ? 52 : 36, isLive ? Skin.White : Quiet) { Position = new(0, isLive ? 20 : 13) });
        label = Add(new Label(name, isLive ? LiveStyle : new TextStyle(18, Quiet))
        {
            Align = TextAlign.Centre, Position = new(0, isLive ? -28 : -21),
        });
        badge = Add(new Badge { Active = false, Pivot = Anchors.Left, Position = isLive ? new(14, 52) : new(4, 29) });
    }

    private static TextStyle LiveStyle => new(32, Skin.White) { Outline = Skin.Rgb(0xB8235A).Fade(0.6f), OutlineWidth = 2 };

    public ENavigationEntry ButtonType { get; }

    /// <summary>A word that draws attention; none when empty.</summary>
    public string Badge
    {
        // A hidden badge keeps its old word, so its state decides rather than its text.
        get => badge.Active ? badge.Text : "";
        set
        {
            badge.Active = value != "";
            if (badge.Active) badge.Text = value;
        }
    }

    /// <summary>The player is in this part of the game.</summary>
    public bool IsLit
    {
        get => isLit;
        set
        {
            // The bar sets this on its whole row each time it lights an entry; without the check
            // the animations would start again.
            if (isLit == value) return;
            isLit = value;
            // The live entry remembers its state but looks the same either way.
            if (tile == null) return;
            icon.Color = value ? Lit : Quiet;
            label.Style = label.Style.In(icon.Color);
            tile.FadeTo(value ? 1 : 0, Skin.SlideSeconds);
            // Only lighting makes the icon spring up from 0.7 of its size; going dark just fades.
            if (value) this.Tween("light", Skin.InSeconds, t => icon.Scale = new(Ease.Mix(0.7f, 1, t)), Ease.OutBack);
        }
    }

    /// <summary>
    /// The disc hears taps within its radius of 72 only: a point 60 across and 60 down is about 85
    /// from the centre and misses, though it lies in the square.
    /// </summary>
    protected override bool ContainsAtRest(Vector2 local) => disc == null ? base.ContainsAtRest(local) : local.Length() <= Width / 2;

    protected override void Update()
    {
        base.Update();
        // One breath takes 1.6 seconds: the scale is 1 at its start, 1.03 halfway and 1 again at
        // its end.
        if (disc != null) disc.Scale = new(1.015f - 0.015f * MathF.Cos((float)(Stage.Time.Now / BreathSeconds % 1) * MathF.Tau));
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        if (disc != null) disc.Tint = shade;
    }

    private sealed record LiveDisc : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Painted from the back forward, each disc smaller than the one before, so that rims
            // remain: at a radius of 72 the white shows outside 66, and the face of 64 sits 2
            // higher.
            var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
            canvas.Disc(x, y + 4, radius + 2, Brush.Soft(Skin.Ink.Fade(0.35f), 16));
            canvas.Disc(x, y, radius, Brush.Fill(Skin.White));
            canvas.Disc(x, y, radius - 6, Brush.Fill(Skin.RoseDeep));
            var face = Shapes.Around(x, y - 2, radius - 8);
            canvas.Pill(face, Brush.Down(face, Skin.Rgb(0xFF94A8), Skin.Rose, Skin.Rgb(0xF0407A)));
            canvas.Beams(face, face.Width / 2, face.Left + 2, Skin.White.Fade(0.16f));
        }
    }
}
