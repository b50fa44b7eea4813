using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A curved band with a radius at every point: arms, legs, sleeves and locks of hair are all stems.</summary>
public sealed class Stem
{
    private const int Steps = 10;
    private readonly List<(SKPoint Point, SKPoint Normal, float Radius)> samples = [];

    public Stem(params (float X, float Y, float R)[] knots)
    {
        for (var i = 0; i < knots.Length - 1; i++)
        {
            var (a, b, c, d) = (knots[Math.Max(i - 1, 0)], knots[i], knots[i + 1], knots[Math.Min(i + 2, knots.Length - 1)]);
            for (var s = 0; s < (i == knots.Length - 2 ? Steps + 1 : Steps); s++)
            {
                var t = s / (float)Steps;
                var (dx, dy) = (Slope(a.X, b.X, c.X, d.X, t), Slope(a.Y, b.Y, c.Y, d.Y, t));
                var length = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), 0.001f);
                samples.Add((new(Curve(a.X, b.X, c.X, d.X, t), Curve(a.Y, b.Y, c.Y, d.Y, t)), new(dy / length, -dx / length),
                    MathF.Max(Curve(a.R, b.R, c.R, d.R, t), 0)));
            }
        }
    }

    private static float Curve(float a, float b, float c, float d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    private static float Slope(float a, float b, float c, float d, float t) =>
        0.5f * (c - a + 2 * (2 * a - 5 * b + 4 * c - d) * t + 3 * (3 * b - a - 3 * c + d) * t * t);

    private (SKPoint Point, SKPoint Normal, float Radius) At(float t)
    {
        var x = Math.Clamp(t, 0, 1) * (samples.Count - 1);
        var i = Math.Min((int)x, samples.Count - 2);
        var (a, b, f) = (samples[i], samples[i + 1], x - i);
        return (new(a.Point.X + (b.Point.X - a.Point.X) * f, a.Point.Y + (b.Point.Y - a.Point.Y) * f), a.Normal, a.Radius + (b.Radius - a.Radius) * f);
    }

    /// <summary>The point at t (0 to 1) along the stem and side (-1 to 1) across it.</summary>
    public SKPoint Point(float t, float side = 0, float grow = 0)
    {
        var (p, n, r) = At(t);
        return new(p.X + n.X * side * (r + grow), p.Y + n.Y * side * (r + grow));
    }

    /// <summary>The part between two lengths (0 to 1) and two sides (-1 to 1); a tapered band closes to a point at both ends.</summary>
    public SKPath Band(float from = 0, float to = 1, float left = -1, float right = 1, float grow = 0, bool taper = false)
    {
        const int n = 44;
        var points = new SKPoint[2 * n + 2];
        for (var i = 0; i <= n; i++)
        {
            var t = i / (float)n;
            var half = (right - left) / 2 * (taper ? MathF.Sin(MathF.PI * t) : 1);
            var middle = (left + right) / 2;
            points[i] = Point(from + (to - from) * t, middle - half, grow);
            points[2 * n + 1 - i] = Point(from + (to - from) * t, middle + half, grow);
        }
        return Pen.Polygon(points);
    }

    /// <summary>The whole stem with half-round ends, so that it joins smoothly with the next one.</summary>
    public SKPath Round(float grow = 0, float to = 1)
    {
        const int n = 44;
        var points = new List<SKPoint>();
        for (var i = 0; i <= n; i++) points.Add(Point(to * i / n, -1, grow));
        Cap(to, 1);
        for (var i = n; i >= 0; i--) points.Add(Point(to * i / n, 1, grow));
        Cap(0, -1);
        return Pen.Polygon([.. points]);

        void Cap(float t, int end)
        {
            var (p, normal, radius) = At(t);
            for (var i = 1; i < 10; i++)
            {
                var a = MathF.PI * i / 10;
                var (across, along) = (-end * MathF.Cos(a) * (radius + grow), end * MathF.Sin(a) * (radius + grow));
                points.Add(new(p.X + normal.X * across - normal.Y * along, p.Y + normal.Y * across + normal.X * along));
            }
        }
    }
}

