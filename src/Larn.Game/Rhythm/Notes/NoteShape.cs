/*
 * Paints the picture of one kind of note around the centre of its area, from back to front:
 * shadow, chevrons for a flick, discs, sign and a streak of light. The kind chooses the colour
 * from the design and the sign; for flicks it also gives the angle by which arrow and chevrons are
 * turned. Nearly all sizes are shares of Radius.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;
using static Larn.Game.Rhythm.ENoteGimmickType;

namespace Larn.Game.Rhythm.Notes;

/// <summary>A note: a white rim, a ring in the colour of its kind and a light heart with its sign.</summary>
public sealed record NoteShape(ENoteGimmickType Kind, NoteDesign Design) : Painting
{
    /// <summary>Of the picture, in units; the disc itself is 140 across.</summary>
    public const float PictureSize = 232;

    private const float Radius = 70;

    /// <summary>
    /// The picture itself has room for the chevrons: the farthest tip is 1.4 * 70 = 98 from the
    /// centre, and half the picture is 116.
    /// </summary>
    public override float Bleed => 0;

    private bool IsFlick => PlayHelpers.IsFlickNote(Kind);

    /// <summary>
    /// A kind not named here counts as a flick, as it does in PaintSign, so a new kind that is none
    /// needs a case in both.
    /// </summary>
    private SKColor Color => Kind switch
    {
        None => Design.Tap,
        Hold or Release => Design.Hold,
        Sudden => Design.Hidden,
        SpeedUp or SpeedDown => Design.Speed,
        LeftCurve or RightCurve => Design.Curve,
        _ => Design.Flick,
    };

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Translate(area.MidX, area.MidY);
        canvas.Disc(0, 5, Radius * 1.02f, Brush.Soft(Skin.Night.Fade(0.7f), 13));
        if (IsFlick) PaintChevrons(canvas);
        var (color, face) = (Color, Shapes.Around(0, 0, Radius));
        // Each disc covers the middle of the last: radii of 70, 63 and 42 leave a rim of 7 and a
        // ring of 21.
        canvas.Disc(0, 0, Radius, Brush.Fill(Skin.White));
        canvas.Disc(0, 0, Radius * 0.9f, Brush.Down(face, color.Mix(Skin.White, 0.25f), color, color.Mix(Skin.Ink, 0.15f)));
        canvas.Disc(0, 0, Radius * 0.6f, Brush.Fill(Design.IsDark ? Skin.Night : Skin.White));
        PaintSign(canvas, Design.IsDark ? color.Mix(Skin.White, 0.35f) : color.Mix(Skin.Ink, 0.1f));
        using var light = Brush.Stroke(Skin.White.Fade(0.75f), Radius * 0.06f);
        canvas.DrawArc(Shapes.Around(0, 0, Radius * 0.76f), 200, 70, false, light);
    }

    private void PaintSign(SKCanvas canvas, SKColor color)
    {
        // The cases turn or mirror the canvas; without the restore, the light that Paint draws
        // afterwards would move with the sign.
        canvas.Save();
        switch (Kind)
        {
            case None:
                canvas.Disc(0, 0, Radius * 0.36f, Brush.Down(Shapes.Around(0, 0, Radius * 0.4f), color.Mix(Skin.White, 0.2f), color));
                break;
            case Hold or Release:
                canvas.RotateDegrees(45);
                canvas.Round(Shapes.Around(0, 0, Radius * 0.29f), Radius * 0.09f, Brush.Fill(color));
                break;
            case Sudden:
                canvas.Sparkle(0, 0, Radius * 0.5f, Brush.Fill(color));
                break;
            case SpeedUp or SpeedDown:
                if (Kind == SpeedDown) canvas.Scale(1, -1);
                // Tips at 25.2 and 1.4, below their ends, point down towards the player; the flip
                // for SpeedDown makes them point up.
                for (var i = 0; i < 2; i++) Chevron(canvas, 0, Radius * (0.36f - i * 0.34f), Radius * 0.3f, 1, Brush.Stroke(color, Radius * 0.15f));
                break;
            case LeftCurve or RightCurve:
                if (Kind == RightCurve) canvas.Scale(-1, 1);
                // The arc starts just left of the top, where the arrowhead points left; RightCurve
                // is the mirror image.
                using (var stroke = Brush.Stroke(color, Radius * 0.15f)) canvas.DrawArc(Shapes.Around(0, 0, Radius * 0.3f), -100, 230, false, stroke);
                canvas.Area(Brush.Fill(color), new(-Radius * 0.4f, -Radius * 0.3f), new(0, -Radius * 0.56f), new(0, -Radius * 0.04f));
                break;
            default:
                // A flick angle of 90 is up and needs no turn; 0 gives -90, which points left.
                canvas.RotateDegrees(Turn);
                Icon.Arrow.Paint(canvas, 0, -Radius * 0.02f, Radius * 0.95f, Brush.Fill(color));
                break;
        }
        canvas.Restore();
    }

    /// <summary>Beyond the rim, they show the way of a flick from afar.</summary>
    private void PaintChevrons(SKCanvas canvas)
    {
        canvas.Save();
        canvas.RotateDegrees(Turn);
        for (var i = 0; i < 2; i++)
            Chevron(canvas, 0, -Radius * (1.16f + i * 0.24f), Radius * (0.42f - i * 0.1f), -0.5f,
                Brush.Stroke(i == 0 ? Skin.White : Skin.Rgb(0x9CE6FF), Radius * 0.13f));
        canvas.Restore();
    }

    /// <summary>From straight up, with the clock.</summary>
    private float Turn => PlayHelpers.GetFlickAngle(Kind) - 90;

    /// <summary>
    /// Disposes the paint, so each call needs a new one. Y grows downwards: a positive rise points
    /// the chevron down, a negative one up. A tip at -81.2 with half 29.4 and rise -0.5 has its
    /// ends at -66.5.
    /// </summary>
    private static void Chevron(SKCanvas canvas, float x, float tip, float half, float rise, SKPaint paint)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(x - half, tip - half * rise);
        outline.LineTo(x, tip);
        outline.LineTo(x + half, tip - half * rise);
        using var path = outline.Detach();
        using (paint) canvas.DrawPath(path, paint);
    }
}
