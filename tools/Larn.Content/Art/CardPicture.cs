/*
 * Composes a card's picture in two passes: Stand paints the dressed member alone on a 640 x 900
 * image, then Draw stacks scene, halo, tinted figure, foreground and finishing tints on an opaque
 * canvas. The figure needs its own image because Glow and Lit work from its silhouette. One Vision
 * supplies the scenery and the air and rim colours, and the random generators are seeded from the
 * card's Id, so the same card repeats its random choices.
 */
using Larn.Content.Art.Scenes;
using Larn.Content.Art.Visions;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>The whole card, 640 x 900, without frame and marks: the game draws those around it.</summary>
public sealed class CardPicture(Member member, Card card)
{
    private static readonly SKSamplingOptions Plain = SKSamplingOptions.Default;
    private readonly Vision vision = SceneOf(card.Scene, card.Id);

    public static Vision SceneOf(string name, int seed) => Visions.Visions.Of(name) ?? Places.Vision(name, seed);

    public SKImage Draw()
    {
        using var figure = Studio.Render(640, 900, Stand);
        return Studio.Render(640, 900, canvas =>
        {
            var pen = new Pen(canvas);
            vision.Behind(pen, new Random(card.Id));
            // Glow paints shadows only, so it goes under Lit, which paints the figure itself.
            Glow(canvas, figure);
            Lit(canvas, figure);
            vision.Front?.Invoke(pen, new Random(card.Id + 1));
            if (card.Rarity == Rarity.SSRPlus) Shimmer(pen);
            // Clear up to 320 from (320, 400), then darker up to 640: a bottom corner lies 594
            // away and gets about 0.29 of the full 0.34.
            Shade(pen);
        }, SKAlphaType.Opaque);
    }

    private void Stand(SKCanvas canvas)
    {
        var dressed = card.Dress(member);
        canvas.Concat(card.Frame.Matrix(Figure.FaceOf(dressed.Pose)));
        new Figure(canvas, dressed).Draw();
    }

    /// <summary>Lifts her off what lies behind.</summary>
    private void Glow(SKCanvas canvas, SKImage figure)
    {
        using var halo = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateMerge(SKImageFilter.CreateDropShadowOnly(0, 14, 16, 16, vision.Air.Times(new(0xFF3A2A70)).Fade(0.45f)),
                SKImageFilter.CreateDropShadowOnly(0, 0, 9, 9, vision.Rim.Mix(Palette.White, 0.5f).Fade(0.85f))),
        };
        canvas.DrawImage(figure, 0, 0, Plain, halo);
    }

    /// <summary>The air colours her, the ground darkens her a little, and the light behind her draws an edge along one side.</summary>
    private void Lit(SKCanvas canvas, SKImage figure)
    {
        // The layer holds nothing but the figure, so the SrcATop paints below colour her alone;
        // straight on the canvas they would tint the scene too.
        canvas.SaveLayer();
        using var air = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(vision.Air.Mix(Palette.White, 0.5f), SKBlendMode.Modulate) };
        canvas.DrawImage(figure, 0, 0, Plain, air);
        var ground = vision.Air.Times(new(0xFF4A2F8A));
        using var shadow = new SKPaint
        {
            BlendMode = SKBlendMode.SrcATop, Shader = Pen.Down(560, 900, ground.Fade(0), ground.Fade(0.3f)),
        };
        canvas.DrawRect(Vision.Area, shadow);
        // The rim-coloured silhouette loses all that its copy, shifted 7 sideways and 6 down,
        // covers. With From = 1 the copy moves left, and a strip stays along the right and upper
        // edges.
        using var edge = new SKPaint
        {
            BlendMode = SKBlendMode.SrcATop,
            ImageFilter = SKImageFilter.CreateBlur(1.6f, 1.6f, SKImageFilter.CreateBlendMode(SKBlendMode.DstOut, SKImageFilter.CreateColorFilter(
                SKColorFilter.CreateBlendMode(vision.Rim.Fade(0.9f), SKBlendMode.SrcIn)), SKImageFilter.CreateOffset(-7 * vision.From, 6))),
        };
        canvas.DrawImage(figure, 0, 0, Plain, edge);
        canvas.Restore();
    }

    /// <summary>The rarest cards change their colours like mother-of-pearl.</summary>
    private static void Shimmer(Pen pen)
    {
        // First and last colour are equal, so the repeated diagonal bands join without a seam.
        using var pearl = new SKPaint
        {
            BlendMode = SKBlendMode.SoftLight,
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(430, 430),
                [new(0x44FF6FB0), new(0x44FFD05A), new(0x445FF0B8), new(0x445FB0FF), new(0x44C07AFF), new(0x44FF6FB0)], SKShaderTileMode.Repeat),
        };
        pen.Canvas.DrawRect(Vision.Area, pearl);
    }

    /// <summary>Darker corners lead the eye to her.</summary>
    private static void Shade(Pen pen) => pen.Fill(Pen.Rounded(Vision.Area, 0),
        SKShader.CreateRadialGradient(new(320, 400), 640, [Palette.Night.Fade(0), Palette.Night.Fade(0), Palette.Night.Fade(0.34f)],
            SKShaderTileMode.Clamp));
}
