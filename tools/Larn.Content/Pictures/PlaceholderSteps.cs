/*
 * Draws three pictures in a single step: a card's back in two sizes and the silhouette of a
 * member. CardBack takes its measures from the width and height it is given, so one drawing serves
 * both the tall and the square picture. Silhouette draws an ordinary figure and lets a colour
 * filter flatten it.
 */
using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using SkiaSharp;

namespace Larn.Content.Pictures;

/// <summary>What the game shows where a picture is missing or still on its way.</summary>
public sealed class PlaceholderSteps(string root)
{
    /// <summary>
    /// The members' file is named as a source of the step because Silhouette reads it while
    /// drawing, not through the cast.
    /// </summary>
    private const string Code = "tools/Larn.Content/Art", Members = "content/members/members.json";

    public IEnumerable<Step> All() =>
    [
        new("placeholders", [Code, Members], output =>
        {
            output.Write("app/Images/empty_card_bg.png", Studio.Render(320, 450, canvas => CardBack(new Pen(canvas), 320, 450)));
            output.Write("app/Images/empty_unit_bg.png", Studio.Render(160, 160, canvas => CardBack(new Pen(canvas), 160, 160)));
            output.Write("app/Images/default_girl.png", Studio.Render(600, 900, Silhouette));
        }),
    ];

    private static void CardBack(Pen pen, float width, float height)
    {
        pen.Fill(Pen.Rounded(new(0, 0, width, height), 0), Pen.Down(0, height, Light.Rgb(0x4A3390), Light.Rgb(0x8A55B8), Light.Rgb(0xE883A8)));
        // Lengths follow the width: size is 96 on the card 320 wide and 48 on the square of 160.
        var (x, y, size) = (width / 2, height / 2, width * 0.3f);
        pen.Glow(x, y, size * 2.2f, Palette.White.Fade(0.35f));
        // Twelve beams 30 degrees apart close the circle. Each is as long as the picture is high,
        // so on both sizes they run past the corners.
        for (var i = 0; i < 12; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 30, x, y), () => pen.Beam(x, y, x, y - height, 4, width * 0.16f, Palette.White.Fade(0.16f)));
        pen.Stroke(Pen.Oval(x, y, size * 1.25f, size * 1.25f), Palette.White.Fade(0.55f), width * 0.012f);
        pen.Fill(Ornament.Sign(Group.Larn, x, y + size * 0.06f, size * 0.82f), Palette.White.Fade(0.9f));
        // The fixed seed puts the sparkles in the same places on every build.
        pen.Sparkles(new Random(5), new(0, 0, width, height), 14, width * 0.035f);
    }

    /// <summary>A member in one pale colour.</summary>
    private void Silhouette(SKCanvas canvas)
    {
        // SrcIn keeps how opaque the figure is at each point but replaces its colours with this
        // one.
        using var veil = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(0xFFB9A4DC), SKBlendMode.SrcIn) };
        // The filter works on the layer as a whole when Restore closes it, so overlapping parts of
        // the figure leave no seams.
        canvas.SaveLayer(veil);
        // The origin moves to the middle of the picture, which is 600 wide.
        canvas.Translate(300, 0);
        new Figure(canvas, Member.Load(Path.Combine(root, Members))[2] with { Pose = Pose.Stand }).Draw();
        canvas.Restore();
    }
}
