using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A card among others: its picture in the frame of its rarity, 128 square (pitch 143) unless it is made smaller.</summary>
public class CardTile : Pressable
{
    public const float UsualSize = 128, Pitch = 143;

    private readonly float unit;
    private readonly Painted ring, frame, pill, veil, check;
    private readonly Image picture;
    private readonly Painted attribute;
    private readonly Label foot;
    private readonly Badge badge;
    private LarnDefines.ERarity rarity;

    public CardTile(float size = UsualSize)
    {
        unit = size / UsualSize;
        Size = new(size, size);
        ring = Add(new Painted(new Plain(Skin.Rose, 21 * unit)) { Active = false });
        ring.Fill(-5 * unit, -5 * unit, -5 * unit, -5 * unit);
        // The frame lies over the picture and hides its corners, which is cheaper than cutting them off each frame.
        var window = Add(new Node()).Fill(6 * unit, 6 * unit, 6 * unit, 6 * unit);
        picture = window.Add(new Image());
        picture.Fill(bottom: 28 * unit);
        window.Add(new Painted(new Plain(Skin.Ink)) { AnchorMin = Anchors.BottomLeft, AnchorMax = Anchors.BottomRight, Pivot = Anchors.Bottom, Height = 28 * unit });
        foot = window.Add(new Label("", new TextStyle(18 * unit, Skin.White)) { Align = TextAlign.Centre, Anchor = Anchors.Bottom, Position = new(0, 14 * unit) });
        veil = window.Add(new Painted(new Plain(Skin.Rose.Fade(0.22f))) { Active = false });
        veil.Fill();
        frame = Add(new Painted());
        frame.Fill();
        attribute = Add(new Painted { Size = new(28 * unit, 28 * unit) }).Around(17 * unit, 17 * unit);
        pill = Add(new Painted { Anchor = Anchors.TopRight, Pivot = Anchors.TopRight, Position = new(-3 * unit, -4 * unit) });
        badge = Add(new Badge { Active = false }).Around(24 * unit, size - 42 * unit);
        check = Add(new Painted(new CheckShape()) { Size = new(48 * unit, 48 * unit), Position = new(0, 4 * unit), Active = false });
        Rarity = LarnDefines.ERarity.N;
    }

    /// <summary>The card's small picture; of it the tile shows the head, down to the chin.</summary>
    public Picture? Picture
    {
        set => picture.Picture = value is { Part: var part } ? value with { Part = part with { Top = part.Top + part.Height * 0.17f, Bottom = part.Top + part.Height * 0.93f } } : null;
    }

    public LarnDefines.ERarity Rarity
    {
        get => rarity;
        set
        {
            rarity = value;
            frame.Look = new CardFrame(value);
            pill.Look = new RarityPill(value);
            pill.Size = new(RarityPill.WidthOf(value) * unit, 24 * unit);
        }
    }

    public LarnDefines.EAttribute Attribute
    {
        set
        {
            attribute.Active = value != LarnDefines.EAttribute.None;
            attribute.Look = Mark.Of(value);
        }
    }

    /// <summary>The level, or what the screen sorts by.</summary>
    public string Foot
    {
        set => foot.Text = value;
    }

    public bool IsNew
    {
        set => badge.Active = value;
    }

    public bool IsSelected
    {
        get => ring.Active;
        set => ring.Active = veil.Active = check.Active = value;
    }

    private sealed record CheckShape : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Width / 2, 2, 6, 0.4f);
            canvas.Pill(area, Brush.Fill(Skin.White));
            canvas.Pill(area.Inset(area.Width / 16), Brush.Down(area, Skin.RoseLight, Skin.Rose));
            Icon.Check.Paint(canvas, area.MidX, area.MidY, area.Width * 0.58f, Brush.Fill(Skin.White));
        }
    }
}

/// <summary>The frame of a card, with its shadow; at 128 units of width it is 6 wide.</summary>
public sealed record CardFrame(LarnDefines.ERarity Rarity) : Painting
{
    private const float Radius = 16, Width = 6, InnerRadius = 11;

    public override float Bleed => 14;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var (unit, hasRim) = (area.Width / CardTile.UsualSize, Rarity is LarnDefines.ERarity.SrP or LarnDefines.ERarity.SsrP);
        using (var hole = new SKRoundRect(area.Inset(Width * unit), InnerRadius * unit)) canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        if (Rarity == LarnDefines.ERarity.SsrP) canvas.Round(area.Inset(-3 * unit), (Radius + 3) * unit, Brush.Soft(Skin.Rgb(0xFF9AD0).Fade(0.9f), 12 * unit));
        canvas.Shadow(area, Radius * unit, 3, 8, 0.28f);
        canvas.Round(area, Radius * unit, Skin.PaintOf(Rarity, area));
        if (hasRim) canvas.Round(area.Inset(unit), (Radius - 1) * unit, Brush.Stroke(Skin.White, 2 * unit));
    }
}
