/*
 * Shows a card's picture in a frame, with optional marks, a line at the foot and a bonus line over
 * it. The setters for card, foot and song store their value and call Dress, which works out from
 * all of them together what is visible and how it looks. The picture comes later: setting Card
 * starts a load, and Arrive takes the result only if that card is still wanted. The event sign
 * goes its own way and is set directly.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Kit;

/// <summary>A card in its whole height, for the few that matter: a party, the chosen one, details. The frame keeps its width at every size.</summary>
public sealed class TallCard : Pressable
{
    private const float Frame = 5, Shape = 450f / 320, LargestMedium = 340, SignsWidth = 160;

    private readonly Image picture = new();
    private readonly Painted frame = new(), attribute = new() { Size = new(32, 32) };
    private readonly Painted pill = new() { Anchor = Anchors.TopRight, Pivot = Anchors.TopRight, Position = new(-4, -6) };
    private readonly Painted signs = new() { Anchor = Anchors.TopRight, Pivot = Anchors.TopRight, Size = new(SignsWidth, SignsWidth) };
    private readonly Painted shade = new(new FootShade())
    {
        AnchorMin = Anchors.BottomLeft, AnchorMax = Anchors.BottomRight, Pivot = Anchors.Bottom, Position = new(0, Frame),
    };

    private readonly Label foot = new("", Skin.OnPicture(20)) { Align = TextAlign.Centre, Anchor = Anchors.Bottom, Position = new(0, 23) };
    private readonly Label bonus = new() { Align = TextAlign.Centre, Anchor = Anchors.Bottom, Position = new(0, 48), Active = false };
    private readonly bool hasMarks;
    private UnitMaster? card;
    private EAttribute song;

    /// <param name="hasMarks">Off where attribute and rarity stand beside the card.</param>
    public TallCard(float width, bool hasMarks = true)
    {
        this.hasMarks = hasMarks;
        Size = new(width, HeightOf(width));
        // The frame comes after picture and shade, and the marks after the frame, so that they lie
        // on top of it.
        Content = [picture.Fill(Frame, Frame, Frame, Frame), shade, foot, bonus, frame.Fill(), attribute.Around(20, 20), pill, signs];
        Dress();
    }

    /// <summary>None leaves the place empty.</summary>
    public UnitMaster? Card
    {
        get => card;
        set
        {
            if (card == value) return;
            card = value;
            // Cleared at once, so that the former card's picture doesn't stand under the new
            // card's marks while loading. If the load fails, WhenLoaded only logs it and the place
            // stays empty.
            picture.Picture = null;
            if (value != null) picture.WhenLoaded(Load(value.Id), loaded => Arrive(value, loaded));
            Dress();
        }
    }

    /// <summary>The card's level, or what else counts here.</summary>
    public string Foot
    {
        set
        {
            foot.Text = value;
            Dress();
        }
    }

    /// <summary>Worth more in the running event; the same sign as on a tile says so.</summary>
    public bool HasEventBonus
    {
        // Dress doesn't touch this sign, so it stays as it is when Card changes, until it is set
        // again.
        set => signs.Look = value ? new CardSigns(ECardSigns.EventBonus) : null;
    }

    /// <summary>Of the song that the party is for: a card of its attribute says that it gains by it.</summary>
    public EAttribute Song
    {
        set
        {
            song = value;
            Dress();
        }
    }

    /// <summary>
    /// The proportion is that of the picture inside the frame, not of the whole: a width of 330
    /// leaves 320 for the picture, which is 450 high, and with the frame the card is 460.
    /// </summary>
    public static float HeightOf(float width) => MathF.Round((width - 2 * Frame) * Shape + 2 * Frame);

    /// <summary>
    /// The width counts at the moment the card is set; a later change of size doesn't load another
    /// picture.
    /// </summary>
    private Task<Picture> Load(int id) => Width > LargestMedium ? Pictures.GetLargeCard(id) : Pictures.GetCard(id, "m");

    private void Arrive(UnitMaster wanted, Picture loaded)
    {
        // Loads can finish in another order than they began: a picture for card A that comes after
        // B was chosen is dropped.
        if (card == wanted) picture.Picture = loaded;
    }

    /// <summary>
    /// Can be called at any time and as often as needed, since it derives everything anew from the
    /// fields. A new setter that changes one of them has to call it too.
    /// </summary>
    private void Dress()
    {
        frame.Active = card != null;
        attribute.Active = pill.Active = card != null && hasMarks;
        foot.Active = shade.Active = card != null && foot.Text != "";
        // None is ruled out first, so that a card whose attribute is None never counts as matching
        // when no song is set.
        bonus.Active = card != null && song != EAttribute.None && card.Attribute == song;
        // The bonus line stands above the foot line, so the shade reaches higher when both are
        // there.
        shade.Height = bonus.Active ? 96 : 56;
        // Without a card the parts below are inactive already, and their old looks can stay until
        // the next one.
        if (card == null) return;
        frame.Look = new FrameShape(card.Rarity);
        attribute.Look = Mark.Of(card.Attribute);
        pill.Look = new RarityPill(card.Rarity);
        pill.Size = new(RarityPill.WidthOf(card.Rarity), 24);
        if (bonus.Active) (bonus.Text, bonus.Style) = (Texts["AttributeBonus"], BonusStyle(song));
    }

    private static TextStyle BonusStyle(EAttribute attribute)
    {
        var (head, foot) = attribute switch
        {
            EAttribute.Sun => (Skin.Rgb(0xFFE3D2), Skin.Rgb(0xFF9468)),
            EAttribute.Star => (Skin.Rgb(0xD6E4FF), Skin.Rgb(0x6FB4FF)),
            _ => (Skin.Rgb(0xFFEDC2), Skin.Rgb(0xFDC24A)),
        };
        return new(18, head) { Foot = foot, Outline = Skin.Night.Fade(0.85f), OutlineWidth = 3 };
    }

    private sealed record FrameShape(ERarity Rarity) : Painting
    {
        private const float Radius = Skin.TileRadius;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            using var hole = new SKRoundRect(area.Inset(Frame), Radius - Frame);
            // Glow, shadow and frame are painted as whole shapes; cutting out the middle first
            // leaves a ring 5 wide and keeps them off the picture.
            canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
            // Reaches 3 beyond the card and is painted before shadow and frame, so that only its
            // outer part shows around them.
            if (Rarity == ERarity.SsrP) canvas.Round(area.Inset(-3), Radius + 3, Brush.Soft(Skin.Rgb(0xFF9AD0).Fade(0.9f), 14));
            canvas.Shadow(area, Radius, 5, 14, 0.32f);
            canvas.Round(area, Radius, Skin.PaintOf(Rarity, area));
            if (Rarity is ERarity.SrP or ERarity.SsrP) canvas.Round(area.Inset(1), Radius - 1, Brush.Stroke(Skin.White, 2));
        }
    }

    private sealed record FootShade : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var shade = Brush.Down(area, Skin.Night.Fade(0), Skin.Night.Fade(0.75f), Skin.Night.Fade(0.92f));
            // The node spans the card's whole width, so the frame's 5 on either side are left out
            // here; its Position keeps it off the lower edge.
            canvas.Box(area with { Left = area.Left + Frame, Right = area.Right - Frame }, shade);
        }
    }
}
