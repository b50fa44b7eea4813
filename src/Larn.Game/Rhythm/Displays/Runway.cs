/*
 * Paints the still background of the play field. Paint goes from back to front: arch, floor, lane
 * guides, and the line of the targets on top. Guides and line take their places from LanePlaces
 * with the same Interval, and Place turns those into canvas points. The arch and the outline of
 * the floor are worked out from the constants here, so a change of Horizon moves both.
 */
using Larn.Game.Rhythm.Notes;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The dark stage floor that the notes run down, from the arch on the horizon to the line of the targets.</summary>
/// <param name="Interval">Distance of the lanes.</param>
public sealed record Runway(float Interval) : Painting
{
    private const float Horizon = 110, Middle = Stage.Width / 2, ArchRadius = 105;

    private static readonly SKColor Edge = Skin.Rgb(0xFF7DB4);

    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var positions = new LanePlaces(new() { NoteSetInterval = Interval });
        PaintArch(canvas);
        PaintFloor(canvas);
        using (var guide = Brush.Stroke(Skin.White.Fade(0.14f), 1.5f))
            for (var lane = 0; lane < PlayRules.MaxLane; lane++)
                canvas.DrawLine(Place(positions.GetNoteCreatePosition(lane)), Place(positions.GetUnitPosition(lane)), guide);
        PaintTargetLine(canvas, positions);
    }

    private static void PaintArch(SKCanvas canvas)
    {
        var arch = Shapes.Around(Middle, Horizon + 12, ArchRadius);
        canvas.Save();
        // Cuts the disc just below its centre at 122, so that only the upper half stands on the
        // horizon.
        canvas.ClipRect(new(0, 0, Stage.Width, Horizon + 14));
        canvas.Disc(Middle, Horizon + 12, ArchRadius,
            Brush.Around(new(Middle, Horizon), ArchRadius, [Skin.Rgb(0xB668AE), Skin.Rgb(0x7E3F8E), Skin.Rgb(0x3A1F63)], [0, 0.42f, 1]));
        canvas.Restore();
        // A wide faint stroke under a narrow bright one looks like neon; the floor's edges and the
        // target line do the same.
        foreach (var (inset, width, alpha) in new[] { (0f, 14f, 0.22f), (0f, 3f, 0.9f), (18f, 2f, 0.55f) })
        {
            using var line = Brush.Stroke(Edge.Mix(Skin.White, 0.3f).Fade(alpha), width);
            // Angles run clockwise from the right, so 180 plus a sweep of 180 is the upper half.
            canvas.DrawArc(arch.Inset(inset), 180, 180, false, line);
        }
        // Fifteen lamps, both ends included, about 12.9 degrees apart. The sine is subtracted
        // because y grows downwards: lamp 7 stands at the top, at 122 - 96 = 26.
        for (var i = 0; i <= 14; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 14);
            canvas.Disc(Middle + cos * (ArchRadius - 9), Horizon + 12 - sin * (ArchRadius - 9), 2.6f, Brush.Fill(Skin.Rgb(0xFFF3D8)));
        }
    }

    private void PaintFloor(SKCanvas canvas)
    {
        // Half widths: the row of lanes, half a lane more on either side, and a little air.
        var (far, near) = (Interval / 2, Interval * 4.045f);
        var bottom = Stage.Height;
        // Carries the slope on to the lower edge of the stage. The half width equals near at 566
        // below the horizon; with an Interval of 200 it grows from 100 there to 809, and is 454.5
        // halfway.
        var spread = far + (near - far) * (bottom - Horizon) / 566;
        // Clockwise from the far left; the edges below join corners 0 to 3 and 1 to 2.
        SKPoint[] floor = [new(Middle - far, Horizon), new(Middle + far, Horizon), new(Middle + spread, bottom), new(Middle - spread, bottom)];
        SKColor[] colors =
        [
            Skin.Rgb(0x3A1F63).Fade(0), Skin.Rgb(0x2A1650).Fade(0.8f), Skin.Rgb(0x1A1140).Fade(0.92f), Skin.Rgb(0x120C2E).Fade(0.96f),
        ];
        canvas.Area(Brush.Along(new(0, Horizon), new(0, bottom), colors, [0, 0.08f, 0.35f, 1]), floor);
        canvas.Save();
        using (var outline = new SKPathBuilder())
        {
            outline.AddPoly(floor);
            using var shape = outline.Detach();
            // Keeps the round glow on the floor. The clip is lifted before the edges are drawn, or
            // it would cut off the outer half of their strokes.
            canvas.ClipPath(shape, antialias: true);
        }
        SKColor[] glow = [Skin.Rgb(0xD070B4).Fade(0.4f), Skin.Rgb(0xB05AA8).Fade(0.22f), Skin.Rgb(0x9A4A9A).Fade(0)];
        canvas.Disc(Middle, Horizon, 170, Brush.Around(new(Middle, Horizon), 170, glow, [0, 0.35f, 1]));
        canvas.Restore();
        foreach (var (width, alpha) in new[] { (12f, 0.22f), (3f, 0.95f) })
        {
            using var line = Brush.Stroke(Edge.Fade(alpha), width);
            canvas.DrawLine(floor[0], floor[3], line);
            canvas.DrawLine(floor[1], floor[2], line);
        }
    }

    /// <summary>A soft bow through all targets.</summary>
    private static void PaintTargetLine(SKCanvas canvas, LanePlaces positions)
    {
        var (left, right) = (Place(positions.GetUnitPosition(0)), Place(positions.GetUnitPosition(PlayRules.MaxLane - 1)));
        // Lane 2 gives the depth of the bow at its middle.
        var low = Place(positions.GetUnitPosition(2)).Y + 6;
        using var outline = new SKPathBuilder();
        outline.MoveTo(left.X - 88, left.Y - 30);
        // A quadratic curve passes halfway between its control point and the middle of its ends,
        // so the control point lies as far below low as the ends lie above. With ends at 570 and
        // low at 660 it is at 750, and the curve reaches 660. This takes both outer targets to be
        // equally high.
        outline.QuadTo(Middle, low * 2 - left.Y + 30, right.X + 88, right.Y - 30);
        using var bow = outline.Detach();
        foreach (var (width, alpha) in new[] { (14f, 0.16f), (8f, 0.3f), (2.5f, 0.8f) })
        {
            using var line = Brush.Stroke(Edge.Fade(alpha), width);
            canvas.DrawPath(bow, line);
        }
    }

    /// <summary>
    /// Lane places count from the middle of the stage with y upwards, the canvas from its upper
    /// left corner with y downwards.
    /// </summary>
    private static SKPoint Place(System.Numerics.Vector2 place) => new(Middle + place.X, Stage.Height / 2 - place.Y);
}
