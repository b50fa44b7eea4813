using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Draws cel-shaded shapes with lines in a darker tone of their fill.</summary>
public sealed class Pen(SKCanvas canvas)
{
    public const float LineWidth = 2.2f;

    private Func<SKPoint, SKPoint>? relief;
    private SKMatrix ground;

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

    /// <summary>Lays what is drawn inside on a round shape: the function moves each point of the flat drawing.</summary>
    public void On(Func<SKPoint, SKPoint> shape, Action draw)
    {
        var (outerRelief, outerGround) = (relief, ground);
        relief = shape;
        ground = canvas.TotalMatrix;
        draw();
        relief = outerRelief;
        ground = outerGround;
    }

    /// <summary>The path as it lies on the round shape, if there is one.</summary>
    private SKPath Laid(SKPath path) => relief == null ? path : path.Bend(relief, ground.Invert().PreConcat(canvas.TotalMatrix));

    public void Fill(SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(Laid(path), paint);
    }

    public void Fill(SKPath path, SKShader shader)
    {
        var laid = Laid(path);
        var (from, to) = (path.Bounds, laid.Bounds);
        using var paint = new SKPaint
        {
            Shader = laid == path ? shader : shader.WithLocalMatrix(SKMatrix.CreateTranslation(to.MidX - from.MidX, to.MidY - from.MidY)),
            IsAntialias = true,
        };
        canvas.DrawPath(laid, paint);
    }

    /// <summary>A shape whose corners are rounded off.</summary>
    public void Soft(SKPath path, SKColor color, float radius)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, PathEffect = SKPathEffect.CreateCorner(radius) };
        canvas.DrawPath(Laid(path), paint);
    }

    public void Stroke(SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            Color = color, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(Laid(path), paint);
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
        canvas.ClipPath(Laid(clip), antialias: true);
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
