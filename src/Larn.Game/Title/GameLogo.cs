/*
 * Draws the logo from shapes, without a picture. Paint builds one path from the four letters and
 * draws it several times, from the widest outline to the face, then lays light beams, a heart and
 * a ribbon with the subtitle on top. The order matters, as each layer covers part of the one
 * before. Coordinates are fixed for a size of 620 x 250.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Title;

/// <summary>The name of the game, 620 x 250.</summary>
public sealed class GameLogo : Painted
{
    public GameLogo() : base(new LogoShape())
    {
        Size = new(620, 250);
        Touchable = false;
    }

    private sealed record LogoShape : Painting
    {
        private const float LetterSize = 236, Baseline = 176;

        private static readonly (string Letter, float X, float Lift, float Turn)[] Letters =
            [("L", 44, 0, -5), ("a", 184, 6, 4), ("r", 334, 0, -4), ("n", 446, 8, 5)];

        public override float Bleed => 30;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            using var name = Name();
            // A stroke lies half outside the path: 40 reaches 20 beyond the letters and 22 reaches
            // 11, which leaves a white rim of 9 around the violet one.
            Line(canvas, name, Brush.Soft(Skin.Night.Fade(0.5f), 18), 40, drop: 9);
            Line(canvas, name, Brush.Fill(Skin.White), 40);
            Line(canvas, name, Brush.Fill(Skin.Rgb(0x6A1F7A)), 22);
            // The colours sit at heights 36, 92 and 180, so the letters turn from white to gold
            // towards the foot.
            using (var face = Brush.Along(new(0, 20), new(0, Baseline + 4), [Skin.White, Skin.Rgb(0xFFF3C8), Skin.Rgb(0xFFC24A)], [0.1f, 0.45f, 1]))
                canvas.DrawPath(name, face);
            // The beams are to shine on the letters alone. Without the restore, heart and ribbon
            // would be clipped as well.
            canvas.Save();
            canvas.ClipPath(name, antialias: true);
            for (var x = 20f; x < area.Right; x += 190) canvas.Beams(area, 0, x, Skin.White.Fade(0.5f));
            canvas.Restore();
            Heart(canvas, 590, 34);
            Ribbon(canvas);
        }

        private static SKPath Name()
        {
            using var font = Stage.Current.Fonts.Make(LetterSize, bold: true);
            using var name = new SKPathBuilder();
            foreach (var (letter, x, lift, turn) in Letters)
            {
                using var path = font.GetTextPath(letter, new SKPoint(x, Baseline - lift));
                // Each letter turns about its own middle, so its turn doesn't move it along the
                // line.
                path.Transform(SKMatrix.CreateRotationDegrees(turn, path.Bounds.MidX, path.Bounds.MidY));
                name.AddPath(path);
            }
            // The path passes to the caller, who has to dispose it.
            return name.Detach();
        }

        /// <summary>
        /// Changes the paint and disposes it, so each call needs a fresh one; the path stays with
        /// the caller. The shift is undone by hand for the next layer.
        /// </summary>
        private static void Line(SKCanvas canvas, SKPath path, SKPaint paint, float width, float drop = 0)
        {
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, width, SKStrokeJoin.Round);
            canvas.Translate(0, drop);
            using (paint) canvas.DrawPath(path, paint);
            canvas.Translate(0, -drop);
        }

        private static void Heart(SKCanvas canvas, float x, float y)
        {
            Icon.Heart.Paint(canvas, x, y, 84, Brush.Fill(Skin.White));
            // 62 on 84 leaves a white rim of 11, and 31 is half the size, so the gradient spans
            // the heart exactly.
            Icon.Heart.Paint(canvas, x, y, 62, Brush.Down(Shapes.Around(x, y, 31), Skin.RoseLight, Skin.RoseDeep));
            canvas.Disc(x - 13, y - 11, 6, Brush.Fill(Skin.White.Fade(0.8f)));
        }

        private static void Ribbon(SKCanvas canvas)
        {
            const float Top = 196, Foot = 238, Lean = 14;
            canvas.Slant(Brush.Fill(Skin.White), 92, 424, Top - 4, Foot + 4, Lean);
            canvas.Slant(Brush.Across(new(96, Top, 516, Foot), Skin.Plum, Skin.Violet), 98, 412, Top, Foot, Lean);
            canvas.Slant(Brush.Fill(Skin.Rose), 72, 12, Top, Foot, Lean);
            canvas.Slant(Brush.Fill(Skin.Rose), 530, 12, Top, Foot, Lean);
            // The middle of the ribbon: 98 + 412 / 2 + half the lean = 311, and halfway between
            // 196 and 238.
            canvas.Text("アイドルリズムステージ", 311, 217, 23, Brush.Fill(Skin.White));
        }
    }
}
