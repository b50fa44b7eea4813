using System.Collections.Concurrent;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>
/// A head that turns. Hair hangs from the crown, and its ends stay behind when the head moves.
/// </summary>
public sealed class Head : IDisposable
{
    /// <summary>How far she turns her head to look to the side or down, in degrees.</summary>
    private const float Aside = 18, Down = 14;
    private static readonly SKRect Area = new(-180, 0, 180, 330), LongArea = new(-240, 0, 240, 680);

    private readonly Member member;
    private readonly Cell behind, nape, over, front, skin, lids;
    private readonly Cell? glasses;
    private readonly ConcurrentDictionary<Expression, Lazy<(Cell Eyes, Cell Brows)>> faces = new();

    public Head(Member member)
    {
        this.member = member;
        behind = new(LongArea, canvas => Hair(canvas).DrawBack());
        nape = new(LongArea, canvas => Hair(canvas).DrawNape());
        over = new(LongArea, canvas => Hair(canvas).DrawOver());
        front = new(Area, canvas =>
        {
            Hair(canvas).DrawFront();
            Accessories(canvas).OnHair();
        }, columns: 6, rows: 3);
        skin = new(Area, canvas => Face(canvas).Head(Hair(canvas).Front), columns: 6, rows: 2);
        lids = new(Area, canvas => Face(canvas).Lids(), columns: 4, rows: 1);
        if (member.Accessory == Accessory.Glasses) glasses = new(Area, canvas => Accessories(canvas).OnFace(), columns: 4, rows: 1);
    }

    public void Dispose()
    {
        foreach (var cell in (Cell?[])[behind, nape, over, front, skin, lids, glasses]) cell?.Dispose();
        foreach (var face in faces.Values)
        {
            face.Value.Eyes.Dispose();
            face.Value.Brows.Dispose();
        }
    }

    private Hair Hair(SKCanvas canvas) => new(new(canvas), member);
    private Face Face(SKCanvas canvas, Expression face = Expression.Smile) => new(new(canvas), member, face);
    private Accessories Accessories(SKCanvas canvas) => new(new(canvas), member);

    private (Cell Eyes, Cell Brows) Features(Expression face) => faces.GetOrAdd(face, _ =>
        new(() => (
            new(Area, canvas => Face(canvas, face).Eyes(), columns: 4, rows: 1),
            new(Area, canvas => Face(canvas, face).Brows(), columns: 4, rows: 1)))).Value;

    /// <summary>The hair behind the body.</summary>
    public void DrawBehind(SKCanvas canvas, Drag drag, float look) => Hang(behind, canvas, drag, _ => -look * 7);

    /// <summary>The head from behind.</summary>
    public void DrawNape(SKCanvas canvas, Drag drag) => Hang(nape, canvas, drag, _ => 0);

    /// <param name="look">To the sides of the picture, from -1 to 1.</param>
    /// <param name="nod">Down, from 0 to 1; eyes that look far down are half hidden by their lids.</param>
    public void DrawFront(Pen pen, Expression expression, Drag drag, float look, float nod, float blink, float? song)
    {
        var canvas = pen.Canvas;
        var turned = Relief.Face(look * Aside, -nod * Down);
        var (eyes, brows) = Features(expression);
        skin.Bend(canvas, turned);
        if ((blink > 0.7f || nod > 0.75f) && expression != Expression.Laugh) lids.Bend(canvas, turned);
        else eyes.Bend(canvas, p => turned(new(p.X, 208 + (p.Y - 208) * (1 - blink * 0.5f))));
        var mouth = turned(new(0, 250));
        pen.With(SKMatrix.CreateTranslation(mouth.X, mouth.Y - 250).PreConcat(SKMatrix.CreateScale(1 - 0.12f * MathF.Abs(look), 1)), () =>
        {
            if (song is { } open and > 0.1f) Face(canvas, expression).Sing(open); else Face(canvas, expression).Mouth();
        });
        glasses?.Bend(canvas, turned);
        Hang(over, canvas, drag with { Sway = drag.Sway * 0.8f }, _ => look * 4);
        front.Bend(canvas, turned);
        brows.Bend(canvas, turned);
    }

    private static void Hang(Cell hair, SKCanvas canvas, Drag drag, Func<SKPoint, float> shift) => hair.Bend(canvas, p =>
    {
        var down = MathF.Max(0, (p.Y - 120) / 400);
        return new(p.X + shift(p) - drag.Sway * 0.8f * down * down * (2 - MathF.Min(down, 1)), p.Y - drag.Drop * 0.5f * down);
    });
}

/// <summary>How far hair and skirt are behind the body, to the side and downwards.</summary>
public readonly record struct Drag(float Sway, float Drop);
