using Larn.Content.Art.Costumes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>A member with joints. Her feet stand on y = 0; she is about 1100 high.</summary>
public sealed class Puppet : IDisposable
{
    private const float Waist = 478, Ground = 1092, ArmLength = 106;
    private static readonly SKRect HeadArea = new(-180, 0, 180, 330), LongArea = new(-240, 0, 240, 680);

    private readonly Member member;
    private readonly Cell hairBehind, nape, hairOver, hairFront, head, lids, body, back, skirt, shoe;
    private readonly Dictionary<Expression, (Cell Eyes, Cell Brows)> faces = [];
    private readonly Dictionary<(int Side, int Upper, int Fore, Hand Hand), SKPicture> arms = [];

    public Puppet(Member member)
    {
        this.member = member;
        hairBehind = new(LongArea, canvas => Hair(canvas).DrawBack());
        nape = new(LongArea, canvas => Hair(canvas).DrawNape());
        hairOver = new(LongArea, canvas => Hair(canvas).DrawOver());
        hairFront = new(HeadArea, canvas =>
        {
            Hair(canvas).DrawFront();
            new Accessories(new(canvas), member).OnHair();
        });
        head = new(HeadArea, canvas => Face(canvas).Head(Hair(canvas).Front));
        lids = new(HeadArea, canvas => Face(canvas).Lids());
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
        skirt = new(new(-190, 460, 190, 720), canvas => Costume(canvas).Skirt());
        shoe = new(new(-30, -70, 30, 50), canvas => Costume(canvas).Shoe());
        foreach (var face in (Expression[])[Expression.Normal, Expression.Smile, Expression.Laugh, Expression.Wink])
            faces[face] = (new(HeadArea, canvas => Face(canvas, face).Eyes()), new(HeadArea, canvas => Face(canvas, face).Brows()));
    }

    public void Dispose()
    {
        foreach (var cell in (Cell[])[hairBehind, nape, hairOver, hairFront, head, lids, body, back, skirt, shoe,
            .. faces.Values.SelectMany(face => (Cell[])[face.Eyes, face.Brows])]) cell.Dispose();
        foreach (var arm in arms.Values) arm.Dispose();
    }

    private Hair Hair(SKCanvas canvas) => new(new(canvas), member);
    private Costume Costume(SKCanvas canvas) => Costumes.Costume.Of(new(canvas), member);
    private Face Face(SKCanvas canvas, Expression face = Expression.Smile) => new(new(canvas), member, face);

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
        if (canvas.QuickReject(new SKRect(-330, -1260, 330, 40))) return;
        var costume = Costumes.Costume.Of(pen, member);
        // From the side a body is narrower, but head and skirt are nearly round.
        var facing = MathF.Cos(now[Joint.Turn] * MathF.PI / 180);
        var isBehind = facing < 0;
        var (slim, round) = (0.6f + 0.4f * MathF.Abs(facing), 0.84f + 0.16f * MathF.Abs(facing));
        var (dx, dy) = (now[Joint.Hips] - before[Joint.Hips], now[Joint.Sink] - now[Joint.Jump] - before[Joint.Sink] + before[Joint.Jump]);
        var spin = Math.Clamp((now[Joint.Turn] - before[Joint.Turn]) / 90, -1, 1);
        var sway = Math.Clamp(dx * 0.9f + (now[Joint.Lean] - before[Joint.Lean]) * 2.2f, -46, 46) + spin * 30;

