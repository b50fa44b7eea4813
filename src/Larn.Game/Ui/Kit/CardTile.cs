/*
 * Stacks a picture, a frame and small signs into one tile. The constructor lays the parts out from
 * the size it is given, and the setters fill them in afterwards. Picture, Rarity, IsUnknown,
 * Lineage and Foot end in Dress, which picks the frame and cuts the picture to fit, so their order
 * doesn't matter. Until one of them is set, face has no look and there is no frame.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Kit;

/// <summary>A card among others: its picture in the frame of its rarity, 128 square (pitch 143) unless it is made smaller.</summary>
public class CardTile : Pressable
{
    public const float UsualSize = 128, Pitch = 143;

    private readonly Image picture = new();
    private readonly Painted face = new(), attribute = new(), music = new(), signs = new() { Touchable = false };
    private readonly Label foot, state;
    private readonly Badge badge = new() { Active = false };
    private readonly Painted ring, statePill, veil, check;
    private readonly Label number;
    private ERarity rarity = ERarity.N;
    /// <summary>
    /// Kept uncut, as Dress crops it anew each time; cropping what is shown would take away more
    /// with each call.
    /// </summary>
    private Picture? whole;
    private bool isUnknown;

    public CardTile(float size = UsualSize)
    {
        // The measures below are for a tile of 128; a size of 64 makes unit 0.5 and halves them,
        // letters included.
        var unit = size / UsualSize;
        Size = new(size, size);
        foot = new("", new TextStyle(18 * unit, Skin.White)) { Align = TextAlign.Centre };
        state = new("", new TextStyle(16 * unit, Skin.White)) { Align = TextAlign.Centre };
        number = new("", Skin.OnRose(28 * unit)) { Align = TextAlign.Centre };
        ring = new(new Plain(Skin.Rose, 21 * unit)) { Active = false };
        veil = new(new Plain(Skin.Cream.Fade(0.62f), Skin.TileRadius * unit)) { Active = false };
        check = new() { Active = false, Touchable = false };
        statePill = new() { Active = false };
        // From back to front: the ring looks out by 5 behind the tile, the frame covers the
        // picture's edges, and the veil dims what lies under it but not the check.
        Content =
        [
            ring.Fill(-5 * unit, -5 * unit, -5 * unit, -5 * unit),
            picture.Fill(6 * unit, 6 * unit, 6 * unit, 34 * unit),
            face.Fill(),
            attribute.At(3 * unit, 3 * unit, 28 * unit, 28 * unit),
            music.At(10 * unit, 99 * unit, 18 * unit, 18 * unit),
            foot.At(26 * unit, 94 * unit, 92 * unit, 28 * unit),
            statePill.At(0, 76 * unit, 0, 22 * unit),
            badge.Around(24 * unit, 86 * unit),
            signs.Fill(),
            veil.Fill(),
            check.At(40 * unit, 36 * unit, 48 * unit, 48 * unit),
        ];
        statePill.Add(state).Fill();
        check.Add(number).Fill();
    }

    /// <summary>The card's small picture; above a number the tile shows the head of it, down to the chin.</summary>
    public Picture? Picture
    {
        set
        {
            whole = value;
            Dress();
        }
    }

    public ERarity Rarity
    {
        set
        {
            rarity = value;
            Dress();
        }
    }

    /// <summary>A card that the player never met: nothing of it shows.</summary>
    public bool IsUnknown
    {
        set
        {
            isUnknown = value;
            // The attribute lies in front of the face, so the blank face can't cover it.
            attribute.Active = !value;
            Dress();
        }
    }

    public EAttribute Attribute
    {
        set => attribute.Look = value == EAttribute.None ? null : Mark.Of(value);
    }

    /// <summary>The kind of music that the card stands for, as a sign beside its number.</summary>
    public ELineage? Lineage
    {
        set
        {
            music.Look = value is { } lineage ? new IconShape(Icon.Of(lineage), Skin.Rgb(0xCFC3F0)) : null;
            Dress();
        }
    }

    /// <summary>The level, or what the screen sorts by. With nothing to say below it, the picture reaches down to the frame.</summary>
    public string Foot
    {
        set
        {
            foot.Text = value;
            Dress();
        }
    }

    /// <summary>A word on what the card does at present.</summary>
    public (string Word, SKColor Color) State
    {
        set
        {
            statePill.Active = value.Word != "";
            if (!statePill.Active) return;
            state.Text = value.Word;
            var width = MathF.Ceiling(state.TextSize.X + 14);
            // A word 40 wide makes a pill of 54 that starts at 128 - 54 - 2 = 72: longer words
            // grow to the left, and the right end stays 2 inside the tile.
            statePill.At(Width - width - 2, 76 * Width / UsualSize, width, statePill.Height);
            statePill.Look = new RimmedPill(value.Color);
        }
    }

    public CardSigns Signs
    {
        set => signs.Look = value.Shown == ECardSigns.None ? null : value;
    }

    public bool IsNew
    {
        set => badge.Active = value;
    }

    /// <summary>Can't be chosen here.</summary>
    public bool IsFaded
    {
        get => veil.Active;
        set => veil.Active = value;
    }

    public bool IsSelected
    {
        get => ring.Active;
        // Without a place, so a number shown before gives way to the check mark.
        set => Select(value, 0);
    }

    /// <param name="place">Among the selected ones; 0 shows a check mark.</param>
    public void Select(bool isSelected, int place)
    {
        ring.Active = check.Active = isSelected;
        check.Look = new CheckShape(HasMark: place == 0);
        number.Text = place > 0 ? $"{place}" : "";
    }

    private void Dress()
    {
        // A foot text or a music sign is enough to need the band. The picture then stops 34 above
        // the tile's foot: 6 for the frame and 28 for the band, as CardFace paints them.
        var hasBand = foot.Text != "" || music.Look != null;
        var unit = Width / UsualSize;
        face.Look = isUnknown ? new UnknownFace() : new CardFace(rarity, hasBand);
        picture.Fill(6 * unit, 6 * unit, 6 * unit, (hasBand ? 34 : 6) * unit);
        // Above the band the window is 116 by 88, and 88 / 116 is about 0.76, just the share
        // between 0.17 and 0.93, so a square part keeps its proportions. Of a part from 0 to 200,
        // 34 to 186 remain.
        picture.Picture = hasBand && whole is { Part: var part }
            ? whole with { Part = part with { Top = part.Top + part.Height * 0.17f, Bottom = part.Top + part.Height * 0.93f } }
            : whole;
    }

    private sealed record UnknownFace : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Round(area, Skin.TileRadius * area.Width / UsualSize, Brush.Fill(Skin.Well));
            Icon.Card.Paint(canvas, area.MidX, area.MidY, area.Width * 0.36f, Brush.Fill(Skin.Rim));
        }
    }

    private sealed record CheckShape(bool HasMark) : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Width / 2, 2, 6, 0.4f);
            canvas.Pill(area, Brush.Fill(Skin.White));
            // The inset leaves a white rim, 3 wide on a check of 48.
            canvas.Pill(area.Inset(area.Width / 16), Brush.Down(area, Skin.RoseLight, Skin.Rose));
            if (HasMark) Icon.Check.Paint(canvas, area.MidX, area.MidY, area.Width * 0.58f, Brush.Fill(Skin.White));
        }
    }
}
