/*
 * Paints a hand in one of several poses around a wrist at (0, 0), with the fingers towards
 * negative y. The caller must have moved, turned and scaled the canvas to the wrist, as
 * Figure.DrawArm does. Draw picks the pose, whose method passes palm and fingers to Fingers as
 * strokes and then adds thin creases. Only Grip runs the action that paints the held thing,
 * because it must come between two sets of strokes.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Hands in the coordinates of their wrist; they point up.</summary>
public sealed class Hands(Pen pen, Tone skin)
{
    /// <param name="thing">What a closed hand holds; it is drawn between the palm and the fingers.</param>
    public void Draw(Hand hand, Action thing)
    {
        // A hand without a case paints nothing.
        switch (hand)
        {
            case Hand.Open: Open(); break;
            case Hand.Peace: Peace(); break;
            case Hand.Resting: Resting(); break;
            case Hand.Microphone or Hand.Grip: Grip(thing); break;
            case Hand.Pointing: Pointing(); break;
            case Hand.Heart: HalfHeart(); break;
            case Hand.Fist: Fist(); break;
            case Hand.Flat: Flat(); break;
            case Hand.Cupped: Cupped(); break;
        }
    }

    /// <summary>Fingers and palm as round strokes: first all lines, then all fills, so that they join into one hand.</summary>
    private void Fingers(params (string Path, float Width)[] parts)
    {
        // The line stroke is wider by two line widths, so one width stays visible on each side of
        // the fill. Parts of one call melt together; a second call puts its lines on top of what
        // is there.
        foreach (var (path, width) in parts) pen.Stroke(path, skin.Line, width + Pen.LineWidth * 2);
        foreach (var (path, width) in parts) pen.Stroke(path, skin.Base, width);
    }

    private void Open()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-3,-14 L-2,-24 M3,-14 L3,-24", 19), ("M-9,-27 L-15,-46", 7.5f), ("M-3,-29 L-5,-53", 8), ("M4,-29 L6,-53", 8),
            ("M10,-26 L16,-46", 7.5f), ("M-6,-10 L-17,-20 L-22,-30", 8));
        pen.Taper(skin.Line.Fade(0.6f), 1.8f, -9, -12, -4, -16, -5, -22);
        pen.Taper(skin.Shade, 3, 10, -10, 8, -18, 11, -24);
    }

    private void Peace()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-1,-14 L0,-22", 20), ("M-5,-26 L-13,-54", 8.2f), ("M3,-28 L7,-57", 8.2f), ("M10,-26 L9,-17", 8.5f),
            ("M-8,-12 L4,-17", 8.2f));
        // The bent fingers and the thumb have the colour of the palm and melt into it, so these
        // creases are what shows them.
        pen.Taper(skin.Line.Fade(0.8f), 2, -6, -17, 0, -21, 7, -21);
        pen.Taper(skin.Line.Fade(0.8f), 2, 5, -27, 5, -23, 6, -18);
    }

    private void Pointing()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-1,-14 L0,-22", 20), ("M-4,-26 L-5,-58", 8.2f), ("M4,-30 L4,-20", 8), ("M10,-27 L9,-17", 8),
            ("M-9,-11 L4,-17", 8));
        pen.Taper(skin.Line.Fade(0.8f), 2, -6, -16, 0, -20, 7, -20);
    }

    /// <summary>The bent fingers of one hand; the other hand makes the heart whole.</summary>
    private void HalfHeart()
    {
        // The finger and the thumb both curve towards negative x, where the other half of the
        // heart has to meet them.
        Fingers(("M0,2 L0,-10", 15), ("M0,-14 L1,-20", 17), ("M4,-24 C6,-40 -4,-50 -16,-40", 8.5f), ("M-2,-18 C-10,-16 -20,-16 -26,-20", 8));
        pen.Taper(skin.Line.Fade(0.6f), 1.8f, 5, -24, 5, -34, 0, -40);
    }

    private void Resting()
    {
        Fingers(("M0,2 L0,-8", 14), ("M-1,-12 L0,-20", 18), ("M-6,-20 L-8,-36", 7), ("M0,-22 L0,-41", 7.5f), ("M6,-20 L7,-38", 7),
            ("M-6,-8 L-14,-18 L-15,-27", 7));
        pen.Taper(skin.Line.Fade(0.6f), 1.6f, -3, -22, -3.5f, -28, -4, -34);
        pen.Taper(skin.Line.Fade(0.6f), 1.6f, 3, -22, 3.5f, -28, 4, -34);
    }

    private void Fist()
    {
        Fingers(("M0,2 L0,-8", 15), ("M-2,-15 L2,-24", 23), ("M-9,-28 L-9,-20", 8.5f), ("M-2,-31 L-2,-21", 8.5f), ("M5,-30 L5,-20", 8.5f),
            ("M11,-26 L11,-18", 7.5f), ("M-11,-12 L3,-15", 8.5f));
        // The creases lie midway between the four fingers: those at -9, -2, 5 and 11 give -5.5,
        // 1.5 and 8.
        foreach (var x in (float[])[-5.5f, 1.5f, 8]) pen.Taper(skin.Line.Fade(0.7f), 1.8f, x, -31, x, -25, x + 0.5f, -19);
    }

    /// <summary>Fingers side by side, seen from the back of the hand.</summary>
    private void Flat()
    {
        Fingers(("M0,2 L0,-8", 14.5f), ("M-1,-13 L0,-24", 19), ("M-6,-26 L-6,-44", 7.4f), ("M0,-28 L0,-49", 7.6f), ("M6,-26 L6,-45", 7.2f),
            ("M-7,-10 L-14,-20 L-14,-30", 7.4f));
        foreach (var x in (float[])[-3, 3]) pen.Taper(skin.Line.Fade(0.55f), 1.6f, x, -26, x, -34, x, -42);
    }

    /// <summary>Carries something from below: the fingers bend towards the middle of the body.</summary>
    private void Cupped()
    {
        // All three fingers end at negative x. The carried thing is not painted here but by
        // Figure.Draw.
        Fingers(("M0,2 L0,-8", 14.5f), ("M-2,-13 L-3,-20", 19), ("M2,-28 C-4,-34 -14,-34 -20,-30", 7.6f), ("M3,-22 C-6,-27 -16,-26 -23,-22", 7.8f),
            ("M2,-15 C-8,-19 -16,-18 -22,-14", 7.4f));
        pen.Taper(skin.Line.Fade(0.55f), 1.6f, 0, -26, -8, -30, -18, -26);
        pen.Taper(skin.Line.Fade(0.55f), 1.6f, 0, -19, -8, -23, -18, -18);
    }

    private void Grip(Action thing)
    {
        // Arm end and palm come first, so that the thing lies over them.
        Fingers(("M4,4 L2,-8", 15), ("M0,-10 L-4,-20", 19));
        // Puts the origin inside the closed hand and tilts it by 8 degrees; the thing is painted
        // in these coordinates and so tilts along with the fingers.
        pen.With(SKMatrix.CreateTranslation(-8, -16).PreConcat(SKMatrix.CreateRotationDegrees(8)), () =>
        {
            thing();
            Fingers(("M10,-14 L-8,-13", 8.5f), ("M11,-6 L-9,-5", 8.5f), ("M10,2 L-8,3", 8.5f), ("M9,10 L-6,10", 7.5f));
            // Creases at -10, -2 and 6, midway between the right ends of the fingers at -14, -6, 2
            // and 10.
            for (var i = 0; i < 3; i++) pen.Taper(skin.Line.Fade(0.8f), 2, 10, -10 + i * 8, 0, -9 + i * 8, -10, -9 + i * 8);
            // The thumb has a call of its own, so that its outline stays visible over the fingers.
            Fingers(("M12,-12 L6,-24", 7.5f));
        });
    }
}