        pen.With(SKMatrix.CreateTranslation(0, -Ground - now[Joint.Jump]), () =>
        {
            var hips = SKMatrix.CreateTranslation(now[Joint.Hips], now[Joint.Sink]);
            var upright = hips.PreConcat(SKMatrix.CreateRotationDegrees(now[Joint.Lean], 0, Waist));
            var trunk = upright.PreConcat(SKMatrix.CreateScale(slim, 1));
            var neck = upright.PreConcat(Figure.HeadAt(now[Joint.Tilt] - now[Joint.Lean] * 0.5f)).PreConcat(SKMatrix.CreateScale(round, 1));
            if (!isBehind) pen.With(neck, () => Hang(hairBehind, canvas, sway, dy, -now[Joint.Look] * 3));
            Arms(pen, trunk, now, Depth.Behind);
            if (!canvas.QuickReject(new SKRect(-300, 600, 300, Ground)))
            {
                pen.With(SKMatrix.CreateScale(slim, 1, now[Joint.Hips], 0), () =>
                {
                    Leg(pen, costume, now, -1);
                    Leg(pen, costume, now, 1);
                });
            }
            pen.With(hips.PreConcat(SKMatrix.CreateScale(round, 1)), () => skirt.Bend(canvas, p =>
            {
                var down = MathF.Max(0, (p.Y - Waist) / 200);
                return new(p.X * (1 + down * (MathF.Abs(spin) * 0.35f + MathF.Max(0, dy) * 0.004f)) - sway * 0.55f * down * down,
                    p.Y - down * (dy * 0.35f + MathF.Abs(spin) * 26) - sway * p.X / 190 * 0.3f * down);
            }));
            pen.With(trunk, () => (isBehind ? back : body).Draw(canvas));
            Arms(pen, trunk, now, Depth.Beside);
            pen.With(neck, () =>
            {
                if (isBehind) Hang(nape, canvas, sway, dy, 0);
                else Head(pen, now, sway, dy, blink, song);
            });
            if (!isBehind) Arms(pen, trunk, now, Depth.Before);
        });
    }

    private enum Depth { Behind, Beside, Before }

    /// <summary>Hair hangs from the crown: its ends stay behind when the head moves.</summary>
    private static void Hang(Cell hair, SKCanvas canvas, float sway, float dy, float shift) => hair.Bend(canvas, p =>
    {
        var down = MathF.Max(0, (p.Y - 120) / 400);
        return new(p.X + shift - sway * 0.8f * down * down * (2 - MathF.Min(down, 1)), p.Y - dy * 0.5f * down);
    });

    /// <summary>The features move further than the face they lie on, so that the head seems to turn.</summary>
    private void Head(Pen pen, Stance now, float sway, float dy, float blink, float? song)
    {
        var (canvas, look) = (pen.Canvas, now[Joint.Look]);
        var (eyes, brows) = faces[now.Face];
        head.Draw(canvas);
        pen.With(SKMatrix.CreateTranslation(look * 6, MathF.Abs(look)), () =>
        {
            if (blink > 0.7f && now.Face != Expression.Laugh) lids.Draw(canvas);
            else pen.With(SKMatrix.CreateScale(1, 1 - blink * 0.5f, 0, 208), () => eyes.Draw(canvas));
            var face = Face(canvas, now.Face);
            if (song is { } open and > 0.1f) face.Sing(open); else face.Mouth();
            new Accessories(pen, member).OnFace();
        });
        Hang(hairOver, canvas, sway * 0.8f, dy, look * 1.5f);
        pen.With(SKMatrix.CreateTranslation(look * 2.5f, 0), () => hairFront.Draw(canvas));
        pen.With(SKMatrix.CreateTranslation(look * 5, 0), () => brows.Draw(canvas));
    }

    private void Arms(Pen pen, SKMatrix trunk, Stance now, Depth depth) => pen.With(trunk, () =>
    {
        if (pen.Canvas.QuickReject(new SKRect(-330, -60, 330, 620))) return;
        Arm(-1, now[Joint.LeftUpper], now[Joint.LeftFore], now.Left);
        Arm(1, now[Joint.RightUpper], now[Joint.RightFore], now.Right);

        void Arm(int side, float upper, float fore, Hand hand)
        {
            var own = IsBent(upper, fore) ? Depth.Before : upper < 60 ? Depth.Behind : Depth.Beside;
            if (own != depth) return;
            var key = (side, (int)MathF.Round(upper), (int)MathF.Round(fore), hand);
            if (!arms.TryGetValue(key, out var arm)) arms[key] = arm = DrawArm(key);
            pen.Canvas.DrawPicture(arm);
        }
    });

    /// <summary>The forearm of a bent arm lies before all else, even its own sleeve; a raised arm lies behind the head.</summary>
    private static bool IsBent(float upper, float fore) => upper > 90 && fore < 60;

    private SKPicture DrawArm((int Side, int Upper, int Fore, Hand Hand) arm)
    {
        using var recorder = new SKPictureRecorder();
        var pen = new Pen(recorder.BeginRecording(new(-400, -200, 400, 800)));
        var shoulder = new SKPoint(68, 342);
        var elbow = Reach(shoulder, arm.Upper, ArmLength);
        var wrist = Reach(elbow, arm.Fore, ArmLength - 4);
        var upper = new Stem((shoulder.X, shoulder.Y, 16), ((shoulder.X + elbow.X) / 2, (shoulder.Y + elbow.Y) / 2, 15), (elbow.X, elbow.Y, 12.5f));
        var fore = new Stem((elbow.X, elbow.Y, 12.5f), ((elbow.X + wrist.X) / 2, (elbow.Y + wrist.Y) / 2, 12), (wrist.X, wrist.Y, 8.5f));
        var figure = new Figure(pen.Canvas, member);
        figure.DrawArm(arm.Side, upper, fore, arm.Hand, arm.Fore);
        pen.Side(arm.Side, () => Costumes.Costume.Of(pen, member).Shoulder(upper));
        if (IsBent(arm.Upper, arm.Fore))
        {
            using var front = fore.Band(0.2f, 1, -1, 1, 7);
            front.Transform(SKMatrix.CreateScale(arm.Side, 1));
            pen.Inside(front, () => figure.DrawArm(arm.Side, upper, fore, arm.Hand, arm.Fore));
        }
        return recorder.EndRecording();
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

    private void Leg(Pen pen, Costume costume, Stance now, int side)
    {
        var (foot, lift) = side > 0 ? (now[Joint.RightFoot], now[Joint.RightLift]) : (now[Joint.LeftFoot], now[Joint.LeftLift]);
        var (hip, ankle) = (new SKPoint(now[Joint.Hips] + side * 34, 580 + now[Joint.Sink]), new SKPoint(side * (38 + foot), Ground - 38 - lift));
        // The shorter the way from hip to foot, the further the knee bends outwards.
        var bend = MathF.Max(0, 476 - (ankle.Y - hip.Y)) * 0.4f - 5;
        var knee = new SKPoint((hip.X + ankle.X) / 2 + side * bend, hip.Y + (ankle.Y - hip.Y) * 0.52f);
        var (thigh, calf) = (Between(hip, knee, 0.35f), Between(knee, ankle, 0.36f));
        var leg = new Stem((hip.X, hip.Y, 40), (thigh.X, thigh.Y, 37), (Between(hip, knee, 0.8f).X, Between(hip, knee, 0.8f).Y, 29),
            (knee.X, knee.Y, 24.5f), (calf.X + side * 3, calf.Y, 25.5f), (ankle.X, ankle.Y, 14.5f));
        var skin = Tone.Skin(member.Skin);
        pen.Outline(leg.Band(), skin.Line);
        pen.Fill(leg.Band(), skin.Base);
        var shade = Pen.Oval(now[Joint.Hips], 560 + now[Joint.Sink], 190, member.Outfit == Outfit.Dress ? 168 : 122);
        pen.Inside(leg.Band(), () => pen.Fill(shade, skin.Shade));
        pen.Fill(leg.Band(0, 1, side > 0 ? -1 : 0.5f, side > 0 ? -0.5f : 1), skin.Shade);
        costume.Sock(leg);
        pen.With(SKMatrix.CreateTranslation(ankle.X, ankle.Y), () => shoe.Draw(pen.Canvas));
    }

    private static SKPoint Between(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);
}
