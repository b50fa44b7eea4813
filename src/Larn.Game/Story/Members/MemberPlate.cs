/*
 * Draws one member of the arc as two stacked pills, a white one and a rose one above it, with a
 * round face window on top. MemberArc reuses a few plates for a whole team: it assigns Girl, Away
 * and Prominence again on each turn, and the plate loads a new face only when the member really
 * changes.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;

namespace Larn.Game.Story.Members;

/// <summary>A member's face and name. In the middle of the arc it is large and rose, elsewhere small and white.</summary>
public sealed class MemberPlate : Pressable
{
    public const float UsualWidth = 320, UsualHeight = 96, SmallScale = 0.75f;

    private readonly Image face = new();
    private readonly Label name, chosenName;
    private readonly Node chosen;
    private GirlMaster? girl;

    public MemberPlate()
    {
        Pivot = Anchors.Left;
        Size = new(UsualWidth, UsualHeight);
        FadesAsOne = true;
        name = NameIn(new(30, Skin.Ink));
        chosenName = NameIn(Skin.OnRose(30));
        chosen = new Painted(new PlateShape(true)) { Content = [chosenName] };
        // The radius of 42 is half the side of 84, which makes the window a circle.
        var window = new Node { Clip = true, ClipRadius = 42, Content = [face.Fill()] };
        Content = [new Painted(new PlateShape(false)) { Content = [name] }.Fill(), chosen.Fill(), window.At(6, 6, 84, 84)];
    }

    public GirlMaster? Girl
    {
        get => girl;
        set
        {
            // The arc sets this for each step of a turn, so the same member must return early or
            // her face would be cleared and loaded again. Null leaves the former member in place.
            if (girl == value || value == null) return;
            girl = value;
            name.Text = chosenName.Text = value.GirlName;
            // Cleared first, so that the former member's face isn't seen beside the new name while
            // the icon loads, or when she has no first card.
            face.Picture = null;
            if (MemberRoster.FirstCardOf(value.Id) is { } card) face.WhenLoaded(Pictures.GetCardIcon(card.Id), picture =>
            {
                // The plate may have passed to another member by the time the icon arrives; a late
                // picture is then dropped.
                if (girl == value) face.Picture = picture;
            });
        }
    }

    /// <summary>Places from the middle of the arc, downwards.</summary>
    public float Away { get; set; }

    /// <summary>From 0 in the ranks to 1 in the middle.</summary>
    public float Prominence
    {
        // Only the rose layer fades, over a white one that stays opaque: at 0.5 the two are mixed
        // evenly.
        set => chosen.Alpha = value;
    }

    /// <summary>
    /// The face window ends at 6 + 84 = 90, so the name starts 16 further right.
    /// </summary>
    private static Label NameIn(TextStyle style) => new Label("", style).At(106, 0, 190, UsualHeight);

    /// <summary>Its size is the arc's.</summary>
    protected override void ShowPress(float depth, SKColor shade) => face.Tint = shade;

    private sealed record PlateShape(bool IsChosen) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Height / 2, 5, 14, 0.4f);
            canvas.Pill(area, Brush.Fill(Skin.White));
            var face = area.Inset(4);
            canvas.Pill(face, IsChosen ? Brush.Across(face, Skin.Rgb(0xFF7FA3), Skin.Rgb(0xF94B7D)) : Brush.Down(face, Skin.White, Skin.Cream));
            if (IsChosen) canvas.Beams(face, face.Height / 2, face.Right - 100, Skin.White.Fade(0.16f));
        }
    }
}
