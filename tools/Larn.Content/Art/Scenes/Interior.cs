/*
 * Builds a room in perspective around the fixed rectangle of its back wall. Shell paints all the
 * surfaces and has to come first, since it would cover windows and lamps drawn before it. Side
 * walls are addressed by depth and height through Left, and OnSide mirrors the result for the
 * right wall. The hour decides the view, the daylight and the strength of the lamps.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>A room seen from its middle: back wall, side walls, floor and ceiling run towards one point.</summary>
public sealed class Interior(Pen pen, Hour hour)
{
    /// <summary>
    /// The 500 in Left and the 390 in Shell are worked out from these edges, so they have to change
    /// along with them.
    /// </summary>
    public static readonly SKRect Back = new(250, 110, 1030, 450);

    private static readonly SKPoint Eye = new(640, 290);

    /// <summary>A point on the left wall; 0 is near the viewer and 1 at the back wall, height 0 at the ceiling and 1 on the floor.</summary>
    private static SKPoint Left(float depth, float height)
    {
        // Equal lengths get shorter towards the back.
        var far = depth * 2.1f / (1 + depth * 1.1f);
        // The near edge lies outside the picture at x -250 and the far edge meets the back wall at
        // x 250. Depth 0.5 gives far 0.677 and x 89, well past the middle, which shortens what is
        // distant.
        var (x, top, bottom) = (-250 + 500 * far, -120 + (Back.Top + 120) * far, 890 + (Back.Bottom - 890) * far);
        return new(x, top + (bottom - top) * height);
    }

    /// <summary>A four-sided piece of a side wall: -1 is the left one, 1 the right one.</summary>
    public static SKPath OnSide(int side, float near, float far, float top, float bottom)
    {
        var path = Pen.Polygon(Left(near, top), Left(far, top), Left(far, bottom), Left(near, bottom));
        // Mirrors about x 640, so the edge at 250 lands on 1030.
        if (side > 0) path.Transform(SKMatrix.CreateScale(-1, 1, Eye.X, 0));
        return path;
    }

    public void Shell(uint wall, uint side, uint floor, uint ceiling)
    {
        pen.Fill(Pen.Polygon(new(-250, -120), new(1530, -120), new(Back.Right, Back.Top), new(Back.Left, Back.Top)), Pen.Down(0, Back.Top,
            Light.Rgb(ceiling), Shade(ceiling)));
        foreach (var direction in (int[])[-1, 1])
        {
            var near = Light.Rgb(side);
            // The gradient runs from the picture's edge to the back wall. The right wall reaches
            // its full shade and the left one only half of it.
            pen.Fill(OnSide(direction, 0, 1, 0, 1), SKShader.CreateLinearGradient(new(640 + direction * 640, 0), new(640 + direction * 390, 0),
                [near, direction > 0 ? Shade(side) : near.Mix(Shade(side), 0.5f)], SKShaderTileMode.Clamp));
        }
        pen.Fill(Pen.Rounded(Back, 0), Pen.Down(Back.Top, Back.Bottom, Light.Rgb(wall), Shade(wall).Mix(Light.Rgb(wall), 0.4f)));
        var ground = Pen.Polygon(new(Back.Left, Back.Bottom), new(Back.Right, Back.Bottom), new(1530, 890), new(-250, 890));
        pen.Fill(ground, Pen.Down(Back.Bottom, 720, Shade(floor), Light.Rgb(floor)));
        pen.Inside(ground, () =>
        {
            // Boards are 49 apart at the back wall and 148 apart at y 760; extended upwards, the
            // lines would meet near y 297. The clip is needed because the outer ones start beside
            // the floor, as at x 1424 for i = 16.
            for (var i = -16; i <= 16; i++) pen.Stroke($"M{640 + i * 49},{Back.Bottom} L{640 + i * 148},760",
                Shade(floor).Times(new(0xFFD8C0D8)).Fade(0.45f), 1.8f);
        });
        // Skirting and the lines where walls meet.
        pen.Fill(Pen.Rounded(new(Back.Left, Back.Bottom - 12, Back.Right, Back.Bottom), 0), Palette.White.Fade(0.65f));
        // A share of the wall's height, so the strip narrows towards the back with the wall.
        foreach (var direction in (int[])[-1, 1]) pen.Fill(OnSide(direction, 0, 1, 0.965f, 1), Palette.White.Fade(0.5f));
    }

    /// <summary>A window in the back wall, with the view and two bands of light on its glass.</summary>
    public void Window(float x, float y, float width, float height, uint frame = 0xFFFFFF, int panes = 2)
    {
        var area = SKRect.Create(x, y, width, height);
        pen.Inside(Pen.Rounded(area, 3), () =>
        {
            // Seeded by position: a window keeps its view from one drawing to the next, and
            // windows at different x get different seeds.
            var random = new Random((int)x);
            // The view is drawn at 0.8, so the heights below are divided by 0.8 to undo it. A
            // height of 200 gives 325, which lands at y + 240, 40 below the glass, and leaves no
            // gap.
            pen.With(SKMatrix.CreateTranslation(x - 300, y - 20).PreConcat(SKMatrix.CreateScale(0.8f, 0.8f)), () =>
            {
                pen.Heaven(hour, random, (height + 60) / 0.8f, 640, 0.7f);
                pen.Houses(random, height * 0.85f, height * 1.05f, (height + 60) / 0.8f, 46, hour.Far, hour.Lit);
            });
            pen.Fill(Pen.Svg($"M{x + width * 0.5f},{y} h{width * 0.2f} L{x + width * 0.3f},{y + height} h{-width * 0.2f} Z "
                + $"M{x + width * 0.76f},{y} h{width * 0.06f} L{x + width * 0.42f},{y + height} h{-width * 0.06f} Z"),
                Palette.White.Fade(0.18f));
        });
        var wood = Light.Rgb(frame);
        // The wider dark line goes first and shows as a rim of 2 on each side of the wood.
        pen.Stroke(Pen.Rounded(area, 3), Shade(frame), 12);
        pen.Stroke(Pen.Rounded(area, 3), wood, 8);
        // One upright fewer than panes; with a single pane there is none.
        for (var i = 1; i < panes; i++) pen.Stroke($"M{x + width * i / panes},{y} V{y + height}", wood, 6);
        pen.Stroke($"M{x},{y + height * 0.36f} H{x + width}", wood, 5);
        pen.Fill(Pen.Rounded(new(x - 12, y + height, x + width + 12, y + height + 11), 3), wood);
    }

    /// <summary>Tall windows in the left wall; their light lies on the floor.</summary>
    public void SideWindows(int count, float top = 0.16f, float bottom = 0.62f)
    {
        for (var i = 0; i < count; i++)
        {
            // Each window fills the middle 72% of its share of the wall: with two, the first spans
            // depth 0.07 to 0.43.
            var (near, far) = ((i + 0.14f) / count, (i + 0.86f) / count);
            var glass = OnSide(-1, near, far, top, bottom);
            pen.Fill(glass, Pen.Down(glass.Bounds.Top, glass.Bounds.Bottom, [.. hour.Sky.Select(Light.Rgb)]));
            pen.Inside(glass, () => pen.Cloud(glass.Bounds.MidX, glass.Bounds.Top + glass.Bounds.Height * 0.55f, glass.Bounds.Height / 300,
                Palette.White.Fade(hour.IsNight ? 0.12f : 0.75f)));
            pen.Stroke(glass, Palette.White, 9 - i * 1.5f);
            // Lines get thinner with distance. This width stays above 0 for up to five windows.
            pen.Stroke(OnSide(-1, near, far, top, (top + bottom) / 2), Palette.White, 5 - i);
            // At night there are no patches of sunlight, but the remaining windows and the shafts
            // are still drawn.
            if (hour.IsNight) continue;
            var (x0, x1) = (glass.Bounds.Left + 190, glass.Bounds.Right + 190);
            // Nearer windows throw their light lower in the picture: with two, the patches lie
            // around y 630 and 510.
            var foot = Back.Bottom + (1 - (i + 0.5f) / count) * 240;
            pen.Fill(Pen.Polygon(new(x0 + 60, foot - 40), new(x1 + 110, foot - 62), new(x1 + 290, foot + 10), new(x0 + 230, foot + 50)),
                Light.Rgb(hour.Sun).Fade(0.42f));
        }
        pen.Shafts(hour, -160, 130, 0.2f);
    }

    /// <summary>Lamps that hang from the ceiling.</summary>
    public void Pendants(uint color, params float[] places)
    {
        foreach (var x in places)
        {
            pen.Stroke($"M{x},-10 V70", Light.Rgb(0x6A5470), 3);
            // With no vertical shift, the shade falls only along the right side of the lampshade.
            pen.Cel($"M{x - 9},66 H{x + 9} C{x + 16},84 {x + 40},96 {x + 42},112 H{x - 42} C{x - 40},96 {x - 16},84 {x - 9},66 Z",
                Tone.Of(Light.Rgb(color)), 6, 0);
            pen.Fill(Pen.Oval(x, 113, 30, 8), Light.Rgb(0xFFF8D8));
            // Evening counts as dark here, so it gets the same wide, strong glow as night.
            pen.Glow(x, 120, hour == Hour.Day ? 90 : 190, Light.Rgb(0xFFE6A8).Fade(hour == Hour.Day ? 0.35f : 0.6f));
        }
    }

    private static SKColor Shade(uint color) => Tone.Of(Light.Rgb(color)).Shade;
}
