/*
 * Draws a face in layers, each method painting straight onto the pen, so the order of calls
 * decides what covers what. Head lays down ears, skin, shadows and blush; Features puts eyes, nose
 * and mouth on top, and Brows waits until the hair is drawn. For animation, Lids can stand in for
 * Eyes and Sing for Mouth. The expression and the member's traits are fixed for each instance and
 * choose the shapes throughout.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Head, ears and features. The face looks at the viewer; x = 0 is its middle, the chin is at y = 272.</summary>
public sealed class Face(Pen pen, Member member, Expression expression)
{
    /// <summary>
    /// The middle of an eye, measured from the middle of the face; the eye paths are written around
    /// it as their origin.
    /// </summary>
    private const float EyeX = 41, EyeY = 200;
    private static readonly SKColor MouthLine = new(0xFF9C3F50);
    private readonly Tone skin = Tone.Skin(member.Skin);
    private readonly SKColor lash = member.HairColor.Times(new(0xFF6A4A66)).Mix(Palette.Night, 0.55f);

    /// <summary>How far her eyes look aside.</summary>
    public SKPoint Gaze { get; init; }

    /// <summary>
    /// One path shared by all faces, so it must not be transformed or disposed by whoever uses it.
    /// </summary>
    public static readonly SKPath Shape = Pen.Mirrored("M0,66 C56,66 84,108 83,160 C83,198 77,222 54,246 C36,263 12,274 0,274");

    /// <summary>
    /// The fringe is not drawn here: it only casts its shadow, moved by 3 and 10, onto the skin.
    /// The ears come first so that the face covers their inner edges.
    /// </summary>
    public void Head(SKPath fringe)
    {
        pen.BothSides(() =>
        {
            pen.Cel("M78,184 C86,172 99,176 97,194 C95,210 87,219 78,216 Z", skin, 0, 0);
            pen.Taper(skin.Line.Fade(0.7f), 2, 91, 186, 85, 192, 86, 206);
        });
        pen.Cel(Shape, skin, 0, 0);
        // The clip keeps the shadows of fringe and cheek from spilling over the outline of the
        // face.
        pen.Inside(Shape, () =>
        {
            pen.Fill(Pen.Moved(fringe, 3, 10), skin.Shade);
            pen.Fill(Pen.Svg("M90,160 C84,220 64,252 20,276 L90,280 Z"), skin.Shade.Fade(0.5f));
        });
        Blush();
        if (member.Charm == Charm.Mole) pen.Fill(Pen.Oval(member.Flip ? -48 : 48, 240, 2.5f, 2.5f), skin.Line.Mix(Palette.Ink, 0.5f));
        if (member.Charm == Charm.Freckles)
            foreach (var (x, y) in ((float, float)[])[(42, 224), (52, 220), (61, 225), (47, 230), (57, 231)])
                pen.BothSides(() => pen.Fill(Pen.Oval(x, y, 1.7f, 1.5f), skin.Line.Fade(0.55f)));
    }

    public void Features()
    {
        Eyes();
        Mouth();
    }

    /// <summary>Eyes and nose.</summary>
    public void Eyes()
    {
        Eye(-1);
        Eye(1);
        Nose();
    }

    /// <summary>The lids of a blink.</summary>
    public void Lids()
    {
        // Turns the upward arc of a closed eye upside down about y = 206, so its top at -12 lands
        // at 218 and the lid hangs down. The nose follows because this replaces Eyes, which draws
        // it too.
        foreach (var side in (int[])[-1, 1])
            pen.With(SKMatrix.CreateTranslation(side * EyeX, EyeY + 6).PreConcat(SKMatrix.CreateScale(1, -1)), () => ClosedEye(side));
        Nose();
    }

    private void Nose() => pen.Taper(skin.Line.Fade(0.8f), 2.4f, -1, 226, 2, 229, -1.5f, 231);

    /// <summary>Brows are drawn after the hair, so that the expression reads through the fringe.</summary>
    public void Brows()
    {
        // Offsets to the height of the brow from nose to temple; negative is higher. Angry puts
        // the inner end at 168 + 11 = 179 and the outer at 170 - 10 = 160, so the brow falls
        // towards the nose. Expressions not listed leave the slant to the shape of the eyes.
        var (inner, middle, outer) = expression switch
        {
            Expression.Surprised => (-8f, -13f, -8f),
            Expression.Sad => (-12f, -3f, 7f),
            Expression.Laugh => (-3f, -8f, -1f),
            Expression.Angry => (11f, -1f, -10f),
            Expression.Bold => (7f, -4f, -8f),
            Expression.Shy => (-9f, -6f, 3f),
            Expression.Gentle => (-3f, -6f, 2f),
            _ => member.Eyes switch { EyeShape.Cat => (2f, -4f, -4f), EyeShape.Droopy => (-4f, -4f, 3f), _ => (0f, -4f, 1f) },
        };
        var width = expression is Expression.Angry or Expression.Sad or Expression.Bold or Expression.Shy ? 6f : 4.6f;
        // The wide stroke in skin colour has to come before the brow itself, or it would cover it.
        pen.BothSides(() =>
        {
            // Dark hair lets a little skin shine through around the brow.
            if (member.HairColor.Red + member.HairColor.Green + member.HairColor.Blue < 300) Brow(member.Skin.Fade(0.3f), width + 6);
            Brow(lash.Mix(member.HairColor, 0.2f).Fade(0.88f), width);
        });

        void Brow(SKColor color, float thick) => pen.Taper(color, thick, 24, 168 + inner, 42, 165 + middle, 62, 170 + outer);
    }

    private void Blush()
    {
        var strength = expression switch { Expression.Normal or Expression.Sad => 0.42f, Expression.Shy => 1, Expression.Angry => 0.75f, _ => 0.6f };
        foreach (var side in (int[])[-1, 1])
        {
            var glow = SKShader.CreateRadialGradient(new(side * 52, 231), 22, [new SKColor(0xFFFF7E86).Fade(strength), new SKColor(0x00FF7E86)],
                SKShaderTileMode.Clamp);
            // Flattens glow and circle together about their own middle: 22 wide to each side, but
            // only about 13.6 up and down.
            pen.With(SKMatrix.CreateScale(1, 0.62f, 0, 231), () => pen.Fill(Pen.Oval(side * 52, 231, 22, 22), glow));
            // Three small strokes on each cheek, four when shy. They are not mirrored, so both
            // cheeks slant the same way.
            for (var i = expression == Expression.Shy ? -2 : -1; i <= 1; i++)
                pen.Taper(new SKColor(0xFFF0606E).Fade(0.5f), 1.8f, side * 52 + i * 7 + 2, 227, side * 52 + i * 7, 231, side * 52 + i * 7 - 2, 235);
        }
    }

    private void Eye(int side)
    {
        pen.With(SKMatrix.CreateTranslation(side * EyeX, EyeY), () =>
        {
            // A laugh closes both eyes, a wink only the one at positive x.
            if (expression == Expression.Laugh || expression == Expression.Wink && side > 0) ClosedEye(side);
            else if (expression == Expression.Gentle) pen.With(SKMatrix.CreateTranslation(0, 6).PreConcat(SKMatrix.CreateScale(1, -1)), () =>
                ClosedEye(side));
            else OpenEye(side);
        });
    }

    private void ClosedEye(int side) => pen.Side(side, () =>
    {
        pen.Fill(Pen.Svg("M-24,10 C-18,-5 -8,-12 3,-12 C15,-12 23,-4 28,6 L34,5 L29,11 C22,1 14,-6 3,-6 C-8,-6 -17,-1 -24,10 Z"), lash);
        pen.Taper(lash, 3, 24, 0, 30, -1, 35, -4);
    });

    /// <summary>
    /// Shape and expression add up: an angry cat eye is tilted by -9 - 5 = -14 degrees and has 0.97
    /// * 0.94 = 0.91 of the height. A negative tilt lifts the outer corner.
    /// </summary>
    private void OpenEye(int side)
    {
        var (tilt, height) = member.Eyes switch
        {
            EyeShape.Round => (0f, 1.06f),
            EyeShape.Cat => (-9f, 0.97f),
            EyeShape.Droopy => (9f, 0.97f),
            EyeShape.Calm => (-2f, 0.82f),
            _ => (0f, 1f),
        };
        height *= expression switch { Expression.Surprised => 1.1f, Expression.Bold => 0.92f, Expression.Angry => 0.94f, _ => 1 };
        tilt += expression switch { Expression.Angry => -5, Expression.Bold => -4, Expression.Sad or Expression.Shy => 5, _ => 0 };
        // The rotation acts before the scale, so a side of -1 mirrors the tilt as well and both
        // outer corners rise or fall together.
        var shape = SKMatrix.CreateScale(side, height).PreConcat(SKMatrix.CreateRotationDegrees(tilt));
        var white = Pen.Svg("M-22,6 C-20,-14 -8,-25 5,-25 C19,-25 27,-12 26,2 C25,15 16,23 3,23 C-10,23 -20,18 -22,6 Z");
        // The path itself is transformed instead of the canvas, so that the iris is clipped to the
        // tilted eye but stays upright and unmirrored.
        white.Transform(shape);
        pen.Fill(white, Palette.White);
        pen.Inside(white, () => Iris(side));
        // Lashes and lid lines follow the iris, covering the edge where it is cut off.
        pen.With(shape, () =>
        {
            pen.Fill(Pen.Svg("M-24,1 C-20,-17 -9,-29.5 6,-30 C18,-30 26,-22 29,-12 C32,-12 35,-14 37,-17 C37,-10 34,-5 30,-3 C30,0 29,3 28,5 "
                + "C26,-10 17,-22 5,-22.5 C-8,-23 -17,-14 -24,1 Z"), lash);
            pen.Taper(lash, 3.4f, 22, -24, 29, -23, 33, -28);
            pen.Taper(lash.Fade(0.8f), 2.6f, 27, 8, 18, 22, 0, 24.5f);
            pen.Taper(skin.Line.Fade(0.75f), 1.8f, -14, -31, 4, -37.5f, 22, -32);
        });
    }

    private void Iris(int side)
    {
        var color = member.EyeColor;
        // Each iris sits one unit nearer the nose. The gaze is added unmirrored, so both eyes turn
        // the same way: with 5 they stand at 4 and 6.
        var (x, y) = (-side + Gaze.X, Gaze.Y);
        var small = expression == Expression.Surprised ? 0.84f : 1;
        var iris = Pen.Oval(x, y, 19.5f * small, 25 * small);
        pen.Fill(iris, Pen.Down(y - 22, y + 22, color.Times(new(0xFF6A5090)), color.Times(new(0xFFC8B8E0)), color, color.Mix(Palette.White, 0.4f)));
        pen.Inside(iris, () =>
        {
            pen.Fill(Pen.Oval(x, y + 15, 13, 9), color.Mix(Palette.White, 0.62f).Fade(0.75f));
            pen.Fill(Pen.Oval(x, y - 1, 8, 11.5f), color.Times(new(0xFF4A3468)).Mix(Palette.Night, 0.45f));
            pen.Fill(Pen.Oval(x, y - 26, 30, 16), Palette.Night.Fade(0.34f));
        });
        pen.Stroke(iris, color.Times(new(0xFF57406E)).Mix(Palette.Night, 0.3f), 2.4f);
        // The shadow of the upper lid goes over the iris but under the highlights, which would be
        // dulled by it. Those keep the same offsets in both eyes, as if lit by one light.
        pen.Fill(Pen.Svg("M-30,-30 H34 V-10 C20,-18 -16,-18 -30,-4 Z"), Palette.Plum.Fade(0.22f));
        pen.Fill(Pen.Oval(x - 7, y - 9, 6.4f, 7.6f), Palette.White);
        pen.Fill(Pen.Oval(x + 8, y + 10, 3.4f, 4), Palette.White.Fade(0.95f));
        pen.Fill(Pen.Oval(x + 9, y - 5, 1.7f, 2), Palette.White.Fade(0.8f));
        if (expression == Expression.Sad) pen.Fill(Pen.Svg("M-24,14 C-10,8 12,8 28,12 V30 H-24 Z"), new SKColor(0xFFE6F6FF).Fade(0.75f));
    }

    /// <summary>A mouth that sings, opened from 0 to 1.</summary>
    public void Sing(float open)
    {
        // Opening makes the mouth narrower and deeper: at 0.5 it reaches 12 to each side and down
        // to 256. At 0 the lower edge is still at 248, so a slit remains.
        var (side, low) = (14 - 4 * open, 248 + 16 * open);
        using var mouth = new SKPathBuilder();
        mouth.MoveTo(-side, 243);
        mouth.QuadTo(0, 245 - 3 * open, side, 243);
        mouth.CubicTo(side + 1, low, side / 2, low, 0, low);
        mouth.CubicTo(-side / 2, low, -side - 1, low, -side, 243);
        mouth.Close();
        Open(mouth.Detach());
    }

    /// <summary>
    /// Closed mouths are a line, mostly with a faint shade below it; the others hand an outline to
    /// Open. Smiles, winks and whatever else has no case of its own share the last shape.
    /// </summary>
    public void Mouth()
    {
        switch (expression)
        {
            case Expression.Normal:
                pen.Stroke("M-11,245 C-6,250 6,250 11,245", MouthLine, 2.6f);
                pen.Taper(skin.Shade, 2.4f, -4, 256, 0, 257, 4, 256);
                break;
            case Expression.Sad:
                pen.Stroke("M-12,252 C-6,243 6,243 12,252", MouthLine, 3);
                pen.Taper(skin.Shade, 2.4f, -4, 258, 0, 257, 4, 258);
                break;
            case Expression.Angry:
                pen.Stroke("M-15,253 C-8,242 8,242 15,253", MouthLine, 3.2f);
                break;
            case Expression.Shy:
                pen.Stroke("M-12,246 C-9,252 -4,252 0,247 C4,252 9,252 12,246", MouthLine, 3);
                break;
            case Expression.Gentle:
                pen.Stroke("M-13,244 C-6,252 6,252 13,244", MouthLine, 2.6f);
                pen.Taper(skin.Shade, 2.4f, -4, 257, 0, 258, 4, 257);
                break;
            case Expression.Bold:
                Open(Pen.Svg("M-15,244 C-5,247 8,245 19,239 C17,252 9,258 0,257 C-8,256 -13,252 -15,244 Z"));
                break;
            case Expression.Surprised:
                Open(Pen.Oval(0, 251, 8.5f, 10.5f));
                break;
            case Expression.Laugh:
                Open(Pen.Svg("M-20,239 C-8,243 8,243 20,239 C19,256 10,264 0,264 C-10,264 -19,256 -20,239 Z"));
                break;
            default:
                Open(Pen.Svg("M-15,242 C-6,245.5 6,245.5 15,242 C13,254 7,259 0,259 C-7,259 -13,254 -15,242 Z"));
                break;
        }
    }

    /// <summary>
    /// Paints any open mouth, sung or not. Everything inside is clipped to its outline, so tongue
    /// and teeth may be larger than the gap.
    /// </summary>
    private void Open(SKPath mouth)
    {
        pen.Outline(mouth, MouthLine, 1.3f);
        pen.Fill(mouth, new SKColor(0xFFB8384F));
        pen.Inside(mouth, () =>
        {
            // The tongue hangs on the lowest point of the path and so sinks as a singing mouth
            // opens, while the teeth stay at a fixed height.
            pen.Fill(Pen.Oval(0, mouth.Bounds.Bottom, 10, 7), new SKColor(0xFFFF8E92));
            // A surprised mouth shows no teeth, and therefore no fang either, even while singing.
            if (expression == Expression.Surprised) return;
            pen.Fill(Pen.Svg("M-24,234 H24 V241 C10,249 -10,249 -24,241 Z"), Palette.White);
            if (member.Charm == Charm.Fang) pen.Fill(Pen.Svg("M7,240 L13,240 L10.5,252 Z"), Palette.White);
        });
    }
}
