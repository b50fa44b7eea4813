/*
 * Paints one character from back to front onto a canvas, handing each region to a helper that
 * shares one pen. The constructor binds the helpers to the member; Draw then reads the pose and
 * paints legs, back hair, body, clothes, head and arms in an order where later paint covers
 * earlier paint. Arms runs once for each layer and sends the arms of that layer through DrawArm.
 * Draw moves and leans the canvas and leaves it so, and FaceOf repeats that movement as a matrix
 * to tell where the face ends up.
 */
using Larn.Content.Art.Costumes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>One member from hair to knee. x = 0 is the middle of the body; the picture is 900 high.</summary>
public sealed class Figure
{
    private const float HandSize = 1.12f;

    private readonly Pen pen;
    private readonly Member member;
    private readonly Tone skin;
    private readonly Face face;
    private readonly Hair hair;
    private readonly Costume costume;
    private readonly Accessories accessories;
    private readonly Hands hands;

    public Figure(SKCanvas canvas, Member member, Expression? expression = null)
    {
        pen = new Pen(canvas);
        this.member = member;
        skin = Tone.Skin(member.Skin);
        // The gaze counters the turn of the head: a turn of 10 gives x = -2.8, while a shy
        // expression takes (5, 4) whatever the pose.
        face = new Face(pen, member, expression ?? member.Face) { Gaze = GazeOf(Posture.Of(member.Pose), expression ?? member.Face) };
        hair = new Hair(pen, member);
        costume = Costume.Of(pen, member);
        accessories = new Accessories(pen, member);
        // Gloves recolour the hands only; DrawArm still paints the arm in skin. The costume must
        // exist before this line.
        hands = new Hands(pen, costume.Gloves ?? skin);
    }

    /// <summary>A turned head still looks at the viewer, unless she is shy.</summary>
    private static SKPoint GazeOf(Posture posture, Expression expression) =>
        expression == Expression.Shy ? new(5, 4) : new(-posture.Turn * 0.28f, posture.Nod * 0.3f);

    public void Draw()
    {
        var posture = Posture.Of(member.Pose);
        var neck = HeadAt(posture.Tilt);
        var (front, back, trunk) = (Relief.Face(posture.Turn, posture.Nod), Relief.Nape(posture.Turn, posture.Nod), Relief.Body(posture.Body));
        pen.Canvas.Translate(0, 14);
        // The legs come before the lean, so they stay upright while all that follows turns about
        // (0, 520).
        Legs();
        pen.Canvas.RotateDegrees(posture.Lean, 0, 520);
        pen.On(trunk, costume.Behind);
        pen.With(neck, () => pen.On(back, hair.DrawBack));
        Arms(posture, Layer.Behind);
        pen.On(trunk, () =>
        {
            Torso();
            costume.Skirt();
            costume.Bodice();
        });
        Arms(posture, Layer.Beside);
        // An arm behind the body was painted without its shoulder piece, which the trunk would
        // have covered; the piece goes on now, above the bodice.
        if (posture.Right.Layer == Layer.Behind) Shoulder(1, posture);
        if (posture.Left.Layer == Layer.Behind) Shoulder(-1, posture);
        pen.On(trunk, costume.Collar);
        pen.With(neck, () =>
        {
            pen.On(front, () =>
            {
                face.Head(hair.Front);
                face.Features();
                accessories.OnFace();
            });
            pen.On(back, hair.DrawOver);
            pen.On(front, () =>
            {
                hair.DrawFront();
                // Brows come after the fringe, or the hair would hide them.
                face.Brows();
                accessories.OnHair();
            });
        });
        // Hands paints no thing for a cupped hand, so it is painted here, ahead of the front arms,
        // which may then overlap it.
        if (posture.Right.Hand == Hand.Cupped) pen.With(SKMatrix.CreateTranslation(0, 396), () => Things.Draw(pen, member.Thing, member.Group));
        Arms(posture, Layer.Before);
    }

    /// <summary>Where the head sits on the neck, tilted by some degrees.</summary>
    public static SKMatrix HeadAt(float tilt) => SKMatrix.CreateTranslation(0, 5).PreConcat(SKMatrix.CreateRotationDegrees(tilt, 0, 290))
        .PreConcat(SKMatrix.CreateScale(1.07f, 1.07f, 0, 286));

