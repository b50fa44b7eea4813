using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>One member from hair to knee. x = 0 is the middle of the body; the picture is 900 high.</summary>
public sealed class Figure
{
    private enum Arm { Behind, Down, Wave, Microphone, Hip, Peace }

    private const float HandSize = 1.12f;

    private readonly Pen pen;
    private readonly Member member;
    private readonly Tone skin;
    private readonly Face face;
    private readonly Hair hair;
    private readonly Costume costume;
    private readonly Accessories accessories;

    public Figure(SKCanvas canvas, Member member, Expression? expression = null)
    {
        pen = new Pen(canvas);
        this.member = member;
        skin = Tone.Skin(member.Skin);
        face = new Face(pen, member, expression ?? member.Face);
        hair = new Hair(pen, member);
        costume = new Costume(pen, member);
        accessories = new Accessories(pen, member);
    }

    public void Draw()
    {
        var (right, left, tilt) = member.Pose switch
        {
            Pose.Wave => (Arm.Wave, Arm.Behind, 4f),
            Pose.Microphone => (Arm.Down, Arm.Microphone, -4f),
            Pose.Hip => (Arm.Hip, Arm.Behind, 3f),
            Pose.Peace => (Arm.Hip, Arm.Peace, -4f),
            _ => (Arm.Behind, Arm.Behind, -2.5f),
        };
        var turn = HeadAt(tilt);
        pen.Canvas.Translate(0, 14);
        pen.With(turn, hair.DrawBack);
        if (right == Arm.Behind) DrawArm(1, right);
        if (left == Arm.Behind) DrawArm(-1, left);
        Legs();
        Torso();
        costume.Skirt();
        costume.Bodice();
        if (right != Arm.Behind) DrawArm(1, right); else Shoulder(1);
        if (left == Arm.Behind) Shoulder(-1);
        costume.Collar();
        pen.With(turn, () =>
        {
            face.Head(hair.Front);
            face.Features();
            accessories.OnFace();
            hair.DrawOver();
            hair.DrawFront();
            face.Brows();
            accessories.OnHair();
        });
        if (left != Arm.Behind) DrawArm(-1, left);
    }

    /// <summary>Where the head sits on the neck, tilted by some degrees.</summary>
    public static SKMatrix HeadAt(float tilt) => SKMatrix.CreateTranslation(0, 5).PreConcat(SKMatrix.CreateRotationDegrees(tilt, 0, 290))
        .PreConcat(SKMatrix.CreateScale(1.07f, 1.07f, 0, 286));

