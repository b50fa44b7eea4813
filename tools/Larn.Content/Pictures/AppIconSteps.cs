/*
 * Describes one build step that draws the same portrait for the window picture and for the two
 * icon files. Each size is drawn afresh and not shrunk from a larger picture, because Draw chooses
 * its framing by the size. Drawing happens on a square of 512 units that is scaled to the pixels
 * wanted.
 */
using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using SkiaSharp;

namespace Larn.Content.Pictures;

/// <summary>The picture by which desktops know the game: for its window, and in several sizes for the programs of Windows and macOS.</summary>
public sealed class AppIconSteps(Cast cast)
{
    private const float Side = 512, Corner = 112;

    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, 256], MacSizes = [32, 64, 128, 256, 512];

    public IEnumerable<Step> All()
    {
        // Fixes the pose on a copy; the cast's own member stays as it is.
        var member = cast.Members[1] with { Pose = Pose.Stand };
        return
        [
            new("app_icon", ["tools/Larn.Content/Art", "tools/Larn.Content/Build/IconFile.cs"], output =>
            {
                output.Write("app/Images/app_icon.png", Draw(member, 256));
                output.Write("parts/Larn.ico", IconFile.Ico([.. WindowsSizes.Select(Png)]));
                output.Write("parts/Larn.icns", IconFile.Icns([.. MacSizes.Select(Png)]));

                (int, byte[]) Png(int size) => (size, Pack.Png(Draw(member, size)));
            }) { Data = member },
        ];
    }

    private static SKImage Draw(Member member, int size) => Studio.Render(size, size, canvas =>
    {
        canvas.Scale(size / Side);
        var pen = new Pen(canvas);
        // Smaller than a fingernail, only her face can be made out.
        var (rim, scale, y) = size <= 32 ? (0, 2.6f, 270) : (14, 1.42f, 306);
        pen.Fill(Pen.Rounded(new(0, 0, Side, Side), Corner), Palette.White);
        // The inner corner is smaller by the rim, 112 - 14 = 98, which keeps the rim equally wide
        // around the curve.
        pen.Inside(Pen.Rounded(new(rim, rim, Side - rim, Side - rim), Corner - rim), () =>
        {
            pen.Fill(Pen.Rounded(new(0, 0, Side, Side), 0), Pen.Down(0, Side, Palette.Plum, Palette.Violet, new(0xFFB06AC8)));
            for (var i = 0; i < 12; i++)
                pen.With(SKMatrix.CreateRotationDegrees(i * 30, 256, 290), () => pen.Beam(256, 290, 256, -300, 8, 130, Palette.White.Fade(0.16f)));
            var face = Figure.FaceOf(member.Pose);
            // Must come before the scaling: the face's position, multiplied by scale, then lands
            // exactly on (256, y).
            canvas.Translate(256 - face.X * scale, y - face.Y * scale);
            canvas.Scale(scale);
            new Figure(canvas, member, Expression.Smile).Draw();
        });
    });
}
