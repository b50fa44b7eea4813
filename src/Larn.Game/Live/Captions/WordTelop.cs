/*
 * Shows a text as separate letter nodes on a ribbon, with optional confetti, as a Telop. The
 * constructor measures the text and lays the letters out from the centre. EnterPose then opens the
 * ribbon and gives each letter its own overlapping slice of the entrance through PoseLetter, which
 * subclasses can override. ExitPose closes the ribbon while the base fades everything.
 */
using Larn.Game.Rhythm.Displays;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Captions;

/// <summary>Large letters that hop one after the other onto a slanted ribbon across the stage.</summary>
public class WordTelop : Telop
{
    private const float LetterSize = 104, RibbonHeight = 176;

    /// <summary>Over the combo, which would peep out otherwise.</summary>
    protected const float Middle = 84;

    private readonly Node ribbon;
    private readonly Node[] letters;
    private readonly Particles? confetti;

    /// <param name="isFestive">Confetti falls with it.</param>
    public WordTelop(string text, WordColors colors, bool isFestive = true) : base(enterSeconds: 0.7f, exitSeconds: 0.25f)
    {
        Fill();
        // Wider than the stage by 40 on each side, so its ends stay out of view.
        ribbon = Add(new Painted(new RibbonShape(colors.Ribbon, colors.Beam)) { Size = new(Stage.Width + 80, RibbonHeight), Y = Middle });
        if (isFestive) confetti = Add(Confetti());
        using var font = Stage.Fonts.Make(LetterSize, bold: true);
        // Half the text's width left of the centre; each letter then moves it on by its own width.
        var x = -font.MeasureText(text) / 2;
        letters = [.. text.Select(letter =>
        {
            var width = font.MeasureText($"{letter}");
            x += width;
            var shape = new WordShape($"{letter}", LetterSize, colors.Top, colors.Foot, colors.Rim, 9);
            // x already stands at the letter's right edge, so half a width back is its centre. For
            // widths 60 and 40, x runs -50, 10, 50 and the centres are -20 and 30. The extra 40
            // leaves room for the rim.
            return Add(new Painted(shape) { Size = new(width + 40, 160), X = x - width / 2 });
        })];
    }

    protected override void EnterPose(float t)
    {
        // Telop.Enter poses with exactly 0 at the start of a show, and that sets off the burst;
        // later frames must not restart it.
        if (t == 0) confetti?.Play();
        ribbon.Scale = new(1, Ease.OutQuint(Ease.Part(t, 0, 0.4f)));
        for (var i = 0; i < letters.Length; i++)
        {
            // Starts are spread over half the entrance and each letter takes 0.4 of it. Of 11
            // letters the first runs from 0.1 to 0.5 and the last from 0.55 to 0.95, so all are at
            // rest before t = 1.
            var start = 0.1f + 0.5f * i / letters.Length;
            PoseLetter(letters[i], Ease.Part(t, start, start + 0.4f));
        }
    }

    protected virtual void PoseLetter(Node letter, float t)
    {
        // Opaque after a quarter of its time, so the landing is fully seen.
        letter.Alpha = Math.Min(1, t * 4);
        // OutBack runs past 1 before it settles, which gives the letter its bounce.
        letter.Scale = new(Ease.Mix(1.9f, 1, Ease.OutBack(t)));
        letter.Y = Middle + Ease.Mix(50, 0, Ease.OutBack(t));
    }

    protected override void ExitPose(float t)
    {
        base.ExitPose(t);
        ribbon.Scale = new(1, 1 - Ease.InCubic(t));
    }

    private static Particles Confetti()
    {
        using var surface = SKSurface.Create(new SKImageInfo(16, 10));
        surface.Canvas.Clear(SKColors.White);
        // The snapshot is an image of its own and outlives the surface disposed here. It is plain
        // white so that the colours below can tint it.
        return new(new(new Picture(surface.Snapshot()))
        {
            Burst = 90,
            Most = 90,
            Life = (1.6f, 3),
            Angle = (30, 150),
            Speed = (380, 980),
            Drag = 0.8f,
            Gravity = 620,
            Size = (10, 18),
            Spin = (-540, 540),
            Glows = false,
            Colors = [Skin.Rose, Skin.GoldLight, Skin.Star, Skin.Good, Skin.White, Skin.Moon],
        })
        { Y = Middle - 60 };
    }

    private sealed record RibbonShape(SKColor Color, SKColor Beam) : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Solid over the middle half only; the outer quarters fade to nothing.
            canvas.Box(area, Brush.Along(new(area.Left, 0), new(area.Right, 0), [Color.Fade(0), Color, Color, Color.Fade(0)], [0, 0.25f, 0.75f, 1]));
            foreach (var y in (float[])[area.Top, area.Bottom - 4])
            {
                var edge = new SKRect(area.Left, y, area.Right, y + 4);
                canvas.Box(edge, Brush.Across(edge, Beam.Fade(0), Beam, Beam.Fade(0)));
            }
            canvas.Beams(area, 0, area.MidX - 470, Beam.Fade(0.28f));
            canvas.Beams(area, 0, area.MidX + 350, Beam.Fade(0.28f));
        }
    }
}

/// <summary>The letters from top to foot with their rim, and the ribbon that they stand on.</summary>
public sealed record WordColors(SKColor Top, SKColor Foot, SKColor Rim, SKColor Ribbon, SKColor Beam);