    public void Torso()
    {
        pen.Cel(Pen.Mirrored("M0,255 L18,255 C18,284 18,297 27,304 C38,311 56,314 67,328 C74,342 68,360 62,376 C60,400 46,440 43,472 C60,520 70,560 70,610 L0,620"), skin, 0, 0);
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
            pen.Fill(leg.Band(0, 1, side > 0 ? -1 : 0.5f, side > 0 ? -0.5f : 1), skin.Shade);
            pen.Taper(skin.Line.Fade(0.6f), 2.2f, 20, 842, 27, 848, 35, 844);
            costume.Sock(leg);
            pen.Inside(leg.Band(), () => pen.Fill(Pen.Svg("M0,600 H90 V694 C60,706 30,714 0,712 Z"), skin.Shade));
        });
    }

    private static (Stem Upper, Stem Fore, float Angle) Joints(Arm arm) => arm switch
    {
        Arm.Wave => (new((68, 342, 16), (92, 388, 15), (120, 434, 12.5f)), new((120, 434, 12.5f), (140, 384, 12), (150, 328, 8.5f)), 8),
        Arm.Peace => (new((68, 342, 16), (94, 388, 15), (124, 430, 12.5f)), new((124, 430, 12.5f), (136, 384, 12), (128, 326, 8.5f)), -4),
        Arm.Hip => (new((68, 342, 16), (98, 388, 15), (124, 428, 12.5f)), new((124, 428, 12.5f), (104, 458, 12), (74, 480, 8.5f)), -112),
        Arm.Down => (new((68, 342, 16), (88, 392, 14.5f), (106, 446, 12)), new((106, 446, 12), (124, 490, 11.5f), (146, 536, 8)), 140),
        Arm.Microphone => (new((68, 342, 16), (92, 392, 15), (108, 446, 12.5f)), new((108, 446, 12.5f), (86, 414, 12), (62, 384, 8.5f)), -26),
        _ => (new((68, 342, 16), (90, 392, 14.5f), (101, 440, 12.5f)), new((101, 440, 12.5f), (100, 472, 12), (86, 508, 11), (58, 542, 9)), 0),
    };

    private void Shoulder(int side) => pen.Side(side, () => costume.Shoulder(Joints(Arm.Behind).Upper));

    private void DrawArm(int side, Arm arm)
    {
        var (upper, fore, angle) = Joints(arm);
        var hand = arm switch
        {
            Arm.Behind => Hand.None,
            Arm.Microphone => Hand.Microphone,
            Arm.Wave => Hand.Open,
            Arm.Peace => Hand.Peace,
            _ => Hand.Resting,
        };
        DrawArm(side, upper, fore, hand, angle);
        if (arm != Arm.Behind) pen.Side(side, () => costume.Shoulder(upper));
    }

    /// <summary>An arm with its sleeve; the hand points up at angle 0.</summary>
    public void DrawArm(int side, Stem upper, Stem fore, Hand hand, float angle) => pen.Side(side, () =>
    {
        var wrist = fore.Point(1);
        var atWrist = SKMatrix.CreateTranslation(wrist.X, wrist.Y).PreConcat(SKMatrix.CreateRotationDegrees(angle))
            .PreConcat(SKMatrix.CreateScale(HandSize, HandSize));
        pen.Cel(upper.Round().Op(fore.Round(), SKPathOp.Union), skin, side * 5, 2);
        if (HandOf(hand) is { } draw) pen.With(atWrist, draw);
        costume.Sleeve(upper, fore, side);
    });

    private Action? HandOf(Hand hand) => hand switch
    {
        Hand.Open => OpenHand,
        Hand.Peace => PeaceHand,
        Hand.Resting => RestingHand,
        Hand.Microphone => HoldMicrophone,
        Hand.Pointing => PointingHand,
        Hand.Heart => HalfHeart,
        _ => null,
    };

    /// <summary>Fingers and palm as round strokes: first all lines, then all fills, so that they join into one hand.</summary>
    private void Fingers(params (string Path, float Width)[] parts)
    {
        foreach (var (path, width) in parts) pen.Stroke(path, skin.Line, width + Pen.LineWidth * 2);
        foreach (var (path, width) in parts) pen.Stroke(path, skin.Base, width);
    }

    private void OpenHand()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-3,-14 L-2,-24 M3,-14 L3,-24", 19), ("M-9,-27 L-15,-46", 7.5f), ("M-3,-29 L-5,-53", 8), ("M4,-29 L6,-53", 8),
            ("M10,-26 L16,-46", 7.5f), ("M-6,-10 L-17,-20 L-22,-30", 8));
        pen.Taper(skin.Line.Fade(0.6f), 1.8f, -9, -12, -4, -16, -5, -22);
        pen.Taper(skin.Shade, 3, 10, -10, 8, -18, 11, -24);
    }

    private void PeaceHand()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-1,-14 L0,-22", 20), ("M-5,-26 L-13,-54", 8.2f), ("M3,-28 L7,-57", 8.2f), ("M10,-26 L9,-17", 8.5f),
            ("M-8,-12 L4,-17", 8.2f));
        pen.Taper(skin.Line.Fade(0.8f), 2, -6, -17, 0, -21, 7, -21);
        pen.Taper(skin.Line.Fade(0.8f), 2, 5, -27, 5, -23, 6, -18);
    }

    private void PointingHand()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-1,-14 L0,-22", 20), ("M-4,-26 L-5,-58", 8.2f), ("M4,-30 L4,-20", 8), ("M10,-27 L9,-17", 8), ("M-9,-11 L4,-17", 8));
        pen.Taper(skin.Line.Fade(0.8f), 2, -6, -16, 0, -20, 7, -20);
    }

    /// <summary>The bent fingers of one hand; the other hand makes the heart whole.</summary>
    private void HalfHeart()
    {
        Fingers(("M0,2 L0,-10", 15), ("M0,-14 L1,-20", 17), ("M4,-24 C6,-40 -4,-50 -16,-40", 8.5f), ("M-2,-18 C-10,-16 -20,-16 -26,-20", 8));
        pen.Taper(skin.Line.Fade(0.6f), 1.8f, 5, -24, 5, -34, 0, -40);
    }

    private void RestingHand()
    {
        Fingers(("M0,2 L0,-8", 14), ("M-1,-12 L0,-20", 18), ("M-6,-20 L-8,-36", 7), ("M0,-22 L0,-41", 7.5f), ("M6,-20 L7,-38", 7),
            ("M-6,-8 L-14,-18 L-15,-27", 7));
        pen.Taper(skin.Line.Fade(0.6f), 1.6f, -3, -22, -3.5f, -28, -4, -34);
        pen.Taper(skin.Line.Fade(0.6f), 1.6f, 3, -22, 3.5f, -28, 4, -34);
    }

    /// <summary>The palm lies behind the microphone and the fingers close around it.</summary>
    private void HoldMicrophone()
    {
        Fingers(("M4,4 L2,-8", 15), ("M0,-10 L-4,-20", 19));
        pen.With(SKMatrix.CreateTranslation(-8, -16).PreConcat(SKMatrix.CreateRotationDegrees(8)), () =>
        {
            pen.Cel("M-6,42 L-8,-32 H8 L6,42 C4,46 -4,46 -6,42 Z", Tone.Of(new(0xFFFFFAF7)), 5, 0);
            pen.Cel(Pen.Oval(0, -50, 17, 18), Tone.Of(new(0xFFCFC9E2)), 5, 5);
            for (var i = -1; i <= 1; i++) pen.Taper(new SKColor(0xFF8C84AD), 1.6f, -14, -50 + i * 8, 0, -46 + i * 8, 14, -50 + i * 8);
            pen.Cel("M-13,-38 C-5,-34 5,-34 13,-38 L11,-29 C5,-26 -5,-26 -11,-29 Z", Tone.Of(Palette.Of(member.Group)), 3, 2);
            pen.Fill(Pen.Oval(-6, -57, 4.5f, 5.5f), Palette.White.Fade(0.85f));
            Fingers(("M10,-14 L-8,-13", 8.5f), ("M11,-6 L-9,-5", 8.5f), ("M10,2 L-8,3", 8.5f), ("M9,10 L-6,10", 7.5f));
            for (var i = 0; i < 3; i++) pen.Taper(skin.Line.Fade(0.8f), 2, 10, -10 + i * 8, 0, -9 + i * 8, -10, -9 + i * 8);
            Fingers(("M12,-12 L6,-24", 7.5f));
        });
    }
}
