using System.Collections.Concurrent;
using Larn.Content.Art.Costumes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>The arms of a dancer, drawn from their angles; from afar a straight arm, drawn once, is bent instead.</summary>
public sealed class Arms(Member member) : IDisposable
{
    private const float Length = 106, Far = 0.5f;
    private static readonly SKPoint Shoulder = new(68, 342);
    private static readonly Bones Straight = new(Shoulder, Shoulder + new SKPoint(0, Length), Shoulder + new SKPoint(0, 2 * Length - 4));

    private readonly ConcurrentDictionary<(int Side, int Upper, int Fore, Hand Hand), SKPicture> drawn = new();
    private readonly ConcurrentDictionary<(int Side, Hand Hand), Lazy<Cell>> straight = new();

    public void Dispose()
    {
        foreach (var arm in drawn.Values) arm.Dispose();
        foreach (var arm in straight.Values) arm.Value.Dispose();
    }

    public void Draw(SKCanvas canvas, Stance stance, Layer layer)
    {
        if (canvas.QuickReject(new SKRect(-330, -60, 330, 620))) return;
        Draw(canvas, layer, -1, stance[Joint.LeftUpper], stance[Joint.LeftFore], stance.Left);
        Draw(canvas, layer, 1, stance[Joint.RightUpper], stance[Joint.RightFore], stance.Right);
    }

    /// <summary>Where both hands meet.</summary>
    public static float Middle(Stance stance) => BonesAt(stance[Joint.RightUpper], stance[Joint.RightFore]).End.Y - 22;

    private void Draw(SKCanvas canvas, Layer layer, int side, float upper, float fore, Hand hand)
    {
        var own = IsBent(upper, fore) ? Layer.Before : upper < 60 ? Layer.Behind : Layer.Beside;
        if (own != layer) return;
        // Wide sleeves hang down, whichever way the arm points.
        if (canvas.TotalMatrix.MapRadius(1) > Far || IsBent(upper, fore) || member.Outfit is Outfit.Yukata or Outfit.Kimono)
        {
            canvas.DrawPicture(drawn.GetOrAdd((side, (int)MathF.Round(upper), (int)MathF.Round(fore), hand), Draw));
            return;
        }
        var move = Straight.To(BonesAt(upper, fore));
        straight.GetOrAdd((side, hand), _ => new(() => DrawStraight(side, hand))).Value.Bend(canvas, p =>
        {
            var moved = move(new(p.X * side, p.Y));
            return new(moved.X * side, moved.Y);
        });
    }

    /// <summary>The forearm of a bent arm lies before all else, even its own sleeve; a raised arm lies behind the head.</summary>
    private static bool IsBent(float upper, float fore) => upper > 90 && fore < 60;

    private Cell DrawStraight(int side, Hand hand) => new(new(-190, 280, 190, 680), canvas =>
    {
        using var arm = Draw((side, 180, 180, hand));
        canvas.DrawPicture(arm);
    }, columns: 1, rows: 16);

    private SKPicture Draw((int Side, int Upper, int Fore, Hand Hand) arm)
    {
        using var recorder = new SKPictureRecorder();
        var pen = new Pen(recorder.BeginRecording(new(-400, -200, 400, 800)));
        var (shoulder, elbow, wrist) = BonesAt(arm.Upper, arm.Fore);
        var upper = new Stem((shoulder.X, shoulder.Y, 16), ((shoulder.X + elbow.X) / 2, (shoulder.Y + elbow.Y) / 2, 15), (elbow.X, elbow.Y, 12.5f));
        var fore = new Stem((elbow.X, elbow.Y, 12.5f), ((elbow.X + wrist.X) / 2, (elbow.Y + wrist.Y) / 2, 12), (wrist.X, wrist.Y, 8.5f));
        var figure = new Figure(pen.Canvas, member);
        figure.DrawArm(arm.Side, upper, fore, arm.Hand, arm.Fore);
        pen.Side(arm.Side, () => Costume.Of(pen, member).Shoulder(upper));
        if (IsBent(arm.Upper, arm.Fore))
        {
            using var front = fore.Band(0.2f, 1, -1, 1, 7);
            front.Transform(SKMatrix.CreateScale(arm.Side, 1));
            pen.Inside(front, () => figure.DrawArm(arm.Side, upper, fore, arm.Hand, arm.Fore));
        }
        return recorder.EndRecording();
    }

    private static Bones BonesAt(float upper, float fore)
    {
        var elbow = Reach(Shoulder, upper, Length);
        return new(Shoulder, elbow, Reach(elbow, fore, Length - 4));
    }

    /// <summary>
    /// Raised arms are drawn a little longer, or they would not get past such large heads; forearms that come back to the middle
    /// point at the viewer and look shorter.
    /// </summary>
    private static SKPoint Reach(SKPoint from, float angle, float length)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        length *= angle < 0 ? MathF.Max(0.78f, 1.28f + angle / 72) : 1 + 0.28f * MathF.Max(0, cos);
        return new(from.X + length * sin, from.Y - length * cos);
    }
}
