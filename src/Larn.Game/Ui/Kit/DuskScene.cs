/*
 * Paints a full backdrop in layers from back to front: a vertical gradient, an optional burst of
 * rays, four slanted beams, soft discs and sparkles. The attribute picks the gradient and nothing
 * else. Apart from the gradient box, positions are fixed for a stage 1280 wide and do not scale
 * with the area.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Kit;

/// <summary>The evening stage behind every screen without a picture of its own.</summary>
public sealed class DuskScene : Painted
{
    /// <param name="rays">Where the light rises from, for moments to celebrate.</param>
    /// <param name="attribute">Of the song whose colours the sky takes.</param>
    public DuskScene(SKPoint? rays = null, EAttribute attribute = EAttribute.None) : base(new DuskShape(rays, attribute))
    {
        Fill();
    }

    private sealed record DuskShape(SKPoint? Rays, EAttribute Attribute) : Painting
    {
        /// <summary>
        /// X is the middle of the beam's top, Lean how far its foot is shifted sideways, Width the
        /// foot's width and Light its opacity at the top. The first runs from 113 to 127 at the top
        /// to 305 to 455 at the foot.
        /// </summary>
        private static readonly (float X, float Lean, float Width, float Light)[] Beams =
            [(120, 260, 150, 0.13f), (420, 90, 120, 0.08f), (900, -120, 130, 0.08f), (1180, -300, 170, 0.13f)];

        /// <summary>
        /// Colours from top to bottom. Each set needs five, to match the five stops in Paint.
        /// </summary>
        private SKColor[] Sky => Attribute switch
        {
            EAttribute.Sun => [Skin.Rgb(0x3A1B4E), Skin.Rgb(0x86376F), Skin.Rgb(0xDD5F73), Skin.Rgb(0xFF9D66), Skin.Rgb(0xFFDC9A)],
            EAttribute.Star => [Skin.Rgb(0x141F52), Skin.Rgb(0x23529C), Skin.Rgb(0x2F98CF), Skin.Rgb(0x86D3E6), Skin.Rgb(0xFFE3D2)],
            EAttribute.Moon => [Skin.Rgb(0x1B1240), Skin.Rgb(0x3F2A85), Skin.Rgb(0x7A52C8), Skin.Rgb(0xC59AEC), Skin.Rgb(0xFFD3E4)],
            _ => [Skin.Rgb(0x241B4E), Skin.Rgb(0x4A3390), Skin.Rgb(0x8A55B8), Skin.Rgb(0xE883A8), Skin.Rgb(0xFFBFA6)],
        };

        public override float Bleed => 0;
        /// <summary>
        /// Holds because Paint first covers the whole area with the gradient.
        /// </summary>
        public override bool IsOpaque => true;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Box(area, Brush.Along(new(0, 0), new(0, area.Bottom), Sky, [0, 0.3f, 0.58f, 0.84f, 1]));
            if (Rays is { } source) Burst(canvas, source);
            foreach (var (x, lean, width, light) in Beams)
                Beam(canvas, x, lean, width, Skin.White.Fade(light));
            // Always the same sky.
            var dice = new Random(1);
            // Discs and sparkles draw from one sequence of numbers, so another draw, or a
            // different order or count, moves everything after it. Discs have a radius of 6 to 32
            // and keep to the lower part, from 300 down.
            for (var i = 0; i < 26; i++)
            {
                var radius = 6 + dice.NextSingle() * 26;
                var (x, y) = (dice.NextSingle() * 1280, 300 + dice.NextSingle() * 420);
                canvas.Disc(x, y, radius, Brush.Fill(Skin.White.Fade(0.04f + dice.NextSingle() * 0.07f)));
            }
            for (var i = 0; i < 34; i++)
                canvas.Sparkle(dice.NextSingle() * 1280, dice.NextSingle() * 560, 3 + dice.NextSingle() * 6,
                    Brush.Fill(Skin.White.Fade(0.25f + dice.NextSingle() * 0.4f)));
        }

        /// <summary>
        /// A thin wedge, 14 wide above the upper edge, that fades to nothing at 760, below the
        /// stage, so neither end shows.
        /// </summary>
        private static void Beam(SKCanvas canvas, float x, float lean, float width, SKColor color) => canvas.Area(
            Brush.Along(new(x, -20), new(x + lean, 760), [color, color.Fade(0)]),
            new(x - 7, -20), new(x + 7, -20), new(x + lean + width / 2, 760), new(x + lean - width / 2, 760));

        private static void Burst(SKCanvas canvas, SKPoint source)
        {
            // One ray and its gap take 360 / 22, about 16.4 degrees; the ray fills 0.45 of that,
            // about 7.4.
            const int Count = 22;
            for (var i = 0; i < Count; i++)
            {
                // The light is gone at 900 from the source while the wedges reach to 1500, so
                // their straight outer edges stay invisible.
                var paint = Brush.Around(source, 900, [Skin.White.Fade(0.16f), Skin.White.Fade(0)]);
                canvas.Area(paint, source, Along(i), Along(i + 0.45f));
            }

            SKPoint Along(float turn) => source + new SKPoint(1500 * MathF.Cos(turn * MathF.Tau / Count), 1500 * MathF.Sin(turn * MathF.Tau / Count));
        }
    }
}
