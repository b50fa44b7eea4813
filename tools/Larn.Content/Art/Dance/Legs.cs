/*
 * Paints each leg once in a straight pose and bends that picture to the stance of the moment.
 * Straight gives the hip, knee and ankle that the picture was painted with, Draw works out the
 * same three points for the stance, and the step from one to the other drives the bend. Both take
 * the knee from Knee, so a stance without any movement leaves the points where they were painted.
 */
using Larn.Content.Art.Costumes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>The legs of a dancer: drawn straight once, and then bent at the knee.</summary>
public sealed class Legs : IDisposable
{
    private const float Hip = 580, Ankle = 1054;

    private readonly Cell right, left, shoe;

    public Legs(Member member)
    {
        (right, left) = (Draw(member, 1), Draw(member, -1));
        shoe = new(new(-30, -70, 30, 50), canvas => Costume.Of(new(canvas), member).Shoe());
    }

    public void Dispose()
    {
        foreach (var cell in (Cell[])[right, left, shoe]) cell.Dispose();
    }

    public void Draw(Pen pen, Stance now)
    {
        Draw(pen, now, left, -1, now[Joint.LeftFoot], now[Joint.LeftLift]);
        Draw(pen, now, right, 1, now[Joint.RightFoot], now[Joint.RightLift]);
    }

    private void Draw(Pen pen, Stance now, Cell leg, int side, float foot, float lift)
    {
        // Hips and sink move only the hip, foot and lift only the ankle: the feet stay put while
        // the body sways above them.
        var (hip, ankle) = (new SKPoint(now[Joint.Hips] + side * 34, Hip + now[Joint.Sink]), new SKPoint(side * (38 + foot), Ankle - lift));
        leg.Bend(pen.Canvas, Straight(side).To(new(hip, Knee(hip, ankle, side), ankle)));
        pen.With(SKMatrix.CreateTranslation(ankle.X, ankle.Y), () => shoe.Draw(pen.Canvas));
    }

    private static Bones Straight(int side)
    {
        var (hip, ankle) = (new SKPoint(side * 34, Hip), new SKPoint(side * 38, Ankle));
        return new(hip, Knee(hip, ankle, side), ankle);
    }

    /// <summary>The shorter the way from hip to foot, the further the knee bends outwards.</summary>
    private static SKPoint Knee(SKPoint hip, SKPoint ankle, int side)
    {
        // From hip to ankle the painted leg measures 474, so its knee is set off by 2 * 0.4 - 5 =
        // -4.2, a little inwards. With a sink or a lift of 100 the way is 374, and the knee goes
        // 35.8 outwards.
        var bend = MathF.Max(0, 476 - (ankle.Y - hip.Y)) * 0.4f - 5;
        return new((hip.X + ankle.X) / 2 + side * bend, hip.Y + (ankle.Y - hip.Y) * 0.52f);
    }

    private static Cell Draw(Member member, int side) => new(new(-90, 530, 90, 1080), canvas =>
    {
        var (pen, skin, (hip, knee, ankle)) = (new Pen(canvas), Tone.Skin(member.Skin), Straight(side));
        var (thigh, low, calf) = (Bones.Between(hip, knee, 0.35f), Bones.Between(hip, knee, 0.8f), Bones.Between(knee, ankle, 0.36f));
        var leg = new Stem((hip.X, hip.Y, 40), (thigh.X, thigh.Y, 37), (low.X, low.Y, 29), (knee.X, knee.Y, 24.5f),
            (calf.X + side * 3, calf.Y, 25.5f), (ankle.X, ankle.Y, 14.5f));
        pen.Outline(leg.Band(), skin.Line);
        pen.Fill(leg.Band(), skin.Base);
        pen.Inside(leg.Band(), () => pen.Fill(Pen.Oval(0, 560, 190, member.Outfit == Outfit.Dress ? 168 : 122), skin.Shade));
        pen.Fill(leg.Band(0, 1, side > 0 ? -1 : 0.5f, side > 0 ? -0.5f : 1), skin.Shade);
        Costume.Of(pen, member).Sock(leg);
    }, columns: 1, rows: 12);
}
