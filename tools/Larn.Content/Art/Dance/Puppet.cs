/*
 * Paints the parts of a member once and puts them together anew for each stance. Draw compares the
 * stance with an earlier one to get sway, drop and spin, which make hair and skirt lag, and builds
 * the matrices of trunk and neck on that of the hips. The parts are drawn from back to front, so
 * the order of the calls decides what covers what. Once she has turned past the side, the back of
 * body and head takes the place of the front.
 */
using Larn.Content.Art.Costumes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>A member with joints. Her feet stand on y = 0; she is about 1100 high.</summary>
public sealed class Puppet : IDisposable
{
    private const float Waist = 478, Ground = 1092;

    private readonly Member member;
    private readonly Head head;
    private readonly Arms arms;
    private readonly Legs legs;
    private readonly Cell body, back, skirt, sash;

    public Puppet(Member member)
    {
        this.member = member;
        head = new(member);
        arms = new(member);
        legs = new(member);
        body = new(new(-110, 240, 110, 510), canvas =>
        {
            Torso(canvas);
            Costume(canvas).Bodice();
            Costume(canvas).Collar();
        });
        back = new(new(-110, 240, 110, 530), canvas =>
        {
            Torso(canvas);
            Costume(canvas).Back();
        });
        skirt = new(new(-230, 440, 230, 920), canvas => Costume(canvas).Skirt());
        sash = new(new(-200, 300, 200, 920), canvas => Costume(canvas).Behind());
    }

    public void Dispose()
    {
        foreach (var part in (IDisposable[])[head, arms, legs, body, back, skirt, sash]) part.Dispose();
    }

    /// <summary>
    /// The method's name hides the type here, so the type is reached through its namespace.
    /// </summary>
    private Costume Costume(SKCanvas canvas) => Costumes.Costume.Of(new(canvas), member);

    /// <summary>The part above the waist; the skirt hides the rest.</summary>
    private void Torso(SKCanvas canvas)
    {
        canvas.Save();
        canvas.ClipRect(new(-110, 240, 110, Waist - 8));
        new Figure(canvas, member).Torso();
        canvas.Restore();
    }

    /// <param name="before">The stance a moment ago: hair and skirt still follow it.</param>
    /// <param name="blink">How far the eyes are closed, from 0 to 1.</param>
    /// <param name="song">How far the mouth is open; null when she doesn't sing.</param>
    public void Draw(Pen pen, Stance now, Stance before, float blink, float? song)
    {
        var canvas = pen.Canvas;
        // This tests against the matrix and clip that the caller has set, so the camera must be
        // applied before.
        if (canvas.QuickReject(new SKRect(-330, -1260, 330, 40))) return;
        // From the side a body is narrower, but head and skirt are nearly round.
        var facing = MathF.Cos(now[Joint.Turn] * MathF.PI / 180);
        var isBehind = facing < 0;
        var (slim, round) = (0.6f + 0.4f * MathF.Abs(facing), 0.84f + 0.16f * MathF.Abs(facing));
        // Here dy is positive when she moves down, by sinking or landing, and negative when she
        // rises.
        var (dx, dy) = (now[Joint.Hips] - before[Joint.Hips], now[Joint.Sink] - now[Joint.Jump] - before[Joint.Sink] + before[Joint.Jump]);
        var spin = Math.Clamp((now[Joint.Turn] - before[Joint.Turn]) / 90, -1, 1);
        // A step of 20 and 5 degrees more lean give 18 + 11 = 29. Spin is added after the clamp,
        // so sway can reach 76 either way.
        var sway = Math.Clamp(dx * 0.9f + (now[Joint.Lean] - before[Joint.Lean]) * 2.2f, -46, 46) + spin * 30;
        var drag = new Drag(sway, dy);
        var look = now[Joint.Look] + 1.5f * MathF.Sin(now[Joint.Turn] * MathF.PI / 180);

        var size = 1 + (member.Height - 158) * 0.004f;
        // The feet are moved to y = 0 before the scaling, so they stay on the ground at any
        // height.
        pen.With(SKMatrix.CreateScale(size, size).PreConcat(SKMatrix.CreateTranslation(0, -Ground - now[Joint.Jump])), () =>
        {
            var hips = SKMatrix.CreateTranslation(now[Joint.Hips], now[Joint.Sink]);
            var upright = hips.PreConcat(SKMatrix.CreateRotationDegrees(now[Joint.Lean], 0, Waist));
            var trunk = upright.PreConcat(SKMatrix.CreateScale(slim, 1));
            // Half of the lean is taken off the tilt, so that the head doesn't follow the trunk
            // all the way.
            var neck = upright.PreConcat(Figure.HeadAt(now[Joint.Tilt] - now[Joint.Lean] * 0.5f)).PreConcat(SKMatrix.CreateScale(round, 1));
            if (!isBehind) pen.With(neck, () => head.DrawBehind(canvas, drag, look));
            if (!isBehind) pen.With(trunk, () => sash.Draw(canvas));
            pen.With(trunk, () => arms.Draw(canvas, now, Layer.Behind));
            // Legs adds hips and sink to its hip points itself and keeps the feet in place, so it
            // must not get the matrix of the hips as well.
            if (!canvas.QuickReject(new SKRect(-300, 600, 300, Ground)))
                pen.With(SKMatrix.CreateScale(slim, 1, now[Joint.Hips], 0), () => legs.Draw(pen, now));
            pen.With(hips.PreConcat(SKMatrix.CreateScale(round, 1)), () => skirt.Bend(canvas, p =>
            {
                // This is 0 down to the waist, 1 at y = 678 and about 2.2 at the lower edge: the
                // waist stays fixed and the hem moves most. At 678 a full spin widens the skirt by
                // 35 percent and lifts it by 26.
                var down = MathF.Max(0, (p.Y - Waist) / 200);
                return new(p.X * (1 + down * (MathF.Abs(spin) * 0.35f + MathF.Max(0, dy) * 0.004f)) - sway * 0.55f * down * down,
                    p.Y - down * (dy * 0.35f + MathF.Abs(spin) * 26) - sway * p.X / 190 * 0.3f * down);
            }));
            pen.With(trunk, () => (isBehind ? back : body).Draw(canvas));
            pen.With(trunk, () => arms.Draw(canvas, now, Layer.Beside));
            pen.With(neck, () =>
            {
                if (isBehind) head.DrawNape(canvas, drag);
                else head.DrawFront(pen, now.Face, drag, look, now[Joint.Nod], blink, song);
            });
            if (isBehind) return;
            if (now.Right == Hand.Cupped && now.Left == Hand.Cupped)
            {
                var between = SKMatrix.CreateTranslation(0, Arms.Middle(now)).PreConcat(SKMatrix.CreateScale(1.3f, 1.3f));
                // The thing comes before the last layer of arms, so that what is drawn there lies
                // over it.
                pen.With(trunk.PreConcat(between), () => Things.Draw(pen, member.Thing, member.Group));
            }
            pen.With(trunk, () => arms.Draw(canvas, now, Layer.Before));
        });
    }
}