    /// <summary>Where the middle of her face is in this pose.</summary>
    public static SKPoint FaceOf(Pose pose)
    {
        // Uses the same steps as Draw (shift by 14, lean, HeadAt), so change both together; the
        // relief of a turned head is not counted. Without lean or tilt, y = 190 is scaled to
        // 183.28, then moved by 5 and 14 to 202.28.
        var posture = Posture.Of(pose);
        return SKMatrix.CreateTranslation(0, 14).PreConcat(SKMatrix.CreateRotationDegrees(posture.Lean, 0, 520)).PreConcat(HeadAt(posture.Tilt))
            .MapPoint(new SKPoint(0, 190));
    }

    public void Torso()
    {
        pen.Cel(Pen.Mirrored("M0,255 L18,255 C18,284 18,297 27,304 C38,311 56,314 67,328 C74,342 68,360 62,376 C60,400 46,440 43,472 C60,520 "
            + "70,560 70,610 L0,620"), skin, 0, 0);
        pen.Fill(Pen.Svg("M-18,262 H18 C18,276 18,288 21,299 C8,296 -10,290 -18,280 Z"), skin.Shade);
        pen.BothSides(() => pen.Taper(skin.Line.Fade(0.7f), 2.2f, 12, 318, 28, 316, 46, 320));
    }

    private void Legs()
    {
        pen.BothSides(side =>
        {
            var leg = new Stem((36, 590, 36), (35, 690, 32), (33, 770, 26.5f), (side > 0 ? 27 : 31, 845, 20), (side > 0 ? 29 : 30, 880, 20.5f),
                (side > 0 ? 38 : 31, 930, 23));
            pen.Outline(leg.Band(), skin.Line);
            pen.Fill(leg.Band(), skin.Base);
            // The band changes sides with the leg because one leg is mirrored; so the shade falls
            // on the same side of the picture for both.
            pen.Fill(leg.Band(0, 1, side > 0 ? -1 : 0.5f, side > 0 ? -0.5f : 1), skin.Shade);
            pen.Taper(skin.Line.Fade(0.6f), 2.2f, 20, 842, 27, 848, 35, 844);
            costume.Sock(leg);
            pen.Inside(leg.Band(), () => pen.Fill(Pen.Svg("M0,600 H90 V694 C60,706 30,714 0,712 Z"), skin.Shade));
        });
    }

    private void Shoulder(int side, Posture posture) =>
        pen.Side(side, () => costume.Shoulder((side > 0 ? posture.Right : posture.Left).Stems(posture.Body).Upper));

    private void Arms(Posture posture, Layer layer)
    {
        foreach (var (side, arm) in ((int, Limb)[])[(1, posture.Right), (-1, posture.Left)])
        {
            // Draw asks for the layers one after another, and this test lets an arm through only
            // in its own.
            if (arm.Layer != layer) continue;
            var (upper, fore) = arm.Stems(posture.Body);
            DrawArm(side, upper, fore, arm.Hand, arm.Palm, arm.Size);
            if (layer != Layer.Behind) Shoulder(side, posture);
        }
    }

    /// <summary>An arm with its sleeve; the hand points up at angle 0.</summary>
    public void DrawArm(int side, Stem upper, Stem fore, Hand hand, float angle, float size = 1) => pen.Side(side, () =>
    {
        var wrist = fore.Point(1);
        // Read from the last matrix back: the hand is scaled, turned, then moved to the wrist. At
        // size 1 and angle 0, a point 10 above the wrist lands 11.2 above it.
        var atWrist = SKMatrix.CreateTranslation(wrist.X, wrist.Y).PreConcat(SKMatrix.CreateRotationDegrees(angle))
            .PreConcat(SKMatrix.CreateScale(HandSize * size, HandSize * size));
        costume.Drape(fore, side);
        // Upper arm and forearm are united first, so that no outline crosses the elbow. The drape
        // is already beneath, and the sleeve comes last to cover arm and wrist.
        pen.Cel(upper.Round().Op(fore.Round(), SKPathOp.Union), skin, side * 5, 2);
        pen.With(atWrist, () => hands.Draw(hand, () => Things.Draw(pen, member.Thing, member.Group)));
        costume.Sleeve(upper, fore, side);
    });
}