/// <summary>Draws cel-shaded shapes with lines in a darker tone of their fill.</summary>
public sealed class Pen(SKCanvas canvas)
{
    public const float LineWidth = 2.2f;
    public SKCanvas Canvas => canvas;

    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data);

    /// <summary>Closes the right half of a shape, drawn from its top centre to its bottom centre, with its mirror image.</summary>
    public static SKPath Mirrored(string rightHalf)
    {
        using var right = Svg(rightHalf);
        using var mirror = new SKPathBuilder();
        mirror.ReverseAddPath(right);
        using var left = mirror.Detach();
        left.Transform(SKMatrix.CreateScale(-1, 1));
        using var whole = new SKPathBuilder(right);
        whole.AddPath(left, SKPathAddMode.Extend);
        whole.Close();
        return whole.Detach();
    }

    public static SKPath Moved(SKPath path, float x, float y)
    {
        var moved = new SKPath(path);
        moved.Transform(SKMatrix.CreateTranslation(x, y));
        return moved;
    }

    public static SKPath Polygon(params SKPoint[] points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, true);
        return path.Detach();
    }

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new(x - rx, y - ry, x + rx, y + ry));
        return path.Detach();
    }

    public static SKPath Rounded(SKRect rect, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(rect, radius, radius);
        return path.Detach();
    }

    public static SKPath Star(float x, float y, float radius, int points = 5, float inner = 0.5f, float turn = 0) =>
        Polygon([.. Enumerable.Range(0, points * 2).Select(i =>
        {
            var (a, r) = (MathF.PI * (i / (float)points - 0.5f) + turn, i % 2 == 0 ? radius : radius * inner);
            return new SKPoint(x + r * MathF.Cos(a), y + r * MathF.Sin(a));
        })]);

    public static SKShader Down(float top, float bottom, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colors, SKShaderTileMode.Clamp);

    public void Fill(SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    public void Fill(SKPath path, SKShader shader)
    {
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    public void Stroke(SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            Color = color, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(path, paint);
    }

    public void Stroke(string data, SKColor color, float width) => Stroke(Svg(data), color, width);

    /// <summary>The line around a shape, drawn before its fill; it is heavier below and to the right, away from the light.</summary>
    public void Outline(SKPath path, SKColor color, float width = LineWidth)
    {
        Stroke(path, color, width * 2);
        Stroke(Moved(path, width * 0.35f, width * 0.45f), color, width * 2);
    }

    /// <summary>A line that swells in the middle and runs out at both ends.</summary>
    public void Taper(SKColor color, float width, float x0, float y0, float x1, float y1, float x2, float y2) =>
        Fill(new Stem((x0, y0, 0.15f), (x1, y1, width / 2), (x2, y2, 0.15f)).Band(), color);

    /// <summary>Line, fill and a shade along the edge that is turned away from the light.</summary>
    public void Cel(SKPath path, Tone tone, float shadeX = 5, float shadeY = 6)
    {
        Outline(path, tone.Line);
        Fill(path, tone.Base);
        if (shadeX == 0 && shadeY == 0) return;
        using var lit = Moved(path, -shadeX, -shadeY);
        using var shade = path.Op(lit, SKPathOp.Difference);
        if (shade != null) Fill(shade, tone.Shade);
    }

    public void Cel(string data, Tone tone, float shadeX = 5, float shadeY = 6) => Cel(Svg(data), tone, shadeX, shadeY);

    public void Inside(SKPath clip, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(clip, antialias: true);
        draw();
        canvas.Restore();
    }

    public void With(SKMatrix matrix, Action draw)
    {
        canvas.Save();
        canvas.Concat(matrix);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws on the given side of the body: 1 as written, -1 mirrored.</summary>
    public void Side(int side, Action draw) => With(SKMatrix.CreateScale(side, 1), draw);

    public void BothSides(Action<int> draw)
    {
        Side(-1, () => draw(-1));
        Side(1, () => draw(1));
    }

    public void BothSides(Action draw) => BothSides(_ => draw());

    /// <summary>Overlapping round shapes with one common outline: frills and scallops.</summary>
    public void Frill(Tone tone, float radius, IEnumerable<SKPoint> centres)
    {
        var ovals = centres.Select(p => Oval(p.X, p.Y, radius, radius)).ToArray();
        foreach (var oval in ovals) Outline(oval, tone.Line, 1.8f);
        foreach (var oval in ovals) Fill(oval, tone.Base);
    }
}
